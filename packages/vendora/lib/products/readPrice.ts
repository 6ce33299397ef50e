import { isSalesPricePeriod } from "../core/country/countryRecord";
import type { Money } from "../core/helpers/money";
import { safeMathOperation } from "../core/helpers/safeMathOperation";
import type { PriceAttributes } from "./Price";
import { getPriceType, PriceType } from "./priceTypes";

/** Whatever has a price, with all the names that the back end has for its amounts. */
export interface PriceRecord {
	basePrice?: Money;
	originalPrice?: Money;
	salesPrice?: Money;
	/** The sales price in a line of the cart. */
	salePrice?: Money;
	specialPrice?: Money;
	isSpecialPrice?: unknown;
	quantity?: number;
	totalPrice?: Money;
	totalPriceWithTax?: Money;
	totalPriceWithoutDiscounts?: Money;
	totalPriceWithoutFidelity?: Money;
	subTotalWithoutDelivery?: Money;
	deliveryCost?: Money;
	startPrice?: Money;
	endPrice?: Money;
	diff?: Money;
}

type Values = Partial<PriceAttributes>;
type Amount = number | null;

/** How a line of the cart is sold: "V", "S", "SPV" or "SPS". */
type Selling = string | null | undefined;

const NOTHING: Money = { value: 0 };

/** What a record says of a price, of which the source tells the names. */
export function readPrice(
	record: PriceRecord,
	source: PriceType,
	sellingType?: Selling,
): Values {
	const { basePrice, originalPrice, totalPrice } = record;
	switch (source) {
		case PriceType.Product:
		case PriceType.SimilarProducts:
			return readProduct(record);
		case PriceType.DeliveryMethod:
			return readAmount(record.deliveryCost);
		case PriceType.CartEntryBase:
			return readPiece(record, sellingType);
		case PriceType.CartEntryTotal:
			return readLine(record, sellingType);
		case PriceType.OrderSubtotal:
			return readAmount(record.subTotalWithoutDelivery ?? NOTHING);
		case PriceType.OrderTotalBeforeFidelityDiscount:
			return readAmount(record.totalPriceWithTax ?? NOTHING);
		case PriceType.OrderTotal:
			return readAmount(totalPrice ?? NOTHING);
		case PriceType.OrderDelivery:
			return readAmount(record.deliveryCost ?? NOTHING);
		case PriceType.PromoDiscount:
			return readPromotion(record);
		case PriceType.OrderEntryBase:
			return compare(basePrice, originalPrice ?? basePrice, totalPrice);
		case PriceType.OrderEntryTotal:
			return compare(originalPrice, basePrice, basePrice);
		case PriceType.OrderEntryTotalFidelity:
			return compare(
				record.totalPriceWithoutFidelity ?? totalPrice,
				totalPrice,
				totalPrice,
			);
		default:
			return {};
	}
}

function readProduct({
	basePrice,
	originalPrice,
	isSpecialPrice,
	...record
}: PriceRecord): Values {
	const isSpecial = Boolean(isSpecialPrice);
	const salesPrice = toNumber(record.salesPrice);
	const specialPrice = toNumber(record.specialPrice);
	const full = basePrice ?? originalPrice;
	const fullPrice = full ? (toNumber(full) ?? 0) : null;

	const salesOffer = isSalesPricePeriod() && salesPrice;
	const specialOffer = isSpecial && specialPrice;
	return {
		...currencyOf(basePrice),
		isDiscounted: isSpecial,
		originalValue: (salesOffer && specialOffer) || fullPrice,
		discountedValue:
			salesOffer || specialOffer || (isSpecial && salesPrice) || fullPrice,
		salesPrice,
		specialPrice,
		type: getPriceType({ salesPrice, specialPrice }),
	};
}

function readPiece(line: PriceRecord, sellingType: Selling): Values {
	const { basePrice } = line;
	const prices = basePrice && findPrices(line, sellingType);
	if (!prices) return {};
	const [originalValue, discountedValue] = prices;
	return { ...currencyOf(basePrice), originalValue, discountedValue };
}

/** The full price of one piece, and the one that counts. */
function findPrices(
	{ basePrice, salePrice, specialPrice }: PriceRecord,
	sellingType: Selling,
): [Amount, Amount] | undefined {
	const full = toNumber(basePrice);
	const sale = toNumber(salePrice);
	const special = toNumber(specialPrice);
	if (!sellingType) return [full, sale || special];
	if (sellingType === "V") return [full, full];
	if (sellingType === "S") return [full, sale];
	if (sellingType === "SPV") return [full, special];
	if (sellingType === "SPS") return [full || special, sale];
	return undefined;
}

/** Reduced lines come without a total of their own: it is that of their pieces. */
function readLine(record: PriceRecord, sellingType: Selling): Values {
	const { totalPrice, totalPriceWithoutDiscounts, quantity = 1 } = record;
	if (!totalPrice) return {};
	if (!sellingType || sellingType === "V")
		return {
			...currencyOf(totalPrice),
			originalValue: toNumber(totalPriceWithoutDiscounts ?? totalPrice),
			discountedValue: toNumber(totalPrice),
		};
	const piece = readPiece(record, sellingType);
	const { originalValue, discountedValue } = piece;
	const times = (value: Amount = null) =>
		value && safeMathOperation(value, quantity, "*");
	return {
		...piece,
		originalValue: times(originalValue),
		discountedValue: times(discountedValue),
	};
}

function readPromotion({ startPrice, endPrice, diff }: PriceRecord): Values {
	return startPrice || endPrice
		? compare(startPrice, endPrice, startPrice ?? endPrice)
		: readAmount(diff ?? NOTHING);
}

function readAmount(money?: Money): Values {
	return { ...currencyOf(money), originalValue: toNumber(money) };
}

/** Two amounts, and a third one that knows the currency. */
function compare(full?: Money, paid?: Money, currency?: Money): Values {
	const [originalValue, discountedValue] = [toNumber(full), toNumber(paid)];
	return {
		...currencyOf(currency),
		originalValue,
		discountedValue,
		isDiscounted: originalValue !== discountedValue,
	};
}

function currencyOf(money?: Money): Values {
	return money?.currencyIso ? { currencyIso: money.currencyIso } : {};
}

function toNumber(money?: Money): Amount {
	const { value = null } = money ?? {};
	return value === null || value === "" ? null : Number(value);
}
