/*
 * Writes the values of an order into the lines of its detail page, the head and the foot
 * separately. Both work out a text or false for a line and hand it to showLine, which hides the
 * line on false. The names of the lines must match those in the page's template.
 */
import { currentCountryIsItaly } from "../../core/country/countries";
import { l } from "../../core/country/localizations";
import { formatMoney, formatPoints } from "../../core/helpers/currency";
import type { Money } from "../../core/helpers/money";
import { writeDay } from "../../core/helpers/writeDay";
import type ViewParts from "../../core/views/ViewParts";
import { hasLoyaltyCard } from "../hasLoyaltyCard";
import type Order from "../Order";

/** Fills the head of the page: the day, the state, the points and the addresses. */
export function showHeader(parts: ViewParts, order: Order): void {
	const { placed, statusDisplay, returnableDate } = order.attributes;
	const { fidelityCardRewardPoints, fidelitySpentPoints } = order.attributes;
	const { billingAddress } = order;
	const returnable = writeDay(returnableDate);
	// An order that can be returned but has no day to show gets no line, because the text would
	// lack its date.
	const isReturnable = order.isReturnable() && returnable !== "";
	const hasPoints = hasLoyaltyCard() && currentCountryIsItaly();
	const spent = Number(fidelitySpentPoints) || 0;
	const isBilled = billingAddress !== undefined && !billingAddress.isEmpty();
	const total = order.totalPrice.getFormattedSellingPrice();
	showLine(parts, "date", writeDay(placed));
	showLine(parts, "status", statusDisplay ?? "");
	showLine(
		parts,
		"returnable",
		isReturnable && l("ORDERS->RETURNABLE_DATE", { returnable }),
	);
	showLine(parts, "header-total", total);
	showLine(
		parts,
		"points",
		hasPoints && formatPoints(Number(fidelityCardRewardPoints) || 0),
	);
	showLine(
		parts,
		"spent-points",
		spent !== 0 && formatPoints(-Math.abs(spent)),
	);
	showLine(parts, "billing", isBilled && String(billingAddress));
}

/** Fills the foot of the page: the total, and the amounts that it is made of. */
export function showFooter(parts: ViewParts, order: Order): void {
	const { promoCode, totalFidelityDiscountAvailable: discount } =
		order.attributes;
	const { totalTax: tax } = order.attributes;
	const { deliveryPrice } = order;
	// A missing price becomes NaN, which is not above 0 either, so it counts as free; a test for
	// <= 0 would miss it.
	const isFree = !(Number(deliveryPrice.getOriginalPrice()) > 0);
	// An empty code must become false, or its label would stand there without a value.
	showLine(parts, "coupon", promoCode || false);
	showLine(parts, "subtotal", order.subTotalPrice.getFormattedSellingPrice());
	showLine(parts, "fidelity", isPositive(discount) && `- ${write(discount)}`);
	showLine(
		parts,
		"delivery",
		isFree
			? l("ORDERS->FREE_DELIVERY")
			: deliveryPrice.getFormattedOriginalPrice(),
	);
	parts.mark("delivery-value", "text-value", isFree);
	showLine(parts, "tax", isPositive(tax) && write(tax));
	parts.write("total-value", order.totalPrice.getFormattedSellingPrice());
}

/** Writes the value into its line, or hides the line when the value is false. */
function showLine(parts: ViewParts, name: string, value: string | false): void {
	// Only false hides the line: an empty text, such as a missing status, leaves the label
	// visible.
	parts.show(name, value !== false);
	if (value !== false) parts.write(`${name}-value`, value);
}

/**
 * Null, a missing value, zero and negative amounts all give false, so write gets an amount only
 * when there is one to show.
 */
function isPositive(money: Money | null | undefined): money is Money {
	return Number(money?.value) > 0;
}

function write({ value, currencyIso }: Money): string {
	return formatMoney(Number(value), currencyIso);
}
