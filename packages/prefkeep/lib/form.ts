/**
 * The stored form of a value is a letter for its type, "|" and the value. A value that expires
 * has "until|", the time in milliseconds and "|" before it. `index.html` and `isUatEnv`
 * compare the stored text with "b|true", so this form must not change.
 */
export type Storable = boolean | number | string | object;

interface StoredRecord {
	value: Storable;
	expiresAt: number;
}

const EXPIRING = /^until\|(\d+)\|/;

export function encode(value: Storable, expiresAt?: number): string {
	const expiry = expiresAt === undefined ? "" : `until|${expiresAt}|`;
	return expiry + encodeValue(value);
}

/** The value of a stored text. Undefined when the text has another form. */
export function decode(text: string | null): StoredRecord | undefined {
	if (text === null) return undefined;
	const expiry = EXPIRING.exec(text);
	const value = decodeValue(expiry ? text.slice(expiry[0].length) : text);
	if (value === undefined) return undefined;
	return {
		value,
		expiresAt: expiry ? Number(expiry[1]) : Number.POSITIVE_INFINITY,
	};
}

function encodeValue(value: Storable): string {
	switch (typeof value) {
		case "boolean":
			return `b|${value}`;
		case "number":
			return `n|${value}`;
		case "string":
			return `s|${value}`;
		default:
			return `o|${JSON.stringify(value)}`;
	}
}

function decodeValue(text: string): Storable | undefined {
	const value = text.slice(2);
	switch (text.slice(0, 2)) {
		case "b|":
			return value === "true";
		case "n|":
			return Number(value);
		case "s|":
			return value;
		case "o|":
			return parseRecord(value);
		default:
			return undefined;
	}
}

function parseRecord(text: string): object | undefined {
	try {
		return JSON.parse(text) ?? undefined;
	} catch {
		return undefined;
	}
}
