/** The parts of an address such as "/special-price/donna/abiti/cerimonia". */
interface CategoryLink {
	/** Its address in the tree of categories: "donna/abiti". */
	category: string;
	/** As "specialPrice:true:inSales:true"; empty without any. */
	filters: string;
}

/** An address with one of these endings stands for the same category as without it. "tutto" means "all". */
const ENDINGS = [/-curvy$/i, /tutto$/, /tutte$/, /tutti$/];

/** Reads a path that `normalize` has written. */
export function readCategoryPath(path: string): CategoryLink {
	const plain = ENDINGS.reduce((rest, end) => rest.replace(end, ""), path);
	const pieces = plain.split("/").filter(Boolean);
	const filters: string[] = [];
	if (pieces[0] === "special-price") {
		pieces.shift();
		filters.push("specialPrice:true");
	}
	const [parent, child, occasion] = pieces;
	if (occasion === "saldi") filters.push("inSales:true");
	else if (occasion) filters.push(`occasionFilter:${toValue(occasion)}`);
	const category = [parent, child].filter(Boolean).join("/");
	return { category, filters: filters.join(":") };
}

function toValue(word: string): string {
	return encodeURIComponent(word.charAt(0).toUpperCase() + word.slice(1));
}
