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
}

/** Knows the requests that are running under a label, and can end them. */
export class Network {
	#running = new Map<string, Set<Abortable>>();

	add(label: string, request: Abortable, _options?: NetworkOptions): void {
		const requests = this.#running.get(label) ?? new Set();
		this.#running.set(label, requests.add(request));
		request.always(() => this.#forget(label, request));
	}

	/** Aborts what runs under the label; with nothing running, nothing happens. */
	close(label: string): void {
		for (const request of [...(this.#running.get(label) ?? [])]) {
			request.abort();
		}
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
			if (options?.network && request) network.add(options.network, request);
			return request;
		};
		context.network = network;
		next();
	};
}
