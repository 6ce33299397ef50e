/*
 * Turns the texts of two search parameters into functions that test a product's attributes. For
 * `filters`, `anyOf` reads alternatives, `allOf` reads what AND joins, and `one` reads a single
 * test or a group in brackets, which leads back to `anyOf`; all three move forward through the
 * same Tokens. Numeric filters arrive as lists, so each text is a single comparison or range.
 * Texts that can't be read throw a Failure with status 400.
 */
import { Failure } from "../../http/failure";

export type Value = string | number;

/** The attributes of a product that filters can test. Each can have several values. */
export type Attributes = Record<string, Value[]>;

export type Filter = (attributes: Attributes) => boolean;

/** Reads "(color:'red' OR color:'blue') AND (price:10 TO 50)". */
export function parseFilters(text: string): Filter {
	const tokens = new Tokens(text);
	const filter = anyOf(tokens);
	// `anyOf` stops at the first token that it can't use. Without this check, the second test in
	// "size:'42' size:'44'" would be ignored silently.
	if (!tokens.isEmpty) throw tokens.mistake();
	return filter;
}

/** Reads ["price>=10", ["price<20", "price:50 TO 60"]]; an inner list offers alternatives. */
export function parseNumericFilters(
	filters: string | (string | string[])[],
): Filter {
	// A lone text becomes a list of one at both levels. An empty inner list matches no product,
	// because `some` is false for it.
	const all = [filters].flat().map((filter) => {
		const any = [filter].flat().map(parseComparison);
		return (attributes: Attributes) => any.some((one) => one(attributes));
	});
	return (attributes) => all.every((one) => one(attributes));
}

/**
 * The sticky flag allows a match only at `lastIndex`, so unreadable characters are never skipped.
 * In quotes, a backslash is read together with the character after it, so an escaped quote doesn't
 * end the value.
 */
const TOKEN =
	/\s*(\(|\)|(?:AND|OR)\b|[\w.]+:(?:'(?:\\.|[^'\\])*'|-?[\d.]+ TO -?[\d.]+))/y;

class Tokens {
	#at = 0;

	constructor(private readonly text: string) {}

	get isEmpty(): boolean {
		return this.text.slice(this.#at).trim() === "";
	}

	/** Takes the next token, but only if it is the wanted one. Without `wanted`, takes any token. */
	take(wanted?: string): string | undefined {
		// The expression is shared by all Tokens and remembers its own position, so it has to be
		// set before each use. If the token isn't the wanted one, `#at` stays put and the next
		// call reads the same token again.
		TOKEN.lastIndex = this.#at;
		const [, token] = TOKEN.exec(this.text) ?? [];
		if (!token || (wanted && token !== wanted)) return undefined;
		this.#at = TOKEN.lastIndex;
		return token;
	}

	mistake(): Failure {
		return mistakeIn("filters", this.text.slice(this.#at));
	}
}

function anyOf(tokens: Tokens): Filter {
	// Each alternative is a whole chain of ANDs, so "a AND b OR c" means "(a AND b) OR c".
	const filters = [allOf(tokens)];
	while (tokens.take("OR")) filters.push(allOf(tokens));
	return (attributes) => filters.some((filter) => filter(attributes));
}

function allOf(tokens: Tokens): Filter {
	const filters = [one(tokens)];
	while (tokens.take("AND")) filters.push(one(tokens));
	return (attributes) => filters.every((filter) => filter(attributes));
}

function one(tokens: Tokens): Filter {
	if (tokens.take("(")) {
		const filter = anyOf(tokens);
		if (!tokens.take(")")) throw tokens.mistake();
		return filter;
	}
	// An operator, a closing bracket or the end of the text doesn't fit this pattern and leaves
	// `name` empty.
	const [, name = "", wanted = ""] =
		/^([\w.]+):(.*)$/s.exec(tokens.take() ?? "") ?? [];
	if (!name) throw tokens.mistake();
	// TOKEN lets through just two kinds of values, so one without a quote is a range.
	if (!wanted.startsWith("'")) return between(name, wanted);
	// Cuts off the outer quotes, then drops the backslash of each escaped character: l\'abito
	// becomes l'abito.
	const value = wanted.slice(1, -1).replace(/\\(.)/gs, "$1");
	return (attributes) => has(attributes, name, (one) => String(one) === value);
}

const comparisons: Record<string, (a: number, b: number) => boolean> = {
	"=": (a, b) => a === b,
	"!=": (a, b) => a !== b,
	"<": (a, b) => a < b,
	"<=": (a, b) => a <= b,
	">": (a, b) => a > b,
	">=": (a, b) => a >= b,
};

function parseComparison(text: string): Filter {
	// Ranges are tried first, since the pattern below accepts only a comparison with a single
	// number.
	const [, name, range] = /^([\w.]+):(.+ TO .+)$/.exec(text) ?? [];
	if (name && range) return between(name, range);
	const [, attribute, sign = "", number] =
		/^([\w.]+) *([<>!]?=|[<>]) *(-?[\d.]+)$/.exec(text) ?? [];
	const compare = comparisons[sign];
	if (!attribute || !compare) throw mistakeIn("numericFilters", text);
	return (attributes) =>
		has(attributes, attribute, (value) =>
			compare(Number(value), Number(number)),
		);
}

/** Reads a range such as "10 TO 50". Both ends are part of it. */
function between(name: string, range: string): Filter {
	const [low = 0, high = 0] = range.split(" TO ").map(Number);
	return (attributes) =>
		has(
			attributes,
			name,
			(value) => Number(value) >= low && Number(value) <= high,
		);
}

function has(
	attributes: Attributes,
	name: string,
	isWanted: (value: Value) => boolean,
): boolean {
	// One matching value is enough. A product without the attribute never matches, not even with
	// "!=".
	return attributes[name]?.some(isWanted) ?? false;
}

function mistakeIn(parameter: string, text: string): Failure {
	const message = `${parameter}: not understood from "${text}" on`;
	return new Failure(400, { message, status: 400 });
}
