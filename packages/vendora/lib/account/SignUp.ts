import { omit } from "underscore";
import { l } from "../core/country/localizations";
import CoreModel from "../core/records/CoreModel";
import { checkEmail, isMissing, listFaults } from "../core/records/faults";
import { isStrongPassword } from "./isStrongPassword";

interface SignUpAttributes {
	email?: string;
	/** Both confirmations are only checked, and never sent. */
	emailConfirmation?: string;
	passwordConfirmation?: string;
	password?: string;
	firstName?: string;
	lastName?: string;
	mobilePhone?: string;
	birthDate?: string;
	fiscalCode?: string;
	/** The number of an order that was placed before there was an account. */
	previousOrder?: string;
	privacy?: boolean;
	/** The two consents. False is an answer, null or undefined is a missing one. */
	newsletterProfiling?: boolean | null;
	newsletter?: boolean | null;
	flagNewsletter?: boolean;
	flagNewsletterComfort?: boolean;
	flagNewsletterSMS?: boolean;
	flagProfilation?: boolean;
	fidelityServiceSubscription?: boolean;
	notFidelityService?: boolean;
	newFidelityCard?: boolean;
	/** The customer's id and card number, for a customer who already has a loyalty card from a store. */
	pkConsumer?: string;
	fidelityCardNumber?: string;
}

/** Which fields the form has. Fields that it doesn't have aren't checked. */
interface ValidationOptions {
	validateMobilePhone?: boolean;
	validatePasswordConfirmation?: boolean;
	/** Without effect: any tax code is accepted. */
	validateFiscalCode?: boolean;
}

/** Registers a new customer. */
export default class SignUp extends CoreModel<SignUpAttributes> {
	override url(): string {
		return `${this.composeBaseURL()}/users`;
	}

	override defaults(): SignUpAttributes {
		return {
			email: "",
			password: "",
			firstName: "",
			lastName: "",
			mobilePhone: "",
			previousOrder: "",
			privacy: false,
			flagProfilation: false,
			newsletter: false,
			notFidelityService: false,
			newFidelityCard: false,
		};
	}

	/** Leaves out the two confirmations. */
	override toJSON() {
		return omit(super.toJSON(), "emailConfirmation", "passwordConfirmation");
	}

	/** Ignores the answer, so that the form keeps the typed values. */
	override parse() {
		return {};
	}

	override validate(
		values: SignUpAttributes,
		{
			validateMobilePhone: hasPhone = true,
			validatePasswordConfirmation: hasConfirmation = true,
		}: ValidationOptions = {},
	) {
		const { email, password, passwordConfirmation } = values;
		return listFaults(
			isMissing(values.firstName) && [
				"firstName",
				l("SIGNUP->ERROR_FIRSTNAME_MANDATORY"),
			],
			isMissing(values.lastName) && [
				"lastName",
				l("SIGNUP->ERROR_LASTNAME_MANDATORY"),
			],
			checkEmail(
				email,
				l("SIGNUP->ERROR_EMAIL_MANDATORY"),
				l("SIGNUP->ERROR_EMAIL_INVALID"),
			),
			// No message: the field itself says what the password lacks.
			!this.validatePassword(password) && ["password", ""],
			hasConfirmation &&
				!passwordConfirmation && [
					"passwordConfirmation",
					l("SIGNUP->PASSWORD_CONFIRMATION_MANDATORY"),
				],
			hasConfirmation &&
				passwordConfirmation !== password && [
					"passwordConfirmation",
					l("SIGNUP->PASSWORD_CONFIRMATION_INVALID"),
				],
			hasPhone &&
				isMissing(values.mobilePhone) && [
					"mobilePhone",
					l("SIGNUP->MOBILE_PHONE_MANDATORY"),
				],
			!values.privacy && ["privacy", l("SIGNUP->PRIVACY_POLICY_INVALID")],
			isMissing(values.newsletterProfiling) && [
				"newsletterProfiling",
				l("SIGNUP->DATA_TREATMENT_PROFILING_INVALID"),
			],
			isMissing(values.newsletter) && [
				"newsletter",
				l("SIGNUP->DATA_TREATMENT_NEWSLETTER_INVALID"),
			],
		);
	}

	validatePassword(text?: string): boolean {
		return isStrongPassword(text);
	}
}
