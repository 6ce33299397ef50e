import type { Backbone } from "modelbase";

type Handler = NonNullable<Backbone.PersistenceOptions["success"]>;

/** Sets `fetching` and `fetched` of a record while a request with these options runs. */
export function trackFetch<Options extends Backbone.PersistenceOptions>(
	target: { fetching: boolean; fetched: boolean },
	options: Options,
): Options {
	target.fetching = true;
	return {
		...options,
		success: (...answer: Parameters<Handler>) => {
			target.fetched = true;
			target.fetching = false;
			options.success?.apply(options.context, answer);
		},
		error: (...failure: Parameters<Handler>) => {
			target.fetching = false;
			options.error?.apply(options.context, failure);
		},
	};
}
