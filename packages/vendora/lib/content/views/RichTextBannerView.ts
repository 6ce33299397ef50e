import context from "ambientbox";
import type { EventTable } from "modelbase";
import { ownMarkup, setContent } from "paneworks";
import { newDiv } from "../../core/helpers/dom";
import { stripTags } from "../../core/helpers/stripTags";
import { parseMagnoliaUrl } from "../../core/requests/urls";
import BannerView, { type BannerViewOptions } from "./BannerView";

/** The elements that a text may contain. */
const TAGS =
	"<h1><h2><h3><h4><h5><h6><a><b><u><i><strong><em><strike><sup><sub><p><span><div><br><ul><ol><li><table><tr><th><td><thead><tbody><tfoot><caption><col><colgroup>";

/** Addresses that the phone opens by itself. */
const FOR_THE_PHONE = /^(?:mailto|tel):/i;

/**
 * A text with markup. Its links lead to the brand's web site, and the app opens its own
 * pages for them.
 */
export default abstract class RichTextBannerView extends BannerView {
	constructor(options: BannerViewOptions) {
		super(options);
		this.debounce("openLink");
	}

	override events(): EventTable {
		return { "click a": "onLinkClick" };
	}

	onLinkClick(event: JQuery.TriggeredEvent): void {
		const address: string = event.currentTarget.getAttribute("href") ?? "";
		if (FOR_THE_PHONE.test(address)) return;
		event.preventDefault();
		event.stopPropagation();
		const isElsewhere = address !== "" && !address.startsWith("#");
		if (isElsewhere) this.openLink(parseMagnoliaUrl(address));
	}

	openLink(address: string): void {
		context.pubsub.trigger("open", address);
	}

	protected addRichText(parent: Element): void {
		const text = stripTags(this.model.getText("text"), TAGS);
		const box = newDiv({ className: "rich-text" }, parent);
		setContent(box, ownMarkup(text));
	}
}
