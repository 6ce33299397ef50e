import type { Markup } from "paneworks";
import { l } from "../../../core/country/localizations";
import { richText } from "../../../core/helpers/richText";
import type Product from "../../Product";
import type { TextField } from "../../ProductAttributes";
import type ProductPage from "../ProductPage";

const FITS = {
	fitted: "PRODUCTS->FIT_FITTED",
	soft_loose: "PRODUCTS->FIT_SOFT_LOOSE",
	straight: "PRODUCTS->FIT_STRAIGHT",
} as const;

/** Shows the description of the product, its name, code and fit, and how to care for it. */
export function showInformation({ model, parts }: ProductPage): void {
	const { code = "", name = "", comfortable } = model.attributes;
	const fit = comfortable && FITS[comfortable];
	parts.write("description", joinTexts(model, ["description"]) ?? "");
	parts.show("name-pair", Boolean(name));
	parts.write("name", name);
	parts.write("code", code);
	parts.show("fit", Boolean(fit));
	parts.write("fit-text", fit ? l(fit) : "");
	const title = model.isFood()
		? l("PRODUCTS->PRODUCT_FOOD_CARE_LABEL")
		: l("PRODUCTS->PRODUCT_COMPOSITION_LABEL");
	parts.write("composition-title", title);
	const sections = {
		composition: joinTexts(model, ["composition", "care"]),
		fitting: joinTexts(model, ["modelFitting", "sizeFitting"]),
	};
	for (const [section, text] of Object.entries(sections)) {
		parts.show(section, text !== undefined);
		parts.write(`${section}-text`, text ?? "");
	}
}

/** Puts the texts of these fields below each other, or gives undefined when all are empty. */
function joinTexts(product: Product, fields: TextField[]): Markup | undefined {
	const texts = fields.flatMap((field) => product.translate(field) ?? []);
	const blocks = texts.map((text) => `<div>${text}</div>`);
	return texts.length > 0 ? richText(blocks.join("")) : undefined;
}
