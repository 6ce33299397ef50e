import type { BrowserEvent, BrowserWindow } from "platform/inAppBrowser";

type Handler = (event: BrowserEvent) => void;

/** Two of the values that the app gives to the wallet's page. */
interface WalletValues {
	BRAINTREE_SDK_URL?: string;
	amount?: number;
}

/** The next address of a page, with the form that the page posts there. */
interface Way {
	url: string;
	body?: URLSearchParams;
}

/** After this time the customer closes a window that leads nowhere. */
const TIMEOUT_MS = 20;

/**
 * The in-app browser of a phone, without a screen. It loads the payment pages, which can't be
 * shown in a frame, follows them to the next one, and answers their questions with yes. The
 * customer closes the window after `pagesUntilExit` pages.
 */
export class ShellBrowser {
	pagesUntilExit = Number.POSITIVE_INFINITY;

	/** Opens a window, as the shell's plugin does. */
	open = (url: string): BrowserWindow => {
		const opened = new ShellWindow(this);
		setTimeout(() => opened.load({ url: new URL(url, location.href).href }));
		return opened;
	};
}

class ShellWindow implements BrowserWindow {
	#handlers = new Map<string, Set<Handler>>();
	#isOpen = true;
	#isShown = true;
	#page = document.implementation.createHTMLDocument();
	#loaded = 0;

	constructor(private readonly browser: ShellBrowser) {}

	addEventListener(name: string, handler: Handler): void {
		const handlers = this.#handlers.get(name) ?? new Set();
		this.#handlers.set(name, handlers.add(handler));
	}

	removeEventListener(name: string, handler: Handler): void {
		this.#handlers.get(name)?.delete(handler);
	}

	show(): void {
		this.#isShown = true;
	}

	hide(): void {
		this.#isShown = false;
	}

	close(): void {
		if (!this.#isOpen) return;
		this.#isOpen = false;
		this.#raise("exit");
	}

	/** Offers the script the functions of the app's payment pages. */
	executeScript({ code }: { code: string }): void {
		const tell = (text: string) =>
			this.#raise("message", { data: JSON.parse(text) });
		const page = {
			document: this.#page,
			webkit: { messageHandlers: { inAppBrowser: { postMessage: tell } } },
			postToCybersource: (url: string, text: string) =>
				this.load({ url, body: new URLSearchParams(JSON.parse(text)) }),
			window: {
				dispatchEvent: () => this.#approve((page.window as object) ?? {}, tell),
			},
		};
		new Function(...Object.keys(page), code)(...Object.values(page));
	}

	async load({ url, body }: Way): Promise<void> {
		if (!this.#isOpen) return;
		this.#raise("loadstart", { url });
		if (!url.startsWith("http")) return;
		if (this.#isToBeClosed()) this.close();
		let markup: string;
		try {
			const answer = await fetch(url, { method: body && "POST", body });
			markup = await answer.text();
		} catch {
			this.#raise("loaderror", { url });
			return;
		}
		if (!this.#isOpen) return;
		this.#page = new DOMParser().parseFromString(markup, "text/html");
		this.#raise("loadstop", { url });
		const next = findWay(this.#page, url);
		const delayMs = Number(this.#page.body.dataset.leadsOn);
		if (next && delayMs) setTimeout(() => this.load(next), delayMs);
		else if (next) this.load(next);
		else if (!url.startsWith(location.origin)) this.#giveUp();
	}

	#isToBeClosed(): boolean {
		this.#loaded += 1;
		return this.#loaded > this.browser.pagesUntilExit;
	}

	#giveUp(): void {
		setTimeout(() => {
			if (this.#isShown) this.close();
		}, TIMEOUT_MS);
	}

	/** The wallet's page starts once, and the customer approves. */
	#isStarted = false;
	async #approve(
		{ BRAINTREE_SDK_URL, amount }: WalletValues,
		tell: (text: string) => void,
	): Promise<void> {
		if (this.#isStarted) return;
		this.#isStarted = true;
		try {
			const url = `${BRAINTREE_SDK_URL}/approvals`;
			const body = JSON.stringify({ amount });
			const answer = await fetch(url, { method: "POST", body });
			if (!answer.ok) throw new Error("No approval");
			if (this.#isToBeClosed()) this.close();
			else tell(await answer.text());
		} catch {
			tell('{"status":"error"}');
		}
	}

	#raise(name: string, event: BrowserEvent = {}): void {
		for (const handle of [...(this.#handlers.get(name) ?? [])]) handle(event);
	}
}

/** Finds the first form of a page, or else its first link. */
function findWay(page: Document, base: string): Way | undefined {
	const form = page.querySelector("form");
	const way = form?.getAttribute("action") ?? findLink(page);
	if (!way) return undefined;
	const { href: url } = new URL(way, base);
	if (!form) return { url };
	const inputs = [...form.querySelectorAll("input")];
	const fields = inputs.map(({ name, value }) => [name, value]);
	return { url, body: new URLSearchParams(fields) };
}

function findLink(page: Document): string | null | undefined {
	return page.querySelector("a")?.getAttribute("href");
}
