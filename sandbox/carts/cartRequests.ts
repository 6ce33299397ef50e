import { ownerOf } from "../customers/ownRecords";
import { refusal } from "../customers/refuse";
import { USER } from "../gateway/paths";
import type { Call } from "../http/call";
import type { NamesIn } from "../http/service";
import type { Sandbox } from "../sandbox";
import type { Cart } from "./Cart";

const GONE = {
	en: "This cart is no longer there",
	it: "Questo carrello non c'è più",
	es: "Esta cesta ya no existe",
};

type Answer<Names extends string> = (
	cart: Cart,
	call: Call,
	params: Record<Names, string>,
) => unknown;

/** Returns a function that adds endpoints below the path of a cart. Only its owner can call them. */
export function cartRequestsOf(sandbox: Sandbox) {
	return <Endpoint extends string>(
		endpoint: Endpoint,
		answer: Answer<NamesIn<Endpoint>>,
	): void => {
		const [method, path = ""] = endpoint.split(" ");
		sandbox.gateway.on(
			`${method} ${USER}/carts/:cart${path}`,
			(call, params) => {
				const { user = "", country = "", cart: id } = params;
				// A guest has no account: the cart is then found by its guid.
				const owner = ownerOf(sandbox, call, user)?.record.email;
				const cart = sandbox.carts.find(id, country.toLowerCase(), owner);
				if (!cart) throw gone(call);
				return answer(cart, call, params as Parameters<typeof answer>[2]);
			},
		);
	};
}

export function gone(call: Call) {
	return refusal(call, 404, {
		type: "CartError",
		reason: "notFound",
		subject: "cart",
		message: GONE,
	});
}
