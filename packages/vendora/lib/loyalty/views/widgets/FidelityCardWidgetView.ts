/*
 * Builds the card's markup once and afterwards rewrites only the number and the barcode, so a new
 * code doesn't undo a turn. A tap on the front first fits the barcode to its box and then turns
 * the card; the close button only turns it back. Both places show the id of the same card.
 */
import type { EventTable } from "modelbase";
import { addContent, type Markup } from "paneworks";
import ViewParts from "../../../core/views/ViewParts";
import { FidelityUserTypes } from "../../FidelityUserTypes";
import BaseFidelityPageWidgetView, {
	type FidelityWidgetOptions,
} from "./BaseFidelityPageWidgetView";
import { barcode, fitBarcode } from "./barcode";
import fidelity_card_widget from "./fidelity_card_widget";
import "./FidelityCardWidgetView.css";

/** The customer's card. A tap turns it over and shows the barcode for the till. */
export default class FidelityCardWidgetView extends BaseFidelityPageWidgetView {
	readonly #parts = new ViewParts(this.el);

	constructor(options: FidelityWidgetOptions) {
		super(options);
		const { fidelityCard } = this.options;
		if (fidelityCard) this.listenTo(fidelityCard, "change:code", this.render);
	}

	override addClass(): string {
		return "fidelity-card-widget-view";
	}

	override events(): EventTable {
		return {
			"click .js-front": "onFidelityBarcodeShowClick",
			"click .js-close": "onFidelityBarcodeHideClick",
		};
	}

	override isVisibleByCurrentUser(): boolean {
		return BaseFidelityPageWidgetView.isVisibleForUsers([
			FidelityUserTypes.Logged,
		]);
	}

	override template(): Markup {
		return fidelity_card_widget();
	}

	override onRender(rendered: boolean): void {
		if (!this.isVisibleByCurrentUser()) return;
		if (!rendered) addContent(this.el, this.template());
		const number = String(this.options.fidelityCard?.id ?? "");
		this.#parts.write("number", `N°\u00a0${number}`);
		this.#parts.write("barcode", barcode(number));
	}

	onFidelityBarcodeShowClick(): void {
		const box = this.#parts.find("barcode");
		if (box) {
			// Measured at each tap, because the box may have another size by then. A box 342
			// pixels wide at the left edge of a screen with ratio 2 gives bars of 6 points, so a
			// width of 285 and a start of 28.5.
			const { start, width } = fitBarcode(box.getBoundingClientRect());
			box.style.setProperty("--barcode-start", `${start}px`);
			box.style.setProperty("--barcode-width", `${width}px`);
		}
		this.#turn(true);
	}

	onFidelityBarcodeHideClick(): void {
		this.#turn(false);
	}

	/** Turns the card over, and takes the hidden side out of reach of the keyboard. */
	#turn(isBack: boolean): void {
		const [front, back] = ["front", "back"].map((name) =>
			this.#parts.find(name),
		);
		this.#parts.mark("card", "flip", isBack);
		if (!front || !back) return;
		// Both sides switch before the focus moves, because an element inside an inert one can't
		// take it. The button just pressed becomes inert, so without the move a keyboard user
		// would lose the place.
		front.inert = isBack;
		back.inert = !isBack;
		const next = isBack ? this.#parts.find("close") : front;
		next?.focus({ preventScroll: true });
	}
}
