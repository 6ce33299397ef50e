/*
 * Runs the consent dialog in a real browser page against a shop that the tests can make fail.
 * Before each test a customer signs in and the dialog opens, with `done` as its callback. The
 * tests then act through the visible controls and check three places: the dialog, the customer's
 * record and the requests that the shop received.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { requireClass } from "classbin";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen, signIn } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import type User from "../User";

const MARTA = "marta.rinaldi@calvory.example";

const shop = useApp({ shop: "perTest", views: true });
let user: User;
/**
 * All tests share this mock, so it is cleared before each dialog opens. Otherwise a call from an
 * earlier test would break the "exactly once" checks.
 */
const done = vi.fn();

/** Marta has no consents yet. */
beforeEach(async () => {
	user = await signIn(MARTA, "Benvenuta1");
	const state = openScreen();
	done.mockClear();
	requireClass("DataTreatmentModal").showModal({ state }, done);
	await expect.element(page.getByText("Privacy preferences")).toBeVisible();
});

const policy = page.getByRole("checkbox");
/**
 * The questions are found by the start of their names, "a)" or "b)", so the patterns are anchored
 * with `^`.
 */
const radio = (question: RegExp, name: string) =>
	page.getByRole("radiogroup", { name: question }).getByRole("radio", { name });
const answer = (question: RegExp, text: string) =>
	page
		.getByRole("radiogroup", { name: question })
		.getByText(text, { exact: true })
		.click();
const apply = () => page.getByRole("button", { name: "Apply" }).click();

test("the consents open one after the other, once the privacy policy is accepted", async () => {
	await apply();
	const fault = page.getByText("You must accept the Privacy Policy");
	await expect.element(fault).toBeVisible();
	await expect.element(radio(/^a\)/, "Yes")).toBeDisabled();
	await policy.click();
	// Accepting the policy opens question a) only; b) waits for the answer to a).
	await expect.element(radio(/^b\)/, "Yes")).toBeDisabled();
	await answer(/^a\)/, "Yes");
	await answer(/^b\)/, "No");
	// The second click takes the acceptance back, which locks both questions and clears the answer
	// to a).
	await policy.click();
	for (const question of [/^a\)/, /^b\)/])
		await expect.element(radio(question, "Yes")).toBeDisabled();
	await expect.element(radio(/^a\)/, "Yes")).not.toBeChecked();
	expect(done).not.toHaveBeenCalled();
});

test("a failed save leaves the record as it was, and the caller gets the error", async () => {
	await policy.click();
	await answer(/^a\)/, "Yes");
	await shop.misbehave({ method: "PATCH", path: "/privacy", status: 500 });
	const raised = vi.fn();
	// The listener must be in place before the click on "Apply", or the event could be missed.
	context.pubsub.once("error", raised);
	await apply();
	await vi.waitFor(() => expect(raised).toHaveBeenCalled());
	// The record has no `profiled` value yet, although the dialog still shows the chosen "Yes", so
	// the customer can try again.
	expect(user.privacy.getBrandSettings()).toEqual({ brandName: "QZ" });
	await expect.element(radio(/^a\)/, "Yes")).toBeChecked();
	await page.getByRole("button", { name: "Close" }).click();
	expect(done).toHaveBeenCalledExactlyOnceWith(
		expect.objectContaining({ status: 500 }),
	);
});

test("saved answers are in the customer's record, and an open question stays open", async () => {
	await policy.click();
	await answer(/^a\)/, "No");
	await apply();
	await vi.waitFor(() =>
		expect(done).toHaveBeenCalledExactlyOnceWith(null, user.privacy),
	);
	// "No" to a) is stored as `profiled: false`. Question b) was left open, so it adds no key of
	// its own.
	const own = { brandName: "QZ", profiled: false };
	expect(user.privacy.getBrandSettings()).toEqual(own);
	// Takes the last PATCH. If there was none, the fallback keeps the destructuring from throwing,
	// and the checks below fail instead.
	const { body } = (await shop.calls()).findLast(
		({ method }) => method === "PATCH",
	) ?? { body: undefined };
	// The request carries twelve entries, not just the one for the answered brand.
	expect(body?.currentProfiling).toHaveLength(12);
	expect(body?.currentProfiling).toContainEqual(own);
});
