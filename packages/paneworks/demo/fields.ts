/*
 * Builds a form of text fields in their different states: empty, filled, disabled, invalid, with
 * several lines, with a long label or with only a placeholder. The password field also reports how
 * it rates its value, and the advice shown for it is looked up in `ADVICE`. The fields are
 * rendered into the form first; an error message and a hint on a label are added in a later frame.
 */
import CreditCardField from "../lib/forms/CreditCardField";
import FormView from "../lib/forms/FormView";
import PasswordField from "../lib/forms/PasswordField";
import TextField from "../lib/forms/TextField";

export const title = "Text fields";

/**
 * Used for an empty and for a filled field, so that the long label can be seen in both.
 */
const LONG_LABEL = "Altri dati: presso, citofono, scala, interno, azienda";

/**
 * The keys are the ratings that the password field sends with `change:password`.
 */
const ADVICE: Record<string, string> = {
	empty: "At least 8 characters, with a digit, a capital and a small letter",
	short: "At least 8 characters",
	no_digit: "Add a digit",
	no_lowercase: "Add a small letter",
	no_uppercase: "Add a capital letter",
	valid: "This is a good password",
};

export function show(stage: HTMLElement): void {
	const form = new FormView();
	// With upper and lower case rated, the value "camel42coat" has its eleven characters and its
	// digits, but no capital letter.
	const password = new PasswordField({
		field: "password",
		label: "New password",
		autocomplete: "new-password",
		evaluateSpecialChars: false,
		evaluateUppercaseLowercase: true,
		value: "camel42coat",
	});
	// The listener is in place before the field is rendered below. A rating without an entry in
	// `ADVICE` clears the text instead of showing "undefined".
	password.on("change:password", (evaluation: string) =>
		password.changeSecurityLabel(ADVICE[evaluation] ?? ""),
	);
	const fields = [
		new TextField({ field: "email", label: "Email", type: "email" }),
		new TextField({
			field: "firstName",
			label: "First name",
			value: "Ginevra",
		}),
		new TextField({
			field: "line1",
			label: "Street and number",
			value: "Via della Spiga 18",
		}),
		new TextField({
			field: "postalCode",
			label: "Postcode",
			value: "2012",
			inputmode: "numeric",
			invalid: true,
		}),
		new TextField({
			field: "fidelityCardNumber",
			label: "Fidelity Card number",
			value: "2049 3817 5520 6",
			disabled: true,
		}),
		new TextField({ field: "birthDate", label: "Date of birth", type: "date" }),
		new TextField({
			field: "deliveryDate",
			label: "Delivery date",
			placeholder: "Immediately",
			type: "date",
		}),
		new TextField({
			field: "province",
			label: "Province",
			value: "Milano",
			maxLength: 50,
		}),
		new TextField({
			field: "emailMessage",
			label: "Message",
			multiline: true,
			maxLength: 250,
			value: "Happy birthday, Bianca!\nFor the coat you tried on in June.",
		}),
		password,
		new CreditCardField({
			field: "cardNumber",
			label: "Card number",
			value: "5100000000000016",
		}),
		new TextField({ field: "carePlace", label: LONG_LABEL }),
		new TextField({ field: "carePlace2", label: LONG_LABEL, value: "Bianchi" }),
		new TextField({
			field: "username",
			type: "email",
			placeholder: "Email",
			addClass: "email-text-field icon-text-field",
		}),
		new TextField({
			field: "currentPassword",
			type: "password",
			placeholder: "Password",
			value: "password",
			addClass: "password-text-field icon-text-field",
		}),
	];
	form.$el.append(fields.map((field) => field.render().el));
	stage.append(form.render().el);
	requestNextAnimationFrame(() => {
		form.invalidateField("postalCode", "The postcode has five digits");
		// Index 5 is the date of birth, counted from the email at 0. A field inserted before it in
		// the list would move this hint to another label.
		fields[5]?.$("label").attr("data-content", "(optional)");
	});
}
