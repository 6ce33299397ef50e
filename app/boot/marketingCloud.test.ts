import context from "ambientbox";
import { PushNotificationController } from "vendora";
import { beforeEach, expect, test, vi } from "vitest";
import { marketingCloudMiddleware } from "./marketingCloud";

const called: unknown[][] = [];
const show = vi.fn();
/** The listeners that the service was given. */
const listeners: Record<string, (event: unknown) => void> = {};
let controller: PushNotificationController;

beforeEach(() => {
	called.length = 0;
	show.mockClear();
	Object.assign(context, {
		auth: { isLoggedIn: () => true, pkConsumer: "007" },
		pubsub: { once() {} },
	});
	controller = new PushNotificationController();
	controller.showNotification = show;
	controller.createNotification = (fields) => fields as never;
	context.pushNotificationController = controller;
	const succeed =
		(name: string, answer?: unknown) =>
		(...args: unknown[]) => {
			called.push([name, ...args.slice(0, -2)]);
			(args.at(-2) as (answer: unknown) => void)(answer);
		};
	window.plugins = {
		marketingCloud: {
			setContactKey: succeed("key"),
			addTag: succeed("add"),
			removeTag: succeed("remove"),
			setAttribute: succeed("set"),
			getTags: succeed("tags", ["regular"]),
			getDeviceId: succeed("device"),
			getContactKey: succeed("contact"),
			getAttributes: succeed("attributes"),
			enablePush: succeed("on"),
			disablePush: succeed("off"),
			setOnNotificationOpenedListener: (listen) => {
				listeners.opened = listen as never;
			},
			setOnUrlActionListener: (listen) => {
				listeners.address = listen as never;
			},
		},
	};
	marketingCloudMiddleware(context, () => {});
});

test("each of the app's tags becomes a tag, an attribute or the customer's key at the service", () => {
	controller.sendTag("curvy", true);
	controller.sendTag("fidelityCard", false);
	controller.sendTag("favoriteStoreIds", ["12", "34"]);
	controller.sendTag("cartCode", undefined);
	controller.sendTag("PKConsumer", "007");
	controller.deleteTag("PKConsumer");
	expect(called).toEqual([
		["remove", "regular"],
		["add", "comfortable"],
		["remove", "fidelityCard"],
		["set", "favoriteStoreIds", "12,34"],
		["key", "007"],
		["tags"],
	]);
});

test("a message without a text isn't shown, and one can open its page directly", () => {
	listeners.opened?.({ values: { url: "cart" } });
	expect(show).not.toHaveBeenCalled();
	listeners.opened?.({
		values: { alert: "Hi", url: "cart", type: "openDirect" },
	});
	expect(show.mock.lastCall).toMatchObject([
		{
			body: "Hi",
			data: { url: "cart" },
			appStarted: true,
			openURLDirectly: true,
		},
	]);
	listeners.address?.("https://www.calvory.example");
	expect(show.mock.lastCall).toMatchObject([{ appStarted: false }]);
});
