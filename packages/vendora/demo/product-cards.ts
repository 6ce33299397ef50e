/*
 * Renders six sample products as cards on a demo stage, with differing labels, prices and
 * pictures, among them a missing picture and a price of zero. `show` waits for the shop's
 * preparation and puts the country settings in the shared context before it builds the models and
 * their cards.
 */
import context from "ambientbox";
import { create } from "classbin";
import CountrySettings from "../lib/core/country/CountrySettings";
import HybrisProduct from "../lib/products/HybrisProduct";
import coat from "./support/coat.webp";
import prepareShop from "./support/prepareShop";
import "./product-cards.css";

export const title = "Product cards, in the sales";

const money = (value: number) => ({ value, currencyIso: "EUR" });
const picture = { format: "product", imageType: "PRIMARY", url: coat };
/**
 * The picture's address is made absolute, resolved against that of the page.
 */
const cloth = ["6011108262041", new URL(coat, location.href).href];

const products = [
	{ summary: "Belted wool coat with a shawl collar", newArrival: true },
	{ summary: "Blazer", lookBook: true, bestSeller: true },
	{
		summary: "Wool coat",
		salePercentageValue: "30",
		salesPrice: money(839.3),
		basePrice: money(1199),
		variantsSwatches: [cloth, cloth, cloth],
	},
	{
		summary: "Cappotto lungo in lana vergine con collo a scialle e cintura",
		isSpecialPrice: true,
		specialPrice: money(299),
	},
	{
		summary: "A coat without a picture",
		images: [{ ...picture, url: "/assets/img/image_not_available.jpg" }],
	},
	{ summary: "A coat without a price", basePrice: money(0) },
];

export async function show(stage: HTMLElement): Promise<void> {
	await prepareShop();
	const params = { countryCode: "it" };
	context.countrySettings = new CountrySettings(
		{ sales: "sales", currency: "EUR" },
		{ params },
	);
	stage.classList.add("showcase-cards");
	for (const [index, product] of products.entries()) {
		// The product's own fields come last and replace the defaults, so the third one has a base
		// price of 1199, not 399. The index completes the code, from 6011108262040 to
		// 6011108262045.
		const model = new HybrisProduct(
			{
				code: `601110826204${index}`,
				basePrice: money(399),
				images: [picture],
				variantsSwatches: [cloth],
				...product,
			},
			{ parse: true },
		);
		const card = create("ProductsListItemView", {
			model,
			itemWidth: 170,
			showWishlistButton: true,
		});
		stage.append(card.render().el);
	}
}
