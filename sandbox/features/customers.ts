import { Refusal } from "../http/failure";
import type { Sandbox } from "../sandbox";

/** The records of the customers, each open to its owner alone. */
export default function customers({ customers, gateway }: Sandbox): void {
	gateway.on(
		"GET /brands/:brand/countries/:country/users/:email",
		({ query }, { email }) => {
			const customer = customers.find(email);
			const caller = gateway.tokens.userOf(query.access_token);
			if (!customer || customer.record.email !== caller)
				throw new Refusal(403, {
					type: "ForbiddenError",
					reason: "invalid",
					message: "Only the customer may read this record",
					subject: "email",
				});
			return { user: customer.record };
		},
	);
}
