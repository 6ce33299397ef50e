/*
 * Runs the checkout from the outside, with HTTP requests by a guest and a signed-in customer
 * against a sandbox of their own for each test. A test fills a cart through open, pays in one or
 * more ways, and then compares the answers with the charges the sandbox has recorded. Requests
 * speak in euros and charges in cents, so € 399 appears as 399 in a cart or order and as 39900 in
 * a charge.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { skuOf } from "../../tests/support/skuOf";
import { type Answer, Visitor } from "../../tests/support/Visitor";
import { Sandbox } from "../sandbox";

const GIULIA = "giulia.ferri@calvory.example";
const CUSTOMER_ID = "6d1f0c52-8a3e-4b7d-9f60-2c5e7a41b893";
/** A coat for € 399. */
const COAT = skuOf("Arona", "camel");
const SCARF = skuOf("Carnia", "brick");

let sandbox: Sandbox;
let guest: Visitor;
let giulia: Visitor;

beforeEach(async () => {
	// A new sandbox per test keeps charges, approvals and changed stock levels from leaking into
	// the next test, which matters because the tests compare the complete list of charges.
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	guest = new Visitor(sandbox);
	giulia = new Visitor(sandbox, GIULIA);
});

afterEach(() => sandbox.stop());

/** Creates a cart with one piece of each size. The returned function sends requests below its path. */
async function open(visitor: Visitor, ...skus: string[]) {
	const { body } = await visitor.ask("POST /carts", {});
	// A guest's cart is addressed by its guid, a customer's by its code. The comparison is by
	// identity, so another Visitor without an account would be treated as a customer here.
	const id = visitor === guest ? body.guid : body.code;
	const ask = (request: string, fields?: object): Promise<Answer> => {
		// A request of just "GET" has no second part, so the path falls back to "" and the cart
		// itself is read.
		const [method, path = ""] = request.split(" ");
		return visitor.ask(`${method} /carts/${id}${path}`, fields);
	};
	// Waits for each entry before sending the next, so the entries keep the order of the
	// arguments. A later test relies on this when it deletes entry 0.
	for (const code of skus) await ask("POST /entries", { code, quantity: 1 });
	return ask;
}

const confirm = (visitor: Visitor, code: string, token = "") =>
	visitor.ask(`GET /orders/${code}/orderconfirmation?id_token=${token}`);

test("two payments of one cart with a saved card charge it once", async () => {
	const ask = await open(giulia, COAT);
	const payment = { cardPk: "8796421980202", cvvVerified: "false" };
	// Both payments are sent before either is answered. Which one wins is open, so the statuses
	// are sorted before the comparison and the order is taken from whichever answer has status
	// 200.
	const answers = await Promise.all([
		ask("POST /checkout/fastcheckout", payment),
		ask("POST /checkout/fastcheckout", payment),
	]);
	expect(answers.map(({ status }) => status).sort()).toEqual([200, 404]);
	const { order } = answers.find(({ status }) => status === 200)?.body ?? {};
	expect(sandbox.charges).toEqual([
		{
			order: order.code,
			cart: expect.any(String),
			method: "creditcard",
			amount: 39900,
		},
	]);
	// A customer has to send the customer number along with the order's code. The guest below
	// knows the right code and still gets 404, because the order has an owner.
	const { body } = await confirm(giulia, order.code, CUSTOMER_ID);
	expect(body).toMatchObject({
		status: "OK",
		order: {
			code: order.code,
			entries: [{ product: { code: COAT }, quantity: 1 }],
			paymentMode: { code: "creditcard" },
			totalPrice: { value: 399 },
		},
	});
	expect((await confirm(guest, order.code)).status).toBe(404);
});

test("a guest sends the addresses, and pays a part with a gift card", async () => {
	const ask = await open(guest, COAT);
	const buyer = { firstName: "Ana", lastName: "Ruiz", line1: "Calle Mayor 3" };
	// The address lacks an email, so the form is refused and the error names that field.
	const missing = await ask("POST /guest", { shippingAddress: buyer });
	expect(missing.body.errors[0].subject).toBe("email");
	const shippingAddress = { ...buyer, email: "ana@calvory.example" };
	const saved = await ask("POST /guest", { shippingAddress });
	expect(saved.body.customerID).toBeTruthy();

	const code = "6034512098760250";
	// The card holds 180.50 of the 399 needed. The payment is refused with 402, yet the card stays
	// on the cart and leaves 399 - 180.50 = 218.50 to pay.
	const half = await ask("POST /checkout/giftcard", { code });
	expect(half.status).toBe(402);
	const { body: cart } = await ask("GET");
	expect(cart).toMatchObject({
		deliveryAddress: { line1: "Calle Mayor 3" },
		giftcards: [{ code, amount: { value: 180.5 } }],
		remainingToPay: { value: 218.5 },
	});

	// Approves exactly the rest, in cents. The wallet payment then places the order, and the gift
	// card is charged along with it.
	const authorizationId = sandbox.wallet.approve(21850);
	const paid = await ask("POST /checkout/braintree", { authorizationId });
	const { order } = (await confirm(guest, paid.body.order.code)).body;
	expect(order.user.uid).toMatch(/\|ana@calvory\.example$/);
	expect(sandbox.charges.map(({ method, amount }) => [method, amount])).toEqual(
		[
			["giftcard", 18050],
			["braintree_paypal", 21850],
		],
	);
	expect(sandbox.giftCards.find(code)?.amountLeft).toBe(0);
});

test("nothing is charged when a size has sold out, and the wallet's approval stays valid", async () => {
	const ask = await open(guest, COAT, SCARF);
	const authorizationId = sandbox.wallet.approve(50000);
	// Sells the coat out after it has gone into the cart, so the shortage first shows up at the
	// payment.
	await fetch(`${sandbox.address}/_sandbox/stocks/${COAT}`, {
		method: "PUT",
		body: JSON.stringify({ stockLevel: 0 }),
	});
	const refused = await ask("POST /checkout/braintree", { authorizationId });
	expect(refused.status).toBe(409);
	expect(refused.body.productsOutOfStock).toEqual([{ code: COAT }]);
	expect(sandbox.charges).toEqual([]);
	// Entry 0 is the coat, so the scarf stays. The second payment reuses the approval, which works
	// only if the refused one hasn't used it up.
	await ask("DELETE /entries/0");
	const paid = await ask("POST /checkout/braintree", { authorizationId });
	expect(paid.status).toBe(200);
});

test("when the price rises, wallet and saved card pay no more than the customer has seen", async () => {
	const ask = await open(giulia, COAT);
	// Asked for its effect on the cart, as the answer is dropped. Without a seen amount on the
	// cart, the payment with a saved card has no upper limit and wouldn't be refused.
	await ask("GET /checkout/repairPaymentAddress");
	const authorizationId = sandbox.wallet.approve(39900);
	// The scarf lifts the total above the 39900 cents that were approved and seen, so both ways to
	// pay have to answer 400.
	await ask("POST /entries", { code: SCARF, quantity: 1 });
	const byCard = { cardPk: "8796421980202", cvvVerified: "false" };
	const answers = [
		await ask("POST /checkout/braintree", { authorizationId }),
		await ask("POST /checkout/fastcheckout", byCard),
	];
	expect(answers.map(({ status }) => status)).toEqual([400, 400]);
	expect(sandbox.charges).toEqual([]);
});
