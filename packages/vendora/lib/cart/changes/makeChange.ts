import { CALLED_OFF, judge } from "../../core/requests/failures";
import { getUserId } from "../../core/signIn/user";
import type Cart from "../Cart";
import { afterFailedChange } from "../flow/failedChange";
import { readCart } from "../flow/findCart";

export interface Change<Answer> {
	send(): Promise<Answer>;
	/** Whether the cart has it, as it was last read. */
	isShown(): boolean;
}

export interface ChangeOptions {
	/** Whether to read the cart after a change that went well; who has more to change reads it then. */
	reloadCart?: boolean;
}

export interface Changed<Answer> {
	/** Missing when it got lost, and only the cart told that all went well. */
	answer?: Answer;
	/** Why the cart couldn't be read afterwards, if it couldn't. */
	unread?: unknown;
}

/**
 * Changes the cart and reads it again, whatever came of it. When nobody knows whether
 * the shop has done it, the cart tells, and it is sent once more only if it hasn't.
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
			// Whoever has come since has a cart of her own.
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

/** What went wrong stays wrapped: a request passes for a promise. */
async function tryToRead(cart: Cart): Promise<{ unread?: unknown }> {
	try {
		await readCart(cart);
		return {};
	} catch (unread) {
		return { unread };
	}
}
