import type { Emitter } from "modelbase";
import type { Position } from "../position/Geolocation";
import CoreModel, { type Attributes } from "./CoreModel";

/** In degrees. */
type LatLng = [latitude: number, longitude: number];

/** Knows the customer's position, and raises "change" (position) with every new one. */
export interface PositionSource extends Emitter {
	getLastKnownPosition(): Position;
}

interface Measurement {
	distance: number;
	from: LatLng;
	to: LatLng;
}

const EARTH_RADIUS_KM = 6372.795477598;

/** A record with a place on the map and its distance from the customer. */
export default class GeoModel<
	T extends Attributes = Attributes,
> extends CoreModel<T> {
	/** The attributes that hold the place, in degrees. */
	latAttribute = "lat";
	lngAttribute = "lng";
	/** The last distance, which holds until the customer or the place moves. */
	cache: Partial<Measurement> = {};
	declare geolocation: PositionSource | undefined;

	/** Gives 0, 0 for a record without a place. */
	getLatLng(): LatLng {
		const { attributes, latAttribute, lngAttribute } = this;
		const read = (name: string) => Number(attributes[name]) || 0;
		return [read(latAttribute), read(lngAttribute)];
	}

	/** Follows this source of positions in place of the former one. */
	setGeolocation(source: PositionSource): void {
		const { geolocation, onCurrentPositionChange } = this;
		if (geolocation)
			this.stopListening(geolocation, "change", onCurrentPositionChange);
		this.geolocation = source;
		this.listenTo(source, "change", onCurrentPositionChange);
	}

	/** The record's own source of positions, or else that of its list. */
	getGeolocation(): PositionSource | null {
		const list = this.collection as
			| { getGeolocation?(): PositionSource | null }
			| undefined;
		return this.geolocation ?? list?.getGeolocation?.() ?? null;
	}

	/** In kilometres; null while the customer's position is unknown. */
	getDistanceFromLastKnownPosition(): number | null {
		const { distance, to } = this.cache;
		if (distance && isSame(to, this.getLatLng())) return distance;
		const position = this.getGeolocation()?.getLastKnownPosition();
		if (!position || !isKnown(position)) return null;
		return this.getDistanceFromLatLng(toLatLng(position));
	}

	/** In kilometres over the surface of the earth. */
	getDistanceFromLatLng(from: LatLng, { cache = true } = {}): number {
		const to = this.getLatLng();
		const last = this.cache;
		if (last.distance && isSame(last.from, from) && isSame(last.to, to))
			return last.distance;
		const distance = measure(from, to);
		if (cache) this.cache = { distance, from, to };
		return distance;
	}

	onCurrentPositionChange(position: Position): void {
		this.getDistanceFromLatLng(toLatLng(position));
		this.trigger("change:distance", this);
		this.trigger("change", this);
	}
}

/** A missing coordinate is 0. */
export function toLatLng({ latitude, longitude }: Position): LatLng {
	return [latitude ?? 0, longitude ?? 0];
}

function isKnown({ latitude, longitude }: Position): boolean {
	return latitude !== null && longitude !== null;
}

function isSame(one: LatLng | undefined, other: LatLng): boolean {
	return one?.[0] === other[0] && one[1] === other[1];
}

/** Uses the spherical law of cosines. */
function measure(from: LatLng, to: LatLng): number {
	const { sin, cos } = Math;
	const latitude = toRadians(from[0]);
	const toLatitude = toRadians(to[0]);
	const turn = toRadians(to[1] - from[1]);
	const cosine =
		sin(latitude) * sin(toLatitude) +
		cos(latitude) * cos(toLatitude) * cos(turn);
	// For two equal places, rounding can make the cosine greater than 1.
	return EARTH_RADIUS_KM * Math.acos(Math.max(-1, Math.min(1, cosine)));
}

function toRadians(degrees: number): number {
	return (degrees * Math.PI) / 180;
}
