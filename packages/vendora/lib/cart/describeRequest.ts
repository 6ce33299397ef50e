import { CANCELLED } from "../core/requests/failures";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { getUserId } from "../core/signIn/user";
import type Cart from "./Cart";

type Options = SyncOptions & {
	/** True to apply the loyalty discount of `value`, false to take it back. */
	useFidelityDiscount?: boolean;
	value?: number;
};

/** Returns the options for a request of the cart itself, with the URL and the body. */
export function describeRequest(
	cart: Cart,
	method: SyncMethod,
	options: Options,
): Options {
	const own = { ...options, ...dropForeignAnswer(options) };
	if (method === "create") return { ...own, attrs: {} };
	switch (options.customAction) {
		case "repairPaymentAddress":
			return { ...own, url: `${cart.url()}/checkout/repairPaymentAddress` };
		case "migrate": {
			const { anonymousCartGuid, guid } = cart.attributes;
			const attrs = {
				guid_anonymous_cart: anonymousCartGuid,
				guid_logged_cart: guid,
			};
			return { ...own, url: cart.url(true), attrs };
		}
		case "useFidelityDiscount": {
			const { useFidelityDiscount: use, value } = options;
			const attrs = { use, value };
			return { ...own, url: `${cart.url()}/use_fidelity_discount`, attrs };
		}
		default:
			return own;
	}
}

/** Turns the answer into a failure when the user has changed since the request. */
function dropForeignAnswer({ success, error }: Options): Options {
	const user = getUserId();
	return {
		success: (...answer) => {
			if (getUserId() === user) success?.(...answer);
			else error?.(CANCELLED);
		},
	};
}
