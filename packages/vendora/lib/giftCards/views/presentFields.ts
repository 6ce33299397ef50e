import { TextField } from "paneworks";
import { l, type TextKey } from "../../core/country/localizations";
import dayjs from "../../core/helpers/dates";

type Options = Partial<ConstructorParameters<typeof TextField>[0]>;
type LabelKey = Extract<TextKey, `GIFTCARD->${string}`>;

/** The fields that may stay empty. */
export const OPTIONAL = ["emailMessage", "deliveryDate"];

/** The fields about sender, recipient and delivery, in the order of the form. */
export function createPresentFields(): TextField[] {
	const field = (name: string, label: LabelKey, options: Options = {}) =>
		new TextField({
			field: name,
			label: l(label as "GIFTCARD->FROM"),
			invalid: true,
			addClass: OPTIONAL.includes(name) ? "" : "required",
			...options,
		});
	const email = { type: "email", autocomplete: "off" };
	const day = field("deliveryDate", "GIFTCARD->DELIVERY_DATE", {
		type: "date",
		placeholder: l("GIFTCARD->DELIVERY_DATE_NOW"),
		min: dayjs().format("YYYY-MM-DD"),
	});
	// The empty field says "Immediately".
	day.on("blur", () => {
		if (isSentAtOnce(day.getValue())) day.clear();
	});
	return [
		field("nameFrom", "GIFTCARD->FROM", { autocomplete: "given-name" }),
		field("nameTo", "GIFTCARD->TO", { autocomplete: "off" }),
		field("emailMessage", "GIFTCARD->MESSAGE", { multiline: true }),
		field("email", "GIFTCARD->EMAIL", email),
		field("emailCheck", "GIFTCARD->EMAIL_CONFIRMATION", email),
		day,
	];
}

/** Whether the gift card is sent today: without a date, and for one that isn't in the future. */
export function isSentAtOnce(day: unknown): boolean {
	return String(day ?? "") <= dayjs().format("YYYY-MM-DD");
}
