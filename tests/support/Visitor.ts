import type { Sandbox } from "../../sandbox/sandbox";

export interface Answer {
	status: number;
	// biome-ignore lint/suspicious/noExplicitAny: each test knows what it asked for.
	body: any;
}

/** Sends requests to the sandbox's gateway for one user in Italy, as the app does. */
export class Visitor {
	readonly #token: string;

	constructor(
		private readonly sandbox: Sandbox,
		readonly user = "anonymous",
	) {
		this.#token = sandbox.gateway.tokens.issue(user).access_token;
	}

	/** Sends a request such as "GET /addresses", below the address of the user. */
	ask(request: string, body?: object): Promise<Answer> {
		const [method, path = ""] = request.split(" ");
		const user = encodeURIComponent(this.user);
		return this.askBase(`${method} /users/${user}${path}`, body);
	}

	/** Sends a request such as "GET /interests", below the address of the country. */
	askBase(request: string, body?: object): Promise<Answer> {
		return this.#send(request, "/countries/IT", body);
	}

	/** Sends a request such as "POST /picking/id", below the address of a store. */
	askStore(request: string, body?: object): Promise<Answer> {
		return this.#send(request, "/stores/1001", body);
	}

	async #send(request: string, place: string, body?: object): Promise<Answer> {
		const { address, gateway, settings } = this.sandbox;
		const [method, path] = request.split(" ");
		const url = new URL(`${address}${gateway.path}/brands/QZ${place}${path}`);
		url.searchParams.set("lang", "en");
		url.searchParams.set("access_token", this.#token);
		const response = await fetch(url, {
			method,
			headers: {
				client_id: settings.clientId,
				client_secret: settings.clientSecret,
				"content-type": "application/json",
			},
			body: body && JSON.stringify(body),
		});
		return { status: response.status, body: await response.json() };
	}
}
