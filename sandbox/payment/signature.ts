import { createHmac, randomUUID } from "node:crypto";

/** Only the shop and the card gateway know this secret. */
const SECRET = randomUUID();

/** Signs all fields, and adds a field with their names. */
export function sign(fields: Record<string, string>): Record<string, string> {
	const names = [...Object.keys(fields), "signed_field_names"].join();
	const signed = { ...fields, signed_field_names: names };
	return { ...signed, signature: digest(signed) };
}

/** Whether the signed fields are still the same. */
export function isSigned(fields: Record<string, unknown>): boolean {
	return fields.signature === digest(fields);
}

function digest(fields: Record<string, unknown>): string {
	const names = String(fields.signed_field_names ?? "").split(",");
	const text = names.map((name) => `${name}=${fields[name]}`).join();
	return createHmac("sha256", SECRET).update(text).digest("base64");
}
