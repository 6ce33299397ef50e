import { pause } from "../../core/helpers/pause";
import {
	CANCELLED,
	type Failure,
	isOfShop,
	judge,
} from "../../core/requests/failures";
import { getUserId } from "../../core/signIn/user";
import type Cart from "../Cart";
import { afterFailedChange } from "../flow/failedChange";
import { LAG_MS, readCart } from "../flow/findCart";

export interface Change<Answer> {
	send(): Promise<Answer>;
	/** Whether the cart, as it was last read, has the change. */
	isShown(): boolean;
	/** Whether the change counts twice when it is sent twice, as an added product does. */
	addsUp?: boolean;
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

/** The pauses before the cart is read again after a gateway has given up: the shop may go on working for some seconds. */
const PAUSES_AT_WORK_MS = [1000, 2000, 3000];

/**
 * Sends a change of the cart, and reads the cart again, also after a failure. If it is unclear
 * whether the shop has made the change, it is sent again only when the cart doesn't show it.
 */
export async function makeChange<Answer>(
	cart: Cart,
	{ send, isShown, addsUp = false }: Change<Answer>,
	{ reloadCart = true }: ChangeOptions = {},
): Promise<Changed<Answer>> {
	const { owner } = cart;
	const user = getUserId();
	const wasShown = isShown();
	for (let isRepeated = false; ; isRepeated = true) {
		try {
			const answer = await send();
			if (!reloadCart) return { answer };
			return { answer, ...(await readUntil(cart, isShown, [LAG_MS])) };
		} catch (failure) {
			// Another user has another cart, which the change doesn't concern.
			if (getUserId() !== user) throw CANCELLED;
			const pauses = addsUp && mayBeAtWork(failure) ? PAUSES_AT_WORK_MS : [];
			const { unread } = await readUntil(cart, isShown, pauses);
			const isKnown = !unread && cart.owner === owner;
			const next = afterFailedChange({
				verdict: judge(failure),
				wasShown,
				isShown: isKnown ? isShown() : undefined,
				isRepeated,
			});
			if (next === "succeed") return {};
			if (next === "fail") throw failure;
		}
	}
}

/**
 * Reads the cart in its turn, and once more if it doesn't show what it should: the answer can be
 * older than the last change.
 */
export async function readTwice(
	cart: Cart,
	isShown: () => boolean,
): Promise<void> {
	const { unread } = await cart.turns.take(() =>
		readUntil(cart, isShown, [LAG_MS]),
	);
	if (unread) throw unread;
}

/** Reads the cart, and again after each pause while it doesn't show the change. */
async function readUntil(
	cart: Cart,
	isShown: () => boolean,
	pausesMs: number[],
): Promise<{ unread?: unknown }> {
	let outcome = await tryToRead(cart);
	for (const ms of pausesMs) {
		if (outcome.unread || isShown()) break;
		await pause(ms);
		outcome = await tryToRead(cart);
	}
	return outcome;
}

/** Returns the failure inside a record. A failed request has a `then` itself, so a promise would wait for it. */
async function tryToRead(cart: Cart): Promise<{ unread?: unknown }> {
	try {
		await readCart(cart);
		return {};
	} catch (unread) {
		return { unread };
	}
}

/** Whether a gateway has answered, while the shop may still work on the request. */
function mayBeAtWork(failure: unknown): boolean {
	const { status = 0 }: Failure = Object(failure);
	return status >= 500 && !isOfShop(failure);
}
