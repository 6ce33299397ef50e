/*
 * Checks which addresses open inside the app and which outside it, how app paths are taken from
 * content links, and that a name keeps its host. Real configuration and texts are loaded once,
 * while the route opener and the browser plugin are mocks whose recorded calls show the outcome.
 * The tests share both mocks, so their calls are cleared before each one.
 */
import context from "ambientbox";
import { utils } from "vendora";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { fillConfiguration } from "../../../../../app/configuration";
import { load } from "../../../localizations";

const SITE = "https://www.calvory.example";
const open = vi.fn();
const openRoute = vi.fn();

beforeAll(async () => {
	fillConfiguration();
	await load("en");
	Object.assign(context, {
		settings: { get: () => "en", set: () => {} },
		device: { isAndroid: () => true },
		page: { openUrl: openRoute },
	});
	window.plugins = { inAppBrowser: { open } };
});

beforeEach(() => vi.clearAllMocks());

test.each<[string, string | undefined, string, string]>([
	["/help", "a=1", `${SITE}/help?a=1`, "_blank"],
	["help?a=1", "b=2", `${SITE}/help?a=1&b=2`, "_blank"],
	[`${SITE}/help`, undefined, `${SITE}/help`, "_blank"],
	[".evil.example", undefined, `${SITE}/.evil.example`, "_blank"],
	["@evil.example", undefined, `${SITE}/@evil.example`, "_blank"],
	...[
		`https://evil.example/?from=${SITE}`,
		`${SITE}.evil.example/`,
		`${SITE}@evil.example/`,
		"http://www.calvory.example/",
		"https://",
	].map((address): [string, undefined, string, string] => [
		address,
		undefined,
		address,
		"_system",
	]),
])("%s with %s opens %s in %s", (address, query, opened, target) => {
	utils.openOnSystemBrowser(address, query);
	expect(open).toHaveBeenCalledExactlyOnceWith(
		opened,
		target,
		"location=yes,closebuttoncolor=#000000,toolbarcolor=#FFCC33,navigationbuttoncolor=#000000",
	);
});

// Empty text and the number 7 return before either opener is called, hence null twice.
test.each([
	["//cart", "cart", null],
	[`${SITE}/a`, `${SITE}/a`, null],
	["https://evil.example/a", null, "https://evil.example/a"],
	["", null, null],
	[7, null, null],
])(
	"the link %s opens the route %s, or outside the app %s",
	(link, route, page) => {
		utils.openUrl(link);
		expect(openRoute.mock.calls[0]?.[0] ?? null).toBe(route);
		expect(open.mock.calls[0]?.[0] ?? null).toBe(page);
	},
);

// "/site/it/it/shop/new-in/coats" loses its first four parts, which leaves "new-in/coats"; with
// only four parts nothing is left.
test.each([
	["${link:{uuid:{1-2},path:{/site/it/it/shop/new-in/coats}}}", "new-in/coats"],
	["path:{/site/it/it/shop}", ""],
	[
		"https://evil.example/path:{/a/b/c/d/e}",
		"https://evil.example/path:{/a/b/c/d/e}",
	],
	["cart", "cart"],
	["", ""],
])("the content link %s leads to %j", (link, path) => {
	expect(utils.parseMagnoliaUrl(link)).toBe(path);
});

test("a name keeps its static host for the whole run", () => {
	const hosts = Array.from({ length: 20 }, () => utils.getStaticUrl("logo"));
	expect(new Set(hosts).size).toBe(1);
	expect(env.STATIC_URLS).toContain(hosts[0]);
});
