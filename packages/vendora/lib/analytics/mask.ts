const MASK = "xxxx";

const EMAIL = /[^\s@"'<>(),:;]+@[^\s@"'<>(),:;]+\.[a-z]{2,}/gi;
/**
 * Signed tokens have three parts and identifiers five. Other tokens are long, and mix
 * letters and digits.
 */
const TOKEN =
	/\beyj[\w-]+(?:\.[\w-]+)+|\b[\da-f]{8}(?:-[\da-f]{4}){3}-[\da-f]{12}\b|\b(?=[a-z]*\d)(?=\d*[a-z])[a-z\d]{24,}\b/gi;
const NAMED_TOKEN =
	/((?:token|bearer|pk_consumer)["']?[\s:=]+["']?)[\w.~+/-]+/gi;
/** Only numbers with 15 digits or more, because the code of a product has 13 and that of a size 14. */
const PAYMENT_CARD = /\b\d(?:[ -]?\d){14,18}\b/g;
const ANY_CARD = /\b\d(?:[ -]?\d){11,18}\b/g;

/** Replaces e-mail addresses, which analysts mustn't get. */
export function maskEmails<T>(value: T): T | string {
	return typeof value === "string" ? value.replace(EMAIL, MASK) : value;
}

/**
 * Also replaces tokens and payment cards. It is for texts from customers and servers;
 * identifiers of campaigns and orders look like tokens, and must stay.
 */
export function maskSecrets(text: string | null | undefined) {
	return maskEmails(text)
		?.replace(NAMED_TOKEN, `$1${MASK}`)
		.replace(PAYMENT_CARD, MASK)
		.replace(TOKEN, MASK);
}

/** Also replaces the numbers of loyalty cards. The codes of products look the same, and are replaced, too. */
export function maskCards(text: string | undefined): string | undefined {
	return maskSecrets(text?.replace(ANY_CARD, MASK));
}
