import type { Entry } from "../carts/Cart";
import { cartRequestsOf } from "../carts/cartRequests";
import { stockOf } from "../carts/stock";
import { inLanguageOf } from "../customers/refuse";
import { Failure } from "../http/failure";
import type { Sandbox } from "../sandbox";

const SOLD_OUT = {
	en: "Some of your items are no longer available in this quantity",
	it: "Alcuni articoli non sono più disponibili in questa quantità",
	es: "Algunos artículos ya no están disponibles en esta cantidad",
};

/** What is asked of a cart before it's paid. */
export default function checkout(sandbox: Sandbox): void {
	const on = cartRequestsOf(sandbox);

	on("GET /authorization", ({ country, entries }, call) => {
		const isMissing = ({ sku, quantity, giftCard }: Entry) =>
			!giftCard && quantity > stockOf(sandbox.database, country, sku);
		const missing = entries.filter(isMissing);
		if (missing.length === 0) return {};
		throw new Failure(409, {
			errors: [
				{
					type: "InsufficientStockError",
					reason: "noStock",
					message: inLanguageOf(call, SOLD_OUT),
					subject: "cart",
				},
			],
			productsOutOfStock: missing.map(({ sku }) => ({ code: sku })),
		});
	});

	/* No gift card buys another one. */
	on("GET /paymentmethods", ({ entries }) => ({
		paymentModes: [
			{ code: "creditcard", enabled: true },
			{ code: "braintree", enabled: true },
			{
				code: "giftcard",
				enabled: !entries.some(({ giftCard }) => giftCard),
			},
		],
	}));
}
