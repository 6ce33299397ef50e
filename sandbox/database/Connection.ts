import { randomUUID } from "node:crypto";
import type { WebSocket } from "ws";
import { placeOrigin } from "../http/origin";
import { Denial, isOpen } from "./access";
import type { Database, Listener } from "./database";
import { readPass } from "./passes";
import type { Query } from "./query";
import { type Change, keysOf, toTree } from "./tree";

interface Request {
	/** Number of the request, which its answer repeats. */
	r: number;
	/** Action. */
	a: string;
	b: Body;
}

interface Body {
	/** Path. */
	p: string;
	/** Data. */
	d: unknown;
	q?: Query;
	/** Number that the client gave to a listener with a query. */
	t?: number;
	/** Hash of the value that a transaction found. */
	h?: string;
	/** The pass that proves which customer the client is. */
	cred?: string;
}

/** Code of the WebSocket protocol for a message that can't be read. */
const UNREADABLE = 1007;

/** One client's connection to the live database. */
export class Connection {
	#customer: string | undefined;
	#listeners = new Map<string, Listener>();
	#writesAtEnd: { path: string; write: () => void }[] = [];
	#framesToCome = 0;
	#frames = "";

	constructor(
		private readonly socket: WebSocket,
		private readonly database: Database,
		private readonly options: { host: string; delayMs: number },
	) {
		socket.on("message", (frame) => this.#receiveFrame(String(frame)));
		socket.on("close", () => this.#end());
		const hello = { ts: Date.now(), v: "5", h: options.host, s: randomUUID() };
		this.#send("c", { t: "h", d: hello });
	}

	/** A long message comes in several frames, after one with their number. */
	#receiveFrame(frame: string): void {
		if (this.#framesToCome === 0) {
			const isNumber = /^\d+$/.test(frame);
			this.#framesToCome = isNumber ? Number(frame) : 1;
			if (isNumber) return;
		}
		this.#frames += frame;
		this.#framesToCome -= 1;
		if (this.#framesToCome > 0) return;

		const message = this.#frames;
		this.#frames = "";
		this.#read(message);
	}

	#read(message: string): void {
		try {
			const { t: layer, d: content } = JSON.parse(message);
			if (layer === "d") this.#answer(content);
			else if (content.t === "p") this.#send("c", { t: "o", d: null });
		} catch {
			this.socket.close(UNREADABLE);
		}
	}

	#answer({ r, a, b }: Request): void {
		try {
			this.#send("d", { r, b: { s: "ok", d: this.#perform(a, b) } });
		} catch (error) {
			const status = error instanceof Denial ? error.status : "error";
			this.#send("d", { r, b: { s: status, d: String(error) } });
		}
	}

	/** Does what a request asks for, after checking that the client may use its paths. */
	#perform(action: string, body: Body): unknown {
		for (const path of placesOf(action, body))
			if (!isOpen(path, this.#customer)) throw new Denial("permission_denied");

		switch (action) {
			case "q":
				this.#listen(body);
				return {};
			case "n":
				this.#unlisten(body);
				return {};
			case "g":
				return this.database.read(body.p, body.q);
			case "p":
				if (body.h !== undefined)
					throw new Error("The sandbox has no transactions");
				this.database.write(body.p, body.d);
				return {};
			case "m":
				this.database.merge(body.p, body.d as object);
				return {};
			case "o":
				this.#writeAtEnd(body, () => this.database.write(body.p, body.d));
				return {};
			case "om":
				this.#writeAtEnd(body, () =>
					this.database.merge(body.p, body.d as object),
				);
				return {};
			case "oc":
				this.#writesAtEnd = this.#writesAtEnd.filter(
					({ path }) => !`${path}/`.startsWith(`${body.p}/`),
				);
				return {};
			case "auth":
				this.#customer = readPass(body.cred, "access");
				this.#revoke();
				if (!this.#customer) throw new Denial("expired_token");
				return {};
			case "unauth":
				this.#customer = undefined;
				this.#revoke();
				return {};
			case "s":
				return {};
			default:
				throw new Error(`Unknown action ${action}`);
		}
	}

	/** Sends the first value before the answer to the request, because clients expect this order. */
	#listen({ p, q, t }: Body): void {
		const listener: Listener = {
			keys: keysOf(p),
			query: q,
			hear: (change) => this.#sendChange(change, t),
		};
		const value = this.database.read(p, q);
		this.#unlisten({ p, t });
		this.#listeners.set(nameOf({ p, t }), listener);
		this.database.listen(listener);
		this.#sendChange({ keys: listener.keys, value, merge: false }, t);
	}

	#unlisten(body: Pick<Body, "p" | "t">): void {
		const listener = this.#listeners.get(nameOf(body));
		if (!listener) return;
		this.database.unlisten(listener);
		this.#listeners.delete(nameOf(body));
	}

	/** After a sign-in or a sign-out, ends all listeners that the client may no longer have. */
	#revoke(): void {
		for (const [name, listener] of this.#listeners) {
			const p = listener.keys.join("/");
			if (isOpen(p, this.#customer)) continue;
			this.database.unlisten(listener);
			this.#listeners.delete(name);
			const q = listener.query && [listener.query];
			this.#send("d", { a: "c", b: { p, q } });
		}
	}

	#sendChange({ keys, value, merge }: Change, t?: number): void {
		const b = { p: keys.join("/"), d: value, t };
		this.#send("d", { a: merge ? "m" : "d", b });
	}

	/** Checks the value now, because the client can't get an error when the connection has ended. */
	#writeAtEnd({ p, d }: Body, write: () => void): void {
		toTree(d, Date.now());
		this.#writesAtEnd.push({ path: p, write });
	}

	#end(): void {
		for (const listener of this.#listeners.values())
			this.database.unlisten(listener);
		for (const { write } of this.#writesAtEnd) write();
	}

	/** Delays what the client gets, as a real network does. The request itself is done at once. */
	#send(t: "c" | "d", d: object): void {
		const message = placeOrigin(JSON.stringify({ t, d }), this.options.host);
		setTimeout(() => this.socket.send(message), this.options.delayMs);
	}
}

function nameOf({ p, t }: Pick<Body, "p" | "t">): string {
	return `${t ?? ""}${p}`;
}

/** The paths that a request reads or writes. A merge writes each value at a path of its own. */
function placesOf(action: string, { p, d }: Body): string[] {
	if (["m", "om"].includes(action))
		return Object.keys(d as object).map((below) => `${p}/${below}`);
	return ["q", "g", "p", "o"].includes(action) ? [p] : [];
}
