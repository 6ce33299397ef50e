import { l } from "../../../core/country/localizations";
import { richText } from "../../../core/helpers/richText";
import type { TextField } from "../../ProductAttributes";
import type ProductPage from "../ProductPage";
import { refill } from "../refill";

const FITS = {
	fitted: "PRODUCTS->FIT_FITTED",
	soft_loose: "PRODUCTS->FIT_SOFT_LOOSE",
	straight: "PRODUCTS->FIT_STRAIGHT",
} as const;

/** What the product is made of, how it is cut, and what it is called. */
export function showInformation(page: ProductPage): void {
	const { model } = page;
	write(page, ".js-description", ["description"]);
	const name = model.get("name") ?? "";
	page.$(".js-name-pair").toggleClass("hide", !name);
	page.$(".js-name").text(name);
	page.$(".js-code").text(model.get("code") ?? "");
	const comfortable = model.get("comfortable");
	const fit = comfortable && FITS[comfortable];
	page.$(".js-fit").toggleClass("hide", !fit);
	page.$(".js-fit-text").text(fit ? l(fit) : "");
	const title = model.isFood()
		? l("PRODUCTS->PRODUCT_FOOD_CARE_LABEL")
		: l("PRODUCTS->PRODUCT_COMPOSITION_LABEL");
	page.$(".js-composition > .accordion-title").text(title);
	unfold(page, ".js-composition", ["composition", "care"]);
	unfold(page, ".js-fitting", ["modelFitting", "sizeFitting"]);
}

/** An accordion with nothing in it isn't there. */
function unfold(page: ProductPage, name: string, fields: TextField[]): void {
	const hasText = write(page, `${name} > .rich-text`, fields);
	page.$(name).toggleClass("hide", !hasText);
}

/** Writes the texts below each other, and tells whether there are any. */
function write(page: ProductPage, place: string, fields: TextField[]): boolean {
	const texts = fields.flatMap((field) => page.model.translate(field) || []);
	const blocks = texts.map((text) => `<div>${text}</div>`);
	refill(page.$(place), richText(blocks.join("")));
	return texts.length > 0;
}
