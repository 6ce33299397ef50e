import { html, setContent } from "paneworks";
import { l } from "../../../core/country/localizations";
import { formatNumber } from "../../../core/helpers/currency";
import { FidelityUserTypes } from "../../FidelityUserTypes";
import BaseFidelityPageWidgetView, {
	type FidelityWidgetOptions,
} from "./BaseFidelityPageWidgetView";
import "./FidelityPointsTableWidgetView.css";

/** What the customer has on her card, and what is still to come. It follows the card. */
export default class FidelityPointsTableWidgetView extends BaseFidelityPageWidgetView {
	constructor(options: FidelityWidgetOptions) {
		super(options);
		const { fidelityCard } = this.options;
		if (fidelityCard) this.listenTo(fidelityCard, "change", this.render);
	}

	override isVisibleByCurrentUser(): boolean {
		return BaseFidelityPageWidgetView.isVisibleForUsers([
			FidelityUserTypes.Logged,
		]);
	}

	/** Without points there is nothing to tell. */
	override onRender(_rendered: boolean): void {
		const card = this.options.fidelityCard?.attributes ?? {};
		const { customerUsablePoints: usable = null } = card;
		this.el.hidden = usable === null || !this.isVisibleByCurrentUser();
		if (this.el.hidden) return;
		const points = formatNumber(usable, { precision: 0 });
		const unit = describePoints(usable)?.replace(points, "").trim();
		const rows = [
			[
				l("FIDELITY_CARD->WAITING_POINTS"),
				describePoints(card.customerFrozenPoints),
			],
			[
				l("FIDELITY_CARD->NEXT_STEP_POINTS"),
				describePoints(card.pointsLeftToNextStep),
			],
			[l("FIDELITY_CARD->STATE"), card.fidelityCardStatusDisplay],
			[l("FIDELITY_CARD->EXPIRY_DATE"), card.fidelityCardExpiryDate],
		];
		setContent(
			this.el,
			html`
<div class="points-balance">
	<span class="note">${l("FIDELITY_CARD->TOTAL_POINTS")}</span>
	<div>${points} <small>${unit}</small></div>
</div>
${rows.map(([label, value]) => value && html`<div class="pair"><span>${label}</span><span>${value}</span></div>`)}`,
		);
	}
}

function describePoints(points?: number | null): string | undefined {
	if ((points ?? null) === null) return undefined;
	const amount = formatNumber(points, { precision: 0 });
	return l("FIDELITY_CARD->POINTS_AMOUNT", { amount });
}
