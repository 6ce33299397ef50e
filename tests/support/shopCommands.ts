import { tsImport } from "tsx/esm/api";
import type { BrowserCommand } from "vitest/node";
import type { Sandbox } from "../../sandbox/sandbox";

/** The open shops by address. They end with the process at the latest. */
const shops = new Map<string, Sandbox>();

let sandbox: ReturnType<typeof tsImport> | undefined;

/** Opens a shop for a test that runs inside a page, and gives its address. */
export const openShop: BrowserCommand<[]> = async () => {
	sandbox ??= tsImport("../../sandbox/sandbox.ts", import.meta.url);
	const { Sandbox } = await sandbox;
	const shop: Sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	shops.set(shop.address, shop);
	return shop.address;
};

export const closeShop: BrowserCommand<[address: string]> = async (
	_context,
	address,
) => {
	await shops.get(address)?.stop();
};

/** Opens it again at the same address, with the same data. */
export const reopenShop: BrowserCommand<[address: string]> = async (
	_context,
	address,
) => {
	await shops.get(address)?.start();
};
