/*
 * Renders the wishlist header in English and Italian, and checks the whole sentence and its bold
 * number, with the separator of thousands and the singular.
 */
import { Collection } from "modelbase";
import { utils } from "vendora";
import { expect, test } from "vitest";
import { useApp } from "../../../../../tests/support/useApp";
import { load } from "../../../localizations";
import WishlistHeaderView from "./WishlistHeaderView";

useApp({ shop: "none", restart: true });

test.each([
	["en", 1200, "1,200", "You have 1,200 products in your wishlist"],
	["it", 1200, "1.200", "Hai 1.200 prodotti nella wishlist"],
	["it", 1, "1", "Hai 1 prodotto nella wishlist"],
])(
	"in %s it writes the number of %d products in bold",
	async (language, count, number, text) => {
		await load(language);
		utils.setLanguage(language);
		const collection = new Collection(
			Array.from({ length: count }, () => ({})),
		);
		// `group` picks the text for the whole wishlist. Empty models are enough, as only their
		// number counts here.
		const view = new WishlistHeaderView({ collection, group: true } as never);
		document.body.append(view.render().el);
		await expect.poll(() => view.$(".js-count").text()).toBe(text);
		// The separator must be inside the bold part: "1,200", not just "1".
		expect(view.$("b").text()).toBe(number);
		view.destroy();
	},
);
