/*
 * Holds the settings of one country and answers questions about them. The country code fixes the
 * record's address, `parse` lays each record over the defaults, and the getters read the resulting
 * attributes. Groups and single values may be missing, so many getters turn a gap into an empty
 * text, `null`, `false` or an empty list. Values that may be stored as texts or lists with gaps
 * are converted when read, not when the record arrives.
 */
import { FirebaseModel } from "tidewire";
import { isInStore } from "../position/currentStore";
import { readList } from "../records/readList";
import { readRecords } from "../records/readRecords";
import { renew } from "../records/renew";
import { path } from "../requests/path";
import {
	type CountryAttributes,
	createDefaults,
	type PointsStep,
	type UniversalLinks,
} from "./CountryAttributes";

declare module "ambientbox" {
	interface Context {
		/** How the shop works in the customer's country. */
		countrySettings: CountrySettings;
	}
}

/**
 * Makes `params` required, since the address can't be built without the country code.
 */
type CountrySettingsOptions = ConstructorParameters<typeof FirebaseModel>[1] & {
	params: { countryCode: string };
};

/**
 * The fields of a promotion that hold texts; `active` is left out because it is a truth value.
 */
type PromotionText =
	| "infoPage"
	| "labelBackgroundColor"
	| "labelName"
	| "labelNameColor"
	| "message"
	| "name";

/** How the shop works in the current country. It follows the live database. */
export default class CountrySettings extends FirebaseModel<
	CountryAttributes,
	{ countryCode: string }
> {
	/** `attributes` are the settings that the last run of the app has stored, if there are any. */
	constructor(
		attributes: CountryAttributes | undefined,
		options: CountrySettingsOptions,
	) {
		// Checked before `super`, so that no model is set up without the code that `url` needs.
		if (!options?.params?.countryCode) {
			throw new Error(
				"Cannot initialize CountrySettings without the countryCode",
			);
		}
		super(attributes, options);
	}

	/**
	 * The home country's record lies directly under `countrySettings`, the others one level
	 * deeper: `it` gives `/countrySettings/it`, `at` gives `/countrySettings/eu/at`.
	 */
	override url(): string {
		const { countryCode } = this.params;
		return countryCode === env.ITALIAN_COUNTRY_CODE
			? path`/countrySettings/${countryCode}`
			: path`/countrySettings/eu/${countryCode}`;
	}

	override defaults(): CountryAttributes {
		return createDefaults();
	}

	/** Settings that the shop has deleted since the last run get their defaults again. */
	override parse(record: CountryAttributes | null): CountryAttributes {
		// The spread works on whole groups: a record with its own `fidelity` replaces the default
		// group, including fields that it lacks. That is why the getters use `?.` inside groups. A
		// `null` record adds nothing and leaves the defaults.
		return renew(this.attributes, { ...createDefaults(), ...record });
	}

	isSalesPeriod(): boolean {
		return this.get("sales") === "sales";
	}

	/** Sales prices are shown before the sales begin, too. */
	isSalesPricePeriod(): boolean {
		return this.isSalesPeriod() || this.get("sales") === "pre-sales";
	}

	freeShippingTotalPrice() {
		return this.get("freeShippingTotalPrice");
	}

	hasAddressAutocomplete() {
		return this.get("address")?.autocomplete;
	}

	hasBillingAddress() {
		return this.get("address")?.billing;
	}

	hasStates(): boolean {
		return isShown(this.getStateType());
	}

	getStateType() {
		return this.get("address")?.state;
	}

	hasProvinces(): boolean {
		return isShown(this.getProvinceType());
	}

	getProvinceType() {
		return this.get("address")?.province;
	}

	getRegionCode(): string {
		return this.get("region") ?? "";
	}

	getWarehouseId(): string | null {
		return this.get("warehouseId") ?? null;
	}

	getCustomerServicePhoneNumber(): string {
		return this.get("customerServicePhoneNumber") ?? "";
	}

	/**
	 * While the currency is unknown this is an empty text, which makes `getCurrencyIso` use the
	 * configured default.
	 */
	getCurrency(): string {
		return this.get("currency") ?? "";
	}

	getFidelityPointWithFullPrice() {
		return this.get("fidelity")?.pointWithFullPrice;
	}

	getFidelityPointWithSalesPrice() {
		return this.get("fidelity")?.pointWithSalesPrice;
	}

	/** True unless the record says false. The record may hold the value as a text. */
	isFidelityHistoryShown(): boolean {
		try {
			// `String` lets `false` and `"false"` take the same way through `JSON.parse`. A
			// missing value becomes the text `undefined`, which isn't JSON, so the `catch` answers
			// true.
			return Boolean(JSON.parse(String(this.get("fidelity")?.showHistory)));
		} catch {
			return true;
		}
	}

	isActivePromo(): boolean {
		return this.get("fidelity")?.specialPromo?.active === true;
	}

	getPromoBoxMessage(): string {
		return this.#getPromotionText("message");
	}

	getPromoBoxName(): string {
		return this.#getPromotionText("name");
	}

	getPromoBoxLinkInfoPage(): string {
		return this.#getPromotionText("infoPage");
	}

	getPromoBoxLabelBackgroundColor(): string {
		return this.#getPromotionText("labelBackgroundColor");
	}

	getPromoBoxLabelName(): string {
		return this.#getPromotionText("labelName");
	}

	getPromoBoxLabelNameColor(): string {
		return this.#getPromotionText("labelNameColor");
	}

	getFidelityThresholds(): number[] {
		// Gaps are removed before the conversion: `["10", "20.5"]` becomes `[10, 20.5]`.
		const thresholds = this.get("fidelity")?.fidelityThresholds;
		return readList<number | string>(thresholds).map(toNumber);
	}

	getFidelityCardPointsToNextStep() {
		const steps = this.get("fidelity")?.fidelityCardPointsToNextStep;
		// Each step is copied, so the stored attributes keep their original texts; only `discount`
		// is converted.
		return readRecords<PointsStep>(steps).map((step) => ({
			...step,
			discount: toNumber(step.discount),
		}));
	}

	getGiftcardCode() {
		return this.get("giftcard")?.code;
	}

	getGiftcardMinFreeAmount(): number | null {
		// `??` keeps an amount of 0; only a missing group or value gives `null`.
		return this.get("giftcard")?.freeThresholds?.min?.value ?? null;
	}

	getGiftcardMaxFreeAmount(): number | null {
		return this.get("giftcard")?.freeThresholds?.max?.value ?? null;
	}

	/**
	 * The domain also decides the type of the items: `system` gives paths as texts, `route` gives
	 * pairs of path and route.
	 */
	getUniversalLinksForDomain<Domain extends keyof UniversalLinks>(
		domain: Domain,
	): UniversalLinks[Domain][number][] {
		return readList(this.get("universalLinks")?.[domain]);
	}

	/** A customer who is in a store can't order something to collect. */
	isClickAndCollectEnabled(): boolean {
		// The position is asked for at each call, so the answer can change while the app runs.
		return Boolean(this.get("clickAndCollect")) && !isInStore();
	}

	isExchangeEnabled(): boolean {
		return Boolean(this.get("exchange"));
	}

	isAlgoliaEnabled(): boolean {
		return Boolean(this.get("algolia"));
	}

	isFastCheckoutEnabled(): boolean {
		return Boolean(this.get("fastCheckout"));
	}

	/**
	 * The defaults hold `null` for some of these texts, and a record may lack them; both become an
	 * empty text.
	 */
	#getPromotionText(name: PromotionText): string {
		const text = this.get("fidelity")?.specialPromo?.[name];
		return typeof text === "string" ? text : "";
	}
}

/**
 * An empty or missing status counts as hidden; `optional` and `select` both show the field.
 */
function isShown(status: string | undefined): boolean {
	return Boolean(status) && status !== "hidden";
}

/** The database stores some numbers as texts. */
function toNumber(value: number | string): number {
	// `parseFloat` reads `"20.5"` as 20.5 and gives `NaN` for a text that doesn't begin with a
	// number.
	return Number.parseFloat(String(value));
}
