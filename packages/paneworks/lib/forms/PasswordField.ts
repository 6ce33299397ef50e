import password_strength from "../../templates/forms/password_strength";
import { addContent, type Content, setContent } from "../utils/html";
import TextField, { type TextFieldEvent } from "./TextField";
import type { TextFieldOptions } from "./textFieldOptions";
import "./PasswordField.css";

export interface PasswordFieldOptions extends TextFieldOptions {
	/** The least number of characters, or 0 for any. Misspelt on purpose: callers use this name. */
	evaluateLenght?: number;
	evaluateDigit?: boolean;
	evaluateSpecialChars?: boolean;
	/** Whether a password needs a lower-case and an upper-case letter. */
	evaluateUppercaseLowercase?: boolean;
	specialCharsRegexp?: RegExp;
	digitRegexp?: RegExp;
	uppercaseRegexp?: RegExp;
	lowercaseRegexp?: RegExp;
}

export type PasswordStatus = "insecure" | "not_insecure" | "secure";
export type PasswordEvaluation =
	| "valid"
	| "empty"
	| "short"
	| "no_digit"
	| "no_special_chars"
	| "no_uppercase"
	| "no_lowercase";

const STATUSES: PasswordStatus[] = ["insecure", "not_insecure", "secure"];

/**
 * A field that checks the password whenever its text changes. Raises "change:password" with the
 * result, and "change:status" with the status when it has changed.
 */
export default class PasswordField extends TextField<PasswordFieldOptions> {
	static readonly STATUS_INSECURE = "insecure";
	static readonly STATUS_NOT_INSECURE = "not_insecure";
	static readonly STATUS_SECURE = "secure";
	static readonly PASSWORD_VALID = "valid";
	static readonly PASSWORD_EMPTY = "empty";
	static readonly PASSWORD_SHORT = "short";
	static readonly PASSWORD_NO_DIGIT = "no_digit";
	static readonly PASSWORD_NO_SPECIAL_CHARS = "no_special_chars";
	static readonly PASSWORD_NO_UPPERCASE = "no_uppercase";
	static readonly PASSWORD_NO_LOWERCASE = "no_lowercase";

	declare cache: Record<string, unknown> & {
		lastPasswordEvaluation?: PasswordEvaluation;
	};

	constructor(options: PasswordFieldOptions) {
		super(options);
		this.el.classList.add("password-field");
		this.addEvents({ "input input": "onChange" });
	}

	override defaults(): Partial<PasswordFieldOptions> {
		return {
			...super.defaults(),
			type: "password",
			evaluateLenght: 8,
			evaluateDigit: true,
			evaluateSpecialChars: true,
			evaluateUppercaseLowercase: false,
			specialCharsRegexp: /[!#$%&? "]/,
			digitRegexp: /[0-9]/,
			uppercaseRegexp: /[A-Z]/,
			lowercaseRegexp: /[a-z]/,
		};
	}

	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		if (!rendered) this.#addAdvice();
		this.updateStatusFromInput();
	}

	/** Returns the first rule that the password breaks, or "valid". */
	evaluatePassword(text: string): PasswordEvaluation {
		const rules = this.options;
		const lacks = (characters = /^/) => text.search(characters) < 0;
		if (text === "") return "empty";
		if (text.length < Number(rules.evaluateLenght)) return "short";
		if (rules.evaluateDigit && lacks(rules.digitRegexp)) return "no_digit";
		if (rules.evaluateUppercaseLowercase) {
			if (lacks(rules.lowercaseRegexp)) return "no_lowercase";
			if (lacks(rules.uppercaseRegexp)) return "no_uppercase";
		}
		const needsSpecialChars = rules.evaluateSpecialChars;
		if (needsSpecialChars && lacks(rules.specialCharsRegexp)) {
			return "no_special_chars";
		}
		return "valid";
	}

	updateStatusFromInput(): void {
		const evaluation = this.evaluatePassword(this.getValue() ?? "");
		this.cache.lastPasswordEvaluation = evaluation;
		this.changeStatus(statusOf(evaluation));
		this.trigger("change:password", evaluation);
	}

	override changeStatus(status: PasswordStatus): void {
		const old = this.status;
		this.status = status;
		for (const name of STATUSES) {
			this.$el.toggleClass(`status-${name.replace("_", "-")}`, name === status);
		}
		if (status !== old) this.trigger("change:status", status);
	}

	/** Shows advice below the field. The caller chooses the text for each result of the check. */
	changeSecurityLabel(advice: Content): void {
		const label = this.el.querySelector(".security-label");
		const text = String(advice);
		// Otherwise screen readers would read the same advice again after each letter.
		if (!label || text === this.cache.advice) return;
		this.cache.advice = text;
		setContent(label, advice);
	}

	override onChange(event?: TextFieldEvent): void {
		super.onChange(event);
		this.updateStatusFromInput();
	}

	/** Connects the advice with the field, so that screen readers read it with the field's name. */
	#addAdvice(): void {
		const adviceId = `${this.input?.id}-advice`;
		addContent(this.el, password_strength(adviceId));
		const fault = this.input?.getAttribute("aria-describedby") ?? "";
		this.input?.setAttribute("aria-describedby", `${fault} ${adviceId}`.trim());
	}
}

function statusOf(evaluation: PasswordEvaluation): PasswordStatus {
	if (evaluation === "valid") return "secure";
	const isTooShort = evaluation === "empty" || evaluation === "short";
	return isTooShort ? "insecure" : "not_insecure";
}
