import type { Entry } from "../carts/Cart";
import type { ColorName } from "../catalogue/colors";
import { skuNamed } from "../catalogue/products";
import type { Return, RowState } from "./Order";

type Goods = Omit<Entry, "entryNumber" | "quantity">;

/** An order of the past year. Each line has one piece. */
export interface PastOrder {
	code: string;
	daysAgo: number;
	goods: Goods[];
	state: RowState;
	/** The states of single pieces that differ from `state`, by their index in `goods`. */
	others?: Record<number, RowState>;
	/** The pieces that were sent back, by their index in `goods`, with the state of the return. */
	returns?: Record<number, Return["state"]>;
	/** In cents. */
	loyaltyDiscount?: number;
	coupon?: string;
	isCollected?: boolean;
	hasInvoice?: boolean;
	/** Giulia placed the order as a guest, and hasn't added it to her account yet. */
	isGuests?: boolean;
}

/** Giulia's orders, in every state that an order can have. */
export const year: PastOrder[] = [
	{
		code: "10482901",
		daysAgo: 4,
		goods: [size("Verona", "burgundy", "42")],
		state: "inStore",
		isCollected: true,
	},
	{
		code: "10482877",
		daysAgo: 5,
		goods: [size("Biella", "camel", "M"), size("Carnia", "pine", "UNI")],
		state: "waiting",
	},
	{
		code: "10482317",
		daysAgo: 8,
		goods: [size("Arona", "camel", "42"), size("Milano", "ecru", "44")],
		state: "shipped",
		loyaltyDiscount: 2500,
	},
	{
		code: "10481640",
		daysAgo: 12,
		goods: [
			size("Positano", "navy", "42"),
			size("Vigevano", "burgundy", "38"),
			size("Cortina", "pine", "M"),
		],
		state: "delivered",
		others: { 1: "waiting", 2: "cancelled" },
		hasInvoice: true,
	},
	{
		code: "10480952",
		daysAgo: 17,
		goods: [
			size("Bormio", "navy", "42"),
			size("Verona", "black", "42"),
			size("Como", "rose", "44"),
			size("Scandicci", "cognac", "UNI"),
		],
		state: "delivered",
		coupon: "BENVENUTA10",
	},
	{
		code: "10479205",
		daysAgo: 26,
		goods: [
			size("Siena", "grey", "42"),
			/* Two sizes, to try both. */
			size("Siena", "grey", "44"),
			size("Bellagio", "butter", "UNI"),
		],
		state: "delivered",
		returns: { 1: "refunded" },
	},
	{
		code: "10471120",
		daysAgo: 59,
		goods: [size("Ancona", "darkWash", "42"), size("Rimini", "white", "M")],
		state: "delivered",
		returns: { 0: "cancelled" },
	},
	{
		code: "10468854",
		daysAgo: 76,
		goods: [size("Cernobbio", "sky", "42")],
		state: "cancelled",
	},
	{
		code: "10461377",
		daysAgo: 121,
		goods: [giftCard(50), size("Fermo", "navy", "38")],
		state: "delivered",
	},
	{
		code: "10459031",
		daysAgo: 132,
		goods: [size("Taormina", "teal", "42")],
		state: "delivered",
		isGuests: true,
	},
	{
		code: "10443718",
		daysAgo: 203,
		goods: [size("Capri", "sand", "M"), size("Sanremo", "black", "42")],
		state: "delivered",
	},
	{
		code: "10420066",
		daysAgo: 318,
		goods: [size("Dobbiaco", "rose", "42")],
		state: "delivered",
	},
];

function size(name: string, color: ColorName, label: string): Goods {
	return { sku: skuNamed(name, color, label) };
}

function giftCard(euros: number): Goods {
	return {
		sku: "3456789",
		giftCard: {
			amount: euros * 100,
			nameFrom: "Giulia",
			nameTo: "Anna",
			email: "anna.ferri@calvory.example",
		},
	};
}
