import type { IncomingMessage } from "node:http";
import { Failure, Refusal } from "../http/failure";
import { Service } from "../http/service";
import type { Sandbox } from "../sandbox";
import { examples } from "./plugins/examples";
import { Phone } from "./plugins/Phone";
import { servePush } from "./plugins/pushServices";

/** A page's call of a plugin. Functions among the arguments are left out. */
interface PluginCall {
	/** The answer repeats this number. A call without it gets no answer. */
	id?: number;
	plugin: string;
	operation: string;
	args: unknown[];
}

/** Code of the WebSocket protocol for a message that can't be read. */
const UNREADABLE = 1007;

/**
 * The plugins of a phone, for the app in a browser. A page opens one web socket for all of
 * them. Its calls are recorded like requests to a service, and the plugins' answers and
 * events come back through the socket.
 */
export default function plugins(sandbox: Sandbox): void {
	const phone = new Phone();
	const service = new Service("/plugins");
	service.on("POST /:plugin/:operation", () => ({}));
	sandbox.services.push(service);

	sandbox.acceptSockets(service.path, (page, request) => {
		phone.open(page);
		page.on("message", async (text) => {
			const call = read(String(text));
			if (!call) {
				page.close(UNREADABLE);
				return;
			}
			phone.note(page, call);
			const answer = await ask(call, request);
			if (call.id !== undefined)
				page.send(JSON.stringify({ id: call.id, ...answer }));
		});
	});

	async function ask(call: PluginCall, { headers }: IncomingMessage) {
		const { plugin, operation, args = [] } = call;
		const path = `${service.path}/${plugin}/${operation}`;
		const body = { args };
		try {
			const asked = {
				method: "POST",
				path,
				query: {},
				search: "",
				headers,
				body,
			};
			return { answer: (await sandbox.ask(service, asked)) ?? {} };
		} catch (error) {
			if (!(error instanceof Failure)) return { error: String(error) };
			const { status, body = {} } = error;
			return status < 400 ? { answer: body } : { error: body };
		}
	}

	const send = servePush(service, phone);
	sandbox.sendMessage = send;
	const { controls } = sandbox;
	controls.on("POST /messages", ({ body }) => ({ reached: send(body) }));
	controls.on("GET /messages", () =>
		Object.fromEntries(
			Object.entries(examples).map(([name, make]) => [name, make()]),
		),
	);
	controls.on("POST /messages/:name", ({ body }, { name }) => {
		const example = examples[name];
		if (!example)
			throw new Refusal(404, {
				type: "UnknownMessageError",
				reason: "unknown",
				message: `The messages are ${Object.keys(examples).join(", ")}`,
				subject: "name",
			});
		return { reached: send({ ...example(), ...body }) };
	});
}

function read(text: string): PluginCall | undefined {
	try {
		return JSON.parse(text);
	} catch {
		return undefined;
	}
}
