import CoreModel from "../core/records/CoreModel";

/** A table of measures, or one of its rows. */
interface Labelled<Value> {
	label: string;
	values: Value[];
}

export type SizeGuideTable = Labelled<Labelled<{ value: string } | null>>;

interface SizeGuideAttributes {
	values?: SizeGuideTable[];
}

/** Which measures a size has. The curvy size range has a guide of its own. */
export default class ProductSizeGuide extends CoreModel<SizeGuideAttributes> {
	override url(): string {
		return `${this.composeBaseURL()}/sizeguides`;
	}

	override params() {
		return { curvy: this.isCurvy() };
	}

	isCurvy(): boolean {
		return Boolean(this.options.curvy);
	}
}
