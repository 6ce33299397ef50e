import { html } from "paneworks";
import { l } from "../../../core/country/localizations";

interface PointsTable {
	points: string;
	/** The word after the number. */
	unit: string | undefined;
	/** The points that are still to be confirmed. */
	frozenPoints: string | undefined;
	/** The points that are missing for the next discount. */
	missingPoints: string | undefined;
	status: string | null | undefined;
	expiryDate: string | null | undefined;
}

const row = (label: string, value: string | null | undefined) =>
	value &&
	html`<div class="pair"><span>${label}</span><span>${value}</span></div>`;

export default (table: PointsTable) => html`
<div class="points-balance">
	<span class="note">${l("FIDELITY_CARD->TOTAL_POINTS")}</span>
	<div>${table.points} <small>${table.unit}</small></div>
</div>
${row(l("FIDELITY_CARD->WAITING_POINTS"), table.frozenPoints)}
${row(l("FIDELITY_CARD->NEXT_STEP_POINTS"), table.missingPoints)}
${row(l("FIDELITY_CARD->STATE"), table.status)}
${row(l("FIDELITY_CARD->EXPIRY_DATE"), table.expiryDate)}`;
