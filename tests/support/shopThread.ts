import { type MessagePort, parentPort } from "node:worker_threads";
import { Sandbox } from "../../sandbox/sandbox";

/** A message to a thread that holds shops, with the port for its answer. */
export interface ShopTask {
	deed: "open" | "close" | "reopen";
	/** The shop's address, or nothing for a new one. */
	address: string;
	port: MessagePort;
}

/** The open shops, by address. */
const shops = new Map<string, Sandbox>();

const deeds = {
	async open(): Promise<string> {
		const shop = await new Sandbox({ port: 0, delayMs: 0 }).start();
		shops.set(shop.address, shop);
		return shop.address;
	},
	async close(address: string): Promise<string> {
		await shops.get(address)?.stop();
		return address;
	},
	async reopen(address: string): Promise<string> {
		await shops.get(address)?.start();
		return address;
	},
};

parentPort?.on("message", async ({ deed, address, port }: ShopTask) => {
	port.postMessage(await deeds[deed](address));
	port.close();
});
