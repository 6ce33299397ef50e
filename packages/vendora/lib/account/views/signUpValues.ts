import type { FieldValues } from "paneworks";
import dayjs from "../../core/helpers/dates";
import { toBoolean } from "../../core/helpers/toBoolean";
import type { SignUpChoice } from "./signUpOptions";

/** The boxes that only some forms have, each with the name of its value. */
const FLAGS = [
	["newsletterCheckbox", "flagNewsletter"],
	["newsletterComfortCheckbox", "flagNewsletterComfort"],
	["newsletterSMSCheckbox", "flagNewsletterSMS"],
] as const;

/**
 * Turns the values of the form into those of a registration. `canGetCard` says whether the
 * customer can get a new loyalty card. If not, the tick that orders one is ignored: the customer
 * may have set it before changing an earlier answer.
 */
export function toRegistration(
	fields: FieldValues,
	choice: SignUpChoice,
	canGetCard: boolean,
): FieldValues {
	const { fidelityAsk: _, fidelityCardNumber: __, ...values } = fields;
	const { birthDate, privacy, fidelityServiceSubscription } = values;
	const getsCard = canGetCard && toBoolean(fidelityServiceSubscription);
	for (const [box, flag] of FLAGS)
		if (choice[box]) values[flag] = toBoolean(values[flag]);
	return {
		...values,
		birthDate: birthDate && dayjs(String(birthDate)).toHybrisString(),
		privacy: toBoolean(privacy),
		fidelityServiceSubscription: getsCard,
		newFidelityCard: getsCard,
		notFidelityService: !getsCard,
		// Without the questions there is no consent.
		...(!choice.dataTreatment && {
			newsletterProfiling: false,
			newsletter: false,
		}),
	};
}
