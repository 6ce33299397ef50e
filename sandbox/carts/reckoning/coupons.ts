import type { Offer } from "./Offer";

/** A code that customers type. A cart with a coupon gets no promotions and no loyalty discount. */
export interface Coupon extends Offer {
	isExpired?: boolean;
}

const coupons: Coupon[] = [
	coupon("BENVENUTA10", 10),
	{ ...coupon("ESTATE20", 20), isExpired: true },
];

export function findCoupon(code = ""): Coupon | undefined {
	const wanted = code.trim().toUpperCase();
	return coupons.find(({ code }) => code === wanted);
}

function coupon(code: string, percent: number): Coupon {
	return {
		code,
		title: {
			en: `Promocode ${code}`,
			it: `Codice promo ${code}`,
			es: `Código promocional ${code}`,
		},
		isForOrder: false,
		covers: () => true,
		leastPieces: 1,
		percent,
	};
}
