/*
 * Plays the parts of the sign-in that the Firebase client expects from its servers, with passes of
 * three kinds. The gateway gives a customer a "sign-in" pass, the accounts service trades it for
 * an "access" and a "renewal" pass, and the renewal service turns the latter into new access
 * passes. A pass is read back with the kind it was issued for, so one kind can't stand in for
 * another.
 */
import { issuePass, readPass } from "../database/passes";
import { Failure } from "../http/failure";
import { Service } from "../http/service";
import type { Sandbox } from "../sandbox";

const RENEWAL_LIFETIME_S = 30 * 24 * 3600;

/** Signs customers in to the live database, which then opens their own records to them. */
export default function cloudSignIn(sandbox: Sandbox): void {
	const { customers, gateway, services } = sandbox;
	const { tokenLifetimeS } = sandbox.settings;

	gateway.on(
		"POST /brands/:brand/users/:email/auth/jwt/token",
		({ query }, { email }) => {
			const caller = gateway.tokens.userOf(query.access_token);
			// Opening the record with the caller's identity is what refuses a token for somebody
			// else's account.
			const { PKConsumer } = customers.open(email, caller).record;
			return { token: issuePass(PKConsumer, "sign-in", tokenLifetimeS) };
		},
	);

	// The path starts with a host name because the client, once connected to an emulator, puts the
	// real server's name in front of its paths.
	const accounts = new Service("/identitytoolkit.googleapis.com/v1");
	accounts.on("POST /accounts:signInWithCustomToken", ({ body }) => {
		const customer = readPass(body.token, "sign-in");
		if (!customer) throw refuse("INVALID_CUSTOM_TOKEN");
		return {
			idToken: issuePass(customer, "access", tokenLifetimeS),
			refreshToken: issuePass(customer, "renewal", RENEWAL_LIFETIME_S),
			expiresIn: `${tokenLifetimeS}`,
		};
	});
	accounts.on("POST /accounts:lookup", ({ body }) => {
		const customer = readPass(body.idToken, "access");
		if (!customer) throw refuse("INVALID_ID_TOKEN");
		return { users: [{ localId: customer }] };
	});

	const renewal = new Service("/securetoken.googleapis.com/v1");
	renewal.on("POST /token", ({ body }) => {
		const customer = readPass(body.refresh_token, "renewal");
		if (!customer) throw refuse("TOKEN_EXPIRED");
		// The renewal pass goes back unchanged, so its 30 days count from the sign-in and a
		// renewal doesn't extend them.
		return {
			access_token: issuePass(customer, "access", tokenLifetimeS),
			refresh_token: body.refresh_token,
			expires_in: `${tokenLifetimeS}`,
		};
	});

	services.push(accounts, renewal);
}

/** Makes an error in the form that the official client reads. */
function refuse(message: string): Failure {
	return new Failure(400, { error: { code: 400, message } });
}
