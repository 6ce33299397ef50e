import context from "ambientbox";
import { create } from "classbin";
import type { EventTable } from "modelbase";
import {
	type BaseViewOptions,
	requestNextAnimationFrame,
	setContent,
} from "paneworks";
import {
	clearMapClasses,
	createMapPosition,
	type DeviceMap,
	type MapCamera,
	type MapMarker,
	type MapPosition,
	openMap,
	refreshMapTouches,
} from "platform/map";
import { pause } from "../../core/helpers/pause";
import CoreView from "../../core/views/CoreView";
import type Store from "../Store";
import type Stores from "../Stores";
import StoreCard from "./StoreCard";
import StoreMarkers, { toPosition } from "./StoreMarkers";
import store_locator_map from "./store_locator_map";
import "./StoreLocatorMapView.css";

interface StoreLocatorMapViewOptions extends BaseViewOptions {
	/** The stores that have a marker. */
	collection: Stores;
}

/**
 * A class of the document's root while the map is visible: the platform draws the map behind
 * the page.
 */
const MAP_CLASS = "native-map-active";

const ROME = { lat: 41.902783, lng: 12.496366 };
const COUNTRY_ZOOM = 5;
const REGION_ZOOM = 8;
/** The distance that a phone shows around the middle of a region. */
const REGION_KM = 100;
const STREET_ZOOM = 15;
const CAMERA_MS = 500;

/** The map is created after this time, when its tab is open. */
const CREATE_AFTER_MS = 200;
const MOVE_AFTER_MS = 100;
const TOUCH_AFTER_MS = 300;

/**
 * The stores on the platform's own map. The map moves a tapped store to its middle, and a
 * card there opens the store's page.
 */
export default class StoreLocatorMapView extends CoreView<StoreLocatorMapViewOptions> {
	declare collection: Stores;
	map: DeviceMap | undefined;
	/** Whether the tab of the map is selected. Another page can lie above it. */
	isShown = false;
	/** The store that was tapped last. */
	selectedStore: Store | undefined;
	#card = new StoreCard(this);
	#markers: StoreMarkers | undefined;
	#opening: Promise<void> | undefined;
	/** Whether the stores have changed while the map wasn't shown. */
	#isOutdated = false;

	constructor(options: StoreLocatorMapViewOptions) {
		super(options);
		const { geolocation } = context;
		this.listenTo(this.collection, "reset", this.onCollectionChanged);
		this.listenTo(geolocation, "change", this.onChangeDevicePosition);
	}

	override addClass(): string {
		return "store-locator-map";
	}

	override events(): EventTable {
		return {
			"click .js-marker-info-button": "onClickButtonInfo",
			"click .js-map-view-overlay": "onClickOverlay",
		};
	}

	override onRender(rendered: boolean): void {
		if (!rendered) setContent(this.el, store_locator_map());
	}

	show(): void {
		this.requestAnimationFrame(async () => {
			this.isShown = true;
			this.resume();
			await this.initializeMap();
			if (this.#isOutdated) this.centerMapForCountry();
			this.#isOutdated = false;
			// The customer may have opened the list or another page meanwhile.
			this.visibleMap(document.documentElement.matches(`.${MAP_CLASS}`));
			this.requestAnimationFrame(() => this.enableMap(this.isShown));
			requestNextAnimationFrame(clearMapClasses);
		});
	}

	/** Hides the map. An open card stays open. */
	hide(): void {
		this.requestAnimationFrame(() => {
			this.pause();
			this.enableMap(false);
			this.isShown = false;
		});
	}

	/** Hides the map while another page lies above. */
	pause(): void {
		if (!this.isShown) return;
		document.documentElement.classList.remove(MAP_CLASS);
		this.visibleMap(false);
	}

	resume(): void {
		if (!this.isShown) return;
		document.documentElement.classList.add(MAP_CLASS);
		this.visibleMap(true);
	}

	/** Whether the customer can move the map. */
	enableMap(isOn: boolean): void {
		if (!this.map) return;
		const gestures = { scroll: isOn, tilt: isOn, rotate: isOn, zoom: isOn };
		this.map.setClickable(isOn);
		this.map.setGestures(gestures);
		if (isOn) setTimeout(refreshMapTouches, TOUCH_AFTER_MS);
	}

	visibleMap(isVisible: boolean): void {
		this.map?.setVisible(isVisible);
	}

	/** Makes the map, once for this view. If that fails, the next call tries again. */
	initializeMap(): Promise<void> {
		this.#opening ??= pause(CREATE_AFTER_MS)
			.then(() => openMap(this.el, this.getPointInitMap()))
			.then((map) => this.onMapReady(map))
			.catch(() => {
				this.#opening = undefined;
			});
		return this.#opening;
	}

	getPointInitMap(): MapCamera {
		const target = createMapPosition(ROME.lat, ROME.lng);
		return { target, zoom: REGION_ZOOM };
	}

	onMapReady(map: DeviceMap): void {
		if (this.isDestroyed()) {
			map.remove();
			return;
		}
		this.map = map;
		const onTap = this.onMarkerClicked.bind(this);
		this.#markers = new StoreMarkers(map, this.isIos, onTap);
		this.#markers.showCustomer(getCustomerPosition());
		this.#markers.show(this.collection.models);
		this.centerMapForCountry();
	}

	/** Moves to the customer. Without a store near the customer, it shows the whole country. */
	centerMapForCountry(): void {
		if (this.isShown) this.#moveToCustomer();
	}

	/** Moves the store to the middle, and opens its card. */
	async onMarkerClicked(
		_tapped: MapPosition,
		marker: MapMarker,
	): Promise<void> {
		const store = this.collection.get(this.#markers?.findStore(marker) ?? "");
		const target = store && toPosition(store);
		if (this.#card.status !== "closed" || !target) return;
		this.selectedStore = store;
		this.#card.announce();
		this.enableMap(false);
		await pause(MOVE_AFTER_MS);
		await this.map?.moveCamera({ target, zoom: STREET_ZOOM }, CAMERA_MS);
		this.#card.show(store);
	}

	onClickOverlay(): void {
		if (this.#card.status !== "open") return;
		this.#card.close();
		this.enableMap(true);
	}

	onClickButtonInfo(event: JQuery.ClickEvent): void {
		const model = this.selectedStore;
		if (!model) return;
		event.preventDefault();
		const state = this.getState();
		const page = create("StorePage", { state, model });
		page.open();
	}

	onCollectionChanged(): void {
		if (!this.map) return;
		this.onClickOverlay();
		this.#markers?.show(this.collection.models);
		this.#isOutdated = true;
	}

	onChangeDevicePosition(): void {
		this.#markers?.showCustomer(getCustomerPosition());
		this.#moveToCustomer();
	}

	/** Hides the map before its page is removed. */
	onBeforeDestroy(): void {
		this.visibleMap(false);
		this.requestAnimationFrame(() => this.pause());
	}

	override onDestroy(): void {
		this.map?.remove();
		super.onDestroy();
	}

	async #moveToCustomer(): Promise<void> {
		const target = getCustomerPosition();
		const position = context.geolocation.getLastKnownPosition();
		const isNear = this.collection.near(position, REGION_KM).length > 0;
		const camera =
			target && isNear
				? { target, zoom: REGION_ZOOM }
				: { target: getMiddle(this.collection.models), zoom: COUNTRY_ZOOM };
		// Closes the card, because its store won't be in the middle any more.
		this.onClickOverlay();
		await this.map?.moveCamera(camera, CAMERA_MS);
		if (this.isShown) this.enableMap(true);
	}
}

/** Returns undefined while the phone doesn't tell the position. */
function getCustomerPosition(): MapPosition | undefined {
	const { geolocation } = context;
	const { latitude, longitude } = geolocation.getLastKnownPosition();
	const isKnown = latitude !== null && longitude !== null;
	if (!isKnown || !geolocation.isEnabled()) return undefined;
	return createMapPosition(latitude, longitude);
}

function getMiddle(stores: Store[]): MapPosition {
	const places = stores.map(toPosition).filter((place) => place !== undefined);
	const middle = (values: number[]) =>
		(Math.min(...values) + Math.max(...values)) / 2;
	if (places.length === 0) return ROME;
	const lat = middle(places.map((place) => place.lat));
	return createMapPosition(lat, middle(places.map((place) => place.lng)));
}
