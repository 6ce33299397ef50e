/*
 * Issues an anonymous token once the request body has been checked for `client_credentials`.
 */
import type { Sandbox } from "../sandbox";

export default function guestToken({ gateway }: Sandbox): void {
	gateway.on("POST /auth/anonymous_token", ({ body }) => {
		gateway.checkTokenRequest(body, "client_credentials");
		return gateway.tokens.issue("anonymous");
	});
}
