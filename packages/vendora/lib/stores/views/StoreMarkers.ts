import {
	createMapPosition,
	type DeviceMap,
	type MapMarker,
	type MapPosition,
} from "platform/map";
import type Store from "../Store";

type TapHandler = (position: MapPosition, marker: MapMarker) => void;

const CUSTOMER_PX = 15;

/**
 * The markers on the map: the customer, and each store once, also when the stores change
 * quickly.
 */
export default class StoreMarkers {
	/** The markers by the ids of their stores; undefined while the map is making a marker. */
	#markers = new Map<string, MapMarker | undefined>();
	#customer: Promise<MapMarker> | undefined;

	constructor(
		private readonly map: DeviceMap,
		private readonly isIos: boolean,
		private readonly onTap: TapHandler,
	) {}

	/** Removes and adds the markers that differ. Stores without a position have none. */
	show(stores: Store[]): void {
		const placed = stores.filter(toPosition);
		const ids = new Set(placed.map(({ id }) => String(id)));
		for (const [id, marker] of this.#markers) {
			if (ids.has(id)) continue;
			marker?.remove();
			this.#markers.delete(id);
		}
		for (const store of placed) this.#add(store);
	}

	async showCustomer(position: MapPosition | undefined): Promise<void> {
		if (!position) return;
		if (this.#customer) {
			(await this.#customer).setPosition(position);
			return;
		}
		const size = { width: CUSTOMER_PX, height: CUSTOMER_PX };
		const url = this.#getPicture("myposition.png");
		this.#customer = this.map.addMarker({ position, icon: { url, size } });
	}

	/** The id of the marker's store. */
	findStore(marker: MapMarker): string | undefined {
		for (const [id, known] of this.#markers)
			if (known?.getId() === marker.getId()) return id;
		return undefined;
	}

	async #add(store: Store): Promise<void> {
		const id = String(store.id);
		const position = toPosition(store);
		if (!position || this.#markers.has(id)) return;
		this.#markers.set(id, undefined);
		const marker = await this.map.addMarker({
			position,
			icon: { url: this.#getStorePicture() },
			disableAutoPan: true,
		});
		// Meanwhile the store may have been removed, or removed and added again with another
		// marker.
		if (!this.#markers.has(id) || this.#markers.get(id)) {
			marker.remove();
			return;
		}
		this.#markers.set(id, marker);
		marker.onClick(this.onTap);
	}

	#getStorePicture(): string {
		return this.#getPicture(
			this.isIos ? "store-marker@2x.png" : "store-marker.png",
		);
	}

	/** Android reads the app's files from its own folder. */
	#getPicture(name: string): string {
		const folder = this.isIos ? "" : "file:///android_asset/";
		return `${folder}www/assets/img/${name}`;
	}
}

export function toPosition(store: Store): MapPosition | undefined {
	const place = store.getPlace();
	return place && createMapPosition(place.latitude, place.longitude);
}
