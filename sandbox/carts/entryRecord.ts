import { imagesOf } from "../catalogue/pictures";
import { seasonOf } from "../catalogue/products";
import { ORIGIN } from "../http/origin";
import type { GiftCardOrder } from "./Cart";
import { type PricedGoods, type Prices, sizeOf } from "./prices";
import { promotionRecord } from "./promotionRecord";
import type { Line } from "./reckoning/Line";
import type { Writer } from "./Writer";

/** A line of a cart as the back end gives it. */
export function entryRecord(line: Line<PricedGoods>, write: Writer) {
	const { entry, prices } = line.goods;
	const { entryNumber, quantity, sku, giftCard } = entry;
	const full = prices.full * quantity;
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
			? giftCardFields(sku, giftCard)
			: productFields(sku, prices, write)),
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

function productFields(sku: string, { sale, special }: Prices, write: Writer) {
	const { product, size } = sizeOf(sku);
	const { article, category, code, color } = product;
	return {
		product: {
			code: sku,
			baseProduct: code,
			name: article.name,
			summary: write.text(article.title),
			color: write.text(color.name),
			size: { value: size.label },
			sizes: product.sizes.map(({ label }) => ({ value: label })),
			categories: [{ code: category.code }],
			images: imagesOf(product).filter(({ format }) =>
				["cartIcon", "thumbnail"].includes(format),
			),
			giftcard: false,
			isInSales: sale !== undefined,
			isSpecialPrice: special !== undefined,
			isNewArrival: Boolean(article.isNew),
			isLookBook: Boolean(article.isInLookbook),
			seasonCode: seasonOf(article),
		},
		...(sale !== undefined && { salePrice: write.money(sale) }),
		...(special !== undefined && { specialPrice: write.money(special) }),
	};
}

function giftCardFields(
	code: string,
	{ amount, nameFrom, nameTo, email }: GiftCardOrder,
) {
	const images = ["cartIcon", "thumbnail"].map((format) => ({
		format,
		imageType: "PRIMARY",
		galleryIndex: 0,
		url: `${ORIGIN}/gift-cards/gift-card.svg`,
	}));
	return {
		product: {
			code,
			baseProduct: code,
			name: "Gift Card",
			summary: "Gift Card",
			categories: [],
			images,
			giftcard: true,
			isInSales: false,
			isSpecialPrice: false,
		},
		amount: amount / 100,
		giftcard: { nameFrom, nameTo, email },
	};
}
