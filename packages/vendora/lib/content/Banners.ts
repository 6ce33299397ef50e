import { requireClass } from "classbin";
import CoreCollection, {
	type CollectionOptions,
	type FetchOptions,
} from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import { readText } from "../core/records/readText";
import Banner from "./Banner";

interface BannersOptions extends CollectionOptions {
	/** A "/" at the beginning makes no difference. */
	path: string;
	title?: string;
}

interface Answer {
	title?: string;
	components?: Attributes[];
}

/**
 * A content page: the components that editors put on it, in order. Raises "change:title"
 * (page) and "change:lookbook" (page, whether it is a lookbook).
 */
export default class Banners extends CoreCollection<Banner> {
	path: string;
	declare title: string;
	/** Whether one component fills the whole page. */
	declare isLookbook: boolean;

	constructor(
		banners: Banner[] | Attributes[] | undefined,
		options: BannersOptions,
	) {
		if (!options?.path) throw new Error("Banners richiede options.path");
		super(banners, options);
		this.path = options.path;
		this.title ??= "";
		this.isLookbook ??= false;
		if (options.title) this.setTitle(options.title);
	}

	override get model() {
		return Banner;
	}

	override get contentNames(): string[] {
		return ["title", "components"];
	}

	override url(): string {
		return `${this.composeBaseURL()}/pages`;
	}

	params() {
		return { path: this.path };
	}

	/** Editors see the next version of the page. */
	override fetch(options: FetchOptions = {}): JQueryXHR {
		const staged = isEditor() ? { staged: "true" } : {};
		const headers = { ...options.headers, ...staged };
		return super.fetch({ network: this.getNetwork(), ...options, headers });
	}

	override parse(answer: Answer | undefined, options?: unknown): Attributes[] {
		super.parse(answer, options);
		const components = readRecords<Attributes>(answer?.components);
		this.isLookbook = components.some(
			({ type }) => type === Banner.TYPE_BANNER_LOOKBOOK,
		);
		this.trigger("change:lookbook", this, this.isLookbook);
		this.setTitle(readText(answer?.title));
		return components;
	}

	isLookbookPage(): boolean {
		return this.isLookbook;
	}

	/** Sets the path for the next fetch. */
	setPath(path: string): this {
		this.path = path;
		return this;
	}

	getPath(): string {
		return this.path;
	}

	setTitle(title: string): this {
		this.title = title;
		this.trigger("change:title", this);
		return this;
	}

	getTitle(): string {
		return this.title;
	}

	/** The name of its request. */
	getNetwork(): string {
		return `banners:${slugify(this.path)}`;
	}

	/** The position of a banner among those of its type. */
	indexOfType(banner: Banner): number {
		const type = banner.get("type");
		return this.filter((other) => other.get("type") === type).indexOf(banner);
	}
}

function isEditor(): boolean {
	return requireClass("UsersController").isEditor();
}

function slugify(text: string): string {
	return text
		.normalize("NFD")
		.replace(/\p{Mn}/gu, "")
		.toLowerCase()
		.replace(/[^a-z\d]+/g, "-")
		.replace(/^-|-$/g, "");
}
