/*
 * Runs the app's two HTML payment pages in one frame and checks what they post, show and report.
 * `open` loads a page and gives it a bridge whose messages land, parsed, in `messages`. The
 * wallet's tests go through `openWallet`, which also hands the page the fake scripts in `sdk` and
 * the values to pay, and then starts it. The tests share `page`, `messages` and `sdk`, so each one
 * must open its page before it uses them.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";

/** A page of the app in a frame, as the in-app browser shows it. */
type Page = Window &
	Record<string, unknown> & {
		HTMLFormElement: typeof HTMLFormElement;
		Event: typeof Event;
	};

const frame = document.createElement("iframe");
const messages: unknown[] = [];
let page: Page;

/**
 * A second call in the same test inserts the frame anew and loads the file afresh, with none of
 * the globals set before.
 */
async function open(file: string): Promise<void> {
	frame.src = `/${file}`;
	document.body.append(frame);
	await new Promise((resolve) => {
		frame.onload = resolve;
	});
	page = frame.contentWindow as unknown as Page;
	const postMessage = (text: string) => messages.push(JSON.parse(text));
	page.webkit = { messageHandlers: { inAppBrowser: { postMessage } } };
}

afterEach(() => {
	frame.remove();
	// Emptied in place, because the bridge of every opened page pushes to this same array.
	messages.length = 0;
});

test("the card's page posts every field unchanged", async () => {
	await open("card-payment.html");
	const submit = vi.fn();
	// The frame has its own HTMLFormElement, so a spy on the test window's prototype would not be
	// reached. The field named "submit" also hides the form's own method, so the page has to call
	// the one on the prototype.
	page.HTMLFormElement.prototype.submit = submit;
	const fields = {
		bill_to_surname: "D'Amico \"</script>",
		card_type: null,
		submit: "yes",
		customer_browser_screen_width: 390,
	};
	const post = page.postToCybersource as (to: string, text: string) => void;
	post("https://gateway.example/silent/pay", JSON.stringify(fields));
	await vi.waitFor(() => expect(submit).toHaveBeenCalledOnce());
	const form = submit.mock.contexts[0] as HTMLFormElement;
	expect(form.id).toBe("paymentCreditCardForm");
	expect(form.getAttribute("action")).toBe(
		"https://gateway.example/silent/pay",
	);
	// Form data holds only text: null is expected as "" and 390 as "390", while quotes and
	// "</script>" come through as they are.
	expect(Object.fromEntries(new FormData(form))).toEqual({
		bill_to_surname: "D'Amico \"</script>",
		card_type: "",
		submit: "yes",
		customer_browser_screen_width: "390",
	});
});

test("the card's page reports the title of a forbidden page, and no other", async () => {
	await open("card-payment.html");
	const check = page.checkForError as (status: string) => void;
	check("error");
	// That nothing is sent can't be awaited, so the page gets 30 ms in which a wrong message would
	// show up.
	await new Promise((resolve) => setTimeout(resolve, 30));
	expect(messages).toEqual([]);
	page.document.title = "403 - Forbidden";
	check("error");
	await vi.waitFor(() =>
		expect(messages).toEqual([{ status: "error", message: "403 - Forbidden" }]),
	);
});

/** A stand-in for the wallet's scripts, as far as the page uses them. */
function walletSdk() {
	const checkout = {
		loadPayPalSDK: vi.fn(async () => {}),
		createPayment: vi.fn(async () => "payment"),
		tokenizePayment: vi.fn(async () => ({ nonce: "n-1" })),
	};
	// The options are typed so that a test can take the callbacks from the recorded call and play
	// the customer's part.
	const buttons = vi.fn(
		(_options: Record<string, (data?: object) => void>) => ({
			render: vi.fn(),
		}),
	);
	const braintree = {
		client: { create: vi.fn(async () => ({})) },
		dataCollector: {
			create: vi.fn(async () => ({ deviceData: '{"id":"device"}' })),
		},
		paypalCheckout: { create: vi.fn(async () => checkout) },
	};
	return { braintree, buttons, checkout };
}

let sdk: ReturnType<typeof walletSdk>;

beforeEach(() => {
	// Made anew for each test, so that neither call counts nor a rejected client carry over to the
	// next one.
	sdk = walletSdk();
});

async function openWallet(values: object): Promise<void> {
	await open("wallet-payment.html");
	const paypal = { Buttons: sdk.buttons, FUNDING: { PAYPAL: "paypal" } };
	Object.assign(page, { braintree: sdk.braintree, paypal }, values);
	page.dispatchEvent(new page.Event("loadComplete"));
	// Raised twice on purpose: the app may send the values again, and the page must still start
	// only once.
	page.dispatchEvent(new page.Event("loadComplete"));
}

const purchase = {
	CLIENT_AUTHORIZATION: "key",
	amount: 120.1,
	currency: "EUR",
	intent: "authorize",
	completePaymentDescription: "Complete your purchase:",
	shippingAddress: { city: "Reggio Emilia" },
};

test("the wallet's page starts once, and hands the approval to the app", async () => {
	await openWallet(purchase);
	await vi.waitFor(() => expect(sdk.buttons).toHaveBeenCalled());
	// A second start could come later than the first, so the count is checked after a pause.
	await new Promise((resolve) => setTimeout(resolve, 30));
	expect(sdk.buttons).toHaveBeenCalledOnce();
	expect(sdk.braintree.client.create).toHaveBeenCalledWith({
		authorization: "key",
	});
	expect(page.document.body.textContent).toContain("Complete your purchase:");

	const [options] = sdk.buttons.mock.calls[0] ?? [];
	options?.createOrder?.();
	expect(sdk.checkout.createPayment).toHaveBeenCalledWith({
		flow: "checkout",
		amount: 120.1,
		currency: "EUR",
		intent: "authorize",
		enableShippingAddress: true,
		shippingAddressEditable: false,
		shippingAddressOverride: { city: "Reggio Emilia" },
	});
	options?.onApprove?.({});
	// The approval is reported after asynchronous work. Waiting for it here keeps it ahead of the
	// cancellation in `messages`.
	await vi.waitFor(() => expect(messages).toHaveLength(1));
	options?.onCancel?.({ orderID: "7" });
	expect(messages).toEqual([
		{ nonce: "n-1", deviceData: { id: "device" } },
		{
			status: "cancelled",
			message: "PayPal payment cancelled",
			data: { orderID: "7", status: "cancelled" },
		},
	]);
});

test("the wallet's button doesn't show for an amount of zero, nor without the gateway", async () => {
	await openWallet({ ...purchase, amount: 0 });
	await vi.waitFor(() => expect(messages).not.toHaveLength(0));
	expect(sdk.buttons).not.toHaveBeenCalled();
	// The same fakes serve both halves of this test, so the messages of the zero amount must go
	// before the second page opens.
	messages.length = 0;
	sdk.braintree.client.create.mockRejectedValue(new Error("No such key"));
	await openWallet(purchase);
	await vi.waitFor(() =>
		expect(messages).toEqual([
			{
				status: "error",
				message: "Error creating client",
				data: { message: "No such key" },
			},
		]),
	);
});
