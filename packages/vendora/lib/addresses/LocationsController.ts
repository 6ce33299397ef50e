import type { Context } from "ambientbox";
import { create } from "classbin";
import { createStep } from "../core/helpers/createStep";
import { type Optional, readOptional } from "../core/helpers/readOptional";
import {
	type LoadOptions,
	loadChoices,
	type StepOptions,
} from "../core/records/loadChoices";
import { whenFetched } from "../core/records/whenFetched";
import type Provinces from "./Provinces";
import type Regions from "./Regions";
import type States from "./States";

declare module "ambientbox" {
	interface Collections {
		/** The provinces and states that an address can be in. */
		provinces?: Provinces;
		states?: States;
	}
}

type Callback = (error?: unknown) => void;

/** Loads the lists of provinces and states, once in a run of the app. */
export default class LocationsController {
	/** The boot step. It waits for both lists only with the option `wait`. */
	static fetchLocationsMiddleware = createStep<StepOptions>(
		(context, { wait, ...load }, next) => {
			const { fetchProvinces, fetchStates } = LocationsController;
			if (wait) {
				const fetchRest = () => fetchStates(context, load, () => next());
				fetchProvinces(context, load, fetchRest);
				return;
			}
			fetchProvinces(context, { ...load, isLater: true });
			fetchStates(context, { ...load, isLater: true });
			next();
		},
	);

	static fetchProvinces(
		{ collections }: Context,
		...args: Optional<LoadOptions, Callback>
	): void {
		const [options = {}, done] = readOptional(args);
		collections.provinces ??= create("Provinces", [], options);
		fetchOnce(collections.provinces, options, done);
	}

	static fetchStates(
		{ collections }: Context,
		...args: Optional<LoadOptions, Callback>
	): void {
		const [options = {}, done] = readOptional(args);
		collections.states ??= create("States", [], options);
		fetchOnce(collections.states, options, done);
	}
}

/**
 * The start of the app loads the list after the first screen is shown. A form waits for the list,
 * and asks for it again if it hasn't come.
 */
function fetchOnce(list: Regions, options: LoadOptions, done: Callback): void {
	if (options.isLater) loadChoices(list, list.listName, options, done);
	else whenFetched(list, done);
}
