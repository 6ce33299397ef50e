import { once } from "node:events";
import { MessageChannel, Worker } from "node:worker_threads";
import type { BrowserCommand } from "vitest/node";
import type { ShopTask } from "./shopThread";

/** The shops have threads of their own: the main one is busy with the modules of all pages. */
const MOST_THREADS = 4;

const threads: Worker[] = [];
/** The thread of each shop, by the shop's address. */
const homes = new Map<string, Worker>();

/** Opens a shop for a test that runs inside a page, and gives its address. */
export const openShop: BrowserCommand<[]> = async () => {
	if (threads.length < MOST_THREADS) threads.push(startThread());
	else threads.push(...threads.splice(0, 1));
	const thread = threads.at(-1) as Worker;
	const address = await ask(thread, "open");
	homes.set(address, thread);
	return address;
};

export const closeShop: BrowserCommand<[address: string]> = (
	_context,
	address,
) => ask(homes.get(address), "close", address);

/** Opens a closed shop again at the same address, with the same data. */
export const reopenShop: BrowserCommand<[address: string]> = (
	_context,
	address,
) => ask(homes.get(address), "reopen", address);

function startThread(): Worker {
	const thread = new Worker(new URL("./shopThread.mjs", import.meta.url));
	// The thread ends with the process.
	thread.unref();
	return thread;
}

async function ask(
	thread: Worker | undefined,
	deed: ShopTask["deed"],
	address = "",
): Promise<string> {
	if (!thread) throw new Error(`There is no shop at ${address}`);
	const { port1, port2 } = new MessageChannel();
	const answered = once(port1, "message");
	thread.postMessage({ deed, address, port: port2 } satisfies ShopTask, [
		port2,
	]);
	const [answer] = await answered;
	return answer;
}
