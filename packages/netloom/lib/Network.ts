import type { Context } from "ambientbox";
import type { Backbone } from "modelbase";

declare module "ambientbox" {
	interface Context {
		/** The running requests, by label. */
		network: Network;
	}
}

declare global {
	interface JQueryAjaxSettings {
		/** The label under which the request is registered while it runs. */
		network?: string;
	}
}

export interface Abortable {
	abort(): void;
	always(done: () => void): unknown;
}

export interface NetworkOptions {
	/**
	 * Accepted for the callers that name it. Requests that share a label run side
	 * by side either way, so that each caller gets its answer.
	 */
	abortNewRequests?: boolean;
	/** The record or the list that has sent the request. */
	owner?: unknown;
}

/** Knows the requests that are running under a label, and can end them. */
export class Network {
	/** By label, with their owners. */
	#running = new Map<string, Map<Abortable, unknown>>();

	add(label: string, request: Abortable, options: NetworkOptions = {}): void {
		const requests = this.#running.get(label) ?? new Map();
		this.#running.set(label, requests.set(request, options.owner));
		request.always(() => this.#forget(label, request));
	}

	/**
	 * Aborts what runs under the label, or of that only what an owner has sent; with nothing
	 * running, nothing happens.
	 */
	close(label: string, owner?: unknown): void {
		for (const [request, sender] of [...(this.#running.get(label) ?? [])])
			if (owner === undefined || owner === sender) request.abort();
	}

	#forget(label: string, request: Abortable): void {
		const requests = this.#running.get(label);
		requests?.delete(request);
		if (requests?.size === 0) this.#running.delete(label);
	}
}

/**
 * The boot step that installs the registry. From then on every request of the
 * model library that names a `network` label is registered while it runs.
 */
export function middleware(models: Pick<typeof Backbone, "sync">) {
	return (context: Context, next: () => void) => {
		const network = new Network();
		const { sync } = models;
		models.sync = function (method, model, options) {
			const request = sync.call(this, method, model, options);
			if (options?.network && request)
				network.add(options.network, request, { owner: model });
			return request;
		};
		context.network = network;
		next();
	};
}
