import Choice, { type ChoiceAttributes } from "../core/records/Choice";

interface ContactUsReasonAttributes extends ChoiceAttributes {
	/** With "8", returns and refunds, the form also asks for the number of the order. */
	code?: string;
}

/** A reason to write to customer service. */
export default class ContactUsReason extends Choice<ContactUsReasonAttributes> {}
