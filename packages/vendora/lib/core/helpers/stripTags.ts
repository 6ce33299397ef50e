import DOMPurify from "dompurify";

/**
 * A link may lead to the web, to a mail, to a telephone number, or to a page of the brand's
 * site as its editors write it, path:{…}. An address without a scheme is allowed, too.
 */
const ADDRESS =
	/^(?:(?:https?|mailto|tel):|path:\{|[^a-z]|[a-z\d+.-]+(?:[^a-z\d+.\-:]|$))/i;

const INSTRUCTIONS = /<\?[\s\S]*?\?>/g;
const TAG_STARTS = /<+(?=[a-z/!?])/gi;

/**
 * The one sanitiser of the app. It takes comments and tags out of a text from outside, but
 * keeps the allowed tags, given as "<br><a>". These lose attributes that could run a script
 * or change how the app looks.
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

/** Takes out every "<" that could begin a tag, in case a caller uses the text as markup. */
function toText(markup: string): string {
	// Plain texts need no further work. This saves time, because the start reads hundreds of them.
	if (!/[<&]/.test(markup)) return markup;
	const template = document.createElement("template");
	// biome-ignore lint/plugin: the element is only read, and never shown
	template.innerHTML = markup;
	return (template.content.textContent ?? "").replace(TAG_STARTS, "");
}
