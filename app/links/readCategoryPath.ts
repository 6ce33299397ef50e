/** What an address such as "/special-price/donna/abiti/cerimonia" asks for. */
interface CategoryLink {
	/** As the tree of categories knows it: "donna/abiti". */
	category: string;
	/** As "specialPrice:true:inSales:true"; empty without any. */
	filters: string;
}

/** The curvy line and "all of them" are the category itself. */
const ENDINGS = [/-curvy$/i, /tutto$/, /tutte$/, /tutti$/];

/** Reads a path of the web site in its compared form. */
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
