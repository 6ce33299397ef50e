import { once } from "node:events";
import { readdir } from "node:fs/promises";
import {
	createServer,
	type IncomingMessage,
	type ServerResponse,
} from "node:http";
import type { AddressInfo, Socket } from "node:net";
import { type WebSocket, WebSocketServer } from "ws";
import { Carts } from "./carts/carts";
import { GiftCards } from "./carts/GiftCards";
import { controlsOf } from "./controls";
import { Customers } from "./customers/customers";
import { Connection } from "./database/Connection";
import { Database } from "./database/database";
import type { Message } from "./features/plugins/messages";
import { Gateway } from "./gateway/gateway";
import type { Call } from "./http/call";
import { exchange } from "./http/exchange";
import { Mishaps } from "./http/mishaps";
import { ORIGIN } from "./http/origin";
import type { Service } from "./http/service";
import { addressOf, isAllowed, publicNameOf } from "./http/visitors";
import { WebRoot } from "./http/web-root";
import { firstOrders } from "./orders/firstOrders";
import { Orders } from "./orders/orders";
import type { Charge } from "./payment/Charge";
import { Wallet } from "./payment/Wallet";
import { defaults, type Settings } from "./settings";

const FEATURES = new URL("./features/", import.meta.url);

const KEPT_CALLS = 10_000;

/** All services that the app talks to, and the built app itself, on one port. */
export class Sandbox {
	readonly settings: Settings;
	readonly gateway: Gateway;
	readonly services: Service[];
	/** Folders with files that aren't part of the built app. */
	readonly folders: WebRoot[] = [];
	readonly database = new Database();
	readonly customers = new Customers();
	readonly carts = new Carts();
	readonly giftCards = new GiftCards();
	readonly wallet = new Wallet();
	/** What customers have paid, oldest first. */
	readonly charges: Charge[] = [];
	readonly orders = new Orders(() => firstOrders(this));

	/** Sends a message to the customer's phone, and returns the number of pages that got it. */
	sendMessage: (message: Message) => number = () => 0;

	/** All requests to the services, oldest first. */
	readonly calls: Call[] = [];
	readonly mishaps: Mishaps;
	readonly controls: Service;

	#features?: Promise<void>;
	#webRoot: WebRoot;
	#server = createServer((request, response) =>
		this.#answer(request, response),
	);
	#sockets = new Set<Socket>();
	#socketServers: WebSocketServer[] = [];
	#databaseSockets: WebSocketServer;

	constructor(settings: Partial<Settings> = {}) {
		this.settings = { ...defaults, ...settings };
		this.gateway = new Gateway(this.settings);
		this.services = [this.gateway];
		this.mishaps = new Mishaps(this.settings.delayMs);
		this.controls = controlsOf(this);
		this.#webRoot = new WebRoot(
			this.settings.webRoot,
			"/",
			"no-cache",
			(text) => this.#placeGateway(text),
		);
		this.#databaseSockets = this.acceptSockets(
			"/.ws",
			(socket, { headers }) => {
				const { host = "" } = headers;
				const { delayMs } = this.settings;
				new Connection(socket, this.database, { host, delayMs });
			},
		);
		this.#server.on("connection", (socket) => {
			this.#sockets.add(socket);
			socket.on("close", () => this.#sockets.delete(socket));
		});
		this.#server.on("upgrade", (request, socket, head) => {
			const server = this.#socketServers.find((server) =>
				server.shouldHandle(request),
			);
			if (server && isAllowed(request, this.settings.host))
				server.handleUpgrade(request, socket, head, (webSocket) =>
					server.emit("connection", webSocket, request),
				);
			else socket.destroy();
		});
	}

	get address(): string {
		return `http://${this.#host}`;
	}

	/** Begins with "ws", because the client would otherwise try long polling after a failed start. */
	get databaseAddress(): string {
		return `ws://${this.#host}?ns=demo`;
	}

	get #host(): string {
		return `${publicNameOf(this.settings.host)}:${this.settings.port}`;
	}

	/** After a stop, starts again on the same port, with the same data. */
	async start(): Promise<this> {
		this.#features ??= this.#loadFeatures();
		await this.#features;
		const { host, port } = this.settings;
		this.#server.listen(port, addressOf(host));
		await once(this.#server, "listening");
		this.settings.port = (this.#server.address() as AddressInfo).port;
		return this;
	}

	/** Breaks all connections, also web sockets that are just being opened. */
	async stop(): Promise<void> {
		if (!this.#server.listening) return;
		this.#server.close();
		for (const socket of this.#sockets) socket.destroy();
		await once(this.#server, "close");
	}

	/** Breaks off every client's connection to the live database. */
	dropConnections(): void {
		for (const socket of this.#databaseSockets.clients) socket.terminate();
	}

	/** The origin of the shop's pages. In a browser, the app can only follow pages of its own origin. */
	siteOriginFor({ headers }: Call): string {
		const own = `http://${headers.host}`;
		return (this.settings.gatewayOrigin && headers.origin) || own;
	}

	/** Calls `take` with each web socket that a client opens at a path. */
	acceptSockets(
		path: string,
		take: (socket: WebSocket, request: IncomingMessage) => void,
	): WebSocketServer {
		const server = new WebSocketServer({ noServer: true, path });
		// A broken frame closes its web socket. Without a listener, its error would stop the sandbox.
		server.on("connection", (socket) => socket.on("error", () => {}));
		this.#socketServers.push(server.on("connection", take));
		return server;
	}

	/** Records a request to a service, and answers it, with a mishap if one is planned. */
	async ask(service: Service, call: Call): Promise<unknown> {
		this.calls.push(call);
		this.calls.splice(0, this.calls.length - KEPT_CALLS);
		return this.mishaps.handle(
			call,
			() => service.answer(call),
			() => this.ask(service, call),
		);
	}

	/** Each file in the folder is a feature. Its default function adds its endpoints and data. */
	async #loadFeatures(): Promise<void> {
		const names = await readdir(FEATURES);
		for (const name of names.filter((name) => /(?<!\.test)\.ts$/.test(name))) {
			const feature = await import(new URL(name, FEATURES).href);
			feature.default(this);
		}
	}

	/**
	 * The addresses in the built app begin with `ORIGIN`, which the app replaces with its own origin.
	 * When the gateway has another origin, this puts it into the gateway's address before that.
	 */
	#placeGateway(text: string): string {
		const { path } = this.gateway;
		const { gatewayOrigin = ORIGIN } = this.settings;
		return text.replaceAll(`${ORIGIN}${path}`, `${gatewayOrigin}${path}`);
	}

	async #answer(
		request: IncomingMessage,
		response: ServerResponse,
	): Promise<void> {
		if (!isAllowed(request, this.settings.host)) {
			response.writeHead(403, { "content-type": "text/plain" });
			response.end(`The shop only answers at ${this.address}\n`);
			return;
		}
		const isFor = ({ path }: { path: string }) => request.url?.startsWith(path);
		if (isFor(this.controls))
			return exchange(request, response, (call) => this.controls.answer(call));

		const service = this.services.find(isFor);
		if (!service) {
			const folder = this.folders.find(isFor) ?? this.#webRoot;
			return folder.answer(request, response);
		}
		const answer = (call: Call) => this.ask(service, call);
		const caching = service.cachingOf(request.url ?? "");
		return exchange(request, response, answer, caching);
	}
}
