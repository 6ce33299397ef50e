import { isCurvy } from "../core/device/curvy";
import CoreCollection, {
	type FetchOptions,
} from "../core/records/CoreCollection";
import { readRecords } from "../core/records/readRecords";
import { getAnalyticsCategory } from "./analyticsCategory";
import Category, { type CategoryAttributes } from "./Category";

interface ChildOptions {
	/** Whether to add the categories of the curvy size range. */
	curvy?: boolean;
}

/**
 * The tree of the shop's categories, or some of them, as a flat list. Each category knows
 * the one above it.
 */
export default class Categories extends CoreCollection<Category> {
	#language: string | undefined;

	override get model() {
		return Category;
	}

	override url(): string {
		return `${this.composeBaseURL()}/categories`;
	}

	/** Sorts by name. The category of products without one comes last. */
	override comparator(a: Category, b: Category): number {
		const isLast = ({ id }: Category) => Number(id === "unknown");
		return isLast(a) - isLast(b) || `${a}`.localeCompare(`${b}`);
	}

	/** The language of the last `load` applies to each later `fetch`, too. */
	params() {
		return this.#language ? { loc: this.#language } : {};
	}

	/** Reads the whole tree with names in a language. */
	load(language: string, options?: FetchOptions): void {
		this.#language = language;
		this.fetch({ reset: true, ...options });
	}

	override get contentNames(): string[] {
		return ["categories"];
	}

	override parse(answer: { categories?: CategoryAttributes[] } | undefined) {
		super.parse(answer);
		return readRecords<CategoryAttributes>(answer?.categories);
	}

	getRootCategories(): Categories {
		return copy(this.filter((category) => category.isRootCategory()));
	}

	getChildCategories(
		parent: Category | string | number | undefined,
		{ curvy = isCurvy() }: ChildOptions = {},
	): Categories {
		const children = this.#findChildren(parent);
		return copy(children.filter((child) => curvy || child.isNormal()));
	}

	getFirstRootCategory(): Category | undefined {
		return this.getRootCategories().at(0);
	}

	/** The categories of the menu. */
	getMainCategories(options?: ChildOptions): Categories {
		return this.getChildCategories(this.getFirstRootCategory(), options);
	}

	hasChildCategories(parent: Category | string | number): boolean {
		return this.#findChildren(parent).length > 0;
	}

	slugify(text?: string | null): string {
		return (text ?? "").toLowerCase().replace(/\s/g, "-");
	}

	/** Finds the category of a path of the web site, such as "/donna/abiti/". */
	getCategoryByUrl(path?: string | null): Category | null {
		if (!path) return null;
		const wanted = path.toLowerCase().replace(/^\/+|\/+$/g, "");
		const isWanted = (category: Category) => this.#pathOf(category) === wanted;
		return this.models.findLast(isWanted) ?? null;
	}

	/** The name of a category for the analysts. */
	getAnalyticsCategory(code?: string | number | null): string {
		return getAnalyticsCategory(code);
	}

	#findChildren(parent: Category | string | number | undefined): Category[] {
		const code = parent instanceof Category ? parent.id : parent;
		return this.filter(
			(category) =>
				!category.isRootCategory() &&
				String(category.get("supercategories")) === String(code),
		);
	}

	/** The path has the names of the category and of the one above it, but no further ones. */
	#pathOf(category: Category): string {
		const parent = category.isRootCategory()
			? undefined
			: this.get(category.get("supercategories") ?? "");
		return [parent, category]
			.flatMap((part) => (part ? this.slugify(`${part}`.trim()) : []))
			.join("/");
	}
}

/** Copies the categories. Otherwise the records of the shared tree would keep every such list in memory. */
function copy(categories: Category[]): Categories {
	return new Categories(categories.map(({ attributes }) => attributes));
}
