/** An amount in the form of the back end. */
export function euros(value: number, priceType: "BUY" | "FROM" = "BUY") {
	// Two decimals and a comma: 95.2 becomes "95.20" and then "€ 95,20". Thousands aren't
	// separated, so 1234.5 gives "€ 1234,50".
	const formattedValue = `€ ${value.toFixed(2).replace(".", ",")}`;
	return { currencyIso: "EUR", formattedValue, priceType, value };
}

/** The same picture for all products. */
const PICTURE = "assets/img/sample_photo.jpg";

interface Goods {
	sku: string;
	name: string;
	/**
	 * Also used, as a paragraph, for the description.
	 */
	summary: string;
	color?: string;
	composition?: string;
	category: string;
	/**
	 * A product without sizes gets the single size "UNI".
	 */
	sizes?: string[];
	isGiftCard?: boolean;
}

export function productOf(goods: Goods) {
	const { sku, name, summary, category, sizes = ["UNI"] } = goods;
	// The first 13 characters name the product without its size, and each size adds its position,
	// counted from 1. "09990010000301" gives "0999001000030", and its only size has the code
	// "09990010000301" again.
	const baseProduct = sku.slice(0, 13);
	return {
		baseProduct,
		code: sku,
		name,
		summary,
		description: `<p>${summary}</p>`,
		color: goods.color ?? "",
		composition: goods.composition ?? "",
		compositionDetail: goods.composition ?? "",
		categories: [{ code: category }],
		images: ["zoom", "product", "thumbnail", "cartIcon"].map((format) => ({
			format,
			imageType: "PRIMARY",
			url: PICTURE,
		})),
		sizes: sizes.map((value, index) => ({
			productCode: `${baseProduct}${index + 1}`,
			sizeDesc: "product.variants.size.country_it",
			value,
		})),
		stock: { stockLevel: 4, stockLevelStatus: "inStock" },
		giftcard: String(goods.isGiftCard === true),
		bestseller: false,
		curvyVisible: false,
		isCurvy: false,
		isLookBook: false,
		isNewArrival: false,
		isSpecialPrice: false,
		regular: true,
		seasonCode: "262",
		seasonName: "Autunno Inverno",
		url: `/p/${baseProduct}`,
	};
}

/**
 * The delivery and the billing address both spread this object. It has no country, because the one
 * needs the plain code "IT" and the other an object with `isocode`.
 */
export const address = {
	id: "8796093054999",
	firstName: "Ada",
	lastName: "Prova",
	line1: "Via dei Campioni 1",
	line2: "",
	town: "Milano",
	province: "MI",
	postalCode: "20121",
	phoneNumber: "+39 02 555 0100",
	email: "ada.prova@calvory.example",
	label: "",
	visibleInAddressBook: true,
	shippingAddress: true,
	billingAddress: false,
	contactAddress: false,
	defaultAddress: true,
	customerBillingType: "",
};
