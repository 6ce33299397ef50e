import "./drawnWindow.css";
import type { BrowserEvent, BrowserWindow } from "./inAppBrowser";

type EventName = "loadstart" | "loadstop" | "loaderror" | "message" | "exit";
type Handler = (event: BrowserEvent) => void;

/** The app's own page in a frame, with what the shell gives to every page. */
type Page = Window & {
	webkit?: { messageHandlers: { inAppBrowser: MessageHandler } };
};

interface MessageHandler {
	postMessage(text: string): void;
}

/** What a frame can load itself. Everything else is for the app to follow. */
const LOADABLE = /^(?:https?|about|blob|data|file):/;

/**
 * Stands in for the shell's browser where there is none: a frame over the app, with the
 * same events. A browser lets nobody look into a page of another host: of such a one it
 * tells only that it has come, and nothing of where it leads.
 */
export class DrawnWindow implements BrowserWindow {
	#address: string;
	#dialog = document.createElement("dialog");
	#frame = document.createElement("iframe");
	#handlers = new Map<string, Set<Handler>>();

	constructor(address: string, features: string) {
		this.#address = new URL(address, location.href).href;
		this.#dialog.className = "drawn-window";
		this.#dialog.append(this.#createButton(features), this.#frame);
		this.#dialog.addEventListener("cancel", (event) => {
			event.preventDefault();
			this.close();
		});
		this.#frame.addEventListener("load", () => this.#onLoad());
		document.body.append(this.#dialog);
		this.show();
		// Whoever opens it listens first.
		setTimeout(() => this.#begin());
	}

	addEventListener(name: string, handler: Handler): void {
		const handlers = this.#handlers.get(name) ?? new Set();
		this.#handlers.set(name, handlers.add(handler));
	}

	removeEventListener(name: string, handler: Handler): void {
		this.#handlers.get(name)?.delete(handler);
	}

	show(): void {
		if (this.#dialog.open || !this.#dialog.isConnected) return;
		this.#dialog.showModal();
		this.#frame.focus();
	}

	hide(): void {
		this.#dialog.close();
	}

	close(): void {
		if (!this.#dialog.isConnected) return;
		this.#dialog.close();
		this.#dialog.remove();
		setTimeout(() => this.#raise("exit"));
	}

	executeScript({ code }: { code: string }, done?: () => void): void {
		const root = this.#getPage()?.document.documentElement;
		const script = root?.ownerDocument.createElement("script");
		if (script) {
			script.textContent = code;
			root?.append(script);
			script.remove();
		}
		done?.();
	}

	#createButton(features: string): HTMLElement {
		const caption = /closebuttoncaption=([^,]+)/.exec(features)?.[1];
		const button = document.createElement("button");
		button.textContent = caption ?? "×";
		button.ariaLabel = caption ?? "Close";
		button.onclick = () => this.close();
		return button;
	}

	#begin(): void {
		if (!this.#dialog.isConnected) return;
		this.#raise("loadstart", { url: this.#address });
		this.#frame.src = this.#address;
		this.#watch();
	}

	/** Where a server has sent the page on shows only now. */
	#onLoad(): void {
		const page = this.#getPage();
		const url = page?.location.href ?? this.#address;
		if (url === "about:blank") return;
		if (url !== this.#address) this.#announce(url);
		const { host, origin } = new URL(url);
		this.#dialog.ariaLabel = page?.document.title || host;
		this.#watch();
		// In the place of a page that doesn't come stands one of the browser's own.
		const isMissing = !page && origin === location.origin;
		this.#raise(isMissing ? "loaderror" : "loadstop", { url });
	}

	#announce(address: string): void {
		this.#address = address;
		this.#raise("loadstart", { url: address });
	}

	/** Each page is watched from its beginning, as it may lead on at once. */
	#watch(): void {
		const page = this.#getPage();
		if (!page || page.webkit) return;
		page.webkit = {
			messageHandlers: {
				inAppBrowser: { postMessage: (text) => this.#hear(text) },
			},
		};
		page.addEventListener("pagehide", () => setTimeout(() => this.#watch()));
		if (!page.navigation) {
			page.addEventListener("click", (event) => this.#onClick(event));
			return;
		}
		page.navigation.addEventListener("navigate", (event) => {
			const { sameDocument, url = "" } = event.destination ?? {};
			if (!sameDocument) this.#follow(url, event);
		});
	}

	/** Where a browser tells nothing of navigation, links alone lead to the app. */
	#onClick(event: Event): void {
		const link = (event.target as Element).closest("a");
		if (link && !LOADABLE.test(link.href)) this.#follow(link.href, event);
	}

	#follow(url: string, event: Event): void {
		if (!LOADABLE.test(url)) event.preventDefault();
		this.#announce(url);
	}

	/** Nothing for one of another host. */
	#getPage(): Page | undefined {
		const page = this.#frame.contentWindow as Page | null;
		try {
			return page?.document ? page : undefined;
		} catch {
			return undefined;
		}
	}

	/** As the shell does, it passes over what isn't JSON. */
	#hear(text: string): void {
		const data = parse(text);
		if (data !== undefined) this.#raise("message", { data });
	}

	#raise(name: EventName, event: BrowserEvent = {}): void {
		for (const handle of [...(this.#handlers.get(name) ?? [])]) handle(event);
	}
}

function parse(text: string): unknown {
	try {
		return JSON.parse(text);
	} catch {
		return undefined;
	}
}
