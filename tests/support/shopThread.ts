import { type MessagePort, parentPort } from "node:worker_threads";
import { Sandbox } from "../../sandbox/sandbox";

/** What is asked of a thread that holds shops, and where it answers. */
export interface ShopTask {
	deed: "open" | "close" | "reopen";
	/** Of the shop, once it has one. */
	address: string;
	port: MessagePort;
}

/** The open shops by address. They end with the process at the latest. */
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
