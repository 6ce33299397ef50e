import Choice, { type ChoiceAttributes } from "../core/records/Choice";

interface ReturnReasonAttributes extends ChoiceAttributes {
	code?: string;
	hasAdditionalText?: boolean;
	hasAdditionalImage?: boolean;
}

/** Why a customer sends something back. */
export default class ReturnReason extends Choice<ReturnReasonAttributes> {
	/** Whether the customer is asked to explain the reason in a text. */
	hasAdditionalText(): boolean {
		return this.get("hasAdditionalText") === true;
	}

	/** Whether the customer is asked for photos. */
	hasAdditionalImage(): boolean {
		return this.get("hasAdditionalImage") === true;
	}
}
