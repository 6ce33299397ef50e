const RULES = [/.{8}/s, /\d/, /[A-Z]/, /[a-z]/];

/** The shop's rule: at least eight characters, a digit, a capital and a small letter. */
export function isStrongPassword(text = ""): boolean {
	return RULES.every((rule) => rule.test(text));
}
