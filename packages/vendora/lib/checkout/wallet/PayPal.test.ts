/*
 * Tests the wallet against a fake plugin in `window.plugins`, which is put there before each test
 * and removed after it. The fake calls back at once, so the tests need no waiting.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import PayPal from "./PayPal";

const prepareToRender = vi.fn((_environment, _configuration, done) => done());
const renderSinglePaymentUI = vi.fn();

beforeEach(() => {
	// Forgets the recorded calls but keeps the implementation of `prepareToRender`, without which
	// no callback would come.
	vi.clearAllMocks();
	const init = (_ids: object, done: () => void) => done();
	const methods = { init, prepareToRender, renderSinglePaymentUI };
	window.plugins = { payPalMobile: Object.create(methods) };
});

afterEach(() => {
	delete window.plugins;
});

test("the wallet is prepared again only when the configuration changes", () => {
	const paypal = new PayPal({ environment: "development" });
	const ready = vi.fn();
	paypal.on("ready", ready);
	paypal.init();
	expect(ready).toHaveBeenCalledOnce();
	expect(paypal.status).toBe("ready");
	expect(prepareToRender.mock.lastCall?.[0]).toBe("PayPalEnvironmentSandbox");

	const done = vi.fn();
	paypal.prepareToRender(done);
	// `init` made the one call so far. This configuration equals the constructor's, so `done` is
	// called without the plugin.
	expect(prepareToRender).toHaveBeenCalledOnce();
	paypal.prepareToRender({ merchantName: "Shop" }, done);
	paypal.prepareToRender({ merchantName: "Shop" }, done);
	// "Shop" differs from the constructor's configuration, and the comparison is with that one,
	// not with the last one used. So the same name prepares the wallet twice: 1 + 2 = 3 calls.
	expect(prepareToRender).toHaveBeenCalledTimes(3);
	expect(done).toHaveBeenCalledTimes(3);
});

test("a payment leaves out incomplete items, and gives the wallet's answer", () => {
	const done = vi.fn();
	const coat = { title: "Coat", code: "1", qta: 1, price: 99.9 };
	// The second item has its quantity as a text, so it is dropped from the payment.
	const items = [coat, { ...coat, qta: "1" }];
	new PayPal().authorizePay({ items, total: 99.9 }, done);
	const [payment, paid, failed] = renderSinglePaymentUI.mock.lastCall ?? [];
	expect(payment).toMatchObject({
		amount: "99.9",
		currency: "EUR",
		shortDescription: "Cart",
		intent: "Auth",
		details: { subtotal: "0", shipping: "0", tax: "0" },
	});
	expect(payment.itemList).toEqual([
		{ name: "Coat", quantity: 1, price: 99.9, currency: "EUR", sku: "1" },
	]);
	// The fake screen never answers by itself, so the test plays both outcomes through the
	// callbacks it was given.
	paid({ id: 7 });
	failed("refused");
	expect(done.mock.calls).toEqual([[null, { id: 7 }], [new Error("refused")]]);
});

test("without the wallet's plugin a payment fails", () => {
	delete window.plugins;
	const done = vi.fn();
	new PayPal().authorizePay({ total: 10 }, done);
	// The failure has to arrive through the callback, once, and not as a thrown error.
	expect(done).toHaveBeenCalledExactlyOnceWith(expect.any(Error));
});
