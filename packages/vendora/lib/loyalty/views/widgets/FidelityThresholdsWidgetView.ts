/*
 * Draws one bar for each discount step of the country's settings, filled according to the
 * customer's usable points. The template holds only the heading and an empty place, which onRender
 * fills again whenever the settings or the card change. Without any steps the whole widget is
 * hidden, heading included.
 */
import context from "ambientbox";
import { html, type Markup, setContent } from "paneworks";
import { formatMoney, formatPoints } from "../../../core/helpers/currency";
import { richText } from "../../../core/helpers/richText";
import BaseFidelityPageWidgetView, {
	type FidelityWidgetOptions,
} from "./BaseFidelityPageWidgetView";
import fidelity_threshold from "./fidelity_threshold";
import "./FidelityThresholdsWidgetView.css";

/** The discounts with their prices in points, and how many of the points the customer has. */
export default class FidelityThresholdsWidgetView extends BaseFidelityPageWidgetView {
	constructor(options: FidelityWidgetOptions) {
		super(options);
		const { fidelityCard } = this.options;
		this.listenTo(context.countrySettings, "change:fidelity", this.render);
		if (fidelityCard) this.listenTo(fidelityCard, "change", this.render);
	}

	override addClass(): string {
		return "fidelity-thresholds-widget-view";
	}

	override template(): Markup {
		const title = this.model.getText("title");
		return html`
${title && html`<h2 class="heading">${richText(title)}</h2>`}
<div class="thresholds js-thresholds"></div>`;
	}

	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		const steps = this.#describeSteps();
		this.el.hidden = steps.length === 0;
		for (const place of this.$(".js-thresholds"))
			setContent(place, html`${steps}`);
	}

	#describeSteps(): Markup[] {
		const steps = context.countrySettings.getFidelityCardPointsToNextStep();
		// Without a card the steps are still listed, as for a customer with 0 points.
		const earned = this.options.fidelityCard?.get("customerUsablePoints") ?? 0;
		return steps.map(({ discount, points = 0 }, index) => {
			// Each bar covers only the stretch from the step before, so the steps must come in
			// rising order. With steps at 100 and 250 and 160 points earned, the first gives 1.6,
			// cut to 1, and the second 60 / 150 = 0.4. The divisor is at least 1, so that it can't
			// be zero.
			const start = steps[index - 1]?.points ?? 0;
			const part = (earned - start) / Math.max(points - start, 1);
			const reached = Math.min(Math.max(part, 0), 1);
			const amount = formatPoints(points);
			return fidelity_threshold(formatMoney(discount), amount, reached);
		});
	}
}
