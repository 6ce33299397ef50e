import { type Markup, ownMarkup } from "paneworks";
import { stripTags } from "./stripTags";

const TAGS =
	"<a><b><br><div><em><h1><h2><h3><h4><h5><h6><i><li><ol><p><span><strong><sub><sup><table><tbody><td><th><thead><tr><u><ul>";

/** What editors write, without what could harm the app. It belongs in a box of the class "rich-text". */
export function richText(markup?: string | null): Markup {
	return ownMarkup(stripTags(markup ?? "", TAGS));
}
