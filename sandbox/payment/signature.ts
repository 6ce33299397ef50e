import { createHmac, randomUUID } from "node:crypto";

/** Known to the shop and the card gateway alone. */
const SECRET = randomUUID();

/** Names the fields that count, and signs them. */
export function sign(fields: Record<string, string>): Record<string, string> {
	const names = [...Object.keys(fields), "signed_field_names"].join();
	const signed = { ...fields, signed_field_names: names };
	return { ...signed, signature: digest(signed) };
}

/** Whether nobody has changed them on their way. */
export function isSigned(fields: Record<string, unknown>): boolean {
	return fields.signature === digest(fields);
}

function digest(fields: Record<string, unknown>): string {
	const names = String(fields.signed_field_names ?? "").split(",");
	const text = names.map((name) => `${name}=${fields[name]}`).join();
	return createHmac("sha256", SECRET).update(text).digest("base64");
}
