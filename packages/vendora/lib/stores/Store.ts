/*
 * Turns an answer of the back end into a record whose texts, position and pictures can be read
 * directly. On the way in, parse strips markup, copies geoPoint into the flat lat and lng, and
 * moves the pictures out of the attributes into pictureRecords, from which the images getter
 * builds a collection. The reading methods then work on the attributes and supply a fallback for
 * missing values. Saving takes another path: sync sends the id alone, to an address of its own.
 */
import { create } from "classbin";
import type { Backbone } from "modelbase";
import { isUndefined, omit } from "underscore";
import { stripTags } from "../core/helpers/stripTags";
import type { Attributes } from "../core/records/CoreModel";
import GeoModel from "../core/records/GeoModel";
import { readRecords } from "../core/records/readRecords";
import { readText } from "../core/records/readText";
import { readTexts } from "../core/records/readTexts";
import { renew } from "../core/records/renew";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import type Images from "../products/Images";
import type {
	GeoPoint,
	StoreAddress,
	StoreAttributes,
} from "./StoreAttributes";

/** One of the brand's stores. */
export default class Store extends GeoModel<StoreAttributes> {
	/**
	 * With "declare", no field is initialised after the parent constructor. Otherwise the values
	 * that parse sets during that constructor would be reset to undefined.
	 */
	declare pictures: Images | undefined;
	declare pictureRecords: Attributes[];

	override get idAttribute(): string {
		return "storeId";
	}

	override defaults(): StoreAttributes {
		return { favourite: false, enabledForRFID: false, clickAndCollect: false };
	}

	override url(): string {
		return this.composeBaseURL() + path`/stores/${this.id}`;
	}

	override params() {
		return { fields: "FULL" };
	}

	/** Saves the store as the customer's own. The back end takes only its id. */
	override sync(
		method: SyncMethod,
		store: this,
		options: SyncOptions & { attrs?: Attributes } = {},
	): JQueryXHR {
		if (method !== "create" && method !== "update")
			return super.sync(method, store, options);
		options.attrs = { store: this.id };
		const url = `${this.composeBaseURL()}/setstore`;
		return super.sync("create", store, { ...options, url });
	}

	/** Names and streets come as markup, and some answers contain no store. */
	override parse(answer: Attributes, options?: unknown): Attributes {
		const record = super.parse(answer, options);
		// One of the two values is enough to count as a store. Any other answer is returned early,
		// so that it neither empties the pictures nor drops known attributes.
		if (!record?.geoPoint && !record?.storeId) return record;
		const { images, geoPoint, address, ...store } = record;
		this.pictureRecords = readRecords(images);
		// A collection that is already in use is refilled and stays the same object. If there is
		// none yet, the getter builds it later from pictureRecords.
		this.pictures?.reset(this.pictureRecords);
		const { town, line1 } = address ?? {};
		const known = {
			...readTexts(store),
			geoPoint,
			lat: geoPoint?.latitude,
			lng: geoPoint?.longitude,
			name: toText(store.name),
			address: address && {
				...readTexts(address),
				town: toText(town),
				line1: toText(line1),
			},
		};
		// Values missing in the new answer disappear from the record. The favourite mark is
		// excepted, because it is set in the app and answers don't carry it.
		return renew(this.attributes, known, ["favourite"]);
	}

	/** Created at the first use: at the start the app reads all stores, but shows no pictures of them. */
	get images(): Images {
		this.pictures ??= create("Images", this.pictureRecords);
		return this.pictures;
	}

	override destroy(options?: Backbone.ModelDestroyOptions) {
		this.pictures?.reset();
		// Without this, a first use of images after the deletion would build the collection from
		// the old records.
		this.pictureRecords = [];
		return super.destroy(options);
	}

	override toSearchString(): string {
		const { town, province, district, line1 } = this.get("address") ?? {};
		return [this.get("name"), town, province, district, line1]
			.map((part) => part ?? "")
			.join(" ");
	}

	getAddressString(): string {
		const address = this.get("address");
		if (!address) return "";
		return `(${address.postalCode ?? ""}) ${address.district ?? ""}`;
	}

	/** The address with all fields, also those that the back end left out. */
	getAddress(): StoreAddress {
		// An undefined value would overwrite its default in the spread, so omit removes it first.
		// The merge is shallow: a given country replaces the default one as a whole.
		return {
			id: null,
			line1: "",
			line2: "",
			postalCode: "",
			town: "",
			region: "",
			phone: "",
			phoneNumber: "",
			province: "",
			country: { isocode: "IT" },
			...omit(this.get("address"), isUndefined),
		};
	}

	/** Returns undefined for a store without a position. The back end gives such a store the position 0, 0. */
	getPlace(): Required<GeoPoint> | undefined {
		const { latitude, longitude } = this.get("geoPoint") ?? {};
		const place = { latitude: Number(latitude), longitude: Number(longitude) };
		// A missing coordinate becomes NaN or 0, and both are falsy.
		return place.latitude && place.longitude ? place : undefined;
	}

	override getDistanceFromLastKnownPosition(): number | null {
		// One coordinate other than 0 is enough here. The null makes Stores put the store after
		// those with a distance.
		const isPlaced = this.getLatLng().some(Boolean);
		return isPlaced ? super.getDistanceFromLastKnownPosition() : null;
	}

	isFavourite(): boolean {
		return Boolean(this.get("favourite"));
	}

	/** Whether customers can check in there. */
	enabledForRFID(): boolean {
		return Boolean(this.get("enabledForRFID"));
	}

	isClickAndCollect(): boolean {
		return Boolean(this.get("clickAndCollect"));
	}

	getFeaturedImage(): string | null {
		return this.images.at(0)?.get("url") ?? null;
	}

	getCountry(): string | null {
		const { name, isocode } = this.get("address")?.country ?? {};
		return name ?? isocode ?? null;
	}

	override toString(): string {
		return readText(this.get("name")) || readText(this.get("displayName"));
	}
}

/**
 * Values that aren't strings pass unchanged, so a missing name stays missing. "Caff&egrave; &amp;
 * Co" becomes "Caffè & Co".
 */
function toText(markup: unknown): unknown {
	return typeof markup === "string" ? stripTags(markup) : markup;
}
