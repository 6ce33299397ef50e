/*
 * Runs the settings page in a browser against a pretended phone. Before each test the phone
 * refuses everything again, the shared context gets fresh services, and the page is opened anew.
 * The tests then tap switches, pick a country or tap the version, and compare what the page shows
 * with the settings record, the raised events and the calls to the mocks. The page does much of
 * its work asynchronously, so a check often has to wait for a result first.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { followPosition } from "../../../../../app/boot/platform";
import { comeToRest } from "../../../../../tests/support/comeToRest";
import {
	enterCountry,
	openScreen,
} from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import CountrySettingsController from "../../core/country/CountrySettingsController";
import SettingsController from "../../core/device/SettingsController";
import GeolocationPlugin from "../../core/position/GeolocationPlugin";

useApp({ restart: true, views: true });
/** What the phone's system allows, and what its owner answers. */
const phone = {
	permission: "denied",
	answer: "denied",
	isAvailable: async () => phone.permission !== "denied",
	isEnabled: async () => true,
	getPermission: async () => phone.permission,
	/** An iPhone gives no answer when the customer goes on without the permission for the background. */
	requestPermission: async (wanted: string) => {
		if (wanted === "always" && phone.answer !== wanted)
			return new Promise(() => {});
		phone.permission = phone.answer;
		return phone.permission;
	},
};
const controller = { subscribe: vi.fn(), unsubscribe: vi.fn() };
const prompt = vi.fn();
const heard = vi.fn();

beforeAll(() => {
	window.plugins = { positionDiagnostic: phone as never };
});

afterAll(() => {
	delete window.plugins;
});

beforeEach(async () => {
	vi.clearAllMocks();
	Object.assign(phone, { permission: "denied", answer: "denied" });
	// One mock hears both events, so a single call in the country test also proves that no change
	// of country came along with the error.
	context.pubsub.on("error", heard).on("change:country", heard);
	const languages = [{ id: "it" }, { id: "en" }];
	enterCountry({ languages });
	Object.assign(context, {
		app: { getVersion: () => "5.12.0", getBuildVersion: () => "2418" },
		dialogs: { prompt },
		geolocation: new GeolocationPlugin(),
		models: {},
		nativeUtilities: { enableGeofence() {}, disableGeofence() {} },
		pushNotificationController: controller,
	});
	SettingsController.intializeMidleware(context, () => {});
	followPosition(context, () => {});
	await context.geolocation.checkState();
	SettingsController.openSettingsPage(openScreen(), { geofence: true });
	await expect.element(switchOf("Location")).toBeVisible();
	// On a busy machine the page still moves, and a tap would miss the switch.
	await comeToRest();
});

const switchOf = (name: string) => page.getByRole("switch", { name });

/**
 * Reads the state at once, without the retries of `expect.element`, so a test has to wait for the
 * page's work before it calls this.
 */
const isOn = (name: string) =>
	switchOf(name).element().getAttribute("aria-checked") === "true";

const record = () => context.models.settings;

test("the switch for the position follows the phone, and stays off once switched off", async () => {
	const location = switchOf("Location");
	await location.click();
	await expect.element(location).not.toBeChecked();

	// The first tap was refused and the switch went back. Now the phone's owner agrees, so the
	// same tap succeeds.
	phone.answer = "always";
	await location.click();
	await vi.waitFor(() => expect(record().enabled("geolocation")).toBe(true));
	expect([isOn("Location"), isOn("In-store recognition")]).toEqual([
		true,
		true,
	]);

	await location.click();
	await vi.waitFor(() => expect(record().enabled("geolocation")).toBe(false));
	// The phone still allows the position here, so this check would switch it on again if the page
	// hadn't noted the customer's refusal.
	await context.geolocation.checkState();
	expect([isOn("Location"), isOn("In-store recognition")]).toEqual([
		false,
		true,
	]);
	expect(context.geolocation.isEnabled()).toBe(false);
});

test.each([
	["denied", "abilitare la localizzazione."],
	["whenInUse", "acconsentire all'utilizzo della posizione in background."],
	["always", undefined],
])(
	"with the permission %s, in-store recognition asks for: %s",
	async (permission, need) => {
		// The page checks the phone again at each tap of this switch, so a permission set after
		// the opening counts. "whenInUse" gives a position but none in the background, hence the
		// second text.
		phone.permission = permission;
		await switchOf("In-store recognition").click();
		// The record can be off already, so the wait for the message shows that the tap was
		// handled before the record is compared.
		if (need)
			await vi.waitFor(() =>
				expect(heard.mock.lastCall?.[0].message).toContain(need),
			);
		await vi.waitFor(() =>
			expect(record().enabled("geofence")).toBe(need === undefined),
		);
		expect(isOn("In-store recognition")).toBe(need === undefined);
	},
);

test("a switch for messages that can't be switched on goes back, without another try", async () => {
	controller.subscribe.mockImplementation(async () => {
		record().pushNotification(false);
	});
	const messages = switchOf("Notifications");
	await messages.click();
	await expect.element(messages).not.toBeChecked();
	// The record can also change elsewhere.
	record().pushNotification(true);
	await expect.element(messages).toBeChecked();
	// One tap gives one call: neither the switch's return to off nor the later change of the
	// record may reach the controller.
	expect(controller.subscribe).toHaveBeenCalledOnce();
	expect(controller.unsubscribe).not.toHaveBeenCalled();
});

test("the country changes only when its shop answers", async () => {
	const fetch = vi.spyOn(
		CountrySettingsController,
		"fetchCountrySettingsAndWait",
	);
	const country = page.getByRole("combobox", { name: "Country" });
	fetch.mockImplementation((_country, ...args) =>
		(args.at(-1) as (error: unknown) => void)(new Error("No line")),
	);
	await country.selectOptions("Spain");
	await vi.waitFor(() => expect(heard).toHaveBeenCalledOnce());
	await expect.element(country).toHaveValue("it");

	fetch.mockImplementation((_country, ...args) =>
		(args.at(-1) as (error: unknown) => void)(null),
	);
	await country.selectOptions("Spain");
	expect(heard).toHaveBeenLastCalledWith("es");
	fetch.mockRestore();
});

/** Taps the version several times quickly, and then pauses. */
function tapVersion(times: number): void {
	// The clock must be replaced before the first tap, so that the page's timer runs on it. Other
	// time functions stay real.
	vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
	const version = page.getByText("version 5.12.0 (2418)").element();
	for (let taps = 0; taps < times; taps += 1)
		version.dispatchEvent(new Event("pointerdown", { bubbles: true }));
	// Equals the page's pause, so its timer fires, opens the question after four or more taps, and
	// sets the count back to zero.
	vi.advanceTimersByTime(500);
	vi.useRealTimers();
}

test("the developers' menu opens only after four quick taps and with its code", async () => {
	// These are six taps in all, but each pause starts the count again, so no group gets beyond
	// three.
	for (const taps of [3, 1, 2]) tapVersion(taps);
	expect(prompt).not.toHaveBeenCalled();
	const answers: [code: string, buttonIndex: number, input1: string][] = [
		["sandbox-on", 1, "sandbox-on"],
		["sandbox-on", 2, "sandbox"],
		["", 2, ""],
	];
	for (const [code, buttonIndex, input1] of answers) {
		env.ENABLE_UAT = code;
		tapVersion(6);
		prompt.mock.lastCall?.[1]({ buttonIndex, input1 });
		expect(context.viewstack.size()).toBe(1);
	}
	env.ENABLE_UAT = "sandbox-on";
	tapVersion(4);
	// The question from the first four taps is still unanswered, so these four open no other: 3
	// answered questions and 1 open one make 4 calls.
	tapVersion(4);
	expect(prompt).toHaveBeenCalledTimes(answers.length + 1);
	prompt.mock.lastCall?.[1]({ buttonIndex: 2, input1: "sandbox-on" });
	await page.getByRole("button", { name: "Marketing Cloud" }).click();
	await expect.element(page.getByLabelText("Device Id")).toHaveValue("123");
	await expect.element(page.getByText('"tag2"')).toBeVisible();
});
