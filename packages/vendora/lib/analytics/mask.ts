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

/** Takes out what no analyst may read: e-mail addresses, tokens, and cards that pay. */
export function maskSecrets<T>(value: T): T | string {
	if (typeof value !== "string") return value;
	return value
		.replace(EMAIL, MASK)
		.replace(NAMED_TOKEN, `$1${MASK}`)
		.replace(PAYMENT_CARD, MASK)
		.replace(TOKEN, MASK);
}

/** For texts that may name a loyalty card, which looks as a product's code does. */
export function maskCards(text: string | undefined): string | undefined {
	return text?.replace(ANY_CARD, MASK);
}
