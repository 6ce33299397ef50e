import { create } from "classbin";
import {
	NavigationModalView,
	type NavigationModalViewOptions,
} from "paneworks";
import type BannersPage from "../../content/views/BannersPage";
import type { BannersPageOptions } from "../../content/views/BannersPage";

export type PromoInfoOptions = NavigationModalViewOptions &
	Omit<BannersPageOptions, keyof NavigationModalViewOptions>;

/**
 * Shows the editors' page about a promotion. Raises "close". No screen of the app opens this
 * dialog: callers use `openFidelityCardPromoInfoPage` of `FidelityCardController`.
 */
export default class FidelityPromoInfoPageModal extends NavigationModalView<PromoInfoOptions> {
	readonly #page: BannersPage;

	constructor(options?: PromoInfoOptions) {
		super(options);
		const { path, title, placeholder, navigationBarOptions } = this.options;
		this.#page = create("BannersPage", {
			state: this.getState(),
			swipeBack: false,
			animated: false,
			path,
			title,
			placeholder,
			navigationBarOptions,
		});
		const bar = this.#page.getNavigationBar();
		if (bar) this.listenTo(bar, "leftClick", this.onClose);
	}

	static showModal(
		options: PromoInfoOptions = {},
		done: (error: null) => void = () => {},
	): void {
		new FidelityPromoInfoPageModal(options).open(() => done(null));
	}

	override defaults(): PromoInfoOptions {
		return { ...super.defaults(), buttons: {} };
	}

	override addClass(): string {
		return "fidelity-promo-info-page-modal";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.getState()?.get("viewstack")?.pushView(this.#page);
		return this;
	}

	override onCancel(): void {
		this.close();
	}

	/** Called for every way to close the dialog, also for the phone's back button. */
	override onPop(): void {
		super.onPop();
		this.trigger("close");
	}
}
