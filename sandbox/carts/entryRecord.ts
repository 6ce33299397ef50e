/*
 * Writes one reckoned line as a record. `entryRecord` writes what all lines share, and takes the
 * product from `goodsFields` or, for a line with a gift card order, from `giftCardFields`; both
 * build on `productFields`. The line must be reckoned before, because its total is written as it
 * stands, with offers and loyalty discount taken off.
 */
import type { Product } from "../catalogue/Product";
import { imagesOf } from "../catalogue/pictures";
import { productNamed, seasonOf } from "../catalogue/products";
import type { GiftCardOrder } from "./Cart";
import { type PricedGoods, type Prices, sizeOf } from "./prices";
import { promotionRecord } from "./promotionRecord";
import type { Line } from "./reckoning/Line";
import type { Writer } from "./Writer";

/** A line of a cart as the back end gives it. */
export function entryRecord(line: Line<PricedGoods>, write: Writer) {
	const { entry, prices } = line.goods;
	const { entryNumber, quantity, sku, giftCard } = entry;
	// Starts from the full price even in the sales, so the applied discounts include the sale's
	// own cut. Two pieces at 10000, on sale at 8000 and with 10% off, give 20000 - 14400 = 5600.
	const full = prices.full * quantity;
	// `isForOrder` stays outside the record, so that it can sort the steps into the two lists
	// below without being written itself.
	const steps = line.reductions.map(({ offer, from, to }) => ({
		isForOrder: offer.isForOrder,
		record: {
			...promotionRecord(offer, from - to, write),
			startPrice: write.money(from),
			endPrice: write.money(to),
		},
	}));
	return {
		entryNumber,
		quantity,
		...(giftCard
			? giftCardFields(sku, giftCard, write)
			: goodsFields(sku, prices, write)),
		basePrice: write.money(prices.full),
		salePercentageValue: prices.salePercent,
		totalPrice: write.money(line.total),
		totalPriceWithoutDiscounts: write.money(full),
		totalPriceWithoutFidelity: write.money(line.totalBeforeLoyalty),
		totalAppliedDiscounts: write.money(full - line.total),
		fidelityLinePoints: line.earnedPoints,
		fidelitySpentPoints: line.spentPoints,
		discountDetails: steps.flatMap(({ isForOrder, record }) =>
			isForOrder ? [] : record,
		),
		globalDiscountDetails: steps.flatMap(({ isForOrder, record }) =>
			isForOrder ? record : [],
		),
	};
}

function goodsFields(sku: string, { sale, special }: Prices, write: Writer) {
	const { product, size } = sizeOf(sku);
	// Without a sale or special price, `false` is spread at the end, which adds no field.
	return {
		product: {
			...productFields(product, write),
			code: sku,
			color: write.text(product.color.name),
			size: { value: size.label },
			sizes: product.sizes.map(({ label }) => ({ value: label })),
			giftcard: false,
			isInSales: sale !== undefined,
			isSpecialPrice: special !== undefined,
		},
		...(sale !== undefined && { salePrice: write.money(sale) }),
		...(special !== undefined && { specialPrice: write.money(special) }),
	};
}

function giftCardFields(
	code: string,
	{ amount, nameFrom, nameTo, email }: GiftCardOrder,
	write: Writer,
) {
	// A gift card has no size to look up, so a fixed product provides its name and images.
	// `amount` is a plain number here, 50 for 5000 cents.
	return {
		product: {
			...productFields(productNamed("Gift Card", "black"), write),
			code,
			giftcard: true,
			isInSales: false,
			isSpecialPrice: false,
		},
		amount: amount / 100,
		giftcard: { nameFrom, nameTo, email },
	};
}

function productFields(product: Product, write: Writer) {
	const { article, category, code } = product;
	return {
		baseProduct: code,
		name: article.name,
		summary: write.text(article.title),
		categories: [{ code: category.code }],
		images: imagesOf(product).filter(({ format }) =>
			["cartIcon", "thumbnail"].includes(format),
		),
		isNewArrival: Boolean(article.isNew),
		isLookBook: Boolean(article.isInLookbook),
		seasonCode: seasonOf(article),
	};
}
