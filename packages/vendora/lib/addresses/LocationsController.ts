import type { Context } from "ambientbox";
import { create } from "classbin";
import {
	type LoadOptions,
	loadChoices,
	type StepOptions,
} from "../core/records/loadChoices";
import type Provinces from "./Provinces";
import type Regions from "./Regions";
import type States from "./States";

declare module "ambientbox" {
	interface Collections {
		/** What the province and the state of an address are chosen from. */
		provinces?: Provinces;
		states?: States;
	}
}

type Callback = (error?: unknown) => void;

/** Loads what an address is put together from, once a run. */
export default class LocationsController {
	/** The boot step, which waits for both lists only when it is told to. */
	static fetchLocationsMiddleware(
		context: Context,
		options: StepOptions | Callback,
		next: Callback = () => {},
	): void {
		if (typeof options === "function") {
			LocationsController.fetchLocationsMiddleware(context, {}, options);
			return;
		}
		const { fetchProvinces, fetchStates } = LocationsController;
		const { wait, ...load } = options;
		if (wait) {
			const fetchRest = () => fetchStates(context, load, () => next());
			fetchProvinces(context, load, fetchRest);
			return;
		}
		fetchProvinces(context, { ...load, isLater: true });
		fetchStates(context, { ...load, isLater: true });
		next();
	}

	static fetchProvinces(
		{ collections }: Context,
		options: LoadOptions = {},
		done?: Callback,
	): void {
		collections.provinces ??= create("Provinces", [], options);
		fetchOnce(collections.provinces, options, done);
	}

	static fetchStates(
		{ collections }: Context,
		options: LoadOptions = {},
		done?: Callback,
	): void {
		collections.states ??= create("States", [], options);
		fetchOnce(collections.states, options, done);
	}
}

/** A list that couldn't be had is asked for again by whoever needs it next. */
function fetchOnce(
	list: Regions,
	options: LoadOptions,
	done: Callback = () => {},
): void {
	if (list.fetched || list.fetching) done();
	else loadChoices(list, list.listName, options, done);
}
