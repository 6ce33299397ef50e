import { l } from "../../../core/country/localizations";
import { BADGES, findBadge } from "../badges";
import type ProductPage from "../ProductPage";

/** Shows one badge at most. The badge of the sales needs the percentage, which comes with the price. */
export function showBadge({ model, parts }: ProductPage): void {
	const badge = findBadge(model);
	const percentage = model.price?.get("salePercentageValue");
	const shown = badge === "sale" && !percentage ? undefined : badge;
	for (const name of BADGES) parts.show(name, name === shown);
	const discount = `-${percentage}%`;
	if (shown === "sale") parts.write(shown, l("PRODUCTS->SALES", { discount }));
}
