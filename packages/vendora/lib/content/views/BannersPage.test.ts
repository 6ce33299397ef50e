/*
 * Runs the content pages in a real browser, in the app that useApp starts, with the server's
 * answers bent by shop.misbehave. Most tests open a page with open(), act on it by role and text
 * as a customer would, and poll for the outcome, since requests and frames take time. A
 * misbehaviour has to be set before the request that it is meant for. The context and the
 * registered classes are shared, so a test that replaces a class or adds a listener there undoes
 * it at its end.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import factory, { create, override } from "classbin";
import { beforeEach, expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import { doubleTap } from "../../../../../tests/support/doubleTap";
import { passFrames } from "../../../../../tests/support/passFrames";
import { allAnswered } from "../../../../../tests/support/requests";
import { openScreen } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import type Banners from "../Banners";
import BannersController from "../BannersController";
import type BannersPage from "./BannersPage";
import type BannersView from "./BannersView";

declare global {
	interface Window {
		/** The scripts of the hostile page that ran. */
		broken?: string[];
	}
}

const shop = useApp({ views: true, restart: true, country: { sales: false } });
const openUrl = vi.fn();

beforeEach(() => {
	// The mock is shared by all tests, so calls from an earlier one would spoil the exact counts.
	vi.clearAllMocks();
	Object.assign(context, { page: { openUrl } });
});

/** Opens a page, and gives it when all its banners stand. */
async function open(path: string): Promise<BannersPage> {
	BannersController.openBannersPage({ state: openScreen(), path });
	const page = context.viewstack.getViewActive() as BannersPage;
	const list = page.getSubView<BannersView>("bannersView");
	// Resolves at the first "update" with a count above zero. A page whose banners don't come
	// keeps this waiting, so a test of a failure can't await it straight away.
	await new Promise<void>((resolve) => {
		list?.on("update", (count) => count > 0 && resolve());
	});
	return page;
}

const scroller = (page: BannersPage) => page.cache.content;

test("a page has the title and the components that editors gave it", async () => {
	const page = await open("/promotion");
	await expect
		.element(screen.getByText("Promotions", { exact: true }))
		.toBeVisible();
	await screen.getByRole("button", { name: "See the knitwear" }).click();
	// The number depends on the content, so any digits will do, as in "categories/12?filters=".
	expect(openUrl).toHaveBeenCalledExactlyOnceWith(
		expect.stringMatching(/^categories\/\d+\?filters=$/),
	);
	// Several promotions can have rules, hence the first. Once open, its button reads "Read less",
	// and that name is unique.
	await screen.getByRole("button", { name: "Read more" }).first().click();
	await expect.element(screen.getByText(/A promocode takes/)).toBeVisible();
	await screen.getByRole("button", { name: "Read less" }).click();
	await expect.element(screen.getByText(/A promocode takes/)).not.toBeVisible();
	expect(page.getName()).toBe("/promotion");
});

test("the stores come with the next visit to the tab when their request was lost", async () => {
	// A new collection hasn't been fetched yet, so the view has to ask for it when the page opens.
	context.collections.stores = create("Stores");
	await shop.misbehave({ path: "/stores", drop: true });
	const page = await open("home");
	// Without this wait the check for null could pass before the request was even lost.
	await allAnswered();
	const quantity = screen.getByText(/^\d+ stores:$/);
	expect(quantity.query()).toBeNull();
	// Goes through the page's refresh() to the view's, which asks again. The drop must have been
	// used up by the first request.
	page.onNavigate();
	await expect.element(quantity).toBeVisible();
});

test("a promotion can have a number as its id", async () => {
	const components = [
		{ type: "banner-promo-index", items: [{ id: 7, title: "Seventh" }] },
		{ type: "banner-text", text: "<br>".repeat(99) },
		{ type: "banner-promo-description", id: 7, title: "All about it" },
		{ type: "banner-text", text: "<br>".repeat(99) },
	];
	await shop.misbehave({ path: "/pages", status: 200, body: { components } });
	await open("promotion");
	const promotion = screen.getByText("All about it");
	await expect.element(promotion).not.toBeInViewport();
	await screen.getByRole("button", { name: "Seventh" }).click();
	await expect.element(promotion).toBeInViewport();
});

test("a tile scrolls to its promotion, from any position of the page", async () => {
	const page = await open("promotion");
	const target = page.$("#promo-description-welcome")[0];
	// Starting away from the top shows up a target position that leaves out how far the page has
	// scrolled already.
	scroller(page).scrollTop = 60;
	await screen.getByRole("button", { name: "Welcome, 10% off" }).click();
	// The distance between the top of the promotion and the top of the scrolling box, whichever
	// comes first.
	const getDistance = () => {
		const top = target?.getBoundingClientRect().top ?? 0;
		return Math.abs(top - scroller(page).getBoundingClientRect().top);
	};
	// Less than one pixel, because positions can be fractions.
	await expect.poll(getDistance).toBeLessThan(1);
});

test("a page that couldn't be loaded offers another try", async () => {
	await shop.misbehave({ path: "/pages", status: 500, body: {} });
	// Not awaited yet: the banners come only after the click on "Try again".
	const opened = open("info/customer-care");
	await screen.getByRole("button", { name: "Try again" }).click();
	await opened;
	const retry = screen.getByRole("button", { name: "Try again" });
	await expect.element(retry).not.toBeInTheDocument();
	await screen.getByRole("button", { name: "Deliveries" }).click();
	await expect.element(screen.getByText("Nobody at home?")).toBeVisible();
});

test("an answer without content offers another try, and leaves the page as it was", async () => {
	const page = await open("promotion");
	// Kept from before the bad answer, to show that the old components survive it.
	const { length } = page.collection;
	await shop.misbehave({ path: "/pages", status: 200, body: {} });
	page.collection.fetch();
	const retry = screen.getByRole("button", { name: "Try again" });
	await expect.element(retry).toBeVisible();
	expect(page.collection).toHaveLength(length);
	await retry.click();
	await expect.element(retry).not.toBeInTheDocument();
});

test("a page is read again when the sales begin or end", async () => {
	await open("promotion");
	// Forgets the request that opening the page made, so that only a new one can count.
	await shop.forgetCalls();
	// The page reads again whatever the value is, so false serves as well as true.
	context.pubsub.trigger("change:sales", false);
	const isRead = async () =>
		(await shop.calls()).some(({ path }) => path.endsWith("/pages"));
	await expect.poll(isRead).toBe(true);
});

test('a link in a text is raised once as "open", with the app\'s address', async () => {
	await open("info/customer-care");
	const links: string[] = [];
	context.pubsub.on("open", (address) => links.push(address));
	await screen.getByRole("button", { name: "Returns and refunds" }).click();
	// Two taps, yet the list below may hold one address only.
	await doubleTap(
		screen.getByRole("link", { name: "How to return something" }),
	);
	context.pubsub.off("open");
	expect(links).toEqual(["info/order-info/returns-refunds"]);
});

test("rows of products far down a page are filled when they come into view", async () => {
	const type = "banner-product-horizontal-list";
	const products = [{ code: "6221303000041" }];
	// Six rows with one product each, more than fit on the screen.
	const components = Array(6).fill({ type, products });
	await shop.misbehave({ path: "/pages", status: 200, body: { components } });
	const page = await open("promotion");
	const rows = page.$(`.${type}`).get();
	const isFilled = (row: HTMLElement) =>
		row.querySelector("[data-product-code]") !== null;
	await expect.poll(() => rows.filter(isFilled).length).toBe(3);
	// The first empty row has index 3, so the three filled ones are the topmost, not just any
	// three.
	expect(rows.map(isFilled).indexOf(false)).toBe(3);
	// Rows that fill push those below them out of sight again.
	await expect
		.poll(() => {
			// A position past the end stops at the bottom, so setting it at each try follows the
			// page as it grows.
			scroller(page).scrollTop = 9999;
			return rows.every(isFilled);
		})
		.toBe(true);
	// Six rows of one product make six, so no row was filled twice.
	expect(page.$("[data-product-code]")).toHaveLength(6);
});

test("a component that can't be shown leaves the rest of the page as it is", async () => {
	// Silenced, because a real report would reach the test runner as an uncaught error.
	const report = vi.spyOn(globalThis, "reportError").mockReturnValue();
	// Kept so that the end of the test can put it back.
	const { BannerNewsletterView } = factory.registeredTypes;
	class Mistaken {
		constructor() {
			throw new Error("Oops");
		}
	}
	override("BannerNewsletterView", Mistaken);
	const coats = { text: "Coats", imageUrl: "", facets: "wool" };
	// Broken in different ways: no component at all, a constructor that throws, an unknown type,
	// and bad entries in lists. Good ones stand among and after them, to show that drawing goes
	// on.
	const components = [
		null,
		{ type: "banner-newsletter" },
		{ type: "banner-unknown" },
		{ type: "banner-categories", categories: [null, { text: [] }, coats] },
		{ type: "banner-product-vertical-list", products: [{ images: {} }] },
		{ type: "banner-text", title: "Still here" },
	];
	await shop.misbehave({ path: "/pages", status: 200, body: { components } });
	await open("promotion");
	await expect.element(screen.getByText("Still here")).toBeVisible();
	await expect.element(screen.getByText("Coats")).toBeInTheDocument();
	// Once in all, which leaves room for the "Oops" alone: the other bad entries are passed over
	// without a report.
	expect(report).toHaveBeenCalledOnce();
	report.mockRestore();
	override("BannerNewsletterView", BannerNewsletterView);
});

test("pictures move nothing that is visible already", async () => {
	let shift = 0;
	const observer = new PerformanceObserver((list) => {
		for (const entry of list.getEntries())
			shift += (entry as PerformanceEntry & { value: number }).value;
	});
	// Only shifts from now on are counted, so this has to come before the page opens.
	observer.observe({ type: "layout-shift" });
	const page = await open("home");
	const isWaiting = () => page.$(".waiting").length > 0;
	// Measures until the last picture has stopped waiting, since each one could still move
	// something.
	await expect.poll(isWaiting).toBe(false);
	observer.disconnect();
	expect(shift).toBeLessThan(0.01);
});

test("the outline of a page goes in the frame in which its banners come", async () => {
	openScreen();
	const parts = [{ type: "banner-text", text: "Hi" }];
	const collection = create("Banners", parts, { path: "promotion" });
	// The components were given by hand, so no request sets this.
	collection.fetched = true;
	const list = create("BannersView", { collection });
	context.viewstack.el.append(list.el);
	// Any text will do as the outline, as long as it differs from the banner's.
	list.placeholders.push("…");
	list.render();
	await passFrames(1);
	// An exact match covers both halves: a leftover outline would add "…", and a banner that came
	// later would leave "Hi" out.
	expect(list.el.textContent.trim()).toBe("Hi");
});

test("a late answer doesn't replace a newer one", async () => {
	const page = await open("home");
	const collection = page.collection as Banners;
	// The delay falls to the first request, for "home-curvy", so the answer for "promotion"
	// overtakes it.
	await shop.misbehave({ path: "/pages", delayMs: 500 });
	const ask = (path: string) =>
		new Promise<void>((resolve) => {
			// Both requests have to call success, the outdated one too, or the wait below would
			// not end.
			collection.setPath(path).fetch({ success: () => resolve() });
		});
	await Promise.all([ask("home-curvy"), ask("promotion")]);
	expect(collection.getTitle()).toBe("Promotions");
	await expect.poll(() => page.$(".banner-promo-index").length).toBe(1);
});

test("of overlapping requests only the last one counts", async () => {
	const page = await open("home");
	const collection = page.collection as Banners;
	const ask = () =>
		new Promise<void>((resolve) => {
			// One of the three fails, so an error also ends the wait.
			collection.fetch({ success: () => resolve(), error: () => resolve() });
		});
	// The requests take these in order and are answered in reverse: the third after 100 ms, the
	// second with a failure after 200, the first after 300.
	await shop.misbehave({ path: "/pages", delayMs: 300 });
	await shop.misbehave({ path: "/pages", delayMs: 200, status: 500, body: {} });
	await shop.misbehave({ path: "/pages", delayMs: 100 });
	await Promise.all([ask(), ask(), ask()]);
	await passFrames(2);
	// The failure of an overtaken request must not bring up the box for another try, nor may the
	// outline stay.
	expect(page.$(".banner-placeholder, .load-failure")).toHaveLength(0);
});

// The last test, because the pages that it opens go on loading.
test("hostile content changes nothing outside of its own box", async () => {
	const page = await open("tests/hostile");
	const banners = page.$(".banner-view").get();
	// Counted before the clicks, so that anything they add to the body shows up.
	const before = document.body.children.length;
	// Clicks every element within the banners, whatever it is, to set off each handler there.
	page.$(".banners-view *").trigger("click");
	const boxes = banners.map((banner) => banner.getBoundingClientRect().width);
	expect(Math.max(...boxes)).toBeLessThanOrEqual(innerWidth);
	// A style from the content that reached beyond its box could change this.
	expect(getComputedStyle(document.body).display).toBe("block");
	expect(document.body.children).toHaveLength(before);
	expect(window.broken).toBeUndefined();
});
