import { CALLED_OFF, judge } from "../../core/requests/failures";
import { getUserId } from "../../core/signIn/user";
import type Cart from "../Cart";
import { afterFailedChange } from "../flow/failedChange";
import { readCart } from "../flow/findCart";

export interface Change<Answer> {
	send(): Promise<Answer>;
	/** Whether the cart, as it was last read, has the change. */
	isShown(): boolean;
}

export interface ChangeOptions {
	/** Whether to read the cart after a successful change. A caller with more changes to send reads it after the last one. */
	reloadCart?: boolean;
}

export interface Changed<Answer> {
	/** The shop's answer. It is missing when it got lost, and only the cart shows that the change was made. */
	answer?: Answer;
	/** The failure, if the cart couldn't be read afterwards. */
	unread?: unknown;
}

/**
 * Sends a change of the cart, and reads the cart again, also after a failure. If it is unclear
 * whether the shop has made the change, the cart tells: only a change that it lacks is sent again.
 */
export async function makeChange<Answer>(
	cart: Cart,
	{ send, isShown }: Change<Answer>,
	{ reloadCart = true }: ChangeOptions = {},
): Promise<Changed<Answer>> {
	const { owner } = cart;
	const user = getUserId();
	for (let isRepeated = false; ; isRepeated = true) {
		try {
			const answer = await send();
			return { answer, ...(reloadCart && (await tryToRead(cart))) };
		} catch (failure) {
			// Another user has another cart, which the change doesn't concern.
			if (getUserId() !== user) throw CALLED_OFF;
			const { unread } = await tryToRead(cart);
			const isKnown = !unread && cart.owner === owner;
			const next = afterFailedChange({
				verdict: judge(failure),
				isShown: isKnown ? isShown() : undefined,
				isRepeated,
			});
			if (next === "succeed") return {};
			if (next === "fail") throw failure;
		}
	}
}

/** Returns the failure inside a record: a bare failed request has a `then`, so a promise would wait for it. */
async function tryToRead(cart: Cart): Promise<{ unread?: unknown }> {
	try {
		await readCart(cart);
		return {};
	} catch (unread) {
		return { unread };
	}
}
