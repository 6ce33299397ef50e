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

declare module "vitest/browser" {
	interface BrowserCommands {
		openShop(): Promise<string>;
		closeShop(address: string): Promise<void>;
		reopenShop(address: string): Promise<void>;
	}
}

/** A shop of its own for a test that runs inside a page, and what can go wrong in it. */
export class Shop {
	address = "";

	/** The configuration then leads here. */
	async open(): Promise<void> {
		this.address = await commands.openShop();
		fillConfiguration(this.address);
	}

	/** What a coming request gets in place of its normal answer. */
	async misbehave(mishap: Mishap): Promise<void> {
		await this.#control("POST", "mishaps", mishap);
	}

	/** From now on everything gets its normal answer. */
	async behave(): Promise<void> {
		await this.#control("DELETE", "mishaps");
	}

	/** What the shop was asked since it was last forgotten, oldest first. */
	async calls(): Promise<Call[]> {
		return this.#control("GET", "calls");
	}

	async forgetCalls(): Promise<void> {
		await this.#control("DELETE", "calls");
	}

	/** Breaks off the connections to the live database. */
	async dropLines(): Promise<void> {
		await this.#control("DELETE", "lines");
	}

	/** Begins or ends the sales while the app runs. */
	async setSales(state: "sales" | "pre-sales" | "none"): Promise<void> {
		await this.#control("PUT", "sales", { state });
	}

	/** What the shop has in its carts, the newest first. */
	async carts(): Promise<Cart[]> {
		return this.#control("GET", "carts");
	}

	/** What customers wrote to customer service, oldest first. */
	async letters(): Promise<Call["body"][]> {
		return this.#control("GET", "letters");
	}

	/** What customers were charged, oldest first. */
	async charges(): Promise<Charge[]> {
		return this.#control("GET", "charges");
	}

	/** So much is left on a gift card, in cents. */
	async fillGiftCard(code: string, amountLeft: number): Promise<void> {
		await this.#control("PUT", `giftcards/${code}`, { amountLeft });
	}

	/** From now on the gift card pays for the cart, as far as it can. */
	async payWithGiftCard(cart: string, code: string): Promise<void> {
		await this.#control("PUT", `carts/${cart}/giftcards/${code}`);
	}

	/** As when nobody has looked at the cart for long. */
	async expireCart(code: string): Promise<void> {
		await this.#control("DELETE", `carts/${code}`);
	}

	/** What goes back of an order, and what was said about it. */
	async returns(code: string): Promise<Return[]> {
		const order = await this.#control<Order>("GET", `orders/${code}`);
		return order.returns;
	}

	/** Nothing of the order has gone back. */
	async forgetReturns(code: string): Promise<void> {
		await this.#control("DELETE", `orders/${code}/returns`);
	}

	/** From now on a removal numbers the lines of a cart anew, or no longer. */
	async renumberLines(areRenumbered = true): Promise<void> {
		await this.#control("PUT", "line-numbers", { areRenumbered });
	}

	/** A size sells out, or comes in. */
	async setStock(sku: string, stockLevel: number): Promise<void> {
		await this.#control("PUT", `stocks/${sku}`, { stockLevel });
	}

	/** The staff of all stores take up what they were asked for, have it, or don't. */
	async moveRequests(state: RequestState): Promise<void> {
		await this.#control("POST", `requests/${state}`, {});
	}

	/** What the staff of all stores were asked for. */
	async requests(): Promise<RequestedSize[]> {
		return this.#control("GET", "requests");
	}

	/** From now on no access token given so far is valid. */
	async expireTokens(): Promise<void> {
		await this.#control("DELETE", "tokens");
	}

	/** As when the customer loses the network; `reopen` brings it back. */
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

/** A shop alone, open while the tests of a file run. "anew" opens another one for every test. */
export function useShop(anew?: "anew"): Shop {
	const shop = new Shop();
	const [before, after] = anew
		? [beforeEach, afterEach]
		: [beforeAll, afterAll];
	before(() => shop.open());
	after(() => shop.close());
	return shop;
}
