import { hasShell } from "./bridge";

interface News {
	plugin: string;
	operation: string;
	args: unknown[];
}

interface Answer {
	id: number;
	answer?: unknown;
	error?: unknown;
}

type Callback = (...args: unknown[]) => void;

/** Operations with these endings take a function that is called for each event; all others answer once. */
const LISTENS = /(?:Handler|Listener|Observer)$/;

/** The connection to the plugins. */
let line: WebSocket | undefined;
/** The callbacks of the calls without an answer so far, by the number of the call. */
const waiting = new Map<number, Callback[]>();
/** The functions that are called for each event, by plugin and operation. */
const listeners = new Map<string, Callback>();
let calls = 0;

/** Lets a browser use plugins of another process. The shell has its own. */
export function connectPlugins(address: string): void {
	if (hasShell()) return;
	line = new WebSocket(address.replace(/^http/, "ws"));
	line.addEventListener("message", ({ data }) => hear(JSON.parse(data)));
}

/** A plugin of the other process; nothing without a connection. */
export function distantPlugin<Plugin extends object>(
	name: string,
): Plugin | undefined {
	if (!line) return undefined;
	const call = (operation: string | symbol) =>
		typeof operation === "string"
			? (...args: unknown[]) => send(name, operation, args)
			: undefined;
	return new Proxy({} as Plugin, { get: (_plugin, name) => call(name) });
}

function send(plugin: string, operation: string, given: unknown[]): void {
	const isCallback = (arg: unknown): arg is Callback =>
		typeof arg === "function";
	const callbacks = given.filter(isCallback);
	const args = given.filter((arg) => !isCallback(arg));
	const [listener] = callbacks;
	let id: number | undefined;
	if (listener && LISTENS.test(operation))
		listeners.set(`${plugin}.${operation}`, listener);
	else if (listener) {
		calls += 1;
		id = calls;
		waiting.set(id, callbacks);
	}
	const text = JSON.stringify({ id, plugin, operation, args });
	whenOpen((opened) => opened.send(text));
}

/** Messages wait until the connection is open, and keep their order. */
function whenOpen(use: (line: WebSocket) => void): void {
	const opened = line;
	if (opened?.readyState === WebSocket.CONNECTING)
		opened.addEventListener("open", () => use(opened), { once: true });
	else if (opened) use(opened);
}

function hear(message: News | Answer): void {
	if (!("id" in message)) {
		const { plugin, operation, args } = message;
		listeners.get(`${plugin}.${operation}`)?.(...args);
		return;
	}
	const [success, failure] = waiting.get(message.id) ?? [];
	waiting.delete(message.id);
	if ("error" in message) failure?.(message.error);
	else success?.(message.answer);
}
