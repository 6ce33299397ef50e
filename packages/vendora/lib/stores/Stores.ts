import { currentCountryIsItaly } from "../core/country/countries";
import { toBoolean } from "../core/helpers/toBoolean";
import type { Position } from "../core/position/Geolocation";
import type { Attributes } from "../core/records/CoreModel";
import { findByWords } from "../core/records/findByWords";
import GeoCollection, {
	type GeoCollectionOptions,
} from "../core/records/GeoCollection";
import { readRecords } from "../core/records/readRecords";
import Store from "./Store";

interface StoresOptions extends GeoCollectionOptions {
	/** Keeps only stores where online orders can be collected. */
	clickAndCollect?: boolean;
}

const METRES_A_KILOMETRE = 1000;

/**
 * The stores of the country, or some of them. The customer's favourites come first, then the
 * nearest.
 */
export default class Stores extends GeoCollection<Store> {
	static readonly STORES_DISTANCE_SORT = GeoCollection.DISTANCE_SORT;
	static readonly STORES_COUNTRY_SORT = "country";
	/** Misspelt on purpose: callers use this name. */
	static readonly STORES_DISPLAY_NAME_SORT = "dsplay_name";

	declare options: StoresOptions;

	constructor(models?: Store[] | Attributes[], options: StoresOptions = {}) {
		super(models, { clickAndCollect: false, ...options });
		// The parent class sorts the list before it has its options.
		if (options.comparatorType) this.sort();
	}

	override get model() {
		return Store;
	}

	/** Other countries may have none. */
	override get contentNames(): string[] | undefined {
		return currentCountryIsItaly() ? ["stores"] : undefined;
	}

	override url(): string {
		return `${this.composeBaseURL()}/stores`;
	}

	params() {
		return { fields: "FULL" };
	}

	setComparator(type: string): void {
		this.options.comparatorType = type;
		this.sort();
	}

	/** Stores that count as equal keep the shop's order, also when one was a favourite before. */
	override sort(options?: { silent?: boolean }): this {
		this.models.sort((a, b) => getAge(a) - getAge(b));
		return super.sort(options) as this;
	}

	override comparator(a: Store, b: Store): number {
		switch (this.options?.comparatorType) {
			case Stores.STORES_DISPLAY_NAME_SORT:
				return this.comparateDisplayName(a, b);
			case Stores.STORES_COUNTRY_SORT:
				return this.comparateCountry(a, b);
			default:
				return this.comparateDistance(a, b);
		}
	}

	comparateDistance(a: Store, b: Store): number {
		return getPlace(a) - getPlace(b);
	}

	comparateCountry(a: Store, b: Store): number {
		const order = compare(a.getCountry(), b.getCountry());
		return order || this.comparateDisplayName(a, b);
	}

	comparateDisplayName(a: Store, b: Store): number {
		return compare(a.get("displayName"), b.get("displayName"));
	}

	override parse(
		answer: { stores?: Attributes[] } | undefined,
		options: { clickAndCollect?: boolean } = {},
	): Attributes[] {
		super.parse(answer, options);
		const stores = readRecords<Attributes>(answer?.stores);
		const isFiltered = options.clickAndCollect ?? this.options.clickAndCollect;
		if (!isFiltered) return stores;
		return stores.filter(({ clickAndCollect }) => toBoolean(clickAndCollect));
	}

	search(text: string): Store[] {
		return findByWords(this.models, text);
	}

	/**
	 * Returns the store at a position. If two stores are so close to each other that the position
	 * can't tell them apart, it returns null.
	 */
	insideTheStore(
		position: Position | undefined,
		radiusMetres: number = env.SP_DEFAULT_RADIUS,
	): Store | null {
		const stores = this.near(position, radiusMetres / METRES_A_KILOMETRE);
		return stores.length === 1 ? (stores[0] ?? null) : null;
	}

	getFavouriteStores(): Store[] {
		return this.filter((store) => store.isFavourite());
	}
}

/** The library numbers the records in the order in which they came: "c12" before "c13". */
function getAge({ cid }: Store): number {
	return Number(cid.slice(1));
}

/** Favourites come first and keep their order. Stores without a distance come last. */
function getPlace(store: Store): number {
	if (store.isFavourite()) return -1;
	return store.getDistanceFromLastKnownPosition() ?? Number.MAX_VALUE;
}

function compare(a: string | null = "", b: string | null = ""): number {
	const [first, second] = [a ?? "", b ?? ""];
	if (first === second) return 0;
	return first < second ? -1 : 1;
}
