import type { WebSocket } from "ws";

/** Something that a plugin of the phone tells the app. */
export interface News {
	plugin: string;
	/** The operation to which the app handed the function that wants to know. */
	operation: string;
	args: unknown[];
}

/** All pages in which the app is open, as one phone. */
export class Phone {
	/** Each with the operations that it called. */
	#pages = new Map<WebSocket, Set<string>>();
	#kept: News[] = [];

	open(page: WebSocket): void {
		this.#pages.set(page, new Set());
		page.on("close", () => this.#pages.delete(page));
	}

	/** Notes what a page called, and gives it what was kept for that. */
	note(page: WebSocket, called: Omit<News, "args">): void {
		this.#pages.get(page)?.add(nameOf(called));
		const kept = this.#kept;
		this.#kept = [];
		for (const news of kept) this.keep(news);
	}

	/** Tells the pages that listen, and how many did. */
	tell(news: News): number {
		const listeners = [...this.#pages].filter(([, called]) =>
			called.has(nameOf(news)),
		);
		for (const [page] of listeners) page.send(JSON.stringify(news));
		return listeners.length;
	}

	/** As `tell`, but waits for a page that listens when there is none. */
	keep(news: News): number {
		const reached = this.tell(news);
		if (!reached) this.#kept.push(news);
		return reached;
	}
}

function nameOf({ plugin, operation }: Omit<News, "args">): string {
	return `${plugin}/${operation}`;
}
