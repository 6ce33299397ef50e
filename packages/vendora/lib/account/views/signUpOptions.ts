import { l } from "../../core/country/localizations";
import { getPasswordLabels } from "./newPassword";

/** Which fields the form has by default. */
export const SIGN_UP_CHOICE = {
	/** The question whether the customer has a loyalty card, and its number. Only for countries with cards. */
	fidelityAsk: true,
	fidelityCardNumber: true,
	/** The box that orders a new card. */
	fidelityServiceSubscription: true,
	emailConfirmation: false,
	mobilePhone: true,
	birthDate: true,
	passwordConfirmation: true,
	fiscalCode: false,
	previousOrders: true,
	dataTreatment: true,
	/**
	 * The form itself has no boxes for the first two. If a subclass adds such a box, its answer is
	 * sent, too.
	 */
	newsletterCheckbox: false,
	newsletterComfortCheckbox: false,
	newsletterSMSCheckbox: false,
	/** The buttons show an icon in place of a text. */
	applePay: false,
};

export type SignUpChoice = typeof SIGN_UP_CHOICE;

/** The default texts of the form. */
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
