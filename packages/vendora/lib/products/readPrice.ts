/*
 * Turns the differently named amounts of products, cart lines, orders and promotions into one set
 * of price values. readPrice picks a reader by the source; the readers pass amounts through
 * toNumber and take the currency from one chosen amount. Cart lines also depend on the selling
 * type, and products on whether the sales period is on. The functions keep no state and leave the
 * record unchanged, but a product's result can change with the sales period.
 */
import { isSalesPricePeriod } from "../core/country/countryRecord";
import type { Money } from "../core/helpers/money";
import { safeMathOperation } from "../core/helpers/safeMathOperation";
import type { PriceAttributes } from "./Price";
import { getPriceType, PriceType } from "./priceTypes";

/** A product, line, order or offer, with all names that the back end uses for amounts. */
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

/** The price by which a line of the cart is sold: "V", "S", "SPV" or "SPS". */
type Selling = string | null | undefined;

/**
 * Stands in for a missing amount of an order or promotion, so that the value is 0 and not null.
 */
const NOTHING: Money = { value: 0 };

/** Reads the price from a record. The source tells which of its amounts to take. */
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
			// Unlike the delivery cost of an order, a missing cost stays null here.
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
			// Without an amount before the fidelity discount, the total stands on both sides, and
			// the entry doesn't count as discounted.
			return compare(
				record.totalPriceWithoutFidelity ?? totalPrice,
				totalPrice,
				totalPrice,
			);
		// The kinds S, V, SPS and SPV name no record to read, so they end here.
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
	// An amount that is there but has no value counts as 0; only a missing amount gives null.
	const fullPrice = full ? (toNumber(full) ?? 0) : null;

	const salesOffer = isSalesPricePeriod() && salesPrice;
	const specialOffer = isSpecial && specialPrice;
	// With full 100, special 80 and sales 60, a special product shows 80 and 60 in the sales
	// period, but 100 and 80 outside it. A zero offer is passed over by the || chain.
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
	// A line without a base price, or with an unknown selling type, gives an empty result without
	// a currency.
	const prices = basePrice && findPrices(line, sellingType);
	if (!prices) return {};
	const [originalValue, discountedValue] = prices;
	return { ...currencyOf(basePrice), originalValue, discountedValue };
}

/** Gives the full price of one piece and the price to pay. */
function findPrices(
	{ basePrice, salePrice, specialPrice }: PriceRecord,
	sellingType: Selling,
): [Amount, Amount] | undefined {
	const full = toNumber(basePrice);
	const sale = toNumber(salePrice);
	const special = toNumber(specialPrice);
	// Without a type, the sale price goes first; if it is zero or missing, the special price is
	// taken.
	if (!sellingType) return [full, sale || special];
	if (sellingType === "V") return [full, full];
	if (sellingType === "S") return [full, sale];
	if (sellingType === "SPV") return [full, special];
	if (sellingType === "SPS") return [full || special, sale];
	return undefined;
}

/** In a line that is sold at a reduced price, the total is the price of one piece times the quantity. */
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
	// Null and 0 pass through without a multiplication, and the default turns an absent value into
	// null. For type "S", a full price of 30, a sale price of 20 and a quantity of 3 give 90 and
	// 60.
	const times = (value: Amount = null) =>
		value && safeMathOperation(value, quantity, "*");
	return {
		...piece,
		originalValue: times(originalValue),
		discountedValue: times(discountedValue),
	};
}

function readPromotion({ startPrice, endPrice, diff }: PriceRecord): Values {
	// One of the two prices is enough for a comparison, and the missing one becomes null. The
	// difference is read only when both are missing.
	return startPrice || endPrice
		? compare(startPrice, endPrice, startPrice ?? endPrice)
		: readAmount(diff ?? NOTHING);
}

function readAmount(money?: Money): Values {
	return { ...currencyOf(money), originalValue: toNumber(money) };
}

/** Reads the full and the paid price. The currency comes from the third amount. */
function compare(full?: Money, paid?: Money, currency?: Money): Values {
	// Both amounts are converted before they are compared, so the text "10.00" and the number 10
	// count as equal.
	const [originalValue, discountedValue] = [toNumber(full), toNumber(paid)];
	return {
		...currencyOf(currency),
		originalValue,
		discountedValue,
		isDiscounted: originalValue !== discountedValue,
	};
}

function currencyOf(money?: Money): Values {
	// Gives an empty object when there is no currency, so that spreading it adds no undefined
	// currencyIso key.
	return money?.currencyIso ? { currencyIso: money.currencyIso } : {};
}

function toNumber(money?: Money): Amount {
	const { value = null } = money ?? {};
	// Number(null) would be 0, so a missing amount is caught first and stays distinct from a real
	// zero.
	return value === null || value === "" ? null : Number(value);
}
