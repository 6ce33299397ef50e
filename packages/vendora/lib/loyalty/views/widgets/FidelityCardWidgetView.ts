import type { EventTable } from "modelbase";
import { html, type Markup } from "paneworks";
import { l } from "../../../core/country/localizations";
import ViewParts from "../../../core/views/ViewParts";
import { FidelityUserTypes } from "../../FidelityUserTypes";
import BaseFidelityPageWidgetView, {
	type FidelityWidgetOptions,
} from "./BaseFidelityPageWidgetView";
import { barcode, fitBarcode } from "./barcode";
import "./FidelityCardWidgetView.css";

/** The customer's card. A tap turns it over, and the till can read it. */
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
		const hint = l("FIDELITY_CARD->FLIP_CARD_LABEL");
		const label = l("FIDELITY_CARD->FIDELITY_CARD_NUMBER");
		return html`
<div class="flip-card js-card">
	<button type="button" class="front js-front" aria-label="${hint}"><img src="assets/img/fidelity_card.svg" width="342" height="216" alt=""></button>
	<div class="back js-back" inert>
		<div class="barcode js-barcode"></div>
		<button type="button" class="js-close" aria-label="${l("NAVIGATION_BAR->CLOSE")}"><i class="icon-cross"></i></button>
	</div>
</div>
<div class="card-number">
	${label && html`<div class="note">${label}</div>`}
	<span class="js-number"></span>
</div>
<div class="hint note" aria-hidden="true"><i class="icon-barcode"></i>${hint}</div>`;
	}

	override onRender(rendered: boolean): void {
		if (!this.isVisibleByCurrentUser()) return;
		if (!rendered) this.$el.append(String(this.template()));
		const number = String(this.options.fidelityCard?.id ?? "");
		this.#parts.write("number", `N°\u00a0${number}`);
		this.#parts.write("barcode", barcode(number));
	}

	onFidelityBarcodeShowClick(): void {
		const box = this.#parts.find("barcode");
		if (box) {
			const { start, width } = fitBarcode(box.getBoundingClientRect());
			box.style.setProperty("--barcode-start", `${start}px`);
			box.style.setProperty("--barcode-width", `${width}px`);
		}
		this.#turn(true);
	}

	onFidelityBarcodeHideClick(): void {
		this.#turn(false);
	}

	/** The side that can't be seen can't be reached either. */
	#turn(isBack: boolean): void {
		const [front, back] = ["front", "back"].map((name) =>
			this.#parts.find(name),
		);
		this.#parts.mark("card", "flip", isBack);
		if (!front || !back) return;
		front.inert = isBack;
		back.inert = !isBack;
		const next = isBack ? this.#parts.find("close") : front;
		next?.focus({ preventScroll: true });
	}
}
