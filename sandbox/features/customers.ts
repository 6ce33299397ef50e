import type { Sandbox } from "../sandbox";

/** The records of the customers, each open to its owner alone. */
export default function customers({ customers, gateway }: Sandbox): void {
	gateway.on(
		"GET /brands/:brand/countries/:country/users/:email",
		({ query }, { email }) => {
			const caller = gateway.tokens.userOf(query.access_token);
			return { user: customers.open(email, caller).record };
		},
	);
}
