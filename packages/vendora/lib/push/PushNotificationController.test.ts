/*
 * Runs a real `PushNotificationController` against a fake `context` and fake phone plugins. The
 * tests register handlers in the role of push services, then call the controller as the boot, the
 * settings page or an incoming message would. They read the outcome from `isOn`, which stands for
 * the stored switch, and from the mocks for dialogs and opened links. `beforeEach` resets this
 * shared state, so each test starts with messages off and no handlers.
 */
import context from "ambientbox";
import { register } from "classbin";
import { Device } from "gadgetinfo";
import { ViewStack } from "layerdeck";
import { Emitter, Model } from "modelbase";
import { beforeEach, expect, test, vi } from "vitest";
import { load } from "../../localizations";
import PushNotification from "./PushNotification";
import PushNotificationController from "./PushNotificationController";

// `createNotification` creates the message by its class name, so the class must be registered
// under that name.
register({ PushNotification });
Object.assign(window, { env: { ITALIAN_LANGUAGE: "en" } });
await load("en");

const { Events } = PushNotificationController;
const actionButtons = [
	{ id: "a", text: "A" },
	{ id: "b", text: "B" },
];
const opened = vi.fn();
const confirm = vi.fn();
const kept = new Map<string, unknown>();
let isOn: boolean;
let controller: PushNotificationController;

beforeEach(() => {
	vi.clearAllMocks();
	kept.clear();
	isOn = false;
	window.handleOpenURL = opened;
	window.plugins = {};
	Object.assign(context, {
		cart: Object.assign(new Model(), { getCode: () => "c1" }),
		device: new Device(navigator),
		dialogs: { confirm },
		models: {
			settings: {
				// The controller reads the switch through `enabled` and stores it through
				// `pushNotification`. Both work on `isOn` here, so a stored result affects the
				// next call.
				enabled: () => isOn,
				pushNotification: (value: boolean) => {
					isOn = value;
				},
			},
		},
		pubsub: new Emitter(),
		settings: {
			get: (key: string) => kept.get(key),
			set: (key: string, value: unknown) => kept.set(key, value),
			remove: (key: string) => kept.delete(key),
		},
		tabs: undefined,
		user: undefined,
		viewstack: new ViewStack(),
	});
	// This comes last because the constructor at once starts listening on `context.pubsub`. No
	// test fires "app:ready", so they call the boot steps themselves.
	controller = new PushNotificationController();
});

function allowMessages(isEnabled: boolean): void {
	window.plugins = { messageDiagnostic: { isEnabled: async () => isEnabled } };
}

test("messages that the customer has switched off stay off, whatever the phone allows", async () => {
	const subscribe = vi.fn(() => true);
	// The same function is registered twice but must be called once.
	controller
		.register(Events.Subscribe, subscribe)
		.register(Events.Subscribe, subscribe);
	allowMessages(true);
	await controller.checkForPermissionsOnBoot();
	expect(isOn).toBe(true);
	expect(subscribe).toHaveBeenCalledOnce();

	await controller.unsubscribe();
	// The phone still allows messages here, so only the stored choice of the customer keeps them
	// off.
	await controller.checkForPermissionsOnBoot();
	expect(isOn).toBe(false);
	expect(subscribe).toHaveBeenCalledOnce();

	await controller.subscribe();
	expect(isOn).toBe(true);
});

test("messages follow what the phone allows", async () => {
	allowMessages(false);
	await controller.checkForPermissionsOnBoot();
	// A refusal by the phone isn't kept as the customer's wish, so the next check can switch
	// messages on again.
	expect(isOn).toBe(false);
	allowMessages(true);
	await controller.checkForPermissionsOnBoot();
	expect(isOn).toBe(true);
});

test("the question goes on when the phone never says what it allows", async () => {
	vi.useFakeTimers();
	const isEnabled = () => new Promise<boolean>(() => {});
	const request = vi.fn(async () => true);
	window.plugins = {
		messageDiagnostic: { isEnabled },
		messagePermission: { request },
	};
	const done = vi.fn();
	// Awaiting this would block the test: `isEnabled` never settles, and the timers that end the
	// wait run only on the next line.
	controller.promptNativeRequest(done);
	await vi.runAllTimersAsync();
	vi.useRealTimers();
	expect(done).toHaveBeenCalledWith(null, true);
});

test.each([
	["OK", 1, true],
	[undefined, 0, false],
])(
	"a phone that answers %s to the question, and then %s, allows messages: %s",
	async (answer, isEnabled, isGranted) => {
		// The first 0 says that messages aren't allowed yet, which leads to the question. The
		// later value counts only because the answer isn't a boolean: "OK" followed by 1 gives
		// true.
		const ask = vi.fn().mockResolvedValueOnce(0).mockResolvedValue(isEnabled);
		window.plugins = {
			messageDiagnostic: { isEnabled: ask },
			messagePermission: { request: async () => answer },
		};
		const done = vi.fn();
		await controller.promptNativeRequest(done);
		expect(done).toHaveBeenCalledWith(null, isGranted);
		// `promptNativeRequest` calls `done` without waiting for the services, so the switch may
		// be stored a little later.
		await vi.waitFor(() => expect(isOn).toBe(isGranted));
	},
);

test("the last choice counts, also when a service is slow", async () => {
	let isServiceOn = false;
	// Holds the function that lets each waiting subscription go on, so the test decides when the
	// slow service finishes.
	const answers: (() => void)[] = [];
	controller.register(Events.Subscribe, async () => {
		await new Promise<void>((resolve) => answers.push(resolve));
		isServiceOn = true;
		return true;
	});
	controller.register(Events.Unsubscribe, () => {
		isServiceOn = false;
		return true;
	});
	const switchedOn = controller.subscribe();
	// `isOn` is still false here, but a request is under way, so the controller doesn't take
	// messages for switched off already and asks the services.
	await controller.unsubscribe();
	// The slow service now switches itself on after the customer's last choice. The controller
	// sees that its request is outdated and unsubscribes once more, before `switchedOn` settles.
	answers[0]?.();
	await switchedOn;
	expect([isServiceOn, isOn]).toEqual([false, false]);
});

test("a service that can be switched neither on nor off is asked once", async () => {
	const refuse = vi.fn(async () => {
		throw new Error("No");
	});
	controller
		.register(Events.Subscribe, refuse)
		.register(Events.Unsubscribe, refuse);
	// The switch of the settings page: it follows the stored value, and calls when it moves.
	let position = false;
	const select = async (value: boolean) => {
		position = value;
		await (value ? controller.subscribe() : controller.unsubscribe());
		// The refused subscription leaves `isOn` false, so the switch moves back and calls
		// `unsubscribe`. That finds messages off already and asks no service, which ends the
		// recursion after one refusal.
		if (position !== isOn) await select(isOn);
	};
	await select(true);
	expect(refuse).toHaveBeenCalledOnce();
	expect(position).toBe(false);
});

// Each case gives the fields of the message, the expected button labels or null for no dialog, the
// button pressed, counted from 1, and the link that must open. A route such as "cart" gets the
// app's scheme in front, while a full address stays as it is.
test.each<[string, object, string[] | null, number, string | undefined]>([
	[
		"with a route",
		{ data: { url: "product/1" } },
		["Open", "Close"],
		1,
		"calvory://product/1",
	],
	[
		"with a route, but the customer taps Close",
		{ data: { url: "product/1" } },
		["Open", "Close"],
		2,
		undefined,
	],
	["with a text alone", {}, ["Close"], 1, undefined],
	[
		"with a wrong list of buttons",
		{ actionButtons: {} },
		["Close"],
		1,
		undefined,
	],
	[
		"with an address, tapped in the phone's list",
		{ data: { url: "https://www.calvory.example/x" }, appStarted: false },
		null,
		0,
		"https://www.calvory.example/x",
	],
	[
		"with an address that opens without a question",
		{ data: { url: "cart" }, openURLDirectly: true },
		null,
		0,
		"calvory://cart",
	],
	[
		"with buttons of its own",
		{ data: { "button-b": "cart" }, actionButtons },
		["A", "B"],
		2,
		"calvory://cart",
	],
	[
		"with a button that has no link",
		{ actionButtons },
		["A", "B"],
		1,
		undefined,
	],
	[
		"with a button, tapped in the phone's list",
		{
			data: { "button-b": "cart", url: "home" },
			actionButtons,
			appStarted: false,
			action: { actionID: "b" },
		},
		["Close"],
		1,
		"calvory://cart",
	],
])(
	"a message opens the right link: %s",
	(_case, fields, labels, pressed, link) => {
		const message = controller.createNotification({
			id: "1",
			title: "Hello",
			body: "Giulia",
			appStarted: true,
			...fields,
		});
		const done = vi.fn();
		controller.showNotification(message, done);
		// Without a handler for received messages, `done` is called in the same turn, before the
		// customer has answered the dialog.
		expect(done).toHaveBeenCalledOnce();
		const [request, answer] = confirm.mock.lastCall ?? [];
		expect(request?.buttonLabels ?? null).toEqual(labels);
		answer?.(pressed);
		expect(opened.mock.calls).toEqual(link ? [[link]] : []);
	},
);

test("a handler can show a message itself, or report an error", async () => {
	const message = controller.createNotification({ id: "1", appStarted: true });
	const answer = vi.fn();
	// `answer` supplies the arguments of `done`: `[null, false]` means that the handler shows the
	// message, `["broken"]` reports an error, and `[]` leaves the message to the controller.
	controller.register(Events.NotificationReceived, (_message, done) =>
		done(...answer()),
	);
	const show = () =>
		new Promise((resolve) => controller.showNotification(message, resolve));
	answer.mockReturnValue([null, false]);
	expect(await show()).toBeUndefined();
	answer.mockReturnValue(["broken"]);
	expect(await show()).toBe("broken");
	expect(confirm).not.toHaveBeenCalled();
	answer.mockReturnValue([]);
	await show();
	expect(confirm).toHaveBeenCalledOnce();
});

test("a new cart sends only its code as a tag", () => {
	const send = vi.fn();
	controller.register(Events.SendTag, send);
	controller.listenForEvents();
	// The count of 2 arrives together with a new `guid` and isn't sent. The count of 3 changes
	// alone, so it is.
	context.cart.set({ guid: "1", totalUnitCount: 2 });
	context.cart.set({ totalUnitCount: 3 });
	expect(send.mock.calls).toEqual([
		["cartCode", "c1"],
		["cartEntriesCount", 3],
	]);
});

test("an unknown type of event can't be registered", () => {
	const register = (type: unknown) => () =>
		controller.register(type as "SendTag", () => {});
	// Every plain object inherits "constructor", so this passes only while the controller looks at
	// the own keys of its subscriptions.
	expect(register(null)).toThrow("The type is mandatory");
	expect(register("constructor")).toThrow("Subscription type not found");
});
