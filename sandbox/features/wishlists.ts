/*
 * Registers the requests that save and remove an item in a customer's own wishlist, and gives one
 * customer some first items. Both requests and the first items build their path with the same
 * function, so they meet at one place per customer and region. Writing null at an item's path
 * removes it.
 */
import type { Texts } from "../catalogue/languages";
import { giulia } from "../customers/giulia";
import { ownRecordsOf } from "../customers/ownRecords";
import { refusal } from "../customers/refuse";
import type { Sandbox } from "../sandbox";
import { firstWishes } from "../wishlists/firstWishes";
import { itemRecordOf } from "../wishlists/itemRecord";
import { settingsOf } from "./country-settings/countries";

const UNKNOWN: Texts = {
	en: "This product no longer exists",
	it: "Questo prodotto non esiste più",
	es: "Este producto ya no existe",
};

const ONE_WEEK_MS = 7 * 24 * 3600 * 1000;

/** The app changes wishlists through the gateway, and reads them in the live database. */
export default function wishlists(sandbox: Sandbox): void {
	const { database } = sandbox;
	const own = ownRecordsOf(sandbox);

	own("POST /wishlist", ({ record }, call, { country }) => {
		const { sku, storeId, storeName } = call.body;
		const wish = {
			sku: String(sku),
			...(storeId ? { storeId: String(storeId) } : {}),
			...(storeName ? { storeName: String(storeName) } : {}),
		};
		const item = itemRecordOf(wish, country.toLowerCase(), new Date());
		if (!item)
			throw refusal(call, 404, {
				type: "UnknownIdentifierError",
				reason: "notFound",
				subject: "sku",
				message: UNKNOWN,
			});
		database.write(`${pathOf(country, record.PKConsumer)}/${sku}`, item);
	});

	/* Missing items are no error: the customer may have removed them on another phone. */
	own("DELETE /wishlist/:sku", ({ record }, _call, { country, sku }) =>
		database.write(`${pathOf(country, record.PKConsumer)}/${sku}`, null),
	);

	database.merge(
		pathOf("it", giulia.record.PKConsumer),
		Object.fromEntries(
			firstWishes.map((wish, weeks) => {
				// The position in the list is the age in weeks: the first wish is dated now, the
				// third 14 days ago.
				const created = new Date(Date.now() - weeks * ONE_WEEK_MS);
				return [wish.sku, itemRecordOf(wish, "it", created)];
			}),
		),
	);
}

/**
 * The region from the settings goes into the path, not the country itself, so countries with the
 * same region share one wishlist.
 */
function pathOf(country: string, customer: string): string {
	const { region } = settingsOf(country.toLowerCase());
	return `/wishlists/${region}/${customer}`;
}
