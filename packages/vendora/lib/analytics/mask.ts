import context from "ambientbox";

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
/** Also finds telephone and VAT numbers, which are shorter than cards. */
const LONG_NUMBER = /\b\d(?:[ -]?\d){8,18}\b/g;
const TAX_CODE = /\b[a-z]{6}\d\d[a-z]\d\d[a-z]\d{3}[a-z]\b/gi;
/** The fields in which customers type, apart from those for a search. */
const TYPED =
	"textarea, input:not([type=search], [type=hidden], [type=radio], [type=checkbox], [type=range])";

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

/**
 * For the text of an error, in which the shop may repeat what it refuses. Also replaces the
 * customer's name, what stands in the fields on the screen, tax codes and all long numbers. The
 * codes of products look the same, and are replaced, too.
 */
export function maskError(text: string | undefined): string | undefined {
	const masked = text?.replace(LONG_NUMBER, MASK).replace(TAX_CODE, MASK);
	return maskSecrets(masked && maskWords(masked, readOwnWords()));
}

function readOwnWords(): string[] {
	const { firstName = "", lastName = "" } = context.user?.attributes ?? {};
	const fields = document.querySelectorAll<HTMLInputElement>(TYPED);
	const typed = Array.from(fields, ({ value }) => value);
	return [firstName, lastName, ...typed]
		.map((words) => words.trim())
		.filter((words) => words.length > 1)
		.sort((one, other) => other.length - one.length);
}

/** Replaces whole words only: "Li" stays in "Lista". */
function maskWords(text: string, words: string[]): string {
	if (words.length === 0) return text;
	const any = words.map((word) => word.replace(/[\\^$.*+?()[\]{}|]/g, "\\$&"));
	const pattern = `(^|[^\\p{L}\\d])(?:${any.join("|")})(?![\\p{L}\\d])`;
	return text.replace(new RegExp(pattern, "giu"), `$1${MASK}`);
}
