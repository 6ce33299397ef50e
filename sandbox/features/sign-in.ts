/*
 * Signs customers in with a password and exchanges refresh tokens for new ones. Both endpoints
 * check the form of the request first and end in `issueTokens`, which notes the new refresh token
 * in `owners`; a refresh looks its token up there and removes it. The map is only in memory, so a
 * restart forgets the tokens.
 */
import { randomUUID } from "node:crypto";
import { isPasswordOf } from "../customers/passwords";
import { refusal } from "../customers/refuse";
import { Refusal } from "../http/failure";
import type { Sandbox } from "../sandbox";

const WRONG_CREDENTIALS = {
	en: "The email address or the password is wrong",
	it: "L'indirizzo email o la password non sono corretti",
	es: "El correo electrónico o la contraseña no son correctos",
};

const CLOSED = {
	en: "This account was closed. If that's a mistake, write to our customer service",
	it: "Questo account è stato chiuso. Se è un errore, scrivi al nostro servizio clienti",
	es: "Esta cuenta se ha cerrado. Si es un error, escribe a nuestro servicio de atención al cliente",
};

/** Signs customers in with their password, and renews their tokens. */
export default function signIn({ customers, gateway }: Sandbox): void {
	/** The customer's email address for each refresh token. A refresh token works once. */
	const owners = new Map<unknown, string>();

	const issueTokens = (email: string) => {
		const refresh_token = randomUUID();
		// Only the email address is kept, so a refresh looks the customer up again and notices an
		// account that was closed in the meantime.
		owners.set(refresh_token, email);
		return { ...gateway.tokens.issue(email), refresh_token };
	};

	gateway.on("POST /auth/token", (call) => {
		const { body } = call;
		gateway.checkTokenRequest(body, "password");
		const customer = customers.find(body.username);
		// An unknown address and a wrong password get the same message, which doesn't tell whether
		// the account exists. That an account is closed is only said after the right password.
		const isKnown = customer && isPasswordOf(customer, body.password);
		if (!isKnown || customer.isClosed)
			throw refusal(call, 400, {
				type: "InvalidGrantError",
				subject: "password",
				message: isKnown ? CLOSED : WRONG_CREDENTIALS,
			});
		return issueTokens(customer.record.email);
	});

	gateway.on("POST /auth/token/refresh", ({ body }) => {
		gateway.checkTokenRequest(body, "refresh_token");
		const email = owners.get(body.refresh_token);
		if (!email || customers.find(email)?.isClosed)
			throw new Refusal(400, {
				type: "InvalidGrantError",
				reason: "invalid",
				message: "The refresh token is unknown or was used before",
				subject: "refresh_token",
			});
		// From here on, a second request with the same token gets the 400 above.
		owners.delete(body.refresh_token);
		return issueTokens(email);
	});
}
