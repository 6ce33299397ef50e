/** Throws for a field without a name, which is a mistake in the program. */
export default function requireField<O extends { field: string }>(
	options: O,
): O {
	if (typeof options !== "object" || options === null) {
		throw new Error("No options provided");
	}
	if (!options.field) throw new Error("The field option is required");
	return options;
}
