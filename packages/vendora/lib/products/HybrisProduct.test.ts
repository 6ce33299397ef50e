/*
 * Checks how a product of a list reads an answer of the shop and what it then reports. The first
 * test follows one full record through parsing to its title, pictures and analytics. The second
 * parses two answers into one product and listens to its price.
 */
import context from "ambientbox";
import { Settings } from "prefkeep";
import { beforeAll, expect, test, vi } from "vitest";
import { fillConfiguration } from "../../../../app/configuration";
import Categories from "../categories/Categories";
import HybrisProduct from "./HybrisProduct";

beforeAll(() => {
	fillConfiguration();
	context.settings = new Settings();
	// The second category names the first as its parent, which gives the path "Women/Dresses"
	// below.
	const analyticsCategories = new Categories([
		{ code: "100", name: "Women" },
		{ code: "101", name: "Dresses", supercategories: "100" },
	]);
	context.collections = { analyticsCategories } as typeof context.collections;
});

const money = (value: number) => ({ value, currencyIso: "EUR" });

test("reads price, pictures and colours of a product in a list", () => {
	const [cloth, picture] = ["http://shop/red.webp", "http://shop/dress.webp"];
	// The record uses the other names of some flags: newArrival must end up as isNewArrival, while
	// isLookBook, though false, wins over lookBook because it has a value.
	const product = new HybrisProduct(
		{
			code: "6221234261001",
			summary: "Dress",
			color: "Red",
			categories: [{ code: "101" }],
			newArrival: true,
			lookBook: true,
			isLookBook: false,
			season: "261",
			basePrice: money(100),
			specialPrice: money(80),
			images: [
				{ format: "zoom", imageType: "GALLERY", galleryIndex: 0, url: "big" },
				{ format: "product", galleryIndex: 1, url: picture },
			],
			variantsSwatches: [
				[cloth, "code:6221234261001"],
				{ code: "6221234261002", image: cloth },
				["http://shop/blue.WEBP", "6221234261003"],
			],
		},
		{ parse: true },
	);
	expect(`${product}`).toBe("Dress, Red");
	expect(product.isNewArrival()).toBe(true);
	expect(product.isLookbook()).toBe(false);
	expect(product.getProductImage().get("url")).toBe(picture);
	// The picture came without a code, so this one is made of its format, index and type.
	expect(product.images.getZoom()[0]?.get("code")).toBe("zoom0GALLERY");
	// The three swatches have different forms, and the third gives no icon.
	expect(product.images.getColorIcon().map((icon) => icon.get("code"))).toEqual(
		["6221234261001", "6221234261002"],
	);
	// From 100 to 80 is a discount of 20%. The season stands in for the missing seasonCode.
	expect(product.toAnalytics()).toEqual({
		code: "6221234261001",
		category: "Women/Dresses",
		discountPercentage: "20%",
		price: 80,
		currencyIso: "EUR",
		index: 1,
		seasonCode: "261",
	});
});

test("raises a change of the price for each new answer", () => {
	const product = new HybrisProduct({ code: "1" });
	// Taken before any answer is parsed: the listener hears both changes only if parse keeps
	// filling this same price.
	const { price, images } = product;
	const onChange = vi.fn();
	price.on("change", onChange);
	product.set(product.parse({ basePrice: money(100) }));
	product.set(product.parse({ basePrice: money(90) }));
	expect(onChange).toHaveBeenCalledTimes(2);
	expect(product).toMatchObject({ price, images });
	// Neither answer has pictures, so the placeholder is used.
	expect(product.getProductImage().get("url")).toBe(
		"assets/img/image_not_available.jpg",
	);
});
