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
	 * Has no effect. Callers still name it, but requests with the same label always run side by
	 * side, so that each caller gets its answer.
	 */
	abortNewRequests?: boolean;
	/** The record or list that sent the request. */
	owner?: unknown;
}

/** Keeps the running requests by label, and can abort them. */
export class Network {
	/** The running requests by label, each with its owner. */
	#running = new Map<string, Map<Abortable, unknown>>();

	add(label: string, request: Abortable, options: NetworkOptions = {}): void {
		const requests = this.#running.get(label) ?? new Map();
		this.#running.set(label, requests.set(request, options.owner));
		request.always(() => this.#forget(label, request));
	}

	/** Aborts the requests with this label, or only those that the owner sent. */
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
 * A step of the start: from then on every request of the model library with a `network` label is
 * kept in `context.network` while it runs.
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
