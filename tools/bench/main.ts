import { benchListPage } from "./listPage";
import { benchOpening } from "./opening";
import { benchPages } from "./pages";
import { benchScrolling } from "./scrolling";
import { benchSizes } from "./sizes";
import { benchStart } from "./start";

const benches: Record<string, () => Promise<void>> = {
	sizes: benchSizes,
	start: benchStart,
	pages: benchPages,
	listPage: benchListPage,
	opening: benchOpening,
	scrolling: benchScrolling,
};

/** `npm run bench -- pages scrolling` runs only these. */
const names = process.argv.slice(2);

for (const name of names.length > 0 ? names : Object.keys(benches)) {
	await benches[name]?.();
}
