/*
 * Shows the points of the card in a table that is built anew at every render, and so after any
 * change of the card. Before that, onRender decides whether the element is hidden. The amounts
 * pass through describePoints, whose undefined for an unknown amount makes the table leave out
 * that row.
 */
import { setContent } from "paneworks";
import { l } from "../../../core/country/localizations";
import { formatPoints } from "../../../core/helpers/currency";
import { FidelityUserTypes } from "../../FidelityUserTypes";
import BaseFidelityPageWidgetView, {
	type FidelityWidgetOptions,
} from "./BaseFidelityPageWidgetView";
import fidelity_points_table_widget from "./fidelity_points_table_widget";
import "./FidelityPointsTableWidgetView.css";

/** A table with the card's points, also those that are still to be confirmed. */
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

	/** The table is hidden as long as the points are unknown. */
	override onRender(_rendered: boolean): void {
		// A missing card counts as one with unknown points and hides the table. A balance of 0 is
		// known, and is shown.
		const card = this.options.fidelityCard?.attributes ?? {};
		const { customerUsablePoints: usable = null } = card;
		this.el.hidden = usable === null || !this.isVisibleByCurrentUser();
		if (this.el.hidden) return;
		const points = formatPoints(usable);
		// The table sets the number and its unit in different sizes, so the number is cut out of
		// the translated phrase: "120 points" without "120" leaves "points", wherever the language
		// puts the number.
		const unit = describePoints(usable)?.replace(points, "").trim();
		const table = fidelity_points_table_widget({
			points,
			unit,
			frozenPoints: describePoints(card.customerFrozenPoints),
			missingPoints: describePoints(card.pointsLeftToNextStep),
			status: card.fidelityCardStatusDisplay,
			expiryDate: card.fidelityCardExpiryDate,
		});
		setContent(this.el, table);
	}
}

function describePoints(points?: number | null): string | undefined {
	if ((points ?? null) === null) return undefined;
	const amount = formatPoints(points);
	return l("FIDELITY_CARD->POINTS_AMOUNT", { amount });
}
