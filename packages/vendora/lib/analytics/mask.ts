const MASK = "xxxx";

const EMAIL = /[^\s@"'<>(),:;]+@[^\s@"'<>(),:;]+\.[a-z]{2,}/gi;
/** A signed token has three parts, an identifier five; others are long, and mix letters and digits. */
const TOKEN =
	/\beyj[\w-]+(?:\.[\w-]+)+|\b[\da-f]{8}(?:-[\da-f]{4}){3}-[\da-f]{12}\b|\b(?=[a-z]*\d)(?=\d*[a-z])[a-z\d]{24,}\b/gi;
const NAMED_TOKEN =
	/((?:token|bearer|pk_consumer)["']?[\s:=]+["']?)[\w.~+/-]+/gi;
/** A product's code has 13 digits, a size's 14. */
const PAYMENT_CARD = /\b\d(?:[ -]?\d){14,18}\b/g;
const ANY_CARD = /\b\d(?:[ -]?\d){11,18}\b/g;

/** Whatever holds an e-mail address, no analyst may read it. */
export function maskEmails<T>(value: T): T | string {
	return typeof value === "string" ? value.replace(EMAIL, MASK) : value;
}

/**
 * For what people and servers wrote, where anything can stand: takes out tokens, too, and
 * cards that pay. The identifiers of campaigns and orders look the same, and must arrive.
 */
export function maskSecrets(text: string | null | undefined) {
	return maskEmails(text)
		?.replace(NAMED_TOKEN, `$1${MASK}`)
		.replace(PAYMENT_CARD, MASK)
		.replace(TOKEN, MASK);
}

/** For texts that may name a loyalty card as well, which looks as a product's code does. */
export function maskCards(text: string | undefined): string | undefined {
	return maskSecrets(text?.replace(ANY_CARD, MASK));
}
