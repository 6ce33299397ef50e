/**
 * Builds the pages for payments as strings of HTML. `text`, `button`, `listOf` and `link` each
 * make a part of a page and escape the words they are given. `moneyPage` joins such parts under a
 * title, and `redirectPage` uses a single button or link to lead the browser on without a visible
 * page.
 */
const STYLE = `
	html { color: #1a1715; background: #fff; font: 400 15px/22px "Muli", system-ui, sans-serif; }
	@font-face { font-family: "Muli"; src: url("/assets/mulish-latin-wght-normal.woff2") format("woff2"); font-weight: 200 900; }
	body { max-width: 440px; margin: 0 auto; padding: 32px 20px; }
	h1 { margin: 0 0 12px; font-size: 26px; line-height: 32px; font-weight: 300; }
	p { margin: 0 0 24px; color: #655f59; }
	ul { margin: 0 0 24px; padding: 0; border-top: 1px solid #e6e2dc; list-style: none; }
	li { display: flex; justify-content: space-between; gap: 16px; padding: 12px 0; border-bottom: 1px solid #e6e2dc; }
	form { margin: 0 0 12px; }
	button, a { display: flex; align-items: center; justify-content: center; box-sizing: border-box; width: 100%; min-height: 48px; padding: 8px 24px; border: 1px solid #1a1715; border-radius: 2px; background: none; color: inherit; font: 700 13px/18px "Muli", system-ui, sans-serif; letter-spacing: 0.06em; text-align: center; text-decoration: none; text-transform: uppercase; }
	.important { background: #1a1715; color: #fff; }
`;

/**
 * A form to post: `fields` are sent along with it as hidden inputs.
 */
interface Step {
	action: string;
	fields?: Record<string, string>;
}

/** A page of a bank or a shop that takes a payment. Its title is also its heading. */
export function moneyPage(
	language: string,
	title: string,
	...parts: string[]
): string {
	// The title is escaped here, but the parts are inserted as they are. Plain words must go
	// through `text` or another helper first, or they would be read as markup.
	return `<!doctype html>
<html lang="${language}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${safe(title)}</title>
<style>${STYLE}</style>
</head>
<body>
<h1>${safe(title)}</h1>
${parts.join("\n")}
</body>
</html>`;
}

export function text(words: string): string {
	return `<p>${safe(words)}</p>`;
}

export function button(
	label: string,
	{ action, fields = {} }: Step,
	isImportant = false,
): string {
	const inputs = Object.entries(fields).map(
		([name, value]) =>
			`<input type="hidden" name="${safe(name)}" value="${safe(value)}">`,
	);
	// Each button has a form of its own, so one page can offer several choices with different
	// addresses and fields. A button without a type submits its form.
	return `<form method="post" action="${safe(action)}">${inputs.join("")}
<button${isImportant ? ' class="important"' : ""}>${safe(label)}</button></form>`;
}

export function listOf(rows: [name: string, value: string][]): string {
	const items = rows.map(
		([name, value]) => `<li>${safe(name)}<span>${safe(value)}</span></li>`,
	);
	return `<ul>${items.join("")}</ul>`;
}

export function link(label: string, address: string): string {
	return `<a href="${safe(address)}">${safe(label)}</a>`;
}

/** An invisible page that posts a form, or opens an address: at once, or after some time. */
export function redirectPage(to: Step | string, delayMs = 0): string {
	// A string is opened as a link, so with GET. A `Step` is posted, together with its fields.
	const way = typeof to === "string" ? link("Go on", to) : button("Go on", to);
	// The script stands in the head, before the button or link exists, so it waits for the load
	// event. The click works although the body is hidden. Even a delay of 0 goes through the
	// timer.
	const go = `addEventListener("load", () => setTimeout(() => document.querySelector("button, a").click(), ${delayMs}));`;
	return `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<title>One moment</title>
<style>body { visibility: hidden; }</style>
<script>${go}</script>
</head>
<body data-leads-on="${delayMs}">${way}</body>
</html>`;
}

/**
 * The ampersand must be replaced first. Otherwise the ampersands of the other replacements would
 * be escaped again, and "<" would end up as "&amp;lt;". Single quotes stay as they are, so
 * attributes that use this must stand in double quotes.
 */
function safe(words: string): string {
	return words
		.replaceAll("&", "&amp;")
		.replaceAll("<", "&lt;")
		.replaceAll('"', "&quot;");
}
