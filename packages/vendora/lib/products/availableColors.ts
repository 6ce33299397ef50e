import { create } from "classbin";
import { mapLimit } from "../core/helpers/mapLimit";
import { fetchRecord } from "../core/records/fetchRecords";
import type ColorVariant from "./ColorVariant";
import type Product from "./Product";
import { READ_LIMIT, readStocks, type StocksOptions } from "./productStocks";

export interface ColorsOptions extends Pick<StocksOptions, "skipErrors"> {
	/** A size of the product: only colours that have the same one count. */
	sku?: string | null;
}

type Done = (error: unknown, colors: Product[]) => void;

/** The products of the colours that can be had where the customer is, in the order of the colours. */
export function findAvailableColors(
	product: Product,
	{ sku, skipErrors = true }: ColorsOptions,
	done: Done,
): void {
	const label = product.getSizeVariant(sku)?.getLocalSize();
	mapLimit<ColorVariant, Product>(
		product.getColorVariants().models,
		READ_LIMIT,
		(color, next) => {
			const other = create("Product", { code: color.get("code") });
			fetchRecord(other, { bind: false }, (failure) => {
				if (failure) {
					next(skipErrors ? failure : null);
					return;
				}
				const sizeVariants = other
					.getSizeVariants()
					.filter((size) => !label || size.getLocalSize() === label);
				readStocks(other, { sizeVariants, skipErrors }, (error, stocks) => {
					const isThere = stocks.some((stock) => stock?.isInStock());
					next(error, isThere ? other : undefined);
				});
			});
		},
		(error, colors) =>
			done(
				error,
				colors.filter((color) => color !== undefined),
			),
	);
}
