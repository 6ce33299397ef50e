import type { FieldValues } from "paneworks";
import dayjs from "../../core/helpers/dates";
import { toBoolean } from "../../core/helpers/toBoolean";
import type { SignUpChoice } from "./signUpOptions";

/** What is sent of boxes that only some forms have. */
const FLAGS = [
	["newsletterCheckbox", "flagNewsletter"],
	["newsletterComfortCheckbox", "flagNewsletterComfort"],
	["newsletterSMSCheckbox", "flagNewsletterSMS"],
] as const;

/**
 * The fields as the shop takes a registration. A new card is for whoever has none and
 * wants one, whatever she ticked on the way.
 */
export function writeNewcomer(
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
		// Whoever isn't asked allows nothing.
		...(!choice.dataTreatment && {
			newsletterProfiling: false,
			newsletter: false,
		}),
	};
}
