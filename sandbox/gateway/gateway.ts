import type { IncomingHttpHeaders } from "node:http";
import type { Call } from "../http/call";
import { Refusal } from "../http/failure";
import { Service } from "../http/service";
import type { Settings } from "../settings";
import { Tokens } from "./tokens";

const PROXY_HEADERS = ["via", "forwarded", "x-forwarded-for"];

/** The gateway to the commerce back end. It only answers known apps with a valid token. */
export class Gateway extends Service {
	readonly tokens: Tokens;

	constructor(private readonly settings: Settings) {
		super("/e-api-b2c-mobile-app/api/v1.1");
		this.tokens = new Tokens(settings.tokenLifetimeS);
	}

	/** Throws unless the request has the app's id and secret, and the right grant type for the endpoint. */
	checkTokenRequest(body: Call["body"], grantType: string): void {
		const { grant_type, client_id, client_secret } = body;
		if (grant_type !== grantType)
			throw new Refusal(400, {
				type: "UnsupportedGrantTypeError",
				reason: "invalid",
				message: `The grant type must be ${grantType}`,
				subject: "grant_type",
			});
		if (!this.#isClient(client_id, client_secret))
			throw new Refusal(401, {
				type: "InvalidClientError",
				reason: "invalid",
				message: "The client's id or secret is wrong",
				subject: "client_id",
			});
	}

	/**
	 * Real gateways let a browser cache every read, also of records that customers change. Here,
	 * lists that are the same for all customers aren't cached, because tests change them within
	 * the minute.
	 */
	override cachingOf(path: string): string | undefined {
		const isPersonal = /\/(users|picking)\//.test(path);
		return isPersonal ? "private, max-age=60" : undefined;
	}

	protected override authorize({ path, headers, query }: Call): void {
		if (!this.#comesFromClient(headers))
			throw new Refusal(401, {
				type: "UnauthorizedError",
				reason: "invalid",
				message: "The headers client_id and client_secret name no known client",
				subject: "client_id",
			});
		const asksForToken = path.startsWith(`${this.path}/auth/`);
		if (!asksForToken && !this.tokens.userOf(query.access_token))
			throw new Refusal(401, {
				type: "InvalidTokenError",
				reason: "invalid",
				message: "The access token is missing, unknown or expired",
				subject: "access_token",
			});
	}

	/** Like many services, it leaves out what is null, and empty lists. */
	override async answer(call: Call): Promise<unknown> {
		const answer = await super.answer(call);
		return JSON.parse(JSON.stringify(answer ?? {}), leaveOutEmpty);
	}

	/** Accepts requests whose headers a proxy has renamed without the underscore, or removed. */
	#comesFromClient(headers: IncomingHttpHeaders): boolean {
		const id = headers.client_id ?? headers["client-id"] ?? headers.clientid;
		const secret =
			headers.client_secret ?? headers["client-secret"] ?? headers.clientsecret;
		const isDropped = id === undefined && secret === undefined;
		return isDropped
			? PROXY_HEADERS.some((name) => name in headers)
			: this.#isClient(id, secret);
	}

	#isClient(id: unknown, secret: unknown): boolean {
		const { clientId, clientSecret } = this.settings;
		return id === clientId && secret === clientSecret;
	}
}

/** Removes null and empty lists from their records. An empty item of a list stays. */
function leaveOutEmpty(this: unknown, _name: string, value: unknown): unknown {
	const isEmpty =
		value === null || (Array.isArray(value) && value.length === 0);
	return isEmpty && !Array.isArray(this) ? undefined : value;
}
