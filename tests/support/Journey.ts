import { type Browser, chromium, type Locator, type Page } from "playwright";
import { inject, TestRunner } from "vitest";
import { Sandbox } from "../../sandbox/sandbox";
import { findChromium } from "../../tools/chromium.mjs";
import { phone, returning } from "./phone";

export { phone, returning };

/** A customer of the sandbox's shop. */
export const GIULIA = {
	email: "giulia.ferri@calvory.example",
	password: "Girasole7",
};

/** How long a journey waits for an element before it fails. */
const TIMEOUT_MS = 30_000;

/** All journeys of a file share the browser, which ends with the process. */
let browser: Promise<Browser> | undefined;

/** A customer's device with the built app on it, and the shop that it talks to. */
export class Journey {
	/** Errors of the page and the console. */
	readonly complaints: string[] = [];

	private constructor(
		readonly shop: Sandbox,
		readonly page: Page,
	) {
		page.on("pageerror", (error) => this.complaints.push(String(error)));
		page.on("console", (message) => {
			if (message.type() === "error") this.complaints.push(message.text());
		});
	}

	static async begin(device = phone): Promise<Journey> {
		const webRoot = inject("webRoot");
		const shop = await new Sandbox({ port: 0, delayMs: 0, webRoot }).start();
		// The page is opened at another origin, as on a phone.
		shop.settings.gatewayOrigin = shop.address;
		browser ??= chromium.launch({ executablePath: findChromium() });
		const context = await (await browser).newContext(device);
		context.setDefaultTimeout(TIMEOUT_MS);
		return new Journey(shop, await context.newPage());
	}

	/** The address of the app. The gateway has another origin. */
	get address(): string {
		return `http://localhost:${this.shop.settings.port}`;
	}

	/** Puts records into the phone's storage before each start. */
	async remember(records: Record<string, string>): Promise<void> {
		await this.page.addInitScript((entries) => {
			for (const [key, value] of entries) localStorage.setItem(key, value);
		}, Object.entries(records));
	}

	/** Opens the app at a path, and waits until it has taken its placeholder away. */
	async open(path = "", records: Record<string, string> = {}): Promise<void> {
		await this.remember(records);
		await this.page.goto(`${this.address}/#${path}`);
		await this.page.locator("#boot-placeholder").waitFor({ state: "detached" });
	}

	/**
	 * Types into a field, and waits until the form has moved up for the keyboard. On a busy machine, a
	 * tap would otherwise miss a button that still moves.
	 */
	async fill(field: Locator, text: string): Promise<void> {
		await field.fill(text);
		await this.page.evaluate(async () => {
			const moves = document
				.getAnimations()
				.filter((animation) => animation instanceof CSSTransition);
			await Promise.allSettled(moves.map(({ finished }) => finished));
		});
	}

	/** Fills in the sign-in form on the screen, and waits until it has closed. */
	async signIn({ email, password } = GIULIA): Promise<void> {
		const dialog = this.page.getByRole("dialog");
		await this.fill(dialog.getByPlaceholder("Email"), email);
		await this.fill(dialog.getByPlaceholder("Password"), password);
		await dialog.getByRole("button", { name: "Accedi" }).tap();
		await dialog.waitFor({ state: "detached" });
	}

	/** Closes the app and the shop. After a failed test, prints the last screen. */
	async end(): Promise<void> {
		if (TestRunner.getCurrentTest()?.result?.state === "fail") {
			console.error(await this.#describe());
		}
		await this.page.context().close();
		await this.shop.stop();
	}

	async #describe(): Promise<string> {
		const screen = await this.page.locator("body").ariaSnapshot();
		const parts = [
			`The journey ended at ${this.page.url()}, which showed:`,
			screen,
		];
		if (this.complaints.length > 0) {
			parts.push("The page complained:", ...this.complaints);
		}
		return parts.join("\n");
	}
}
