/*
 * Renders single rows of the cart into the document and checks which labels and prices are
 * visible, and whether the texts fit the height computed for the row. Each test goes through show,
 * which turns a plain record into a CartEntry, renders a new row and leaves it in the shared
 * variable row. The helpers received and fits then read that row from the laid-out page, which is
 * why the stylesheet is imported. The hook after each test destroys only the last row, so a test
 * that calls show repeatedly destroys the earlier ones itself.
 */
import "paneworks/styles.css";
import { loadTexts, utils } from "vendora";
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { useApp } from "../../../../../tests/support/useApp";
import CartEntry from "../CartEntry";
import type { CartProduct } from "../CartEntryAttributes";
import CartListItemView from "./CartListItemView";

const money = (value: number) => ({ value, currencyIso: "EUR" });
/**
 * Every reduction goes from 100 to 80, whatever its name. A line with two promotions therefore
 * shows the pair € 100,00 and € 80,00 twice.
 */
const reduction = (discountCode: string) => ({
	discountCode,
	startPrice: money(100),
	endPrice: money(80),
});
const promotion = (title: string) => ({
	...reduction(title),
	title,
	colorCode: "#28826f",
});
const onSale = {
	salePercentageValue: "30",
	salePrice: money(70),
	totalPrice: money(70),
};
const special = { specialPrice: money(75), totalPrice: money(75) };

let row: CartListItemView;

useApp({ shop: "none", country: { sales: "sales" } });

beforeAll(async () => {
	// The last test switches the language without waiting, so its texts have to be loaded
	// beforehand.
	await Promise.all(["it", "es"].map(loadTexts));
});

afterEach(() => {
	utils.setLanguage("en");
	row.destroy();
});

interface Parent {
	promotions?: string[];
	hasCoupon?: boolean;
	product?: CartProduct;
	readOnly?: boolean;
}

/** Shows a row with the height that the list gives it, on the narrowest phone. */
async function show(line: object, options: Parent = {}): Promise<void> {
	const { promotions = [], hasCoupon = false, product, readOnly } = options;
	// The promotions of a line count either as a coupon or as results of the promotion engine, so
	// one flag answers both questions with opposite values.
	const parent = {
		isPromoEngineEnabled: () => !hasCoupon,
		hasAppliedCoupon: () => hasCoupon,
	};
	// The fields of the line replace the default prices, but the product and the discounts come
	// after them. Those can be set only through the options.
	const record = {
		entryNumber: 0,
		quantity: 1,
		basePrice: money(100),
		totalPrice: money(100),
		...line,
		product: { summary: "Coat", code: "1", baseProduct: "1", ...product },
		discountDetails: promotions.map(reduction),
		globalDiscountDetails: promotions.map(promotion),
	};
	const model = new CartEntry(record, { parse: true, parent });
	row = new CartListItemView({ model, readOnly });
	row.el.classList.add("cart-list-item");
	row.el.style.width = "360px";
	// A row of the cart gets the fixed height that the list would give it. A row of an order gets
	// none, because its details unfold.
	if (!readOnly) row.el.style.height = `${CartListItemView.getSize(model)}px`;
	// Visibility and positions can be measured only once the row is in the document.
	document.body.append(row.render().el);
	await vi.waitFor(() => expect(row.rendered).toBe(true));
}

/** The visible labels, promotions and prices. */
const received = () =>
	row
		.$(".badge, [data-color], .full-price, .selling-price, .js-final-price")
		.toArray()
		.filter((part) => part.checkVisibility() && part.textContent)
		.map(({ textContent }) => textContent);

// The columns are the case, the fields of the line, the options for show and the visible texts in
// document order. In the first coupon case the total is still 100, so the step from 100 to 80 is
// shown as well. In the second the total is already 80, the same as the coupon's price, and isn't
// repeated.
test.each([
	["at full price", {}, {}, ["€ 100,00"]],
	[
		"in the sales",
		onSale,
		{ product: { isInSales: true } },
		["Sales -30%", "€ 100,00", "€ 70,00"],
	],
	[
		"at a special price, with a promotion",
		special,
		{ product: { isSpecialPrice: true }, promotions: ["Two knits"] },
		[
			"Special price",
			"Two knits",
			"€ 100,00",
			"€ 75,00",
			"€ 100,00",
			"€ 80,00",
		],
	],
	[
		"with promotions alone",
		{},
		{ product: { isLookBook: true }, promotions: ["A", "B"] },
		["Lookbook", "A", "B", "€ 100,00", "€ 80,00", "€ 100,00", "€ 80,00"],
	],
	[
		"with a coupon",
		{},
		{ promotions: ["TEN"], hasCoupon: true },
		["€ 100,00", "€ 100,00", "€ 80,00"],
	],
	[
		"with a coupon that its total has already",
		{ totalPrice: money(80), totalPriceWithoutDiscounts: money(100) },
		{ promotions: ["TEN"], hasCoupon: true },
		["€ 100,00", "€ 80,00"],
	],
])(
	"a line %s shows its prices and the reasons for them",
	async (_case, line, options, texts) => {
		await show(line, options);
		expect(received()).toEqual(texts);
	},
);

test("a line of an order unfolds the details of its price", async () => {
	const line = { fidelityLinePoints: 80, fidelitySpentPoints: -1500 };
	await show(line, { promotions: ["TEN"], hasCoupon: true, readOnly: true });
	expect(received()).toEqual(["€ 100,00"]);
	row.$(".js-price-detail-header").trigger("click");
	// The details unfold in an animation frame after the click, so the label has to be awaited.
	await vi.waitFor(() => expect(received()).toContain("Promocode"));
	expect(row.el).toHaveTextContent("+80");
	// The spent points are stored as -1500, but the row shows them without the sign.
	expect(row.el).toHaveTextContent("1.500");
	expect(row.$("button")).toHaveLength(1);
});

test("a row that gets another line shows nothing of the last one", async () => {
	const size = { value: "42" };
	await show({}, { product: { size, color: "Camel" }, promotions: ["TEN"] });
	expect(row.el).toHaveTextContent("Size: 42");
	// This line has no product and no promotions, so the size, the colour and the coupon of the
	// coat must all disappear from the reused row.
	const next = { entryNumber: 1, quantity: 2, totalPrice: money(50) };
	row.setModel(new CartEntry(next, { parse: true })).render();
	await vi.waitFor(() => expect(received()).toEqual(["€ 50,00"]));
	for (const part of row.$(".note > *"))
		expect(part.checkVisibility()).toBe(false);
});

const GIFT_CARD = {
	nameFrom: "Giulia Ferri Montanari",
	nameTo: "Margherita Santangelo della Rovere",
	email: "margherita.santangelo.dellarovere@posta.example",
};
const names = ["Due capi in maglia, il secondo al 20%", "Cinque capi", "Soci"];
const kinds = { "at full price": {}, reduced: special };
/**
 * Two kinds of price, zero to three promotions, and with or without the new arrival flag make 16
 * rows for each language.
 */
const cases = Object.entries(kinds).flatMap(([name, line]) =>
	[0, 1, 2, 3].flatMap((count) =>
		[false, true].map((isNewArrival) => ({ name, line, count, isNewArrival })),
	),
);

test.each(["it", "en", "es"])(
	"every kind of line fits into its row, in %s",
	async (language) => {
		utils.setLanguage(language);
		const summary = "Cappotto doppiopetto in lana vergine con collo a scialle";
		const size = { value: "42" };
		const goods = { summary, size, color: "Blu oltremare melange chiaro" };
		for (const { name, line, count, isNewArrival } of cases) {
			const isSpecialPrice = name === "reduced";
			const product = { ...goods, isNewArrival, isSpecialPrice };
			await show(line, { product, promotions: names.slice(0, count) });
			expect(fits(), `${name}, ${count} promotions`).toBe(true);
			// The next call of show overwrites the variable, and this row would stay in the
			// document.
			row.destroy();
		}
		const product = { ...goods, giftcard: true };
		await show({ giftcard: GIFT_CARD }, { product });
		expect(fits(), "a gift card").toBe(true);
	},
);

/** Whether the texts end above the buttons, or above the end of a gift card's row. */
function fits(): boolean {
	const [text, actions] = [".cart-text", ".actions"].map((part) =>
		row.$(part)[0]?.getBoundingClientRect(),
	);
	const texts = row.$(".cart-text").find("*").toArray();
	// Hidden elements have an empty rectangle with a bottom of 0, so they don't raise the maximum.
	const end = Math.max(
		...texts.map((part) => part.getBoundingClientRect().bottom),
	);
	const isGiftCard = row.el.classList.contains("giftcard");
	const limit = isGiftCard
		? row.el.getBoundingClientRect().bottom
		: (actions?.top ?? 0);
	// One pixel is allowed for rounding. Without a text block the maximum would be -Infinity and
	// pass, hence the check for undefined.
	return text !== undefined && end <= limit + 1;
}
