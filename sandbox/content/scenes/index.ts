/*
 * Merges the groups of scenes into one record, where a later group would replace an earlier scene
 * of the same name.
 */
import { banners } from "./banners";
import { insets } from "./insets";
import { outfits } from "./outfits";
import { promotions } from "./promotions";
import { type Scene, widened } from "./Scene";
import { shopFronts } from "./shopFronts";

/**
 * `banner-autumn` also becomes `banner-autumn-wide`: 1640 instead of 780 pixels wide, with each
 * garment moved right by 860, for example from x = 575 to 1435.
 */
const wideBanners = Object.entries(banners).map(([name, scene]) => [
	`${name}-wide`,
	widened(scene),
]);

/** All pictures that don't belong to a product, by name. */
export const scenes: Record<string, Scene> = {
	...banners,
	...Object.fromEntries(wideBanners),
	...insets,
	...promotions,
	...outfits,
	...shopFronts,
};
