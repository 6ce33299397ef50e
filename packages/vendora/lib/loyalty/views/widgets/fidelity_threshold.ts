import { html } from "paneworks";
import { l } from "../../../core/country/localizations";

/** A discount and its price in points. `reached` is how much of it the customer has, from 0 to 1. */
export default (discount: string, amount: string, reached: number) => html`
<div class="threshold ${reached === 1 && "reached"}" style="--reached: ${reached * 100}%">
	<b>${discount}</b>
	<span class="note">${l("FIDELITY_CARD->POINTS_AMOUNT", { amount })}</span>
</div>`;
