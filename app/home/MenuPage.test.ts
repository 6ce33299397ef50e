/*
 * Opens the menu in a browser and checks its rows, the customer's name and the notice about a
 * merged cart. The sign-in events of `context.auth` are passed on to `pubsub`, where the page
 * listens for them. Country and user are set by the tests themselves.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create, override } from "classbin";
import { State } from "paneworks";
import { utils } from "vendora";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import { openScreen, signIn } from "../../tests/support/services";
import { useApp } from "../../tests/support/useApp";
import { load } from "../localizations";
import MenuPage from "./MenuPage";

useApp({ restart: true, views: true });
const cart = new State();

beforeAll(() => load("en"));

beforeEach(() => {
	Object.assign(context, { cart, collections: {} });
	context.auth.on("login", () => context.pubsub.trigger("auth:login"));
	context.auth.on("logout", () => context.pubsub.trigger("auth:logout"));
});

function openMenu(): MenuPage {
	const page = new MenuPage({ state: openScreen() });
	context.viewstack.pushView(page);
	return page;
}

test.each([
	["it", true],
	["de", false],
])("in %s the menu leads to promotions: %s", async (country, isOffered) => {
	// Must come before the menu is opened, because the page picks its entries once, when it is
	// constructed.
	utils.setCountryCode(country);
	const page = openMenu();
	const getRows = () =>
		[...page.$(".js-item:visible")].map((row) => row.textContent?.trim());
	// This row is offered in both countries. Once it is there the list is complete, so a missing
	// "Promotions" really means that it isn't offered.
	await expect.poll(getRows).toContain("Find stores");
	expect(getRows().includes("Promotions")).toBe(isOffered);
});

test("the menu shows a customer's name as large as it fits, until the sign-out", async () => {
	const page = openMenu();
	await expect.element(screen.getByText("Find stores")).toBeVisible();
	const name = page.$(".menu-header-user-logged");
	expect(name.is(":visible")).toBe(false);
	// Comes before the user is set, because the page ignores `context.user` until someone is
	// signed in.
	await signIn();
	const user = create("User", { firstName: "Giulia", lastName: "Ferri" });
	context.user = user;
	context.pubsub.trigger("auth:fetched", user);
	// The line break between the two names adds nothing to the text, so they touch.
	await expect.poll(() => name.text()).toBe("GiuliaFerri");
	expect(name.css("font-size")).toBe("48px");
	user.set({ firstName: "Maria Vittoria <b>", lastName: "W".repeat(60) });
	user.trigger("user:changed");
	// Sixty wide letters don't fit at 48, 43, 38 or 33 pixels, so the size ends at the smallest,
	// 28.
	await expect.poll(() => name.css("font-size")).toBe("28px");
	// The name is inserted as text, so a tag in it is shown literally and creates no element.
	expect(name.text()).toContain("<b>");
	// Equal widths show that the long name wraps at the smallest size and doesn't stick out.
	expect(name.prop("scrollWidth")).toBe(name.prop("clientWidth"));
	context.auth.logout();
	await expect.poll(() => name.text()).toBe("");
	expect(name.is(":visible")).toBe(false);
});

test("the customer is told of a merged cart after a sign-in from the menu, not after a cancelled one", async () => {
	const received = vi.fn();
	context.pubsub.on("notify", received);
	const requestSignIn = vi.fn();
	override("SignInModal", { requestSignIn });
	const page = openMenu();
	const merge = () =>
		cart.trigger("migrate", { loggedUserCartHasEntries: true });
	// The cancelled sign-in goes first, as the calls of `received` add up: none after the first
	// round, one after the second. A listener left behind by the cancelled round would show up as
	// an extra notice.
	for (const isSignedIn of [false, true]) {
		page.executeAction(1);
		// The second argument of `requestSignIn` is the callback that reports how the sign-in
		// ended.
		requestSignIn.mock.lastCall?.[1](isSignedIn, false, false);
		merge();
		expect(received).toHaveBeenCalledTimes(isSignedIn ? 1 : 0);
	}
});
