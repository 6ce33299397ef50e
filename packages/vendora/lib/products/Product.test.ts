/*
 * Runs `Product` against the test app and its database: reading, change of colour, stock online
 * and in a store, release, lookup by SKU and sharing. Each test starts with a new product that has
 * just its code. Its sizes come with `read`, and `readStocks` has to follow that because the
 * stocks are made from the sizes. Price and stock arrive by requests of their own, which is why
 * some tests wait for them.
 */
import context from "ambientbox";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import { fetchRecord } from "../core/records/fetchRecords";
import Product from "./Product";
import ProductPrice from "./ProductPrice";
import ProductStock from "./ProductStock";

/** In store 1001, size 40 is on display and size 42 in the stockroom. */
const DRESS = "6221303000041";

const shop = useApp({ database: true, country: { sales: "sales" } });
let product: Product;

beforeEach(() => {
	product = new Product({ code: DRESS });
});

// A test may put another product in `product`, and then that one is released. Clearing the locator
// keeps the store of one test out of the next.
afterEach(() => {
	product.releaseFirebase();
	Object.assign(context, { locator: undefined });
});

const read = (record = product) =>
	new Promise<void>((resolve, reject) =>
		fetchRecord(record, {}, (failure) =>
			failure ? reject(failure) : resolve(),
		),
	);

/**
 * Resolves on a failure too, with the error as its value, so the tests have to check the stocks
 * themselves.
 */
const readStocks = () => new Promise((resolve) => product.fetchStocks(resolve));

const labels = () => product.sizeVariants.map((size) => size.getLocalSize());

test("one request gives texts, price and pictures", async () => {
	const fetched = read();
	// Checked before the answer comes: the product asks for its price on its own "request" event.
	expect(product.price?.fetching).toBe(true);
	await fetched;
	expect(`${product}`).toMatch(/^[A-Z].+, [a-z]/);
	expect(product.getProductImage().get("url")).toContain(DRESS);
	expect(labels()).toContain("42");
	await vi.waitFor(() =>
		expect(product.price?.getSellingPrice()).toBeGreaterThan(0),
	);
});

test("reads a product without a name and with gaps in its lists", () => {
	expect(product.isKnown()).toBe(false);
	// Objects with number keys stand for lists with gaps. Size 44 has no SKU and is dropped, and
	// with `bind` false no price is requested.
	const record = {
		code: DRESS,
		sizeVariants: { 1: { sku: `${DRESS}3`, size: "40" }, 4: { size: "44" } },
		images: { 2: { format: "product", url: "dress.webp" } },
		categories: { 3: { code: "101" } },
	};
	product.set(product.parse(record as never, { bind: false }));
	expect(product.isKnown()).toBe(true);
	expect(labels()).toEqual(["40"]);
	expect(product.getProductImage().get("url")).toBe("dress.webp");
	expect(product.getCategoryCode()).toBe("101");
});

test("is called by its name when its text is empty", () => {
	const texts = { name: "Siena", summary: { en: "" }, color: { en: "" } };
	expect(`${new Product(texts)}`).toBe("Siena");
});

test("has no sales price when the database says so with a text", () => {
	const params = { countryCode: "it", productCode: DRESS };
	const price = new ProductPrice(undefined, { params });
	// The text "0" is truthy in JavaScript, so it would pass as a sales price if it weren't turned
	// into a number.
	const record = { basePrice: "59.9", salesPrice: "0" };
	price.set(price.parse(record as never));
	expect([price.getSellingPrice(), price.isDiscountedPrice()]).toEqual([
		59.9,
		false,
	]);
});

test("forgets the price of an earlier sale, with which it was saved", async () => {
	const params = { countryCode: "it", productCode: DRESS };
	const price = new ProductPrice({ basePrice: 9, salesPrice: 5 }, { params });
	expect(price.getSellingPrice()).toBe(5);
	await new Promise((success) => price.fetch({ bind: false, success }));
	// Above 9 means that the saved base price is gone as well as the sales price of 5.
	expect(price.getSellingPrice()).toBeGreaterThan(9);
	expect(price.isDiscountedPrice()).toBe(false);
});

test("keeps the objects of price, images and sizes when it becomes another colour", async () => {
	await read();
	await new Promise((success) => product.colorVariants.fetch({ success }));
	const { price, images, sizeVariants, colorVariants } = product;
	const other = colorVariants.find(({ id }) => id !== DRESS);
	const skus = sizeVariants.pluck("sku");
	product.clear({ silent: true });
	product.set({ code: String(other?.id) });
	await read();
	expect(product).toMatchObject({ price, images, sizeVariants, colorVariants });
	expect(product.translate("color")).toBe(`${other}`);
	expect(images.getProduct(0)[0]?.get("url")).toContain(other?.id);
	expect(price?.url()).toContain(other?.id);
	expect(sizeVariants.pluck("sku")).not.toEqual(skus);
	// One price and one stock for each size. Stocks left over from the sizes of the first colour
	// would raise the number.
	expect(Object.keys(product.childModels)).toHaveLength(1 + skus.length);
});

test("tells the stock of the place where the customer is", async () => {
	await read();
	await readStocks();
	const share = product.getAvailableSizeVariantsPercentage();
	const size = product.sizeVariants.models.find(({ id }) =>
		product.getEcommerceStockFromSKU(id)?.isInStock(),
	);
	const onChange = vi.fn();
	product.on("stock:change", onChange);
	// Takes a size that was in stock to 0, so the share must change, for example from 3 of 4,
	// "75%", to 2 of 4, "50%".
	await shop.setStock(String(size?.id), 0);
	await vi.waitFor(() => expect(onChange).toHaveBeenCalled());
	expect(product.getAvailableSizeVariantsPercentage()).not.toBe(share);

	const locator = { isInStore: () => true, getStoreId: () => "1001" };
	Object.assign(context, { locator });
	context.pubsub.trigger("in:locator", "1001");
	await vi.waitFor(() => expect(product.inStoreStocks?.fetched).toBe(true));
	const places = ["40", "42"].map((label) => {
		const sku = product.getSizeVariantByLocalSize(label)?.id ?? "";
		const stock = product.getStoreStockFromSKU(sku);
		return [stock?.isInStock(), stock?.isInStore(), stock?.isInWarehouse()];
	});
	expect(places).toEqual([
		[true, true, false],
		[true, false, true],
	]);

	// The same locator object now names another store. The list is replaced at once, so the stock
	// of store 1001 can't pass for that of 1002 while the new request runs.
	Object.assign(locator, { getStoreId: () => "1002" });
	context.pubsub.trigger("in:locator", "1002");
	expect(product.inStoreStocks?.fetched).toBe(false);
});

test("follows nothing after it was released", async () => {
	await read();
	await readStocks();
	const { price, childModels } = product;
	const followed = [product, price, ...Object.values(childModels)];
	product.releaseFirebase();
	for (const record of followed)
		expect(record).toMatchObject({ listening: { isOver: true } });
	// Added after the release, so it hears just what the two triggers below would cause: "change"
	// from the sales and "stock:change" from the store.
	const onChange = vi.fn();
	product.on("all", onChange);
	context.pubsub.trigger("change:sales", false);
	context.pubsub.trigger("in:locator", "1001");
	expect(onChange).not.toHaveBeenCalled();
});

test("finds the product of a label", async () => {
	const [error, found, code] = await new Promise<unknown[]>((resolve) => {
		const sku = `${DRESS}1`;
		product = Product.createFromSKU(sku, (...answer) => resolve(answer));
		// The product is given before its SKU is looked up, and without a code no price is made.
		expect(product.price).toBeUndefined();
	});
	expect([error, found, code]).toEqual([null, product, DRESS]);
	expect(`${product}`).toMatch(/, size 36$/);

	const unknown = await new Promise((resolve) =>
		Product.createFromSKU("00000000000000", resolve),
	);
	expect(unknown).toEqual(new Error("The product was not found"));
});

test("doesn't read the whole catalogue when it has no code", async () => {
	await expect(read(new Product())).rejects.toThrow("without a code");
	product.set({ code: "../#" });
	await expect(read()).rejects.toBeInstanceOf(Error);
});

test("finds the colours in which a size is in stock", async () => {
	await read();
	await new Promise((success) => product.colorVariants.fetch({ success }));
	const find = (sku?: string) =>
		new Promise<Product[]>((resolve, reject) =>
			product.getAvailableColorVariants({ sku }, (error, colors) =>
				error ? reject(error) : resolve(colors),
			),
		);
	const colors = await find(`${DRESS}1`);
	expect(colors.length).toBeGreaterThan(0);
	expect(colors.length).toBeLessThanOrEqual(product.colorVariants.length);
	for (const color of colors)
		expect(color.listening).toMatchObject({ isOver: true });

	// Kept before the spy replaces it, so that the other colours can still use the real address.
	const { url } = ProductStock.prototype;
	const [first = product, ...others] = colors;
	const unreadable = vi
		.spyOn(ProductStock.prototype, "url")
		.mockImplementation(function (this: ProductStock) {
			// A SKU begins with the code of its product, so this picks the stock of the first
			// colour alone.
			const isFirst = this.params.sku.startsWith(String(first.id));
			return isFirst ? "/#" : url.call(this);
		});
	const ids = (products: Product[]) => products.map(({ id }) => id);
	expect(ids(await find(`${DRESS}1`))).toEqual(ids(others));
	// One unreadable colour is just left out of the result. When none can be read, the search
	// fails.
	unreadable.mockReturnValue("/#");
	await expect(find(`${DRESS}1`)).rejects.toBeInstanceOf(Error);
	// The spy sits on the shared prototype and would break the stocks of later tests.
	unreadable.mockRestore();
});

test("is shared without tags in its texts", async () => {
	await read();
	product.set({ description: { en: "<p>Soft &amp; <b>warm</b></p>" } });
	const { message, url, files } = product.toShare();
	expect(message).toContain("Soft & warm");
	expect(url).toMatch(/^https?:\/\/it\..+\/p-6221303000041/);
	expect(files).toHaveLength(1);
});
