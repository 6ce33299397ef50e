import {
	createMapPosition,
	type DeviceMap,
	type MapMarker,
	type MapPosition,
} from "platform/map";
import type Store from "../Store";

type TapHandler = (position: MapPosition, marker: MapMarker) => void;

const CUSTOMER_PX = 15;

/** What stands on the map: the customer, and each store once, however fast they change. */
export default class StoreMarkers {
	/** By store; none while the map is still making it. */
	#markers = new Map<string, MapMarker | undefined>();
	#customer: Promise<MapMarker> | undefined;

	constructor(
		private readonly map: DeviceMap,
		private readonly isIos: boolean,
		private readonly onTap: TapHandler,
	) {}

	/** Takes away and adds what differs. A store without a place can't be shown. */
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
		// The store may have left meanwhile, or have come back and got another one.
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

	/** The platform reads the app's files by itself. */
	#getPicture(name: string): string {
		const folder = this.isIos ? "" : "file:///android_asset/";
		return `${folder}www/assets/img/${name}`;
	}
}

export function toPosition(store: Store): MapPosition | undefined {
	const place = store.getPlace();
	return place && createMapPosition(place.latitude, place.longitude);
}
