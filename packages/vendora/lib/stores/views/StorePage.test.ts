/*
 * Opens a store page on the view stack with a record as the back end would send it, and reads the
 * result from the document. A mock takes the place of the in-app browser plugin, so calls,
 * directions and links are checked by the address that the page gives it. Each test starts with an
 * empty mock.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import dayjs from "../../core/helpers/dates";
import Store from "../Store";
import type { StoreAttributes } from "../StoreAttributes";
import StorePage from "./StorePage";

const openInSystem = vi.fn();

useApp({ shop: "none", restart: true });

beforeEach(() => {
	openScreen();
	window.plugins = { inAppBrowser: { open: openInSystem } };
	openInSystem.mockClear();
});

afterEach(() => {
	delete window.plugins;
});

/**
 * The record goes through the store's parsing, and its fields win over the defaults here. The
 * empty geoPoint stands for a store without a position. It returns when the title is in the page,
 * so a test can read at once.
 */
async function open(record: StoreAttributes) {
	const answer = { storeId: "1", name: "Como", geoPoint: {}, ...record };
	const model = new Store(answer, { parse: true });
	context.viewstack.pushView(new StorePage({ model, animated: false }));
	await vi.waitFor(() =>
		expect(document.querySelector(".js-title")).toHaveTextContent("Como"),
	);
}

const today = dayjs().format("dddd");
/**
 * Splits the text of a row at white space, so a slot "9:30 - 12:30" gives three pieces: the two
 * times and the dash.
 */
const readRow = (name: string) =>
	page.getByRole("row", { name }).element().textContent?.match(/\S+/g);

test("the page shows the opening times, the way and the phone number", async () => {
	// The three days cover the three forms of hours: slots, one opening and closing time, and
	// closed, which must win over its slots.
	await open({
		address: { phoneNumber: "\ufeff +39 (031) 0555-106 " },
		geoPoint: { latitude: 45.8103, longitude: 9.0838 },
		openingTimes: [
			{
				weekDay: today,
				openingTimeSlots: [
					{ openFormatted: "9:30", closeFormatted: "12:30" },
					{ openFormatted: "15:30", closeFormatted: "19:30" },
				],
			},
			{
				weekDay: "Other day",
				openingTime: { formattedHour: "10:00" },
				closingTime: { formattedHour: "20:00" },
			},
			{ weekDay: "Rest", closed: true, openingTimeSlots: [{}] },
		],
	});
	expect(readRow(today)?.slice(1).join("")).toBe("9:30-12:3015:30-19:30");
	// The name "Other day" is two words, so two pieces are cut off before the hours.
	expect(readRow("Other day")?.slice(2).join("")).toBe("10:00-20:00");
	expect(readRow("Rest")).toEqual(["Rest", "Closed"]);
	await expect
		.element(page.getByRole("row", { name: today }))
		.toHaveAttribute("aria-current", "date");

	// The page shows the number without the country's prefix, but the call below must still have
	// it.
	await page.getByText("(031) 0555-106", { exact: true }).click();
	await page.getByRole("button", { name: "Go to directions" }).click();
	expect(openInSystem.mock.calls).toEqual([
		["tel:+390310555106", "_system"],
		["geo:45.8103,9.0838?q=45.8103,9.0838", "_system"],
	]);
});

test("a phone number that comes as a number doesn't hide the opening times", async () => {
	const openingTimes = [
		{
			weekDay: "Other day",
			openingTimeSlots: [{ openFormatted: "9:30", closeFormatted: "12:30" }],
		},
	];
	await open({ address: { phoneNumber: 310555106 }, openingTimes } as object);
	expect(readRow("Other day")?.slice(2).join("")).toBe("9:30-12:30");
	await expect.element(page.getByText("310555106")).toBeVisible();
});

test("a notice keeps its links, and no scripts", async () => {
	await open({
		comunication:
			'<p>Open <b>soon</b>.<br><a href="https://calvory.example/soon" onclick="alert(1)">More</a> <a href="calvory://cart">Cart</a></p><img src=x onerror=alert(1)>',
	});
	const notice = document.querySelector(".js-comunication");
	// The paragraph and the bold tags go while their text stays.
	expect(notice?.innerHTML).toMatch(
		/^Open soon\.<br><a href="[^"]+">More<\/a>/,
	);
	expect(notice?.querySelector("img, [onclick]")).toBeNull();
	await page.getByText("More").click();
	expect(openInSystem.mock.calls).toEqual([
		["https://calvory.example/soon", "_system"],
	]);
});

test("the page leaves out values that a store doesn't have", async () => {
	// A phone number of blanks counts as none.
	await open({ address: { phoneNumber: " " } });
	await expect
		.element(page.getByRole("button", { name: "Go to directions" }))
		.toBeDisabled();
	await expect.element(page.getByRole("table")).not.toBeInTheDocument();
	// The hidden phone button has no role, so it isn't counted.
	await expect.poll(() => page.getByRole("button").elements()).toHaveLength(2);
});
