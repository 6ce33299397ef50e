import { Stage } from "../Stage";

/** How smoothly the grid of a category scrolls. */
export default async function measureProducts(): Promise<void> {
	const stage = await Stage.openApp("categories/102");
	await stage.measure("products, flung", () =>
		stage.fling(".products-list.vertical"),
	);
	await stage.close();
}
