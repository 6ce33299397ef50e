import type { Backbone } from "modelbase";
import CoreModel from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";

/** A table of measures, or one of its rows. */
interface Labelled<Value> {
	label: string | null;
	values: Value[] | null;
}

export type SizeGuideTable = Labelled<SizeGuideRow>;
export type SizeGuideRow = Labelled<SizeGuideCell>;
/** A size can be a number. */
export type SizeGuideCell = { value: string | number | null } | null;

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

	/** Elsewhere what is null is left out. Here it is a cell, with others behind it. */
	override fetch(options?: Backbone.ModelFetchOptions): JQueryXHR {
		const converters = { "text json": JSON.parse };
		return super.fetch({ converters, ...options });
	}

	/** The tables with something in them. */
	getTables(): SizeGuideTable[] {
		const tables = readRecords<SizeGuideTable>(this.get("values"));
		return tables
			.map(({ label, values }) => ({
				label,
				values: readRecords<SizeGuideRow>(values),
			}))
			.filter(({ values }) => values.length > 0);
	}

	isCurvy(): boolean {
		return Boolean(this.options.curvy);
	}
}
