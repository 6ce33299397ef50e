import { omit } from "underscore";
import { l } from "../core/country/localizations";
import CoreModel from "../core/records/CoreModel";
import { checkEmail, isMissing, listFaults } from "../core/records/faults";
import { isStrongPassword } from "./isStrongPassword";

interface SignUpAttributes {
	email?: string;
	/** Two fields of the form that are never sent. */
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
	/** Both must be answered; no is an answer. */
	newsletterProfiling?: boolean | null;
	newsletter?: boolean | null;
	flagNewsletter?: boolean;
	flagNewsletterComfort?: boolean;
	flagNewsletterSMS?: boolean;
	flagProfilation?: boolean;
	fidelityServiceSubscription?: boolean;
	notFidelityService?: boolean;
	newFidelityCard?: boolean;
	/** Of a loyalty card that the customer has from a store. */
	pkConsumer?: string;
	fidelityCardNumber?: string;
}

/** What a form doesn't ask can't be missing. */
interface ValidationOptions {
	validateMobilePhone?: boolean;
	validatePasswordConfirmation?: boolean;
	/** Whether the form asks for it; any will do. */
	validateFiscalCode?: boolean;
}

/** Opens an account. */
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

	/** What was typed twice is sent once. */
	override toJSON() {
		return omit(super.toJSON(), "emailConfirmation", "passwordConfirmation");
	}

	/** An answer has nothing for the form, which keeps what was typed. */
	override parse() {
		return {};
	}

	override validate(
		values: SignUpAttributes,
		{
			validateMobilePhone: asksForPhone = true,
			validatePasswordConfirmation: confirms = true,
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
			// The field itself tells what the password lacks.
			!this.validatePassword(password) && ["password", ""],
			confirms &&
				!passwordConfirmation && [
					"passwordConfirmation",
					l("SIGNUP->PASSWORD_CONFIRMATION_MANDATORY"),
				],
			confirms &&
				passwordConfirmation !== password && [
					"passwordConfirmation",
					l("SIGNUP->PASSWORD_CONFIRMATION_INVALID"),
				],
			asksForPhone &&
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
