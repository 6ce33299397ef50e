import { USER } from "../gateway/paths";
import type { Call } from "../http/call";
import type { NamesIn } from "../http/service";
import type { Sandbox } from "../sandbox";
import type { Customer } from "./Customer";

type Answer<Names extends string> = (
	customer: Customer,
	call: Call,
	params: Record<Names | "country", string>,
) => unknown;

/** Returns a function that adds endpoints below the path of a customer. Only this customer can call them. */
export function ownRecordsOf({ customers, gateway }: Sandbox) {
	return <Endpoint extends string>(
		endpoint: Endpoint,
		answer: Answer<NamesIn<Endpoint>>,
	): void => {
		const [method, path = ""] = endpoint.split(" ");
		gateway.on(`${method} ${USER}${path}`, (call, params) => {
			const caller = gateway.tokens.userOf(call.query.access_token);
			const customer = customers.open(params.user ?? "", caller);
			return answer(customer, call, params as Parameters<typeof answer>[2]);
		});
	};
}

/** Finds the customer in the path of a request, undefined for a guest. Throws when somebody else calls. */
export function ownerOf(
	{ customers, gateway }: Sandbox,
	{ query }: Call,
	user: string,
): Customer | undefined {
	if (user === "anonymous") return undefined;
	return customers.open(user, gateway.tokens.userOf(query.access_token));
}
