import type { Backbone } from "modelbase";

type Handler = NonNullable<Backbone.PersistenceOptions["success"]>;

/** Notes on a record or a list that its fetch begins, and through the options, how it ends. */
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
