/*
 * Plays whole shopping trips against a running sandbox over HTTP. `open` creates a cart for a
 * visitor and returns a small client bound to it, and `control` reaches the sandbox's own controls
 * for events that no customer causes, such as a size selling out. Most checks read the cart again
 * after a change, so they cover what was stored and not just the answer. The expected prices come
 * from the sandbox's catalogue, so a change there can break these tests.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { skuOf } from "../../tests/support/skuOf";
import { type Answer, Visitor } from "../../tests/support/Visitor";
import { Sandbox } from "../sandbox";

const GIULIA = "giulia.ferri@calvory.example";
const COAT = skuOf("Arona", "camel");
const SCARF = skuOf("Carnia", "brick");
/**
 * A size in the sales: 149 euros, reduced by 30% to 104.30.
 */
const SALE = skuOf("Langhe", "pine");

let sandbox: Sandbox;
let guest: Visitor;
let giulia: Visitor;

// Every test gets its own sandbox, because the tests change stock, carts and promotions, which
// would leak into the next one. Port 0 lets the system pick a free port.
beforeEach(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	guest = new Visitor(sandbox);
	giulia = new Visitor(sandbox, GIULIA);
});

afterEach(() => sandbox.stop());

/**
 * The answer is always parsed as JSON, so a control that answered with an empty body would make
 * this fail.
 */
async function control(request: string, body?: object) {
	const [method, path] = request.split(" ");
	const response = await fetch(`${sandbox.address}/_sandbox${path}`, {
		method,
		body: body && JSON.stringify(body),
	});
	return response.json();
}

/** Creates a cart with these sizes. `ask` sends requests below the path of this cart. */
async function open(visitor: Visitor, ...skus: string[]) {
	const { body } = await visitor.ask("POST /carts", {});
	// A guest's cart is addressed by its guid, a customer's by its code. Tests that need the guid
	// of a customer's cart have to read it from the record.
	const id = visitor === guest ? body.guid : body.code;
	const ask = (request: string, fields?: object): Promise<Answer> => {
		// A request without a path, such as "GET", is meant for the cart itself.
		const [method, path = ""] = request.split(" ");
		return visitor.ask(`${method} /carts/${id}${path}`, fields);
	};
	// Sent one after the other, so that the lines are numbered in the order of `skus`. A sku that
	// is given twice ends up as one line with quantity 2.
	for (const code of skus) await ask("POST /entries", { code, quantity: 1 });
	return { id, ask, read: async () => (await ask("GET")).body };
}

function quantities({ entries }: Answer["body"]): [string, number][] {
	return entries.map(({ product, quantity }: Answer["body"]) => [
		product.code,
		quantity,
	]);
}

test("a line has the full and the reduced price of its goods", async () => {
	const cart = await open(guest, COAT, SALE, skuOf("Lucca", "sand"));
	const { entries, ...totals } = await cart.read();
	const euros = (value: number) => ({ value, currencyIso: "EUR" });
	// Three kinds of price: the coat at its full price, a size in the sales, and one with a
	// special price. The last two report the reduced price under different names, `salePrice` and
	// `specialPrice`, while `basePrice` keeps the full one.
	expect(entries).toMatchObject([
		{
			entryNumber: 0,
			product: { code: COAT, summary: expect.stringContaining("coat") },
			basePrice: euros(399),
			totalPrice: euros(399),
			salePercentageValue: "",
		},
		{
			entryNumber: 1,
			product: { isInSales: true, isSpecialPrice: false },
			basePrice: euros(149),
			salePrice: euros(104.3),
			totalPrice: euros(104.3),
			totalPriceWithoutDiscounts: euros(149),
			salePercentageValue: "30",
		},
		{
			entryNumber: 2,
			product: { isInSales: false, isSpecialPrice: true },
			basePrice: euros(169),
			specialPrice: euros(139),
		},
	]);
	// 399 + 104.30 + 139 = 642.30, with free delivery.
	expect(totals).toMatchObject({
		totalUnitCount: 3,
		totalPrice: euros(642.3),
		remainingToPay: euros(642.3),
		deliveryCost: euros(0),
		deliveryMode: { code: "UPS-Standard-QZ" },
	});
	// A guest has no loyalty card, so the field must be absent, not empty.
	expect(totals).not.toHaveProperty("fidelityCardNumber");
});

test("the same size is added to its line, which can be changed and removed", async () => {
	const cart = await open(guest, COAT, COAT, SCARF);
	expect(quantities(await cart.read())).toEqual([
		[COAT, 2],
		[SCARF, 1],
	]);
	const changed = await cart.ask("PATCH /entries/0", { quantity: 1 });
	expect(changed.body).toMatchObject({ entryNumber: 0, quantity: 1 });
	expect((await cart.ask("DELETE /entries/1")).body).toEqual({});
	expect((await cart.ask("DELETE /entries/1")).status).toBe(404);
	expect(quantities(await cart.read())).toEqual([[COAT, 1]]);
	expect(await control(`GET /carts/${cart.id}`)).toMatchObject({
		entries: [{ sku: COAT, quantity: 1 }],
	});
});

test("a size that sells out stays in the cart, and stops the checkout", async () => {
	const cart = await open(guest, COAT, COAT, COAT, SCARF);
	// With enough stock the answer has no content. This shows that the conflict further down comes
	// from the change of stock.
	expect((await cart.ask("GET /authorization")).body).toEqual({});
	// The cart now holds 3 coats, but only 1 is left.
	await control(`PUT /stocks/${COAT}`, { stockLevel: 1 });

	// Going from 3 to 4 is a rise, so the stock is checked and the request refused. Going down to
	// 2 is accepted, even though 2 is still more than the stock.
	const more = await cart.ask("PATCH /entries/0", { quantity: 4 });
	expect(more.body.errors[0].message).toBe("Only 1 left in this size");
	expect((await cart.ask("PATCH /entries/0", { quantity: 2 })).status).toBe(
		200,
	);
	const { status, body } = await cart.ask("GET /authorization");
	expect(status).toBe(409);
	expect(body.productsOutOfStock).toEqual([{ code: COAT }]);
	// The checkout reports the size but leaves the line alone: it is up to the customer to change
	// it.
	expect(quantities(await cart.read())).toContainEqual([COAT, 2]);
});

test("after a sign-in, the guest's cart is merged into the customer's, but only once", async () => {
	const guests = await open(guest, COAT, SCARF);
	const own = await open(giulia, SCARF, SALE);
	// The merge wants guids for both carts. The guest's id is one already, but `own.id` is a code.
	const guids = {
		guid_anonymous_cart: guests.id,
		guid_logged_cart: (await own.read()).guid,
	};
	const { body } = await giulia.ask("PUT /carts", guids);
	// The customer's lines keep their place and the guest's new ones follow. The scarf is in both
	// carts, so its quantities are added: 1 + 1 = 2.
	const merged = [
		[SCARF, 2],
		[SALE, 1],
		[COAT, 1],
	];
	expect(quantities(body)).toEqual(merged);

	const gone = { errors: [{ type: "CartError", reason: "notFound" }] };
	// The first merge has removed the guest's cart, so the repeat finds nothing. Without that,
	// every repeat would add the guest's goods again.
	expect((await giulia.ask("PUT /carts", guids)).body).toMatchObject(gone);
	expect((await guests.ask("GET")).status).toBe(404);
	expect(
		(await guests.ask("POST /entries", { code: COAT, quantity: 1 })).body,
	).toMatchObject(gone);
	// The failed repeat must not have changed the customer's cart.
	const [current] = (await giulia.ask("GET /carts")).body.carts;
	expect(quantities(current)).toEqual(merged);
});

test("a merge drops the guest's coupon if the customer's cart has a loyalty discount", async () => {
	const guests = await open(guest, SCARF);
	await guests.ask("POST /vouchers", { couponId: "BENVENUTA10" });
	const own = await open(giulia, COAT);
	// The discount is set before the merge, so both carts arrive with a reduction and only one can
	// stay.
	await own.ask("PUT /use_fidelity_discount", { use: true, value: 10 });
	const { body } = await giulia.ask("PUT /carts", {
		guid_anonymous_cart: guests.id,
		guid_logged_cart: (await own.read()).guid,
	});
	expect(body).toMatchObject({ totalFidelity: { value: 10 } });
	expect(body).not.toHaveProperty("appliedVouchers");
});

test("a cart can expire, and the promotions can fail", async () => {
	const cart = await open(
		guest,
		skuOf("Carpi", "navy"),
		skuOf("Carpi", "olive"),
	);
	await control("PUT /promotions", { isWorking: false });
	// When the promotions fail, the cart can still be read. It carries a flag and has no discount
	// details, although these two knits would otherwise be worth a look by the promotions.
	const { promoEngineTimeout, productDiscountDetails } = await cart.read();
	expect(promoEngineTimeout).toBe(true);
	expect(productDiscountDetails).toBeUndefined();
	await control(`DELETE /carts/${cart.id}`);
	expect((await cart.ask("GET")).status).toBe(404);
});

test("nobody else can read a customer's cart", async () => {
	const { id } = await open(giulia, COAT);
	const path = `GET /users/${GIULIA}/carts/${id}`;
	// The path names Giulia but the guest sends it, which is forbidden. Marta asks below her own
	// path instead, where Giulia's cart doesn't exist, hence the 404.
	expect((await guest.askBase(path)).status).toBe(403);
	const marta = new Visitor(sandbox, "marta.rinaldi@calvory.example");
	expect((await marta.ask(`GET /carts/${id}`)).status).toBe(404);
});

test("a valid coupon replaces the promotions", async () => {
	const KNIT = skuOf("Carpi", "navy");
	// Two knits cost 158 together. The promotion takes 20% off, which is 31.60, and leaves 126.40.
	const cart = await open(guest, KNIT, KNIT);
	const before = await cart.read();
	expect(before).toMatchObject({
		promoEngineEnabled: true,
		productDiscountDetails: [{ diff: { value: 31.6 } }],
		entries: [{ discountDetails: [{ endPrice: { value: 126.4 } }] }],
	});
	// If the record had a start price, the app would show it in place of the difference.
	expect(before.productDiscountDetails[0]).not.toHaveProperty("startPrice");

	// The codes are refused for different reasons, but the error's type is the same. The read
	// after the loop shows that a refused coupon leaves no trace in the cart.
	for (const couponId of ["", "ESTATE20", "CIAO"]) {
		const { body } = await cart.ask("POST /vouchers", { couponId });
		expect(body.errors).toMatchObject([{ type: "VoucherError" }]);
	}
	expect((await cart.read()).appliedVouchers).toBeUndefined();

	// Written in small letters on purpose: the cart must show the coupon's own spelling. It takes
	// 10% off 158, so 142.20 is left, which is more than with the promotion. The coupon replaces
	// the promotion even when it is worth less.
	await cart.ask("POST /vouchers", { couponId: "benvenuta10" });
	const after = await cart.read();
	expect(after).toMatchObject({
		appliedVouchers: [{ code: "BENVENUTA10" }],
		promoEngineEnabled: false,
		productDiscounts: { value: 15.8 },
		totalPrice: { value: 142.2 },
	});
	expect(after).not.toHaveProperty("productDiscountDetails");
	await cart.ask("DELETE /vouchers/BENVENUTA10");
	// Compares the whole record, so that removing the coupon has to bring back the promotion and
	// leave nothing behind.
	expect(await cart.read()).toEqual(before);
});

test("points buy a loyalty discount, but only if there are enough", async () => {
	const cart = await open(giulia, COAT);
	// The points that the coat would earn, 399, are not among the 1240 usable ones. The next step
	// lies at 1240 + 260 = 1500 points, so only the discounts of 10 and 25 are on offer.
	expect(await cart.read()).toMatchObject({
		fidelityCardUsablePoints: 1240,
		fidelityCardRewardPoints: 399,
		fidelityCardPointsToNextStep: 260,
		fidelityDiscountsAvailable: [{ value: 10 }, { value: 25 }],
	});
	const use = (value: number) =>
		cart.ask("PUT /use_fidelity_discount", { use: value > 0, value });
	// 50 is not among the discounts on offer, so it is refused. 25 costs 1000 points and lowers
	// the price from 399 to 374.
	expect((await use(50)).status).toBe(400);
	expect((await use(25)).body).toMatchObject({
		totalFidelity: { value: 25 },
		fidelityCardUsedPoints: 1000,
		totalPrice: { value: 374 },
		entries: [{ totalPriceWithoutFidelity: { value: 399 } }],
	});
	expect((await use(0)).body.totalFidelity.value).toBe(0);
});

test("gift cards can be bought, and can pay for a cart", async () => {
	const cart = await open(guest, COAT);
	const order = {
		code: "3456789",
		amount: 50,
		nameFrom: "Giulia",
		nameTo: "Anna",
		email: "anna@calvory.example",
	};
	// Two faults at once, to check that one answer names both fields.
	const wrong = { ...order, amount: 5, email: "anna" };
	const refused = await cart.ask("POST /entries/giftcards", wrong);
	expect(refused.body.errors).toMatchObject([
		{ subject: "amountText" },
		{ subject: "email" },
	]);
	await cart.ask("POST /entries/giftcards", order);
	// The same gift card a second time gets a line of its own, number 2 after the coat and the
	// first card, instead of raising a quantity.
	const { body } = await cart.ask("POST /entries/giftcards", order);
	expect(body.entry).toMatchObject({
		entryNumber: 2,
		amount: 50,
		product: {
			giftcard: true,
			images: expect.arrayContaining([
				expect.objectContaining({ format: "cartIcon" }),
			]),
		},
		giftcard: { nameTo: "Anna" },
	});

	const code = "6034512098760250";
	const card = await guest.ask(`GET /giftcards/${code}`);
	expect(card.body).toMatchObject({ amountLeft: { value: 180.5 } });
	expect((await guest.ask("GET /giftcards/1")).body.errors).toMatchObject([
		{ subject: "code" },
	]);
	await control(`PUT /carts/${cart.id}/giftcards/${code}`);
	// 399 + 50 + 50 = 499. A gift card is a means of payment, not a discount: the total stays at
	// 499 and only the amount to pay falls, by 180.50 to 318.50.
	expect(await cart.read()).toMatchObject({
		giftcards: [{ code, amount: { value: 180.5 } }],
		totalPrice: { value: 499 },
		remainingToPay: { value: 318.5 },
	});
	await cart.ask(`DELETE /giftcards/${code}`);
	expect((await cart.read()).remainingToPay.value).toBe(499);
});

test("an address has the same id in the address book and in the cart", async () => {
	const cart = await open(giulia, COAT);
	const address = {
		line1: "Via Galliera 12",
		postalCode: "40121",
		town: "Bologna",
		country: "IT",
	};
	const { body: added } = await cart.ask("POST /shippingaddress", address);
	const book = (await giulia.ask("GET /addresses")).body.addresses;
	expect(book).toContainEqual(added);
	expect((await cart.read()).deliveryAddress).toEqual(added);

	// Billing gets another address from the book, so that deleting the new one should empty the
	// delivery address and leave this one in place.
	await cart.ask("PUT /billingaddress", { id: book[0].id });
	await giulia.ask(`DELETE /addresses/${added.id}`);
	const after = await cart.read();
	expect(after).not.toHaveProperty("deliveryAddress");
	expect(after.paymentAddress).toEqual(book[0]);
});

test("the customer can choose to collect the order in a store", async () => {
	const cart = await open(guest, skuOf("Rimini", "white"));
	const { body } = await cart.ask("GET /deliverymethods");
	expect(body.deliveryModes).toMatchObject([
		{ code: "UPS-Standard-QZ", deliveryCost: { value: 5.9 } },
		{ code: "Click-and-Collect-GLS-QZ", deliveryCost: { value: 0 } },
	]);
	// Delivery of this item costs 5.90, so a total of 29 proves that the chosen method is used in
	// the bill.
	await cart.ask("PUT /deliverymethods", { code: "Click-and-Collect-GLS-QZ" });
	expect((await cart.read()).totalPrice.value).toBe(29);
	expect((await cart.ask("PUT /deliverymethods", {})).status).toBe(400);
});
