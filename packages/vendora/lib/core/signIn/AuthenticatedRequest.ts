import { $ } from "modelbase";
import type { Abortable } from "netloom";
import { l } from "../country/localizations";
import {
	BAD_GATEWAY,
	CANCELLED,
	type Failure,
	isOfShop,
	isRefused,
	judge,
	NOT_FOUND,
	UNAUTHORIZED,
	UPGRADE_REQUIRED,
	WAY_FOUND_MS,
} from "../requests/failures";
import type HybrisAuth from "./HybrisAuth";

export interface Handlers {
	success(...answer: unknown[]): void;
	error(failure: Failure): void;
}

interface RequestKind {
	/** Whether the answer belongs to the customer alone. */
	isPersonal?: boolean;
	/** Whether it changes nothing, so that it can be sent again after any failure. */
	isRead?: boolean;
	/**
	 * Whether it removes a record. It succeeds, too, when the record is gone already: it was removed on
	 * another device, or by a request whose answer got lost.
	 */
	isRemoval?: boolean;
}

/**
 * One request with the token of a customer or a guest.
 *
 * - The shop refuses the token: the request is sent once more with a new one. That is safe for
 *   changes, too, because a refused request did nothing.
 * - The shop refuses the new token, or gives none: the customer is signed out. A personal
 *   request fails then; any other one is sent as a guest.
 * - A 404 that isn't surely the shop's own: a gateway that has lost its way also answers so. After a
 *   moment the app asks for a guest's token, to see whether the way is found, and then sends the
 *   request once more. A second 404 is true.
 * - The customer signs out meanwhile: the answer to a personal request is dropped.
 * - A read with the token of the last run fails without a status, twice: it is sent with a new
 *   token, since many gateways hide their errors from web pages, also a refused token. But a
 *   refresh token works once, and a customer whose renewal gets no answer is signed out. So after
 *   each failure the app asks for a guest's token, to see whether the shop can be reached.
 */
export default class AuthenticatedRequest {
	/** Settles with the request. `abort` cancels it. */
	readonly promise: JQuery.Promise<unknown> & Pick<Abortable, "abort">;

	#auth: HybrisAuth;
	#send: (token: string, handlers: Handlers) => Abortable;
	#userId: string | undefined;
	#isCustomer: boolean;
	/** Whether the answer belongs to the customer alone. */
	#isPersonal: boolean;
	#isRead: boolean;
	#isRemoval: boolean;
	#outcome = $.Deferred<unknown>();
	#running: Abortable | undefined;
	#isSecondTry = false;
	/** Whether the request was answered with a 404 before. */
	#isMissed = false;
	/** Whether the request has failed without a status before. */
	#isInDoubt = false;

	constructor(
		auth: HybrisAuth,
		send: (token: string, handlers: Handlers) => Abortable,
		{ isPersonal = false, isRead = false, isRemoval = false }: RequestKind = {},
	) {
		this.#auth = auth;
		this.#send = send;
		this.#userId = auth.userId;
		this.#isCustomer = auth.isLoggedIn();
		this.#isPersonal = isPersonal && this.#isCustomer;
		this.#isRead = isRead;
		this.#isRemoval = isRemoval;
		this.promise = this.#outcome.promise({ abort: () => this.#abort() });
		this.#start();
	}

	#start(): void {
		this.#auth.getToken((error, token) => {
			if (this.#outcome.state() !== "pending") return;
			if (token) this.#run(token);
			else this.#onNoToken(error as Failure);
		});
	}

	#run(token: string): void {
		this.#running = this.#send(token, {
			success: (...answer) => {
				this.#auth.acceptToken(token);
				if (this.#isPersonal && !this.#isSameUser())
					this.#outcome.reject(CANCELLED);
				else this.#outcome.resolve(...answer);
			},
			error: (failure) => {
				this.#running = undefined;
				if (isRefused(failure, [UNAUTHORIZED])) this.#onRefused(failure, token);
				else if (failure.status === 0) this.#onNoStatus(failure, token);
				else if (failure.status === NOT_FOUND) this.#onNotFound(failure);
				else this.#outcome.reject(failure);
			},
		});
	}

	#onNotFound(failure: Failure): void {
		if (!this.#isMissed && !isOfShop(failure)) {
			this.#isMissed = true;
			setTimeout(() => this.#findWay(failure), WAY_FOUND_MS);
		} else if (this.#isRemoval) this.#outcome.resolve({});
		else this.#outcome.reject(failure);
	}

	/** Without a way to the shop, the 404 says nothing about the record. It counts as a bad gateway. */
	#findWay(failure: Failure): void {
		this.#auth.findWay((isFound) => {
			if (isFound) this.#start();
			else this.#outcome.reject({ ...failure, status: BAD_GATEWAY });
		});
	}

	#onNoStatus(failure: Failure, token: string): void {
		const mayBeRefusal =
			this.#isRead &&
			judge(failure) === "unclear" &&
			navigator.onLine &&
			this.#auth.isUntried(token);
		if (!mayBeRefusal) {
			this.#outcome.reject(failure);
			return;
		}
		this.#auth.findWay((isFound) => {
			if (!isFound || !this.#isSameUser()) {
				this.#outcome.reject(failure);
				return;
			}
			if (this.#isInDoubt) this.#auth.expireToken(token);
			this.#isInDoubt = true;
			this.#start();
		});
	}

	/** A request that still waits for its token has nothing to abort, and just fails. */
	#abort(): void {
		if (this.#running) this.#running.abort();
		else this.#outcome.reject(CANCELLED);
	}

	#onRefused(failure: Failure, token: string): void {
		this.#auth.expireToken(token);
		if (!this.#isSecondTry && this.#isSameUser()) {
			this.#isSecondTry = true;
			this.#start();
			return;
		}
		this.#endSession(failure);
	}

	/** A failure without a status isn't an answer of the shop: the phone itself can't renew the token. */
	#onNoToken(failure: Failure): void {
		const { status } = failure;
		const isRefusal =
			judge(failure) === "refused" && status !== UPGRADE_REQUIRED;
		if (status === undefined || isRefusal) this.#endSession(failure);
		else this.#outcome.reject(failure);
	}

	/** Signs the customer out, once for all requests that were refused together. */
	#endSession(failure: Failure): void {
		if (!this.#isCustomer) {
			this.#outcome.reject(failure);
			return;
		}
		if (this.#auth.isLoggedIn() && this.#isSameUser()) this.#auth.endSession();
		if (!this.#isPersonal) {
			const { promise } = new AuthenticatedRequest(this.#auth, this.#send);
			this.#running = promise;
			promise.done(this.#outcome.resolve).fail(this.#outcome.reject);
			return;
		}
		const error = new Error(l("SIGNIN->SESSION_ENDED"));
		const { status } = failure;
		this.#outcome.reject(Object.assign(error, { status }));
	}

	#isSameUser(): boolean {
		return this.#auth.userId === this.#userId;
	}
}
