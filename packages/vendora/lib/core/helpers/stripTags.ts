import DOMPurify from "dompurify";

/**
 * Links lead to the web, to a mail, to a telephone, or to a page of the brand's
 * site in its editors' own form, path:{…}. An address without a scheme passes.
 */
const ADDRESS =
	/^(?:(?:https?|mailto|tel):|path:\{|[^a-z]|[a-z\d+.-]+(?:[^a-z\d+.\-:]|$))/i;

const INSTRUCTIONS = /<\?[\s\S]*?\?>/g;
const TAG_STARTS = /<+(?=[a-z/!?])/gi;

/**
 * The one sanitiser of the app: it takes every comment and every tag out of a text
 * from outside, but for the allowed ones, as in "<br><a>". Those lose what could
 * run a script or restyle the app.
 *
 * With allowed tags the result is markup; without, it is plain text.
 */
export function stripTags(markup: string, allowedTags = ""): string {
	const source = markup.replace(INSTRUCTIONS, "");
	const allowed = allowedTags.toLowerCase().matchAll(/<([a-z][a-z\d]*)>/g);
	const names = Array.from(allowed, ([, name = ""]) => name);
	if (names.length === 0) return toText(source);
	return DOMPurify.sanitize(source, {
		ALLOWED_TAGS: names,
		ALLOWED_URI_REGEXP: ADDRESS,
		ADD_ATTR: ["target"],
		FORBID_ATTR: ["style", "background"],
		FORBID_CONTENTS: [],
		FORCE_BODY: true,
	});
}

/** Even where somebody takes the text for markup, no tag comes back to life. */
function toText(markup: string): string {
	// Most texts are plain; hundreds of them are read at the start.
	if (!/[<&]/.test(markup)) return markup;
	const template = document.createElement("template");
	// biome-ignore lint/plugin: it is only read, and never shown
	template.innerHTML = markup;
	return (template.content.textContent ?? "").replace(TAG_STARTS, "");
}
