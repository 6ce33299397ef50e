import { beforeAll, expect, test } from "vitest";
import { load, messagesFor } from "./index";

const en = messagesFor("en");
const it = messagesFor("it");
const es = messagesFor("es");

beforeAll(async () => {
	await Promise.all(["en", "it", "es"].map(load));
});

test("counted words and thousands are written as in each language", () => {
	expect(en("WISHLIST->LENGTH", { length: 1 })).toBe(
		"You have 1 product in your wishlist",
	);
	expect(it("WISHLIST->LENGTH", { length: 1000 })).toBe(
		"Hai 1.000 prodotti nella wishlist",
	);
	expect(es("WISHLIST->LENGTH", { length: "1" })).toBe(
		"Tienes 1 artículo en favoritos",
	);
	expect(it("ORDERS->REQUEST_RETURN", { number: 1234 })).toBe(
		"Conferma il reso (1234)",
	);
});

test("an amount of points that is written with a thousands separator is plural", () => {
	const amount = "1.000";
	expect(en("FIDELITY_CARD->POINTS_AMOUNT", { amount })).toBe("1.000 Points");
	expect(it("FIDELITY_CARD->POINTS_AMOUNT", { amount })).toBe("1.000 punti");
	expect(es("FIDELITY_CARD->POINTS_AMOUNT", { amount })).toBe("1.000 Puntos");
});

test("promotions are counted inside their sentence", () => {
	expect(it("CART_HEADER->PROMOTIONS_TITLE", { amount: 1 })).toBe(
		"C'è una promozione per te!",
	);
	expect(es("CART_HEADER->PROMOTIONS_TITLE", { amount: 2 })).toBe(
		"¡Hay 2 ofertas para ti!",
	);
});

test("a discount without points ends after its value", () => {
	const discount = { currency: "€", value: 10 };
	const key = "CART->FIDELITY_ADDED_NOTIFICATION_DESCRIPTION";
	expect(en(key, { ...discount, points: 0 })).toBe(
		"You are using a discount of € 10,00 ",
	);
	expect(en(key, { ...discount, points: "0" })).toBe(
		"You are using a discount of € 10,00 - 0 points",
	);
});

test.each([
	"PRODUCTS->SIZE_AVAILABLE_IN_STORE_STATUS_2",
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE",
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_STATUS_2",
	"PRODUCTS->SIZE_NOT_AVAILABLE_ONLINE",
] as const)("%s says 'the size selected' when the size has no name", (key) => {
	expect(en(key, { size: "none" })).toMatch(/^The size selected is /);
	expect(it(key, { size: "none" })).toMatch(/^La taglia selezionata /);
	expect(it(key, { size: "42" })).toMatch(/^La taglia 42 /);
});
