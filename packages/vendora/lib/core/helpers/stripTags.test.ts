/*
 * Checks both modes of stripTags, plain text and allowed tags, then the link addresses that it
 * keeps. At the end, nested markup goes through both modes, and the elements that result are
 * inspected.
 */
import { expect, test } from "vitest";
import { stripTags } from "./stripTags";

// The parser reads "<scr<b>" as one tag, so "ipt>" is left over as text. Entities are decoded
// before the last pass, which is why "&lt;img" loses its "<" too, while "5 < 6 <3" keeps both: no
// letter follows them.
test.each([
	["<p>Hi <b>there</b><!-- note --></p>", "Hi there"],
	["<?php echo 1 > 2 ?>Tom &amp; Jerry, 5 < 6 <3", "Tom & Jerry, 5 < 6 <3"],
	[" L&#39;ultimo\narticolo ", " L'ultimo\narticolo "],
	["<scr<b>ipt>alert(1)</scr</b>ipt>", "ipt>alert(1)ipt>"],
	["&lt;img src=x onerror=alert(1)&gt;", "img src=x onerror=alert(1)>"],
	["a <img src=x onerror=alert(1)", "a "],
])("%j reads %j", (markup, text) => {
	expect(stripTags(markup)).toBe(text);
});

const RICH = "<p><a><b><br><table><tbody><tr><td>";

// A name counts as allowed only when it stands alone in its brackets, so "<a href='x'>" allows
// nothing. A tag that is taken out leaves its content behind as text.
test.each([
	["<p>Hi <b>there</b><!-- note --></p>", "<b>", "Hi <b>there</b>"],
	["<P>Hi<BR/>you</P>", "<br><a href='x'>", "Hi<br>you"],
	["<script>alert(1)</script>", RICH, "alert(1)"],
	[
		'<p style="color:red" onclick="x()" class="a">A</p>',
		RICH,
		'<p class="a">A</p>',
	],
	[
		'<table><tbody><tr><td colspan="2">1</td></tr></tbody></table>',
		RICH,
		'<table><tbody><tr><td colspan="2">1</td></tr></tbody></table>',
	],
])("%s with %s is %s", (markup, allowed, result) => {
	expect(stripTags(markup, allowed)).toBe(result);
});

// The pattern is tied to the start of the address, so a "path:{" further on doesn't help.
// "look2/spring" stays because its slash comes before any colon, which means that it has no
// scheme.
test.each([
	["https://shop.example/a?b=1", true],
	["mailto:help@shop.example", true],
	["tel:+3902123", true],
	["/stores", true],
	["path:{/site/it/it/shop/new-in}", true],
	["${link:{uuid:{1},path:{/site/it/it/shop/new-in}}}", true],
	["javascript:alert(1)", false],
	["JaVa\tscript:alert(1)//path:{", false],
	["&#106;avascript:alert(1)", false],
	["data:text/html,<script>alert(1)</script>", false],
	["vbscript:x", false],
	["file:///etc/hosts", false],
	["calvory://cart", false],
	["fb123://profile", false],
	["look2/spring", true],
])("a link to %s stays: %s", (address, stays) => {
	const element = document.createElement("div");
	element.innerHTML = stripTags(
		`<a target="_blank" href="${address}">x</a>`,
		RICH,
	);
	const link = element.querySelector("a");
	expect(link?.target).toBe("_blank");
	// The attribute is read as written, since the href property would give a resolved address. A
	// refused address costs the link its href, but not its target.
	expect(link?.getAttribute("href")).toBe(stays ? address : null);
});

test("no script runs, however the tags are nested", () => {
	const alarm = "window.__alarm=true";
	const attacks = [
		`<<b>img src=x onerror=${alarm}>`,
		`<b<img src=x onerror=${alarm}>>`,
		`<table><td><img src=x onerror=${alarm}></table>`,
		`<svg><style><img src=x onerror=${alarm}></style></svg>`,
		`<math><mtext><table><mglyph><style><!--</style><img title="--&gt;&lt;img src=x onerror=${alarm}&gt;">`,
		`<noscript><p title="</noscript><img src=x onerror=${alarm}>">`,
		`<a href="x" title="><img src=x onerror=${alarm}>" ONMOUSEOVER=${alarm}>`,
		`<?<img src=x onerror=${alarm}>?><im<??>g src=x onerror=${alarm}>`,
		`<template><img src=x onerror=${alarm}></template>`,
	];
	for (const attack of attacks) {
		// The plain text is set as markup as well, because a caller might do the same.
		for (const allowed of ["", RICH]) {
			const element = document.createElement("div");
			element.innerHTML = stripTags(attack, allowed);
			for (const inside of element.querySelectorAll("*")) {
				// The angle brackets make the whole name count; a bare "b" would also be found in
				// "table".
				expect(RICH).toContain(`<${inside.localName}>`);
				const names = inside.getAttributeNames().join(" ");
				// Only names are tested, as a title may hold "onerror=" as harmless text.
				expect(names).not.toMatch(/\bon/i);
			}
		}
	}
});
