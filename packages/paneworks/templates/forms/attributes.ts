import { html, type Markup } from "../../lib/utils/html";

export type Attributes = Record<
	string,
	string | number | boolean | null | undefined
>;

/**
 * The attributes of a tag. Null and false leave an attribute out, and true gives one without a
 * value.
 */
export default function attributes(values: Attributes): Markup {
	const written = Object.entries(values).map(([name, value]) => {
		if (value === null || value === undefined || value === false) return "";
		return value === true ? html` ${name}` : html` ${name}="${value}"`;
	});
	return html`${written}`;
}
