import { randomUUID } from "node:crypto";
import { Refusal } from "../http/failure";
import type { Sandbox } from "../sandbox";

/** The app shows it to the customer as it comes. */
const WRONG_CREDENTIALS: Record<string, string> = {
	en: "The email address or the password is wrong",
	it: "L'indirizzo e-mail o la password non sono corretti",
	es: "El correo electrónico o la contraseña no son correctos",
};

/** Sign-in with a password, and the renewal of what it gave. */
export default function signIn({ customers, gateway }: Sandbox): void {
	/** Whom a refresh token keeps signed in. It's good for one renewal. */
	const owners = new Map<unknown, string>();

	const issueTokens = (email: string) => {
		const refresh_token = randomUUID();
		owners.set(refresh_token, email);
		return { ...gateway.tokens.issue(email), refresh_token };
	};

	gateway.on("POST /auth/token", ({ body, query }) => {
		gateway.checkTokenRequest(body, "password");
		const customer = customers.find(body.username);
		if (!customer || customer.password !== body.password)
			throw new Refusal(400, {
				type: "InvalidGrantError",
				reason: "invalid",
				message:
					WRONG_CREDENTIALS[query.lang ?? ""] ?? String(WRONG_CREDENTIALS.en),
				subject: "password",
			});
		return issueTokens(customer.record.email);
	});

	gateway.on("POST /auth/token/refresh", ({ body }) => {
		gateway.checkTokenRequest(body, "refresh_token");
		const email = owners.get(body.refresh_token);
		if (!email)
			throw new Refusal(400, {
				type: "InvalidGrantError",
				reason: "invalid",
				message: "The refresh token is unknown or was used before",
				subject: "refresh_token",
			});
		owners.delete(body.refresh_token);
		return issueTokens(email);
	});
}
