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
	"a guest by card",
	"a customer by saved card",
	"a guest by wallet",
	"a customer by gift card and another",
] as const;

const shop = useShop();
let buyer: Buyer;

beforeAll(async () => {
	buyer = await Buyer.come(shop);
});

const table = WAYS.flatMap((name) =>
	Object.entries(gatewayMishaps).map(
		([fate, mishap]) => [name, fate, mishap] as const,
	),
);

test.each(table)(
	"%s, in spite of %s, whenever it comes",
	MANY_PURCHASES,
	async (name, _fate, mishap) => {
		await buyer.payWithMishaps(ways[name], mishap, (code) =>
			buyer.expectTruth(code),
		);
		expect(buyer.told.order).toBeTruthy();
	},
);
