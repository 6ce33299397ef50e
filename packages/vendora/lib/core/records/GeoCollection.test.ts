/*
 * Checks distances from a customer to one place, and then how a list of places sorts, raises
 * events and searches by radius. The customer is a plain emitter: each walk stores a position and
 * announces it, and the places or their list react before the walk returns. Expected distances are
 * therefore multiples of one degree, read without waiting.
 */
import { Emitter } from "modelbase";
import { expect, test, vi } from "vitest";
import type { Position } from "../position/Geolocation";
import GeoCollection from "./GeoCollection";
import GeoModel, { type PositionSource } from "./GeoModel";

/**
 * One degree of a great circle with the radius in GeoModel: 6372.795 × π / 180 ≈ 111.2263.
 */
const KILOMETRES_A_DEGREE = 111.2263;
const NOWHERE: Position = { latitude: null, longitude: null };

class Customer extends Emitter implements PositionSource {
	position = NOWHERE;

	getLastKnownPosition() {
		return this.position;
	}

	walkTo(latitude: number, longitude = 0): void {
		// Stored before the event, because a distance of 0 isn't taken from the cache, and sorting
		// then asks for the last known position.
		this.position = { latitude, longitude };
		this.trigger("change", this.position);
	}
}

class Places extends GeoCollection {
	override get model() {
		return GeoModel;
	}
}

/** Places on one meridian, by their latitudes. */
function createPlaces(...latitudes: number[]): Places {
	return new Places(latitudes.map((lat) => ({ id: lat, lat, lng: 0 })));
}

// The last row is the exact opposite point of the globe, half a circle or 180 degrees away.
test.each([
	[[45, 9], 0],
	[[46, 9], KILOMETRES_A_DEGREE],
	[[-45, -171], KILOMETRES_A_DEGREE * 180],
])("the distance from %j is %d km", ([lat = 0, lng = 0], distance) => {
	const place = new GeoModel({ lat: 45, lng: 9 });
	expect(place.getDistanceFromLatLng([lat, lng])).toBeCloseTo(distance, 1);
});

test("the distance is known with the customer's position, and changes with both places", () => {
	const customer = new Customer();
	const place = new GeoModel({ lat: 1, lng: 0 });
	expect(place.getDistanceFromLastKnownPosition()).toBeNull();
	place.setGeolocation(customer);
	expect(place.getDistanceFromLastKnownPosition()).toBeNull();
	customer.walkTo(2);
	const distance = () => place.getDistanceFromLastKnownPosition();
	expect(distance()).toBeCloseTo(KILOMETRES_A_DEGREE);
	customer.walkTo(4);
	expect(distance()).toBeCloseTo(KILOMETRES_A_DEGREE * 3);
	// The cached distance was measured to latitude 1, so it no longer holds; the new one is 4 - 2
	// = 2 degrees.
	place.set({ lat: 2 });
	expect(distance()).toBeCloseTo(KILOMETRES_A_DEGREE * 2);
});

test("a list raises an event for every new distance, and then for its new order", () => {
	const customer = new Customer();
	const places = createPlaces(1, 2, 3);
	places.setGeolocation(customer);
	const events: unknown[] = [];
	places.on("change:distance", ({ id }) => events.push(id));
	places.on("change:position", () => events.push(places.pluck("id")));
	// The distances become 3, 2 and 1 degrees. Each place reports in the old order, and sorting
	// follows before the list's own event.
	customer.walkTo(4);
	expect(events).toEqual([1, 2, 3, [3, 2, 1]]);
});

test("a list follows its last source of positions only", () => {
	const [former, present] = [new Customer(), new Customer()];
	const places = createPlaces(1);
	const hear = vi.fn();
	places.on("change:position", hear);
	places.setGeolocation(former);
	places.setGeolocation(present);
	former.walkTo(1);
	expect(hear).not.toHaveBeenCalled();
	present.walkTo(1);
	expect(hear).toHaveBeenCalledOnce();
});

test("`near` finds places within a radius of a position or of the customer", () => {
	const customer = new Customer();
	const places = createPlaces(1, 2, 3);
	// Between one and two degrees, so only the place one degree away is within it: latitude 1 from
	// 0, and latitude 3 from 4.
	const radius = KILOMETRES_A_DEGREE * 1.5;
	expect(places.near(radius)).toEqual([]);
	places.setGeolocation(customer);
	customer.walkTo(0);
	expect(places.near(radius)).toEqual([places.get(1)]);
	const position = { latitude: 4, longitude: 0 };
	expect(places.near(position, radius)).toEqual([places.get(3)]);
});
