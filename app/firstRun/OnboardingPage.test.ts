/*
 * Plays through the introduction slides by swipe, tap and direct carousel calls, with the system's
 * answers about position and notifications under each test's control. `open` presents the page,
 * `where` reads the current slide and the number left, and `next` and `analytics` record what the
 * page passes on. Most of the cases concern timing: double taps, late or missing answers, and the
 * order in which the page leaves and the app appears.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { override } from "classbin";
import { BaseView } from "paneworks";
import { utils } from "vendora";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { finger } from "../../tests/support/finger";
import { openScreen } from "../../tests/support/services";
import { useApp } from "../../tests/support/useApp";
import { loadTexts } from "../localizations/loadTexts";
import OnboardingPage from "./OnboardingPage";

const next = vi.fn();
const analytics = vi.fn();
const promptNativeRequest = vi.fn();

useApp({ shop: "none", restart: true });

beforeEach(async () => {
	openScreen();
	Object.assign(context, {
		auth: { isLoggedIn: () => true },
		geolocation: { promptNativeRequest },
		pushNotificationController: {
			// Answers at once and without a grant, so by default the last question ends the slides
			// immediately.
			promptNativeRequest: (done: (error: null) => void) => done(null),
		},
	});
	await loadTexts("en");
	// Resets rather than clears, so that answers prepared by one test don't reach the next one.
	// With no answer prepared, `askForPosition` fails on the undefined result and returns false.
	vi.resetAllMocks();
	context.pubsub.on("analytics", analytics);
});

afterEach(() => {
	// Fake timers left on would stop the clock for the tests that follow.
	vi.useRealTimers();
});

async function open(): Promise<OnboardingPage> {
	OnboardingPage.present(next);
	const page = context.viewstack.getViewActive() as OnboardingPage;
	await vi.waitFor(() => expect(page.rendered).toBe(true));
	return page;
}

/** The name of the slide in front, and the number of slides. */
function where(
	page: OnboardingPage,
): [name: string | undefined, count: number] {
	// The template writes the slide's name as its second class: "slide slide-welcome" gives
	// "welcome".
	const name = page.carousel?.current?.classList[1]?.replace("slide-", "");
	return [name, page.$(".js-pagination span").length];
}

function tap(page: OnboardingPage, name: string): void {
	// Two clicks act as a double tap, which the debounced handlers must count as one.
	page.$(`.${name}`).trigger("click").trigger("click");
}

/**
 * A finger over more than half the page. A busy browser can skip the last moves, so the third one is
 * enough for the next slide.
 */
function swipe(direction: "left" | "right"): Promise<void> {
	const way = direction === "left" ? -1 : 1;
	// To the left this gives x = 315, 295, 95, 85, 75, and to the right 75, 95, 295, 305, 315. The
	// third point is already 220 pixels from the first.
	const points = [-120, -100, 100, 110, 120].map((place) => 195 + place * way);
	return finger(...points.map((x): [number, number] => [x, 600]));
}

/** Waits until the slide has come to rest in front. */
async function arrive(name: string): Promise<void> {
	// Slides have a tabindex of -1, so they can take the focus by code, and the focus shows which
	// one has arrived.
	await expect
		.poll(() => document.activeElement?.className)
		.toContain(`slide-${name}`);
}

test("a swipe only leads to the next slide, and doesn't skip a question", async () => {
	const page = await open();
	await expect.poll(() => page.el.className).not.toContain("just-shown");
	// The carousel is one-way, so this must change nothing, and the swipe to the left then leads
	// to the second slide.
	await swipe("right");
	await swipe("left");
	await arrive("geolocation-foreground");
	await swipe("right");
	await swipe("left");
	// The slide asks a question, so the pagination button is disabled while it is held, and a
	// native click on a disabled button fires nothing.
	page.$(".js-pagination").get(0)?.click();
	expect(where(page)[0]).toBe("geolocation-foreground");

	// Counted from 0: welcome, foreground, background, catalogue.
	page.carousel?.slideTo(3);
	await arrive("catalogue");
	await swipe("right");
	expect(where(page)[0]).toBe("catalogue");
	await swipe("left");
	await arrive("fidelity");
});

test("the slides lead to the app, and are shown once", async () => {
	// Only `foreground` counts: true keeps the background slide, and the answer to the second
	// question isn't looked at.
	promptNativeRequest.mockResolvedValue({
		foreground: true,
		background: false,
	});
	const page = await open();
	expect(where(page)).toEqual(["welcome", 6]);
	page.$(".js-pagination").get(0)?.click();
	expect(where(page)).toEqual(["geolocation-foreground", 6]);
	tap(page, "js-manage-foreground-location");
	await vi.waitFor(() => expect(where(page)[0]).toBe("geolocation-background"));
	tap(page, "js-manage-background-location");
	await vi.waitFor(() => expect(where(page)[0]).toBe("catalogue"));
	// One request for each double tap: first for the open app, then with `always`.
	expect(promptNativeRequest.mock.calls).toEqual([[false], [true]]);
	page.carousel?.next();
	page.carousel?.next();
	expect(where(page)).toEqual(["push-notification", 6]);
	const pages = analytics.mock.calls.filter(
		([name]) => name === "onboarding_page",
	);
	// The first slide is counted too, because `onRender` reports it itself; the carousel's changes
	// report the others.
	expect(pages.map(([, { pageNumber }]) => pageNumber)).toEqual([
		1, 2, 3, 4, 5, 6,
	]);

	tap(page, "js-manage-push-notification");
	// Ending marks the app as started before it waits for the other pages, so the mark is there
	// while `next` is still to come.
	expect(utils.hasBeenStarted()).toBe(true);
	expect(next).not.toHaveBeenCalled();
	await vi.waitFor(() => expect(next).toHaveBeenCalledOnce());
	await vi.waitFor(() => expect(context.viewstack.size()).toBe(0));
	OnboardingPage.present(next);
	expect(next).toHaveBeenCalledTimes(2);
	expect(context.viewstack.size()).toBe(0);
});

test.each([
	["refused", () => Promise.resolve({ foreground: false, background: false })],
	["unavailable", () => Promise.reject(new Error("no position"))],
])("a position that is %s isn't asked for twice", async (_case, answer) => {
	utils.setCountryCode("es");
	promptNativeRequest.mockImplementation(answer);
	const page = await open();
	// Outside Italy the loyalty slide is removed, which leaves 5 of 6. A refusal then removes the
	// background slide as well, which leaves 4.
	expect(where(page)).toEqual(["welcome", 5]);
	page.carousel?.next();
	tap(page, "js-manage-foreground-location");
	await vi.waitFor(() => expect(where(page)).toEqual(["catalogue", 4]));
	page.carousel?.next();
	expect(where(page)).toEqual(["push-notification", 4]);
});

test("a second answer doesn't remove the slide that the customer looks at", async () => {
	promptNativeRequest
		.mockResolvedValueOnce({ foreground: true, background: false })
		.mockRejectedValueOnce(new Error("asked already"));
	const page = await open();
	vi.useFakeTimers();
	page.carousel?.next();
	tap(page, "js-manage-foreground-location");
	await vi.advanceTimersByTimeAsync(500);
	// This answer fails, so the handler tries to skip the background slide. That slide is at index
	// 2, which is also the current index, so it isn't ahead and stays. Nor does the carousel move,
	// since the foreground slide is no longer in front.
	tap(page, "js-manage-foreground-location");
	await vi.advanceTimersByTimeAsync(0);
	expect(promptNativeRequest).toHaveBeenCalledTimes(2);
	expect(where(page)).toEqual(["geolocation-background", 6]);
});

test("the customer can go on when the system doesn't answer", async () => {
	promptNativeRequest.mockReturnValue(new Promise(() => {}));
	const page = await open();
	// Switched on before the tap, so that the page's limit of 5000 ms runs on the fake clock:
	// nothing happens at 4999, and the next millisecond moves on.
	vi.useFakeTimers();
	page.carousel?.next();
	page.carousel?.next();
	tap(page, "js-manage-background-location");
	await vi.advanceTimersByTimeAsync(4999);
	expect(where(page)[0]).toBe("geolocation-background");
	await vi.advanceTimersByTimeAsync(1);
	expect(where(page)[0]).toBe("catalogue");

	// Never calls back, so only the page's own timer can raise "end".
	context.pushNotificationController.promptNativeRequest = async () => {};
	tap(page, "js-manage-push-notification");
	await vi.advanceTimersByTimeAsync(5000);
	expect(utils.hasBeenStarted()).toBe(true);
});

test("after the last slide, the sign-in opens above the tabs", async () => {
	const page = await open();
	const { viewstack } = context;
	const dialog = new BaseView();
	const tabs = new BaseView();
	// The page opens the sign-in only if a class is registered under this name, so the entry is
	// taken out again below.
	override("SignInModal", {
		requestSignIn: () => viewstack.pushView(dialog),
	});
	next.mockImplementation(() => viewstack.pushView(tabs).initStack());
	page.trigger("end");
	await vi.waitFor(() => expect(page.isDestroyed()).toBe(true));
	override("SignInModal", undefined);
	expect(viewstack.getViewActive()).toBe(dialog);
	viewstack.popView();
	// The first pop takes the dialog away; the second must leave the tabs, which `initStack` has
	// made the base of the stack.
	viewstack.popView();
	expect(viewstack.getViewActive()).toBe(tabs);
});
