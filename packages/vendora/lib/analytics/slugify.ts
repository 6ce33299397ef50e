/** Writes a name as events and screens have it: "contact-us" is "contact_us". */
export function slugifyKey<T>(value: T): T | string {
	if (typeof value !== "string") return value;
	return value
		.toLowerCase()
		.normalize("NFD")
		.replace(/\p{M}/gu, "")
		.replace(/[^a-z\d]+/g, "_")
		.replace(/^_|_$/g, "");
}

/** Writes a value as the analysts have it: "Abiti/Lunghi" is "abiti:lunghi". */
export function slugifyValue<T>(value: T): T | string {
	if (typeof value !== "string") return value;
	return value.replaceAll("/", ":").toLowerCase();
}
