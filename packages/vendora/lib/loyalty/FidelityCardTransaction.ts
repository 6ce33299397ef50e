import CoreModel from "../core/records/CoreModel";

interface TransactionAttributes {
	/** The kind of movement. */
	action?: string;
	/** The text for the customer, with "{0}", "{1}" … in place of the values. */
	propertyDisplay?: string | null;
	propertyPlaceHolders?: ({ value?: string | number | null } | null)[] | null;
}

const ACTIONS = [
	"CHECKOUT",
	"ASSIGNMENT",
	"PROCESS_ASSIGNMENT",
	"RETURN",
	"PROCESS_RETURN",
];

/** One movement of points on a loyalty card. */
export default class FidelityCardTransaction extends CoreModel<TransactionAttributes> {
	override params() {
		return { fields: "FULL" };
	}

	hasAction(): boolean {
		return ACTIONS.includes(this.get("action") ?? "");
	}

	/** Puts the values into the text. "{ }" means "{0}". */
	getPropertyDisplay(): string {
		const text = this.get("propertyDisplay") ?? "";
		if (!this.get("propertyPlaceHolders")) return text;
		return text.replace(/\{([\d\s])\}/g, (_mark, position) =>
			this.#getValue(Number(position)),
		);
	}

	getActionValue(): string {
		return this.#getValue(1);
	}

	#getValue(position: number): string {
		return String(this.get("propertyPlaceHolders")?.[position]?.value ?? "");
	}
}
