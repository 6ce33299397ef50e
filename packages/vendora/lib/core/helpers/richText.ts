import { type Markup, ownMarkup } from "paneworks";
import { stripTags } from "./stripTags";

const TAGS =
	"<a><b><br><div><em><h1><h2><h3><h4><h5><h6><i><li><ol><p><span><strong><sub><sup><table><tbody><td><th><thead><tr><u><ul>";

/** Markup of the shop's editors, without anything that could harm the app. Show it in a box of the class "rich-text". */
export function richText(markup?: string | null): Markup {
	return ownMarkup(stripTags(markup ?? "", TAGS));
}
