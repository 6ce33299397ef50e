import { create } from "classbin";
import { l } from "../core/country/localizations";
import { mapLimit } from "../core/helpers/mapLimit";
import { fetchRecord } from "../core/records/fetchRecords";
import type ColorVariant from "./ColorVariant";
import type Product from "./Product";
import { READ_LIMIT, readStocks, type StocksOptions } from "./productStocks";

export interface ColorsOptions
	extends Pick<StocksOptions, "skipErrors" | "storeId"> {
	/** A size of the product: colours without it are left out. */
	sku?: string | null;
}

type Done = (error: unknown, colors: Product[]) => void;

/**
 * Finds the colours that are in stock where the customer is, or in the given store. Gives their
 * products in the order of the colours. A colour that can't be read is left out; it is an error
 * only when no colour is found.
 */
export function findAvailableColors(
	product: Product,
	{ sku, skipErrors = false, storeId }: ColorsOptions,
	done: Done,
): void {
	const label = product.getSizeVariant(sku)?.getLocalSize();
	let firstFailure: unknown;
	mapLimit<ColorVariant, Product>(
		product.getColorVariants().models,
		READ_LIMIT,
		(color, next) => {
			const skip = (failure: unknown) => {
				firstFailure ??= failure;
				next(skipErrors ? failure : null);
			};
			const other = create("Product", { code: color.get("code") });
			fetchRecord(other, { bind: false }, (failure) => {
				if (failure) {
					skip(failure);
					return;
				}
				const sizeVariants = other
					.getSizeVariants()
					.filter((size) => !label || size.getLocalSize() === label);
				const options = { sizeVariants, skipErrors, storeId };
				readStocks(other, options, (error, stocks) => {
					if (stocks.some((stock) => stock?.isInStock())) next(null, other);
					else if (stocks.includes(undefined)) skip(error ?? unreadable());
					else next();
				});
			});
		},
		(error, products) => {
			const colors = products.filter((color) => color !== undefined);
			done(error ?? (colors.length > 0 ? null : firstFailure), colors);
		},
	);
}

function unreadable(): Error {
	return new Error(l("PRODUCTS->CANNOT_FETCH_PRODUCT"));
}
