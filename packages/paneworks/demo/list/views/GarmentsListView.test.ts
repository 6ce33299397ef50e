/*
 * Tests in a real browser what a tap on a garment's row does. Each test gets a new list with the
 * same two garments, an empty wishlist and an array that collects the garments raised by "select".
 * The tests then tap the skirt's row and compare both collections.
 */
import "paneworks/styles.css";
import { Collection } from "modelbase";
import { afterEach, beforeEach, expect, test } from "vitest";
import { page } from "vitest/browser";
import Garment from "../Garment";
import Garments from "../Garments";
import GarmentsListView from "./GarmentsListView";

const coat = new Garment({
	id: "coat",
	name: "Wool coat",
	colour: "Camel",
	price: "€ 259,00",
	picture: "",
});
const skirt = new Garment({
	id: "skirt",
	name: "Pleated skirt",
	colour: "Navy",
	price: "€ 69,00",
	picture: "",
	offer: "You save € 20,00",
});

let list: GarmentsListView;
let wishlist: Collection<Garment>;
let opened: Garment[];

beforeEach(async () => {
	wishlist = new Collection<Garment>();
	opened = [];
	list = new GarmentsListView({
		collection: new Garments([coat, skirt]),
		wishlist,
	});
	list.on("select", (garment: Garment) => opened.push(garment));
	list.el.style.height = "600px";
	document.body.append(list.render().el);
	// Rows appear in a later frame, so the tests wait until the second one is there.
	await expect.element(page.getByText("Pleated skirt")).toBeVisible();
});

afterEach(() => list.destroy());

test("a tap on the heart adds the garment to the wishlist, and another one removes it", async () => {
	// The index counts from zero, so this is the heart of the skirt.
	const heart = page.getByRole("button", { name: "Wishlist" }).nth(1);
	await heart.click();
	expect(wishlist.models).toEqual([skirt]);
	await expect.element(heart).toHaveAttribute("aria-pressed", "true");
	await heart.click();
	expect(wishlist.models).toEqual([]);
	expect(opened).toEqual([]);
});

test("a tap anywhere else opens the garment", async () => {
	await page.getByText("€ 69,00").click();
	expect(opened).toEqual([skirt]);
});
