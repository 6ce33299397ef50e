/*
 * Checks which source `amountDue` uses, on carts parsed from plain records.
 */
import { expect, test } from "vitest";
import { useApp } from "../../../../../tests/support/useApp";
import Cart from "../../cart/Cart";
import { amountDue } from "./priceOf";

useApp({ views: true, shop: "none" });

const euros = (value: number) => ({ value, currencyIso: "EUR" });
const totalPrice = euros(59.9);
const giftcards = [{ code: "6034", amount: euros(18.05) }];

// A sent amount of 0 still counts, because the money record is an object and so truthy. Otherwise
// 59.9 less 18.05 leaves 41.85.
test.each([
	[
		"the amount that the shop sends",
		{ remainingToPay: euros(0), giftcards },
		0,
	],
	["the total, if the shop sends no amount", {}, 59.9],
	["the total without the gift cards", { giftcards }, 41.85],
])("the amount to pay is %s", (_name, answer, amount) => {
	const record = { code: "7", totalPrice, ...answer };
	expect(amountDue(new Cart(record, { parse: true }))).toBe(amount);
});
