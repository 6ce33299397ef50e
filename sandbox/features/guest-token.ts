import { Refusal } from "../http/failure";
import type { Sandbox } from "../sandbox";

export default function guestToken({ gateway }: Sandbox): void {
	gateway.on("POST /auth/anonymous_token", ({ body }) => {
		if (body.grant_type !== "client_credentials")
			throw new Refusal(400, {
				type: "UnsupportedGrantTypeError",
				reason: "invalid",
				message: "A guest's grant type is client_credentials",
				subject: "grant_type",
			});
		if (!gateway.isClient(body.client_id, body.client_secret))
			throw new Refusal(401, {
				type: "InvalidClientError",
				reason: "invalid",
				message: "The client's id or secret is wrong",
				subject: "client_id",
			});
		return gateway.tokens.issue("anonymous");
	});
}
