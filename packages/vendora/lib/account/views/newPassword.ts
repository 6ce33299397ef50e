import { PasswordField } from "paneworks";
import { l } from "../../core/country/localizations";

type FieldOptions = ConstructorParameters<typeof PasswordField>[0];
type Evaluation = ReturnType<PasswordField["evaluatePassword"]>;

/** The option that holds the text for each evaluation of a password. */
const LABELS = {
	valid: "passwordValidLabel",
	empty: "passwordEmptyLabel",
	short: "passwordShortLabel",
	no_digit: "passwordNoDigitLabel",
	no_special_chars: "passwordNoSpecialCharsLabel",
	/** Misspelt on purpose: callers use this name. */
	no_uppercase: "passwordNoUppercaseLavel",
	no_lowercase: "passwordNoLowercaseLabel",
} as const satisfies Record<Evaluation, string>;

export type PasswordLabels = Record<(typeof LABELS)[Evaluation], string>;

/** The default texts of one of the two forms with a new password. */
export function getPasswordLabels(
	area: "SIGNUP" | "USER_CHANGE_PASSWORD",
): PasswordLabels {
	return {
		passwordValidLabel: l(`${area}->PASSWORD_VALID`),
		passwordEmptyLabel: l(`${area}->PASSWORD_EMPTY`),
		passwordShortLabel: l(`${area}->PASSWORD_SHORT`),
		passwordNoDigitLabel: l(`${area}->PASSWORD_NO_DIGIT`),
		passwordNoSpecialCharsLabel: l(`${area}->PASSWORD_NO_SPECIAL_CHARS`),
		passwordNoUppercaseLavel: l(`${area}->PASSWORD_NO_UPPERCASE`),
		passwordNoLowercaseLabel: l(`${area}->PASSWORD_NO_LOWERCASE`),
	};
}

/** A field for a new password. The text below the field says what the password still lacks. */
export function createPasswordField(
	options: FieldOptions,
	labels: Partial<PasswordLabels>,
): PasswordField {
	const field = new PasswordField({
		evaluateLenght: 8,
		evaluateDigit: true,
		evaluateSpecialChars: false,
		evaluateUppercaseLowercase: true,
		autocomplete: "new-password",
		invalid: true,
		...options,
	});
	field.on("change:password", (evaluation: Evaluation) =>
		field.changeSecurityLabel(labels[LABELS[evaluation]] ?? ""),
	);
	return field;
}
