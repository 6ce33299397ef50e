import "./frameWindow.css";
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

/** The addresses that a frame can load. Any other, such as "calvory://cart", is for the app. */
const LOADABLE = /^(?:https?|about|blob|data|file):/;

/**
 * Stands in for the shell's browser: a frame over the app, with the same events. A page of
 * another host can't be read: for such a page "loadstop" comes, but no message and no event
 * of the links that it follows.
 */
export class FrameWindow implements BrowserWindow {
	#address: string;
	#dialog = document.createElement("dialog");
	#frame = document.createElement("iframe");
	#handlers = new Map<string, Set<Handler>>();

	constructor(address: string, features: string) {
		this.#address = new URL(address, location.href).href;
		this.#dialog.className = "frame-window";
		this.#dialog.append(this.#createButton(features), this.#frame);
		this.#dialog.addEventListener("cancel", (event) => {
			event.preventDefault();
			this.close();
		});
		this.#frame.addEventListener("load", () => this.#onLoad());
		this.#setTitle(new URL(this.#address).host);
		document.body.append(this.#dialog);
		this.show();
		// The caller adds its listeners first.
		setTimeout(() => this.#load());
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

	/** Names the dialog and the frame in it for screen readers, which read both names. */
	#setTitle(title: string): void {
		this.#dialog.ariaLabel = title;
		this.#frame.title = title;
	}

	#load(): void {
		if (!this.#dialog.isConnected) return;
		this.#raise("loadstart", { url: this.#address });
		this.#frame.src = this.#address;
		this.#watch();
	}

	/**
	 * Raises "loadstop" or "loaderror". When the server has redirected the page, "loadstart" comes
	 * first: only now the new address is known.
	 */
	#onLoad(): void {
		const page = this.#getPage();
		const url = page?.location.href ?? this.#address;
		if (url === "about:blank") return;
		if (url !== this.#address) this.#announce(url);
		const { host, origin } = new URL(url);
		this.#setTitle(page?.document.title || host);
		this.#watch();
		// In place of a page that fails to load, the browser shows one of its own, which can't be read.
		const isMissing = !page && origin === location.origin;
		this.#raise(isMissing ? "loaderror" : "loadstop", { url });
	}

	#announce(address: string): void {
		this.#address = address;
		this.#raise("loadstart", { url: address });
	}

	/**
	 * Listens to the page. It begins before the page's scripts run, because they may open the next
	 * page at once.
	 */
	#watch(): void {
		const page = this.#getPage();
		if (!page || page.webkit) return;
		page.webkit = {
			messageHandlers: {
				inAppBrowser: { postMessage: (text) => this.#onMessage(text) },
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

	/** In a browser without the Navigation API only a tapped link can lead to the app. */
	#onClick(event: Event): void {
		const link = (event.target as Element).closest("a");
		if (link && !LOADABLE.test(link.href)) this.#follow(link.href, event);
	}

	#follow(url: string, event: Event): void {
		if (!LOADABLE.test(url)) event.preventDefault();
		this.#announce(url);
	}

	/** Undefined for a page of another host, which can't be read. */
	#getPage(): Page | undefined {
		const page = this.#frame.contentWindow as Page | null;
		try {
			return page?.document ? page : undefined;
		} catch {
			return undefined;
		}
	}

	/** Ignores a text that isn't JSON, as the shell does. */
	#onMessage(text: string): void {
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
