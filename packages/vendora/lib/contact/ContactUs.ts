import { l } from "../core/country/localizations";
import { toBoolean } from "../core/helpers/toBoolean";
import CoreModel from "../core/records/CoreModel";
import {
	checkEmail,
	type FieldFault,
	isMissing,
	listFaults,
} from "../core/records/faults";

export interface ContactUsAttributes {
	name?: string;
	surname?: string;
	email?: string;
	/** The id and the text of the reason. */
	subjectCode?: string;
	subject?: string;
	orderNumber?: string;
	message?: string;
	/** A boolean in the form, a text in the request. */
	privacy?: boolean | "true" | "false";
	type?: string;
	productCode?: string;
	productName?: string;
	origin?: string;
	/** The name of the screen that the customer saw before this one. */
	sentFrom?: string;
}

/** A message to customer service. */
export default class ContactUs extends CoreModel<ContactUsAttributes> {
	static readonly TYPE_GENERIC = "generic";
	static readonly ORIGIN_APP_INSTORE = "app-instore";
	static readonly ORIGIN_APP_ECOMMERCE = "app-ecommerce";

	override url(): string {
		return `${this.composeBaseURL()}/contact`;
	}

	override validate(values: ContactUsAttributes): FieldFault[] | undefined {
		const { email } = values;
		return listFaults(
			isMissing(values.name) && ["name", l("CONTACTUS->FIRSTNAME_MANDATORY")],
			isMissing(values.surname) && [
				"surname",
				l("CONTACTUS->LASTNAME_MANDATORY"),
			],
			checkEmail(
				email,
				l("CONTACTUS->ERROR_EMAIL_MANDATORY"),
				l("CONTACTUS->ERROR_EMAIL_INVALID"),
			),
			isMissing(values.subjectCode) && [
				"subjectCode",
				l("CONTACTUS->ERROR_SUBJECT_MANDATORY"),
			],
			isMissing(values.message) && [
				"message",
				l("CONTACTUS->ERROR_MESSAGE_MANDATORY"),
			],
			!toBoolean(values.privacy) && [
				"privacy",
				l("CONTACTUS->FLAG_PRIVACY_MANDATORY"),
			],
		);
	}
}
