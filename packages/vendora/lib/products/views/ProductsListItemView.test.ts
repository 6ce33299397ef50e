/*
 * Renders single product cards in a browser page and checks what a customer sees of them: badges,
 * prices, heart, colours and clicks. A test passes its product through `show`, which keeps the
 * card in the shared `card` variable, and the hook after the test destroys that card. The country
 * settings and the wishlist set lie outside the card, so tests change them to steer what it draws.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { override } from "classbin";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { doubleTap } from "../../../../../tests/support/doubleTap";
import { enterCountry } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import HybrisProduct from "../HybrisProduct";
import ProductsListItemView from "./ProductsListItemView";

/**
 * Shared by the tests and not emptied between them. Only the codes "1" and "2" get in, so products
 * with the default code stay unsaved.
 */
const wishlist = new Set<string>();
class WishlistController {
	static isInWishlist({ code }: { code: string }) {
		return wishlist.has(code);
	}
}

const money = (value: number) => ({ value, currencyIso: "EUR" });
/**
 * The record is spread last, so it can replace the default code or price, as the row with a base
 * price of 0 does.
 */
const createProduct = (record = {}) =>
	new HybrisProduct(
		{ code: "6011108262041", basePrice: money(100), ...record },
		{ parse: true },
	);

let card: ProductsListItemView;

useApp({ shop: "none" });

beforeAll(() => {
	override("WishlistController", WishlistController);
});

beforeEach(() => {
	enterCountry();
});

afterEach(() => card.destroy());

function show(model: HybrisProduct, options = {}): void {
	card = new ProductsListItemView({ model, ...options });
	document.body.append(card.render().el);
}

const onSale = { salePercentageValue: "30", salesPrice: money(70) };
const special = { isSpecialPrice: true, specialPrice: money(80) };
const fresh = { newArrival: true, lookBook: true, bestSeller: true };

// In the first row the lookbook badge wins over the new arrival, while the best seller mark shows
// independently of both. In the "pre-sales" row a product that is both special and reduced gets no
// badge, and its special price of 80 takes the place of the full price beside 70. A price of 0
// hides the whole price block.
test.each([
	[false, fresh, ["Lookbook", "Best seller", "€ 100,00"]],
	[false, special, ["Special price", "€ 100,00", "€ 80,00"]],
	[false, { newArrival: true, ...onSale }, ["New arrivals", "€ 100,00"]],
	["sales", special, ["Special price", "€ 100,00", "€ 80,00"]],
	[
		"sales",
		{ ...fresh, ...onSale },
		["Sales -30%", "Best seller", "€ 100,00", "€ 70,00"],
	],
	["pre-sales", { ...special, ...onSale }, ["€ 80,00", "€ 70,00"]],
	[false, { basePrice: money(0) }, []],
] as const)(
	"with the sales set to %s, %o shows %o",
	async (sales, record, texts) => {
		context.countrySettings.set({ sales });
		show(createProduct(record));
		await vi.waitFor(() => expect(card.rendered).toBe(true));
		// Badges that don't apply stay in the markup, hidden, so only visible elements count. They
		// are compared in document order.
		const shown = card
			.$(".badge, .prices > *")
			.toArray()
			.filter((element) => element.checkVisibility());
		expect(shown.map(({ textContent }) => textContent)).toEqual(texts);
	},
);

test("forgets the last product when it gets another one", async () => {
	const [last, next] = ["1", "2"].map((code) =>
		createProduct({ code, summary: `Dress ${code}`, variantsSwatches: [] }),
	);
	show(last as HybrisProduct, { showWishlistButton: true });
	const heart = page.getByRole("button", { name: "Save to wishlist" });
	await expect.element(page.getByText("Dress 1")).toBeVisible();
	card.setModel(next).render();
	await expect.element(page.getByText("Dress 2")).toBeVisible();

	// The add handler fills the heart without asking the wishlist, so a listener left over from
	// product 1 would press it. Code 2 is saved before its event, so a redraw alone would press it
	// too.
	wishlist.add("1");
	context.pubsub.trigger("wishlist:add:1");
	wishlist.add("2");
	await expect.element(heart).toHaveAttribute("aria-pressed", "false");
	context.pubsub.trigger("wishlist:add:2");
	await expect.element(heart).toHaveAttribute("aria-pressed", "true");

	last?.price.set({ originalValue: 50 });
	next?.price.set({ originalValue: 60 });
	await expect.element(page.getByText("€ 60,00")).toBeVisible();
});

test("ends the line of colours before the badge of a best seller", async () => {
	const swatches = Array.from({ length: 9 }, (_, index) => ({
		code: `601110826204${index}`,
		image: `/${index}.jpg`,
	}));
	const record = { bestSeller: true, images: [], variantsSwatches: swatches };
	show(createProduct(record), { itemWidth: 180 });
	card.el.style.width = "180px";
	await vi.waitFor(() => expect(card.$(".color")).toHaveLength(9));
	const [badge] = card.$(".best-seller");
	const [colors] = card.$(".colors");
	// Without a badge the edge falls back to 0, which makes the comparison fail instead of passing
	// unnoticed.
	const { left = 0 } = badge?.getBoundingClientRect() ?? {};
	expect(colors?.getBoundingClientRect().right).toBeLessThan(left);
});

test("raises one click for a double tap", async () => {
	const model = createProduct({ summary: "Dress" });
	show(model, { triggerClick: true });
	const tell = vi.fn();
	card.on("click", tell);
	await doubleTap(page.getByText("Dress"));
	// Comparing the whole list of calls checks both that there was one click and that it carried
	// the product.
	expect(tell.mock.calls).toEqual([[model]]);
});
