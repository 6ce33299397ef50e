import context from "ambientbox";
import { debounceTrailing } from "paneworks";
import { type GeofenceTransition, getGeofences } from "platform/geofences";
import type { Middleware } from "routeworks";
import { type Optional, utils } from "vendora";
import { kept } from "../core/kept";

type Done = () => void;

/**
 * The number of stores at the beginning of the list that can get a fence. The favourite stores
 * come first in the list, and then the nearest.
 */
const FENCED_STORES = 21;
const DEFAULT_RADIUS_M = 250;
const REGISTRATION_WAIT_MS = 5000;
const REFRESH_WAIT_MS = 250;
const SETTING_WAIT_MS = 1000;

let timer: ReturnType<typeof setTimeout> | undefined;
/**
 * True until the stores have come for the first time. Before that, an empty list doesn't mean
 * that there are no stores.
 */
let isFirst = true;

/**
 * The boot step that sets the fences, with which the phone notices that the customer enters a
 * store. It does nothing at the very first start.
 */
export const initializeStorePickingGeofenceMiddleware: Middleware = (
	_context,
	next,
) => {
	if (utils.hasBeenStarted()) initializeGeofence(() => next());
	else next();
};

/** Changes the fences when the list of stores or the customer's setting changes. */
export function initializeGeofence(done: Done = () => {}): void {
	kept.wantsFences.set(true);
	const { stores } = context.collections;
	if (getGeofences()?.initialize && stores) {
		const { settings } = context.models;
		stores.on("sync", refreshGeofences);
		settings?.on(
			"change:geofence",
			debounceTrailing(
				() => enableGeofence(settings.enabled("geofence")),
				SETTING_WAIT_MS,
			),
		);
		refreshGeofences();
	}
	done();
}

/** Switches the fences on or off. Calls back in any case, without an error. */
export function enableGeofence(
	...args: Optional<boolean | string, Done>
): void {
	const [wanted = true, done] = utils.readOptional(args);
	const geofences = getGeofences();
	if (!geofences) {
		done();
		return;
	}
	const isOn = String(wanted) !== "false";
	kept.wantsFences.set(isOn);
	if (!isOn) clearTimeout(timer);
	switchGeofences(isOn)
		.catch(() => {})
		.then(() => done());
}

async function switchGeofences(isOn: boolean): Promise<void> {
	const { collections, nativeUtilities } = context;
	const isReady = await preparePlugin();
	await new Promise<unknown>((resolve) =>
		isOn
			? nativeUtilities.enableGeofence(resolve, resolve)
			: nativeUtilities.disableGeofence(resolve, resolve),
	);
	// The fences are set when the stores have come.
	if (isOn && isReady) collections.stores?.fetch({ network: "stores" });
	else if (!isOn) await getGeofences()?.removeAll();
}

const refreshGeofences = debounceTrailing(() => {
	context.nativeUtilities.geofenceStatus((status) => {
		const isOn = status === true;
		kept.wantsFences.set(isOn);
		clearTimeout(timer);
		if (!isOn) {
			if (kept.hasFencePlugin.get()) getGeofences()?.removeAll();
			return;
		}
		if (isFirst && !context.collections.stores?.length) return;
		timer = setTimeout(async () => {
			isFirst = false;
			if (await preparePlugin()) registerStoreFences().catch(() => {});
		}, REGISTRATION_WAIT_MS);
	});
}, REFRESH_WAIT_MS);

/**
 * Initialises the plugin, once after each start of the app. After a failure, the next list of
 * stores tries again.
 */
async function preparePlugin(): Promise<boolean> {
	const geofences = getGeofences();
	if (kept.hasFencePlugin.get()) return true;
	try {
		await geofences?.initialize?.();
	} catch {
		return false;
	}
	kept.hasFencePlugin.set(true);
	if (geofences) geofences.onTransition = relayTransition;
	return true;
}

/** Sets fences only around the first stores of the list, because a phone allows few fences. */
async function registerStoreFences(): Promise<void> {
	const geofences = getGeofences();
	await geofences?.removeAll();
	if (!kept.wantsFences.get()) return;
	await context.geolocation.getCurrentPosition().catch(() => {});
	const stores = context.collections.stores?.first(FENCED_STORES) ?? [];
	const fences = stores.flatMap((store) => {
		const { code, lat, lng } = store.attributes;
		const isPlaced = Number.isFinite(lat) && Number.isFinite(lng);
		if (!code || !store.enabledForRFID() || !isPlaced) return [];
		return {
			id: String(code),
			latitude: Number(lat),
			longitude: Number(lng),
			radius: env.SP_DEFAULT_RADIUS || DEFAULT_RADIUS_M,
		};
	});
	if (kept.wantsFences.get()) await geofences?.addOrUpdate(fences);
}

/** Only the first transition of a batch counts. */
function relayTransition(transitions: GeofenceTransition[]): void {
	const [first] = Array.isArray(transitions) ? transitions : [];
	if (first?.type === "enter") context.pubsub.trigger("store:in", first.id);
	if (first?.type === "exit") context.pubsub.trigger("store:out", first.id);
}
