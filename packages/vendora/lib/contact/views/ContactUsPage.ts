/*
 * Shows the contact form in a page and closes the page once the form raises "success". The page
 * and the form share one collection of reasons: the page loads it, and the form offers its records
 * as subjects. A failed load shows a failure with a retry, which runs the same loading again.
 */
import { create } from "classbin";
import type { EventTable } from "modelbase";
import { l } from "../../core/country/localizations";
import { whenFetched } from "../../core/records/whenFetched";
import { cover } from "../../core/requests/covered";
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
	/**
	 * Built after super() has returned, because it needs the page's options and state. The options
	 * pass the collection, the type and the product on to the form.
	 */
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

	override events(): EventTable {
		return { "click .js-retry": "onRetry" };
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// A repeated render neither places the form again nor loads the reasons again.
		if (rendered) return this;
		this.showSubView("form", this.#form, this.cache.content);
		this.#loadReasons();
		return this;
	}

	onRetry(): void {
		// cover() runs before the loading starts, and the function it returns is called when the
		// loading ends. The first load has no cover.
		this.#loadReasons(cover());
	}

	onSuccess(): void {
		this.close();
	}

	/** Loads the reasons to choose from. Without a reason, no message can be sent. */
	#loadReasons(done = () => {}): void {
		whenFetched(this.options.collection, (failure) => {
			// Comes before the check for a failure, so that the cover ends in both cases.
			done();
			if (failure && !this.isDestroyed()) this.showLoadFailure();
			else this.hideLoadFailure();
		});
	}
}
