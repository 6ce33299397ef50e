/**
 * The stored form of a value: a letter for its type, "|", and the value; in
 * front of it, for a value that expires, "until|", the time in milliseconds and
 * "|". The boot page and the test switch read "b|true" on their own, so a true
 * without a lifetime must keep exactly this form.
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

/** What a text stands for; nothing when it isn't in the stored form. */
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
