import { l } from "../../core/country/localizations";
import { getPasswordLabels } from "./newPassword";

/** What the form asks, unless it is told otherwise. */
export const SIGN_UP_CHOICE = {
	/** Whether she has a loyalty card, where there are any, and the number of hers. */
	fidelityAsk: true,
	fidelityCardNumber: true,
	/** Whether she wants one. */
	fidelityServiceSubscription: true,
	emailConfirmation: false,
	mobilePhone: true,
	birthDate: true,
	passwordConfirmation: true,
	fiscalCode: false,
	previousOrders: true,
	dataTreatment: true,
	/** The first two have no box: whoever adds one to the form gets its answer sent. */
	newsletterCheckbox: false,
	newsletterComfortCheckbox: false,
	newsletterSMSCheckbox: false,
	/** The buttons look like a wallet's, without a text. */
	applePay: false,
};

export type SignUpChoice = typeof SIGN_UP_CHOICE;

/** What the form says, unless it is given other words. */
export const getSignUpLabels = () => ({
	firstNameLabel: l("SIGNUP->FIRST_NAME"),
	lastNameLabel: l("SIGNUP->LAST_NAME"),
	fidelityAskTitle: l("SIGNUP->FIDELITY_ASK_TITLE"),
	fidelityAskDescription: l("SIGNUP->FIDELITY_ASK_DESCRIPTION"),
	fidelityAskYesLabel: l("SIGNUP->FIDELITY_ASK_YES"),
	fidelityAskNoLabel: l("SIGNUP->FIDELITY_ASK_NO"),
	fidelityAskFormStep2Label: l("SIGNUP->FIDELITY_ASK_MISMATCH_LABEL"),
	fidelityCardNumberLabel: l("SIGNUP->FIDELITY_CARD"),
	fidelityServiceSubscriptionLabel: l("SIGNUP->FIDELITY_SERIVCE_SUBSCRIPTION"),
	emailLabel: l("SIGNUP->EMAIL"),
	emailConfirmationLabel: l("SIGNUP->EMAIL_CONFIRMATION"),
	mobilePhoneLabel: l("SIGNUP->MOBILE_PHONE"),
	newsletterSMSLabel: l("SIGNUP->NEWSLETTER_SMS"),
	birthDateLabel: l("SIGNUP->DATE_OF_BIRTH"),
	passwordLabel: l("SIGNUP->PASSWORD"),
	passwordConfirmationLabel: l("SIGNUP->PASSWORD_CONFIRMATION"),
	fiscalCodeLabel: l("SIGNUP->TAX_CODE"),
	previousOrderLabel: l("SIGNUP->PREVIOUS_ORDERS_LABEL"),
	privacyPolicyLabel: l("SIGNUP->PRIVACY_POLICY"),
	privacyPolicyButtonLabel: l("SIGNUP->PRIVACY_POLICY_BUTTON"),
	...getPasswordLabels("SIGNUP"),
});

export type SignUpLabels = ReturnType<typeof getSignUpLabels>;
