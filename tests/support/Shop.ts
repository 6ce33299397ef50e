import { afterAll, afterEach, beforeAll, beforeEach } from "vitest";
import { commands } from "vitest/browser";
import { fillConfiguration } from "../../app/configuration";
import type { Cart } from "../../sandbox/carts/Cart";
import type { Call } from "../../sandbox/http/call";
import type { Mishap } from "../../sandbox/http/mishaps";
import type { Order, Return } from "../../sandbox/orders/Order";
import type { Charge } from "../../sandbox/payment/Charge";
import type {
	RequestedSize,
	RequestState,
} from "../../sandbox/stores/SizeRequests";
import { allAnswered } from "./requests";

declare module "vitest/browser" {
	interface BrowserCommands {
		openShop(): Promise<string>;
		closeShop(address: string): Promise<void>;
		reopenShop(address: string): Promise<void>;
	}
}

/** A shop for tests that run inside a page. */
export class Shop {
	address = "";
	#misbehaves = false;

	/** Opens the shop, and puts its address into the configuration. */
	async open(): Promise<void> {
		this.address = await commands.openShop();
		fillConfiguration(this.address);
	}

	/**
	 * Plans what happens to a coming request. On a busy machine earlier requests can still be under
	 * way. They get their answers first, so that the mishap doesn't happen to one of them.
	 */
	async misbehave(mishap: Mishap): Promise<void> {
		await allAnswered();
		this.#misbehaves = true;
		await this.#control("POST", "mishaps", mishap);
	}

	/** Ends all mishaps. An answer that is still late comes now. */
	async behave(): Promise<void> {
		this.#misbehaves = false;
		await this.#control("DELETE", "mishaps");
	}

	/** Ends the mishaps that a failed test has left. */
	async recover(): Promise<void> {
		if (this.#misbehaves) await this.behave();
	}

	/** The requests since `forgetCalls`, oldest first. */
	async calls(): Promise<Call[]> {
		return this.#control("GET", "calls");
	}

	async forgetCalls(): Promise<void> {
		await this.#control("DELETE", "calls");
	}

	/** Breaks off the connections to the live database. */
	async dropConnections(): Promise<void> {
		await this.#control("DELETE", "lines");
	}

	/** Begins or ends the sales while the app runs. */
	async setSales(state: "sales" | "pre-sales" | "none"): Promise<void> {
		await this.#control("PUT", "sales", { state });
	}

	/** The shop's carts, the newest first. */
	async carts(): Promise<Cart[]> {
		return this.#control("GET", "carts");
	}

	/** The letters to customer service, oldest first. */
	async letters(): Promise<Call["body"][]> {
		return this.#control("GET", "letters");
	}

	/** All charges, oldest first. */
	async charges(): Promise<Charge[]> {
		return this.#control("GET", "charges");
	}

	/** Sets the value of a gift card, in cents. */
	async fillGiftCard(code: string, amountLeft: number): Promise<void> {
		await this.#control("PUT", `giftcards/${code}`, { amountLeft });
	}

	/** Applies a gift card to a cart. */
	async payWithGiftCard(cart: string, code: string): Promise<void> {
		await this.#control("PUT", `carts/${cart}/giftcards/${code}`);
	}

	/** Removes a cart, as the shop does after some time. */
	async expireCart(code: string): Promise<void> {
		await this.#control("DELETE", `carts/${code}`);
	}

	/** The returns of an order. */
	async returns(code: string): Promise<Return[]> {
		const order = await this.#control<Order>("GET", `orders/${code}`);
		return order.returns;
	}

	/** Removes the returns of an order. */
	async forgetReturns(code: string): Promise<void> {
		await this.#control("DELETE", `orders/${code}/returns`);
	}

	/** Decides whether the lines of a cart get new numbers after a removal. */
	async renumberLines(areRenumbered = true): Promise<void> {
		await this.#control("PUT", "line-numbers", { areRenumbered });
	}

	/** Sets the stock of a size. */
	async setStock(sku: string, stockLevel: number): Promise<void> {
		await this.#control("PUT", `stocks/${sku}`, { stockLevel });
	}

	/** Moves all requests to the staff of stores on to a state. */
	async moveRequests(state: RequestState): Promise<void> {
		await this.#control("POST", `requests/${state}`, {});
	}

	/** The requests to the staff of all stores. */
	async requests(): Promise<RequestedSize[]> {
		return this.#control("GET", "requests");
	}

	/** Sets how long the shop's page waits after a payment by card, before the order is made. */
	async delayWayBack(delayMs: number): Promise<void> {
		await this.#control("PUT", "way-back", { delayMs });
	}

	/** Makes all access tokens invalid. */
	async expireTokens(): Promise<void> {
		await this.#control("DELETE", "tokens");
	}

	/** Closes the shop, as if the phone were offline. */
	async close(): Promise<void> {
		await commands.closeShop(this.address);
	}

	async reopen(): Promise<void> {
		await commands.reopenShop(this.address);
	}

	async #control<T>(method: string, name: string, body?: object): Promise<T> {
		const response = await fetch(`${this.address}/_sandbox/${name}`, {
			method,
			body: body && JSON.stringify(body),
			headers: { "content-type": "application/json" },
		});
		if (!response.ok) throw new Error(await response.text());
		return response.json();
	}
}

/** Opens one shop for all tests of a file, or with "perTest" a new one for every test. */
export function useShop(lifetime?: "perTest"): Shop {
	const shop = new Shop();
	const [before, after] = lifetime
		? [beforeEach, afterEach]
		: [beforeAll, afterAll];
	before(() => shop.open());
	if (!lifetime) beforeEach(() => shop.recover());
	after(() => shop.close());
	return shop;
}
