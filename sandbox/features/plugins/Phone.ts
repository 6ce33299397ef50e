import type { WebSocket } from "ws";

/** An event that a plugin of the phone reports to the app. */
export interface PluginEvent {
	plugin: string;
	/** The operation with which the app registered a callback for this event. */
	operation: string;
	args: unknown[];
}

/** The name and the value of a tag that a page has sent about its customer. */
export type Tag = [name: string, value: unknown];

/** One phone for all pages in which the app is open. Only their tags tell them apart. */
export class Phone {
	/** The open pages, each with the operations that it called. */
	#pages = new Map<WebSocket, Set<string>>();
	#tags = new WeakMap<WebSocket, Map<string, unknown>>();
	#kept: PluginEvent[] = [];

	open(page: WebSocket): void {
		this.#pages.set(page, new Set());
		this.#tags.set(page, new Map());
		page.on("close", () => this.#pages.delete(page));
	}

	/** Remembers that a page called an operation, and sends it the events that waited for this. */
	note(page: WebSocket, called: PluginEvent): void {
		this.#pages.get(page)?.add(nameOf(called));
		const [name, value] = called.args ?? [];
		if (called.operation === "sendTag")
			this.#tags.get(page)?.set(String(name), value);
		const kept = this.#kept;
		this.#kept = [];
		for (const event of kept) this.keep(event);
	}

	/** Sends an event to all pages that listen, or to those with a tag, and returns their number. */
	tell(event: PluginEvent, tag?: Tag): number {
		const listeners = [...this.#pages].filter(
			([page, called]) =>
				called.has(nameOf(event)) &&
				(!tag || this.#tags.get(page)?.get(tag[0]) === tag[1]),
		);
		for (const [page] of listeners) page.send(JSON.stringify(event));
		return listeners.length;
	}

	/** Like `tell`, but when no page listens, the event waits for the first one that does. */
	keep(event: PluginEvent): number {
		const reached = this.tell(event);
		if (!reached) this.#kept.push(event);
		return reached;
	}
}

function nameOf({ plugin, operation }: Omit<PluginEvent, "args">): string {
	return `${plugin}/${operation}`;
}
