/*
 * Drives the newsletter form in a real browser against a test shop, and reads back the
 * subscriptions that the shop received. It covers a guest, a signed-in customer and a refused
 * request. `show` puts a fresh form into the document, and the locators and helpers below work on
 * whichever form is there.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create } from "classbin";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import { signIn } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import type Banner from "../Banner";
import type BannerNewsletterView from "./BannerNewsletterView";

const shop = useApp({ restart: true });
let banner: BannerNewsletterView | undefined;

// Leaves in the shop's record only the calls of the test itself, so that whole lists can be
// compared.
beforeEach(() => shop.forgetCalls());

afterEach(() => {
	// A form or a customer left over would change what the next test finds on the screen.
	banner?.destroy();
	context.user = undefined;
});

function show(fields = {}): BannerNewsletterView {
	const type = "banner-newsletter";
	const model: Banner = create("Banner", { type, buttonText: "Go", ...fields });
	banner = create("BannerNewsletterView", { model });
	document.body.append(banner.render().el);
	return banner;
}

/**
 * Locators search only when they are used, so they can be defined before any form exists.
 */
const subscribe = screen.getByRole("button", { name: "Go" });
const email = screen.getByPlaceholder("Email");
const privacy = screen.getByRole("checkbox", { name: /I have read/ });
/** Taps the text beside the link, because the link opens the terms. */
const acceptTerms = () =>
	screen.getByText("I have read").click({ position: { x: 5, y: 20 } });
/**
 * Looks once and doesn't wait, so whatever changes the button has to be over before this is
 * called.
 */
const isReady = () => !subscribe.element().classList.contains("disabled");

/** The subscriptions that the shop has received. */
async function getSubscriptions(): Promise<unknown[]> {
	const calls = await shop.calls();
	const sent = calls.filter(({ path }) => path.endsWith("/newsletter"));
	return sent.map(({ body }) => body);
}

test("a guest subscribes with an address, after accepting the terms", async () => {
	const thank = vi.fn();
	context.pubsub.on("notify", thank);
	show({ curvy: true });
	await email.fill("ada@");
	await acceptTerms();
	// The terms are accepted, but "ada@" is no complete address, so the button stays off.
	expect(isReady()).toBe(false);
	// The message comes 300 ms after the field has lost the focus, so this check has to wait for
	// it.
	await expect.element(screen.getByText("Email is not valid")).toBeVisible();
	await email.fill("ada@calvory.example");
	expect(screen.getByText("Email is not valid").query()).toBeNull();
	expect(isReady()).toBe(true);
	// This box is disabled until the terms are accepted, so it can't be ticked earlier.
	await screen.getByText(/Plus Size newsletter/).click();
	await subscribe.click();
	await vi.waitFor(() => expect(thank).toHaveBeenCalledOnce());
	expect(await getSubscriptions()).toEqual([
		{
			email: "ada@calvory.example",
			privacy: true,
			newsletter: true,
			newsletterComfort: true,
		},
	]);
	// Success takes back the consent, so another subscription needs a new one.
	await expect.element(privacy).not.toBeChecked();
	expect(isReady()).toBe(false);
});

test("a customer types no address, and sees the form until the subscription", async () => {
	await signIn("marta.rinaldi@calvory.example", "Benvenuta1");
	// The false flag keeps the form visible. The subscription later sets it to true on this same
	// record, and that hides the form.
	context.user = create("User", { newsletter: false });
	const { el } = show();
	await expect.element(subscribe).toBeVisible();
	await expect.element(email).not.toBeVisible();
	await acceptTerms();
	await subscribe.click();
	await vi.waitFor(() => expect(el).not.toBeVisible());
	// The banner isn't `curvy`, so there is no second box and `newsletterComfort` is left out
	// instead of being false.
	expect(await getSubscriptions()).toEqual([
		{
			email: "marta.rinaldi@calvory.example",
			privacy: true,
			newsletter: true,
		},
	]);
});

test("a refused subscription can be sent again", async () => {
	const complain = vi.fn();
	context.pubsub.on("error", complain);
	await shop.misbehave({ path: "/newsletter", status: 500, body: {} });
	show();
	await email.fill("ada@calvory.example");
	await acceptTerms();
	await subscribe.click();
	await vi.waitFor(() => expect(complain).toHaveBeenCalledOnce());
	// The failure validates the form again, and the kept address and consent turn the button back
	// on.
	expect(isReady()).toBe(true);
	await expect.element(email).toHaveValue("ada@calvory.example");
});
