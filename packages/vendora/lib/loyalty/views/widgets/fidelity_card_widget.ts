/*
 * Builds the two sides of the card with the line for its number. The places for number and barcode
 * stay empty until FidelityCardWidgetView fills them through their js- classes. The back starts
 * inert, because the front is shown first.
 */
import { html } from "paneworks";
import { l } from "../../../core/country/localizations";

export default () => {
	// Used twice: as the spoken name of the front button, and as the visible line below, which is
	// hidden from screen readers so that they don't read it twice.
	const hint = l("FIDELITY_CARD->FLIP_CARD_LABEL");
	const label = l("FIDELITY_CARD->FIDELITY_CARD_NUMBER");
	return html`
<div class="flip-card js-card">
	<button type="button" class="front js-front" aria-label="${hint}"><img src="assets/img/fidelity_card.svg" width="342" height="216" alt=""></button>
	<div class="back js-back" inert>
		<div class="barcode js-barcode"></div>
		<button type="button" class="close js-close" aria-label="${l("NAVIGATION_BAR->CLOSE")}"><i class="icon-cross"></i></button>
	</div>
</div>
<div class="card-number">
	${label && html`<div class="note">${label}</div>`}
	<span class="number js-number"></span>
</div>
<div class="hint note" aria-hidden="true"><i class="icon-barcode"></i>${hint}</div>`;
};
