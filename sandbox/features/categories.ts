/*
 * Answers two requests from fixed catalogue data: the menu as a flat list whose entries name their
 * parent, and the size guide as nested rows and cells. Both pick one language per request and send
 * plain strings.
 */
import {
	categories as all,
	plusSelections,
	womenswear,
} from "../catalogue/categories";
import { type Language, toLanguage } from "../catalogue/languages";
import { plusGuide, regularGuide } from "../catalogue/sizeGuides";
import { BASE } from "../gateway/paths";
import type { Sandbox } from "../sandbox";

/** The tree of the menu, and the size guides. */
export default function categories({ gateway }: Sandbox): void {
	// The loc parameter wins over lang, which counts only when loc is absent.
	gateway.on(`GET ${BASE}/categories`, ({ query }) => ({
		categories: treeIn(toLanguage(query.loc ?? query.lang)),
	}));

	gateway.on(`GET ${BASE}/sizeguides`, ({ query }) => {
		const language = toLanguage(query.lang);
		// Only the exact text "true" selects the plus guide; a missing or different value gets the
		// regular one.
		const guide = query.curvy === "true" ? plusGuide : regularGuide;
		return {
			values: guide.map(({ label, rows }) => ({
				label: label[language],
				values: rows.map(({ label, cells }) => ({
					label: label[language],
					values: cells.map((value) => ({ value })),
				})),
			})),
		};
	});
}

function treeIn(language: Language) {
	// Spread into the entries below the root. The root itself goes without it, which marks it as
	// the top of the tree.
	const parent = { supercategories: womenswear.code };
	return [
		{ code: womenswear.code, name: womenswear.name[language], curvy: false },
		...all
			.filter(({ isOutsideMenu }) => !isOutsideMenu)
			.map(({ code, name }) => {
				return { code, name: name[language], curvy: false, ...parent };
			}),
		...plusSelections.map(({ code, name }) => {
			return { code, name: name[language], curvy: true, ...parent };
		}),
	];
}
