import Choice, { type ChoiceAttributes } from "../core/records/Choice";

interface ReturnReasonAttributes extends ChoiceAttributes {
	code?: string;
	hasAdditionalText?: boolean;
	hasAdditionalImage?: boolean;
}

/** Why a customer sends something back. */
export default class ReturnReason extends Choice<ReturnReasonAttributes> {
	/** Whether the shop wants to read more about it. */
	hasAdditionalText(): boolean {
		return this.get("hasAdditionalText") === true;
	}

	/** Whether it wants photos. */
	hasAdditionalImage(): boolean {
		return this.get("hasAdditionalImage") === true;
	}
}
