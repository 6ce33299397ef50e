/*
 * Lays out links in the page and asks the browser which element lies at points on their text; the
 * stylesheet is imported because the answer depends on layout.
 */
import "paneworks/styles.css";
import { setContent } from "paneworks";
import { expect, test } from "vitest";
import { richText } from "./richText";

test.each([
	["a paragraph", "<p><a>Returns</a><br><a>Sizes</a><br><a>Stores</a></p>"],
	["a list", "<ul><li><a>Returns</a><li><a>Sizes</a><li><a>Stores</a></ul>"],
	[
		"paragraphs",
		"<p><a>Returns</a></p><p><a>Sizes</a></p><p><a>Stores</a></p>",
	],
])("every link in %s takes the taps on its own text", (_where, markup) => {
	const box = document.createElement("div");
	box.className = "rich-text";
	setContent(box, richText(markup));
	// Only an element in the document has a position that elementFromPoint can find.
	document.body.append(box);
	const links = [...box.querySelectorAll("a")];
	for (const link of links) {
		const text = document.createRange();
		text.selectNodeContents(link);
		const { left, top, bottom } = text.getBoundingClientRect();
		for (const y of [top + 1, bottom - 1])
			expect(document.elementFromPoint(left + 2, y)).toBe(link);
	}
	// Without this count, markup that had lost its links would pass, as the loop would check
	// nothing.
	expect(links).toHaveLength(3);
	box.remove();
});
