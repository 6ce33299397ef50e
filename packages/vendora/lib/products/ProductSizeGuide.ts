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
/** The value can be a number, too. */
export type SizeGuideCell = { value: string | number | null } | null;

interface SizeGuideAttributes {
	values?: SizeGuideTable[];
}

/** The measures of each size. The curvy sizes have a guide of their own. */
export default class ProductSizeGuide extends CoreModel<SizeGuideAttributes> {
	override url(): string {
		return `${this.composeBaseURL()}/sizeguides`;
	}

	override params() {
		return { curvy: this.isCurvy() };
	}

	/**
	 * In other answers null values are removed. Here each null is an empty cell, which keeps the
	 * cells after it in their columns.
	 */
	override fetch(options?: Backbone.ModelFetchOptions): JQueryXHR {
		const converters = { "text json": JSON.parse };
		return super.fetch({ converters, ...options });
	}

	/** The tables that have rows. */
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
