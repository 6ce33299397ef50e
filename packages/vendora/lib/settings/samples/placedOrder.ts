/*
 * Builds a placed order with three lines, one at full price and two reduced, in the form that the
 * "PlaceOrder" model parses. Amounts come from `euros` and products from `productOf`, but the
 * totals are written by hand and must be changed along with the lines. To pay are 50 + 95.20 +
 * 16.20 = 161.40, before discounts 50 + 119 + 18 = 187, and the difference of 25.60 is the sum of
 * 23.80 and 1.80.
 */
import { address, euros, productOf } from "./values";

/** The discount on a line of the order. */
function reduce(startPrice: number, endPrice: number, title: string) {
	// For the dress, 119 down to 95.20 gives a `diff` shown as "€ 23,80". The percentage in
	// `title` isn't calculated, so it has to be kept in step with the two prices.
	const steps = {
		diff: euros(startPrice - endPrice),
		discountCode: "SAMPLE",
		endPrice: euros(endPrice),
		startPrice: euros(startPrice),
	};
	// Only the entry in `globalDiscountDetails` carries these texts and the colour; the one in
	// `discountDetails` has the amounts alone.
	const offer = {
		colorCode: "#28826f",
		description: title,
		effectType: "DISCOUNT_SALE",
		title,
	};
	// The discount per unit and that of the whole line are the same amount, which holds because
	// each line has a quantity of 1.
	return {
		discountDetails: [steps],
		globalDiscountDetails: [{ ...steps, ...offer }],
		unitAppliedDiscounts: steps.diff,
		totalAppliedDiscounts: steps.diff,
	};
}

/**
 * For a line at full price: both amounts are there as zero, but the lists of details are absent.
 */
const nothingOff = {
	unitAppliedDiscounts: euros(0),
	totalAppliedDiscounts: euros(0),
};

/** The shop's answer to a placed order. */
export const placedOrder = {
	status: "OK",
	order: {
		calculated: true,
		code: "10499001",
		deliveryAddress: { ...address, country: "IT" },
		deliveryCost: euros(0),
		fidelityCardRewardPoints: 111,
		deliveryMode: {
			type: "deliveryModeWsDTO",
			code: "UPS-Standard-QZ",
			deliveryCost: euros(0),
			description: "3-5 giorni lavorativi",
			name: "Consegna a domicilio",
		},
		deliveryItemsQuantity: 3,
		entries: [
			{
				entryNumber: 0,
				quantity: 1,
				product: productOf({
					sku: "09990010000301",
					name: "Gift Card",
					summary: "Gift Card",
					category: "900",
					isGiftCard: true,
				}),
				basePrice: euros(50, "FROM"),
				totalPrice: euros(50),
				totalPriceWithoutDiscounts: euros(50),
				salePercentageValue: "",
				...nothingOff,
			},
			{
				entryNumber: 1,
				quantity: 1,
				product: productOf({
					sku: "82227776050422",
					name: "Pienza",
					summary: "Abito in jersey effetto incrociato",
					color: "Blu avio",
					composition: "95% viscosa, 5% elastan",
					category: "101",
					sizes: ["50"],
				}),
				basePrice: euros(119, "FROM"),
				totalPrice: euros(95.2),
				totalPriceWithoutDiscounts: euros(119),
				salePercentageValue: "",
				...reduce(119, 95.2, "-20%"),
			},
			{
				entryNumber: 2,
				quantity: 1,
				product: productOf({
					sku: "09850032620041",
					name: "Alba",
					summary: "Crema di nocciole",
					category: "500",
				}),
				basePrice: euros(18, "FROM"),
				totalPrice: euros(16.2),
				totalPriceWithoutDiscounts: euros(18),
				salePercentageValue: "",
				...reduce(18, 16.2, "-10%"),
			},
		],
		guid: "3f0f6a52-0000-4000-8000-000000000001",
		net: false,
		promoEngineEnabled: true,
		orderDiscounts: euros(0),
		productDiscounts: euros(25.6),
		paymentInfo: {
			accountHolderName: "Ada Prova",
			billingAddress: {
				...address,
				billingId: "8796093054999",
				companyName: "",
				storeAddress: false,
				country: { isocode: "IT" },
			},
			cardNumber: "xxxxxxxxxxxx1111",
			cardType: { code: "visa" },
			defaultPayment: false,
			expiryMonth: "09",
			expiryYear: "2031",
			id: "8796093087786",
			saved: false,
			subscriptionId: "",
		},
		paymentMode: { code: "creditcard" },
		pickupItemsQuantity: 0,
		site: "qz-IT",
		store: "VerdaliaOrso-IT",
		subTotal: euros(161.4),
		subtotalWithoutDiscounts: euros(187),
		totalDiscounts: euros(25.6),
		totalPrice: euros(161.4),
		totalPriceWithTax: euros(161.4),
		totalTax: euros(0),
		totalItems: 3,
		user: { name: "Ada Prova", uid: "ada.prova@calvory.example" },
	},
};
