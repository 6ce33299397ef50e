import type { Collections, Context } from "ambientbox";
import { afterStart } from "platform/afterStart";
import { createStep } from "../helpers/createStep";
import { type Optional, readOptional } from "../helpers/readOptional";
import Performance from "../performance/Performance";
import type Choices from "./Choices";
import type { CollectionOptions } from "./CoreCollection";

export interface LoadOptions extends CollectionOptions {
	reset?: boolean;
	/**
	 * Whether to load the list only after the first screen is shown. If another caller loads it
	 * before, it isn't loaded again.
	 */
	isLater?: boolean;
}

export interface StepOptions extends LoadOptions {
	/** Whether the next step waits for the list. */
	wait?: boolean;
}

type Callback = (error?: unknown) => void;

/** Loads one of the shared lists. */
type Loader = (
	context: Context,
	...args: Optional<LoadOptions, Callback>
) => void;

/**
 * Makes the function with which a controller loads a shared list. `find` returns the list, and
 * creates it at the first call.
 */
export function createLoader(
	network: string,
	find: (collections: Collections, options: LoadOptions) => Choices,
): Loader {
	return ({ collections }, ...args) => {
		const [options = {}, done] = readOptional(args);
		loadChoices(find(collections, options), network, options, done);
	};
}

/**
 * Makes the boot step that loads the list. Without `wait`, this happens after the first screen is
 * shown.
 */
export function createLoaderStep(load: Loader) {
	return createStep<StepOptions>((context, { wait, ...rest }, next) => {
		if (wait) load(context, rest, next);
		else {
			load(context, { ...rest, isLater: true });
			next();
		}
	});
}

/** Loads a shared list. Only the callback gets a failure; the customer sees no toast. */
export function loadChoices(
	list: Choices,
	network: string,
	{ reset = true, isLater = false }: LoadOptions,
	done: Callback,
): void {
	if (isLater) {
		const { fetched } = list;
		afterStart(() => {
			const isAnswered = list.fetched !== fetched;
			if (isAnswered || list.fetching) done();
			else loadChoices(list, network, { reset }, done);
		});
		return;
	}
	const end = Performance.measure(`fetch ${network}`);
	const finish = (error?: unknown) => {
		end();
		done(error);
	};
	list.fetch({
		network,
		reset,
		success: () => finish(),
		error: (_list, failure) => finish(failure),
	});
}
