import type { Database } from "../database/database";
import { stockRecord } from "../features/catalogue/records";
import { countries, settingsOf } from "../features/country-settings/countries";

const warehouses = new Set(
	countries.map((country) => settingsOf(country).warehouseId),
);

/** How many pieces of a size can be sent to a country. The app reads the same record. */
export function stockOf(
	database: Database,
	country: string,
	sku: string,
): number {
	const { warehouseId } = settingsOf(country);
	const path = `/stocks/${warehouseId}/ecommerce/${sku}/stockLevel`;
	return Number(database.read(path) ?? 0);
}

/** Changes the stock of a size in every warehouse. */
export function setStock(
	database: Database,
	sku: string,
	stockLevel: number,
): void {
	for (const warehouse of warehouses)
		database.write(
			`/stocks/${warehouse}/ecommerce/${sku}`,
			stockRecord(sku, stockLevel),
		);
}
