/*
 * Lists the promotions that `billOf` uses for a cart without a known coupon. KNIT2 comes first, so
 * FIVE10 takes its 10% from what is left: knits for 10000 go to 8000, then to 7200.
 */
import type { Offer } from "./Offer";

const KNITWEAR = "106";

/** The promotions need no code. They apply in this order. */
export const promotions: Offer[] = [
	{
		code: "KNIT2",
		title: {
			en: "Two knits, 20% off",
			it: "Due maglie, -20%",
			es: "Dos prendas de punto, -20 %",
		},
		description: {
			en: "on all knitwear in your cart",
			it: "su tutta la maglieria nel carrello",
			es: "en todo el punto de tu cesta",
		},
		isForOrder: false,
		covers: ({ category }) => category === KNITWEAR,
		leastPieces: 2,
		percent: 20,
	},
	{
		code: "FIVE10",
		title: {
			en: "Five pieces, 10% off",
			it: "Cinque capi, -10%",
			es: "Cinco prendas, -10 %",
		},
		description: {
			en: "on the whole order",
			it: "su tutto l'ordine",
			es: "en todo el pedido",
		},
		isForOrder: true,
		// Gift cards still don't count towards the five pieces, because `applyOffer` leaves them
		// out first.
		covers: () => true,
		leastPieces: 5,
		percent: 10,
	},
];
