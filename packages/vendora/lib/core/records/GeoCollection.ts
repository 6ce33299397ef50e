import type { Position } from "../position/Geolocation";
import CoreCollection, { type CollectionOptions } from "./CoreCollection";
import type { Attributes } from "./CoreModel";
import type GeoModel from "./GeoModel";
import { type PositionSource, toLatLng } from "./GeoModel";

export interface GeoCollectionOptions extends CollectionOptions {
	/** The order of the list: by distance, or another one of a subclass. */
	comparatorType?: string;
}

/** A list of places with their distances from the customer. */
export default class GeoCollection<
	T extends GeoModel = GeoModel,
> extends CoreCollection<T> {
	static readonly DISTANCE_SORT: string = "distance";

	declare options: GeoCollectionOptions;
	declare geolocation: PositionSource | undefined;

	constructor(models?: T[] | Attributes[], options?: GeoCollectionOptions) {
		super(models, { comparatorType: GeoCollection.DISTANCE_SORT, ...options });
	}

	/** The nearest first. Without a known position the order stays. */
	override comparator(a: T, b: T): number {
		return getDistance(a) - getDistance(b);
	}

	/** Follows this source of positions in place of the former one. */
	setGeolocation(source: PositionSource): void {
		const { geolocation, onCurrentPositionChange } = this;
		if (geolocation)
			this.stopListening(geolocation, "change", onCurrentPositionChange);
		this.geolocation = source;
		this.listenTo(source, "change", onCurrentPositionChange);
	}

	getGeolocation(): PositionSource | null {
		return this.geolocation ?? null;
	}

	/** Raises "change:position" (position) once the list is in its new order. */
	onCurrentPositionChange(position: Position): void {
		for (const place of this.models) place.onCurrentPositionChange(position);
		if (this.options.comparatorType === GeoCollection.DISTANCE_SORT)
			this.sort();
		this.trigger("change:position", position);
	}

	/**
	 * The places less than `radius` kilometres away from the position, or by default from the
	 * customer.
	 */
	near(radius: number): T[];
	near(position: Position | undefined, radius: number): T[];
	near(...args: [number] | [Position | undefined, number]): T[] {
		const [position, radius] =
			args.length === 1
				? [this.geolocation?.getLastKnownPosition(), args[0]]
				: args;
		if (!position) return [];
		const from = toLatLng(position);
		return this.filter(
			(place) => place.getDistanceFromLatLng(from, { cache: false }) < radius,
		);
	}
}

function getDistance(place: GeoModel): number {
	return place.getDistanceFromLastKnownPosition() ?? Number.MAX_VALUE;
}
