/*
 * Checks how a page matches paths, runs the steps of a route in order, and reports errors. Most
 * tests register steps that note their names in a shared list, navigate, and then compare the
 * list. The page and the list are new for each test, and the address is reset afterwards, because
 * the tests share one document.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Middleware, Page } from "./Page";

let page: Page;
let ran: string[];

beforeEach(() => {
	page = new Page();
	ran = [];
});

afterEach(() => {
	history.replaceState(null, "", "#");
});

/** A step that notes its name and the parameters that it got. */
function step(name: string): Middleware {
	return ({ params }, next) => {
		// A path without a query has null as its last parameter. Join writes it as an empty text,
		// and trim removes the space that is left.
		ran.push([name, ...(params ?? [])].join(" ").trim());
		next();
	};
}

test("a route runs the prefix steps that were there before it, then its own", () => {
	// Order of registration counts: "first" runs before "home", but "late" came after that route
	// and is left out. The text among the listed steps is skipped.
	page.url("*", step("first"));
	page.url("home", step("home"), [step("listed"), "no step"]);
	page.url("*", step("late"));
	// This route opts out of the prefix steps, so it runs its own step alone.
	page.url({ url: "bare", concatMiddleware: false }, step("bare"));
	page.navigate("home", { trigger: true });
	page.navigate("bare", { trigger: true });
	expect(ran).toEqual(["first", "home", "listed", "bare"]);
});

// Path parameters are decoded, but the query isn't: "12%203" becomes "12 3", while d stays "%20".
// A malformed escape is kept as written. A query value may contain "=", since only the first one
// separates it from its name.
test.each([
	["/products/12%203", ["12 3", null], {}],
	[
		"products/5?a=1&b=x=y&c&d=%20 ",
		["5", "a=1&b=x=y&c&d=%20"],
		{ a: "1", b: "x=y", c: "", d: "%20" },
	],
	["products/%E0%A4%A", ["%E0%A4%A", null], {}],
	["pages/a/b?__proto__=1", ["a/b", "__proto__=1"], { ["__proto__"]: "1" }],
])("%s gives its parameters", (path, params, query) => {
	const done = vi.fn();
	page.url("products/:code", done).url("pages/*path", done);
	page.navigate(path, { trigger: true });
	expect(page.context.params).toEqual(params);
	// Comparing entries shows "__proto__" as an ordinary key of the query.
	expect(Object.entries(page.context.queryParams)).toEqual(
		Object.entries(query),
	);
	expect(done).toHaveBeenCalledOnce();
});

test("of two patterns that match, the later one wins", () => {
	page.url("products/:code", step("any")).url("products/new", step("new"));
	page.navigate("products/new", { trigger: true });
	expect(ran).toEqual(["new"]);
});

test("loading the current path runs its route again, and writing it runs nothing", async () => {
	page.url("café/:name", step("café"));
	page.start();
	page.navigate("café/a%20b");
	const { length } = history;
	// Browsers report a changed address later, so real time has to pass before the empty list
	// proves anything.
	await new Promise((resolve) => setTimeout(resolve, 50));
	expect(ran).toEqual([]);
	page.navigate("café/a%20b", { trigger: true });
	page.navigate("café/a%20b", { trigger: true });
	expect(ran).toHaveLength(2);
	// Loading the path that is already there adds no entry to the history.
	expect(history.length).toBe(length);
});

test.each<[string, Middleware]>([
	[
		"fails",
		(_context, next) => {
			next("broken");
			next("broken");
		},
	],
	[
		"throws",
		() => {
			throw "broken";
		},
	],
])(
	"a step that %s ends its chain, and the error is reported once",
	(_case, failing) => {
		const failed = vi.fn();
		// The listener has to be there before the start, which runs the failing step.
		page.on("error", failed);
		page.use(failing);
		page.use(step("never"));
		page.start();
		expect(ran).toEqual([]);
		expect(failed).toHaveBeenCalledExactlyOnceWith("broken", page.context);
		expect(page.initialized).toBe(false);
	},
);

test("a missing step is an error, for a route when it runs", () => {
	// The cast gets undefined past the type check. A prefix step is refused at once, a route's
	// step only when the route runs.
	const missing = undefined as unknown as Middleware;
	expect(() => page.use(missing)).toThrow(
		"Middleware cannot be null or undefined",
	);
	page.url("hole", missing);
	expect(() => page.navigate("hole", { trigger: true })).toThrow(
		"Middleware is undefined",
	);
});

test("a web address opens the in-app browser, and a path opens its route", () => {
	// The mock keeps a real window from opening.
	const open = vi.spyOn(window, "open").mockReturnValue(null);
	page.url("home", step("home"));
	// The scheme counts in upper case too. An unknown path and an empty one open nothing and run
	// nothing.
	page.openUrl("HTTPS://calvory.example");
	page.openUrl("/home");
	page.openUrl("nowhere");
	page.openUrl("");
	expect(open).toHaveBeenCalledOnce();
	expect(ran).toEqual(["home"]);
	open.mockRestore();
});
