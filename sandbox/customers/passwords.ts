/*
 * Tells whether a password is strong, and whether it belongs to a customer.
 */
import type { Texts } from "../catalogue/languages";
import type { Customer } from "./Customer";

export const WEAK_PASSWORD: Texts = {
	en: "Use at least 8 characters, with a capital, a small letter and a digit",
	it: "Usa almeno 8 caratteri, con una maiuscola, una minuscola e una cifra",
	es: "Usa al menos 8 caracteres, con una mayúscula, una minúscula y una cifra",
};

export function isStrong(password: unknown): boolean {
	// Without anchors, the first rule accepts 8 characters or more.
	const rules = [/.{8}/, /\d/, /[A-Z]/, /[a-z]/];
	return rules.every((rule) => rule.test(String(password ?? "")));
}

export function isPasswordOf(customer: Customer, password: unknown): boolean {
	const { password: chosen, temporaryPassword } = customer;
	// A missing or empty password never matches, whatever the customer has stored.
	return (
		Boolean(password) && [chosen, temporaryPassword].includes(`${password}`)
	);
}
