import Choice, { type ChoiceAttributes } from "../core/records/Choice";

interface ContactUsReasonAttributes extends ChoiceAttributes {
	/** "8", returns and refunds, asks for the number of the order. */
	code?: string;
}

/** What a letter to the shop is about. */
export default class ContactUsReason extends Choice<ContactUsReasonAttributes> {}
