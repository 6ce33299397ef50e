import { hasShell } from "./bridge";

interface PluginEvent {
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
const LISTENER_NAME = /(?:Handler|Listener|Observer)$/;

/** The connection to the plugins. */
let connection: WebSocket | undefined;
/** The callbacks of the calls without an answer so far, by the number of the call. */
const waiting = new Map<number, Callback[]>();
/** The functions that are called for each event, by plugin and operation. */
const listeners = new Map<string, Callback>();
let calls = 0;

/** Lets a browser use the plugins of another process. The hybrid shell has its own. */
export function connectPlugins(address: string): void {
	if (hasShell()) return;
	connection = new WebSocket(address.replace(/^http/, "ws"));
	connection.addEventListener("message", ({ data }) =>
		onMessage(JSON.parse(data)),
	);
}

/** A plugin of the other process, or undefined without a connection. */
export function remotePlugin<Plugin extends object>(
	name: string,
): Plugin | undefined {
	if (!connection) return undefined;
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
	if (listener && LISTENER_NAME.test(operation))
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
function whenOpen(use: (connection: WebSocket) => void): void {
	const opened = connection;
	if (opened?.readyState === WebSocket.CONNECTING)
		opened.addEventListener("open", () => use(opened), { once: true });
	else if (opened) use(opened);
}

function onMessage(message: PluginEvent | Answer): void {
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
