import type { Texts } from "../catalogue/languages";
import { MISSING } from "./refuse";

const MALFORMED: Texts = {
	en: "This isn't an email address",
	it: "Non è un indirizzo email",
	es: "No es un correo electrónico",
};

export function emailFault(email: unknown): Texts | undefined {
	if (!email) return MISSING;
	// No email address is longer than 254 characters, and a very long text would take long to check.
	return /^(?!.{255})\S+@\S+\.\S+$/.test(String(email)) ? undefined : MALFORMED;
}
