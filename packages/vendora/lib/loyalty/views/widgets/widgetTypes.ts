/*
 * Ties the type names in the editors' content to the view classes that draw them. WidgetList looks
 * up the class for each component, creates the view itself, and uses isKnown to report a type that
 * has no class here. The lookup gives a class for any string, so one wrong type doesn't stop the
 * rest of the page.
 */
import BaseFidelityPageWidgetView from "./BaseFidelityPageWidgetView";
import FidelityCardWidgetView from "./FidelityCardWidgetView";
import FidelityCtaWidgetView from "./FidelityCtaWidgetView";
import FidelityImageWidgetView from "./FidelityImageWidgetView";
import FidelityInfoBoxWidgetView from "./FidelityInfoBoxWidgetView";
import FidelityPointsTableWidgetView from "./FidelityPointsTableWidgetView";
import FidelityTextWidgetView from "./FidelityTextWidgetView";
import FidelityThresholdsWidgetView from "./FidelityThresholdsWidgetView";

/** The parts that editors can put on the page. */
export const FidelityPageWidgetTypes = Object.freeze({
	InfoBox: "fidelity-info-box",
	CallToAction: "fidelity-cta",
	Thresholds: "fidelity-thresholds",
	ImageView: "fidelity-image-view",
	Card: "fidelity-card",
	PointsRecap: "fidelity-points-recap",
	Text: "fidelity-text",
});

/**
 * A new type needs a row here as well as its name above: with the name alone it would be drawn by
 * the base class and reported as unknown.
 */
const views = new Map<string, typeof BaseFidelityPageWidgetView>([
	[FidelityPageWidgetTypes.InfoBox, FidelityInfoBoxWidgetView],
	[FidelityPageWidgetTypes.CallToAction, FidelityCtaWidgetView],
	[FidelityPageWidgetTypes.Thresholds, FidelityThresholdsWidgetView],
	[FidelityPageWidgetTypes.ImageView, FidelityImageWidgetView],
	[FidelityPageWidgetTypes.Card, FidelityCardWidgetView],
	[FidelityPageWidgetTypes.PointsRecap, FidelityPointsTableWidgetView],
	[FidelityPageWidgetTypes.Text, FidelityTextWidgetView],
]);

/**
 * Needed beside findWidgetView, whose result for an unknown type is a class like the others.
 */
export function isKnown(type: string): boolean {
	return views.has(type);
}

/** An unknown type gives the base class, whose text shows editors that the type is misspelt. */
export function findWidgetView(
	type: string,
): typeof BaseFidelityPageWidgetView {
	return views.get(type) ?? BaseFidelityPageWidgetView;
}
