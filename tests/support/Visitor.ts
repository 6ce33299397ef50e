import type { Sandbox } from "../../sandbox/sandbox";

export interface Answer {
	status: number;
	// biome-ignore lint/suspicious/noExplicitAny: each test knows what it asked for.
	body: any;
}

/** Asks a sandbox's gateway as the app does for one user, in Italy. */
export class Visitor {
	readonly #token: string;

	constructor(
		private readonly sandbox: Sandbox,
		readonly user = "anonymous",
	) {
		this.#token = sandbox.gateway.tokens.issue(user).access_token;
	}

	/** Takes "GET /addresses", below the visitor's own records. */
	ask(request: string, body?: object): Promise<Answer> {
		const [method, path = ""] = request.split(" ");
		const user = encodeURIComponent(this.user);
		return this.askBase(`${method} /users/${user}${path}`, body);
	}

	/** Takes "GET /interests", below the country. */
	askBase(request: string, body?: object): Promise<Answer> {
		return this.#send(request, "/countries/IT", body);
	}

	/** Takes "POST /picking/id", below a store that takes requests. */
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
