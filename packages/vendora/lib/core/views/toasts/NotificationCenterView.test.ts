/*
 * Runs the notification centre in a real document and checks what the customer sees, hears and can
 * tap. Each test raises "notify" or "error" on a new bus, waits until a single filled toast is
 * left, and then looks at its text, role, classes or place on the screen. The mocks for navigation
 * and analytics are shared by all tests and cleared before each one.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import factory, { create, override } from "classbin";
import device from "gadgetinfo";
import { Emitter, Model } from "modelbase";
import { BaseView } from "paneworks";
import { Settings } from "prefkeep";
import { utils } from "vendora";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { fillConfiguration } from "../../../../../../app/configuration";
import { load } from "../../../../localizations";
import type NotificationCenterView from "./NotificationCenterView";

const navigate = vi.fn();
const analytics = vi.fn();
let center: NotificationCenterView;

beforeEach(async () => {
	vi.clearAllMocks();
	fillConfiguration();
	await load("en");
	// The centre subscribes to the bus in its constructor, so the context must be filled before
	// the centre is created.
	Object.assign(context, {
		device,
		settings: new Settings(),
		pubsub: new Emitter(),
		page: { navigate },
	});
	utils.setLanguage("en");
	context.pubsub.on("analytics", analytics);
	center = create("NotificationCenterView");
	// Visibility, widths and the element at a point can only be measured once the centre is in the
	// document.
	document.body.append(center.render().el);
});

afterEach(() => {
	center.destroy();
	// The last test registers its own PromoBoxView, which must not stay for other tests.
	delete factory.registeredTypes.PromoBoxView;
});

/** The text of the toast, once the toast before it has gone. */
async function read(): Promise<string> {
	// A toast that is moving out is still a child for a while, and the text of a new one comes a
	// frame after its element. Both conditions are needed to read the right text.
	await vi.waitFor(() => {
		expect(center.el.children).toHaveLength(1);
		expect(center.el.firstElementChild?.children).not.toHaveLength(0);
	});
	return center.el.textContent.replace(/\s+/g, " ").trim();
}

async function tap(selector: string): Promise<void> {
	await vi.waitFor(() =>
		expect(center.el.querySelector(selector)).toBeVisible(),
	);
	center.el.querySelector<HTMLElement>(selector)?.click();
}

class PromoBox extends BaseView {
	override addClass(): string {
		return "promobox-wrapper";
	}
	override onRender(): void {
		this.el.textContent = "Double points";
	}
}

const lost =
	"We detected an issue with the connection. Please try again later.";
const unknown = "An unexpected error has occurred, please try again";

// Each row holds a name, the raised value and the expected text. Where a row has both bodies,
// responseJSON is read first, so the "{…}" of responseText never reaches the toast.
test.each<[string, unknown, string]>([
	["a text", "Sold out", "Sold out"],
	["an error of the program", new Error("Sold out"), "Sold out"],
	["the commerce back end's error", { errors: [{ message: "No" }] }, "No"],
	[
		"a fault of a record's validation",
		[{ field: "email", message: "No" }],
		"No",
	],
	["an answer", { responseJSON: { messages: [{ message: "No" }] } }, "No"],
	[
		"a refused sign-in",
		{
			status: 400,
			responseText: "{…}",
			responseJSON: { error: "invalid_grant", error_description: "Denied" },
		},
		"Denied",
	],
	[
		"a gateway's plain text",
		{ status: 503, responseText: "upstream connect error" },
		lost,
	],
	[
		"a refusal with a message",
		{ status: 409, responseText: "{…}", responseJSON: { message: "No" } },
		"No",
	],
	["a refusal in plain text", { status: 400, responseText: "No" }, "No"],
	["a refusal without a body", { status: 400, responseText: "" }, lost],
	[
		"the page of a hotel's network",
		{ status: 200, responseText: "<!doctype html><title>Welcome</title>" },
		lost,
	],
	[
		"an answer that was cut off",
		{ status: 200, responseText: '{"firstName":"Giulia","em' },
		lost,
	],
	["an answer without a message", { status: 500, errors: [] }, unknown],
	["nothing at all", undefined, unknown],
	["a lost connection", { status: 0, statusText: "error" }, lost],
])(
	"%s raised as an error gives the customer a message",
	async (_, error, text) => {
		context.pubsub.trigger("error", error);
		expect(await read()).toBe(text);
		expect(center.el.firstElementChild).toHaveRole("alert");
		// Analytics gets the text that the customer sees, not the raw error.
		expect(analytics).toHaveBeenCalledExactlyOnceWith("error", {
			message: text,
		});
	},
);

test("a request that the app has cancelled gives no toast", async () => {
	// The status is 0 as for a lost connection. Only the status text "abort" tells the two apart.
	context.pubsub.trigger("error", { status: 0, statusText: "abort" });
	expect(center.el.children).toHaveLength(0);
	expect(analytics).not.toHaveBeenCalled();
});

test("a word that is longer than the toast breaks", async () => {
	// This gives 9 × 40 = 360 characters without a space at which a line could break.
	context.pubsub.trigger("notify", "ERR_CODE_".repeat(40));
	await read();
	const toast = center.el.firstElementChild;
	// The scroll width would exceed the client width if the text ran over the edge.
	expect(toast?.scrollWidth).toBe(toast?.clientWidth);
});

test("a new toast takes the place of the last", async () => {
	context.pubsub.trigger("notify", "First");
	// None of these three values yields a message, so no record is made and the first toast stays.
	context.pubsub.trigger("notify", "");
	context.pubsub.trigger("notify", { status: 200 });
	context.pubsub.trigger("notify", { message: "", messages: [] });
	expect(await read()).toBe("First");
	context.pubsub.trigger("notify", "Second");
	expect(await read()).toBe("Second");
	expect(center.el.firstElementChild).toHaveRole("status");
});

test("an error that comes twice keeps its toast, and another one takes its place", async () => {
	context.pubsub.trigger("error", "Session ended");
	await read();
	const toast = center.el.firstElementChild;
	const text = toast?.firstElementChild;
	// The text and the Error give the same message and view, so the toast is repeated instead of
	// replaced. Within a second of the first, that only restarts its timer and leaves the content
	// alone.
	context.pubsub.trigger("error", new Error("Session ended"));
	expect(await read()).toBe("Session ended");
	expect(center.el.firstElementChild).toBe(toast);
	// Screen readers would say a new text again.
	expect(toast?.firstElementChild).toBe(text);
	context.pubsub.trigger("error", "Sold out");
	expect(await read()).toBe("Sold out");
});

test("options come as a second argument or in the record", async () => {
	const plain = { message: "Saved", customCss: "lost" };
	// Of a plain object only the message is used, so its class "lost" is dropped. The undefined
	// view is left out too, and the record keeps the view it has.
	context.pubsub.trigger("notify", plain, {
		customCss: "success",
		view: undefined,
	});
	expect(await read()).toBe("Saved");
	expect(center.el.firstElementChild).toHaveClass("notification success");
	expect(center.el.firstElementChild).not.toHaveClass("lost");

	// A Notification is taken as it is, with its own attributes.
	const record = create("Notification", { message: "A", customCss: "own" });
	context.pubsub.trigger("notify", record);
	await read();
	expect(center.el.firstElementChild).toHaveClass("own");
});

test("markup in a message is never run", async () => {
	// The tags go, the single "<" between the numbers stays, and the entity becomes "&".
	const message = '<b>5 < 6</b> &amp; <img src="x" onerror="alert(1)">more';
	context.pubsub.trigger("notify", message);
	expect(await read()).toBe("5 < 6 & more");
	expect(center.el.querySelector("b, img")).toBeNull();
});

test("a toast moves out by itself or when it is touched", async () => {
	context.pubsub.trigger("notify", "Saved", { timeout: 100 });
	await read();
	const toast = center.el.firstElementChild;
	await vi.waitFor(() => expect(toast).toHaveClass("hide"));
	// The class only starts the move, so the toast can still be seen at this moment.
	expect(toast).toBeVisible();

	// Without autohide no timer is started, so only the tap can send this toast away.
	context.pubsub.trigger("notify", "Saved", { autohide: false });
	await read();
	await tap(".notification");
	await vi.waitFor(() =>
		expect(center.el.firstElementChild).toHaveClass("hide"),
	);
	// Looks 20 pixels below the top edge, in the middle, where a toast would cover the page.
	const isCovered = () =>
		center.el.contains(document.elementFromPoint(innerWidth / 2, 20));
	await vi.waitFor(() => expect(isCovered()).toBe(false));
	// The toast has left the screen but is still in the document, since it is destroyed only 2000
	// ms after it began to leave.
	expect(center.el.children).toHaveLength(1);
	await vi.waitFor(() => expect(center.el.children).toHaveLength(0));
});

test("a tap on the toast of a product in the cart opens the cart, one on its promotion doesn't", async () => {
	// The stub has just what the toast reads: a picture, here none, and a name by toString().
	const product = Object.assign(new Model(), {
		getProductImage: () => null,
		toString: () => "Wool coat, camel",
	});
	const view = "NotificationAddToCartView";
	context.pubsub.trigger("notify", "Added", { view, product });
	expect(await read()).toBe("Added Wool coat, camel");
	await tap(".notification");
	expect(navigate).toHaveBeenCalledExactlyOnceWith("cart", { trigger: true });

	override("PromoBoxView", PromoBox);
	Object.assign(context, {
		countrySettings: { isActivePromo: () => true },
		cart: { getCode: () => "00001234" },
	});
	context.pubsub.trigger("notify", "Added", { view });
	await tap(".promobox-wrapper");
	// The toast tapped before may still be moving out, so the new one is taken from the end.
	const toast = center.el.lastElementChild;
	await vi.waitFor(() => expect(toast).toHaveClass("full-hide"));
	// The one call is that of the first tap. The tap on the promotion added none.
	expect(navigate).toHaveBeenCalledOnce();
	context.pubsub.trigger("notify", "Next");
	const key = "cart:fidelityPromoNotification";
	// The code of the cart is kept as text, with its leading zeros.
	expect(context.settings.get(key)).toBe("00001234");
});
