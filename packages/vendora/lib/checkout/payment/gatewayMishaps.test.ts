/*
 * Takes four ways to pay through each entry of `gatewayMishaps`, and expects that the customer has
 * heard of an order after every combination. The table is built while the tests are collected,
 * before `beforeAll` has set the buyer.
 */
import { beforeAll, expect, test } from "vitest";
import {
	Buyer,
	MANY_PURCHASES,
	ways,
} from "../../../../../tests/support/Buyer";
import { gatewayMishaps } from "../../../../../tests/support/gatewayMishaps";
import { useShop } from "../../../../../tests/support/Shop";

/** The ways to pay: one for each request that can pay, and for each kind of customer. */
const WAYS = [
	"a guest pays by card",
	"a customer pays by saved card",
	"a guest pays by wallet",
	"a customer pays by gift card and credit card",
] as const;

const shop = useShop();
let buyer: Buyer;

beforeAll(async () => {
	buyer = await Buyer.come(shop);
});

const table = WAYS.flatMap((name) =>
	Object.entries(gatewayMishaps).map(
		([mishapName, mishap]) => [name, mishapName, mishap] as const,
	),
);

test.each(table)(
	"%s: there is one order in spite of %s, whichever request it happens to",
	MANY_PURCHASES,
	async (name, _mishapName, mishap) => {
		await buyer.payWithMishaps(ways[name], mishap, (code) =>
			buyer.expectTruth(code),
		);
		// A message about an unclear payment isn't enough here: after these mishaps the order
		// itself must have been told.
		expect(buyer.told.order).toBeTruthy();
	},
);
