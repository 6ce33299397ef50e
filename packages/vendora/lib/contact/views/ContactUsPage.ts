import { create } from "classbin";
import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import type ContactUsReasons from "../ContactUsReasons";
import ContactUsForm from "./ContactUsForm";

export interface ContactUsPageOptions extends CorePageOptions {
	collection?: ContactUsReasons;
	/** "product" when the message is about a product. */
	type?: string | null;
	productCode?: string | null;
	productName?: string | null;
}

/** The page with the contact form. */
export default class ContactUsPage extends CorePage<ContactUsPageOptions> {
	override readonly keepsDraft = true;
	override readonly visitEvent = "contactus";
	override bar = new CoreBarView({
		addClass: "settings-bar back-bar",
		title: l("CONTACTUS->TITLE"),
	});
	#form = new ContactUsForm({
		...this.options,
		state: this.getState(),
		model: create("ContactUs"),
	});

	constructor(options?: ContactUsPageOptions) {
		super(options);
		this.listenToOnce(this.#form, "success", this.onSuccess);
	}

	override getName(): string {
		return "contact-us";
	}

	override addClass(): string {
		return "contactus-page";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.showSubView("form", this.#form, this.cache.content);
		return this;
	}

	onSuccess(): void {
		this.getState()?.get("viewstack")?.popView(this, { animated: true });
	}
}
