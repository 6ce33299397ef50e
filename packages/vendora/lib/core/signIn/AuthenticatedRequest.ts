import { $ } from "modelbase";
import type { Abortable } from "netloom";
import { l } from "../country/localizations";
import {
	CALLED_OFF,
	type Failure,
	isRefused,
	UNAUTHORIZED,
} from "../requests/failures";
import type HybrisAuth from "./HybrisAuth";

export interface Handlers {
	success(...answer: unknown[]): void;
	error(failure: Failure): void;
}

/** How the back end turns a renewal down. Other answers tell of a bad line or day. */
const RENEWAL_REFUSALS = [400, UNAUTHORIZED, 403];

/**
 * One request, from the wait for its token to its answer. A token that the back end
 * refuses before its time is replaced once, and the request is sent again: what was
 * refused wasn't done. A customer whom the back end refuses altogether is signed out
 * before the caller hears of it, and what isn't hers alone is asked for as a guest. What
 * is hers reaches nobody once she has signed out.
 */
export default class AuthenticatedRequest {
	/** To wait for the end of the request, or to bring it about. */
	readonly promise: JQuery.Promise<unknown> & Pick<Abortable, "abort">;

	#auth: HybrisAuth;
	#send: (token: string, handlers: Handlers) => Abortable;
	#userId: string | undefined;
	#isCustomer: boolean;
	/** Whether it is about what belongs to the customer alone. */
	#isPersonal: boolean;
	#outcome = $.Deferred<unknown>();
	#running: Abortable | undefined;
	#isSecondTry = false;

	constructor(
		auth: HybrisAuth,
		send: (token: string, handlers: Handlers) => Abortable,
		isPersonal = false,
	) {
		this.#auth = auth;
		this.#send = send;
		this.#userId = auth.userId;
		this.#isCustomer = auth.isLoggedIn();
		this.#isPersonal = isPersonal && this.#isCustomer;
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
				if (this.#isPersonal && !this.#isSameUser())
					this.#outcome.reject(CALLED_OFF);
				else this.#outcome.resolve(...answer);
			},
			error: (failure) => {
				if (isRefused(failure, [UNAUTHORIZED])) this.#onRefused(failure, token);
				else this.#outcome.reject(failure);
			},
		});
	}

	/** While the request waits for its token, nothing runs yet. */
	#abort(): void {
		if (this.#running) this.#running.abort();
		else this.#outcome.reject(CALLED_OFF);
	}

	#onRefused(failure: Failure, token: string): void {
		this.#running = undefined;
		this.#auth.expireToken(token);
		if (!this.#isSecondTry && this.#isSameUser()) {
			this.#isSecondTry = true;
			this.#start();
			return;
		}
		this.#endSession(failure);
	}

	/** A renewal that fails without a word from the back end has no hope either. */
	#onNoToken(failure: Failure): void {
		const isHopeless = failure.status === undefined;
		if (isHopeless || isRefused(failure, RENEWAL_REFUSALS))
			this.#endSession(failure);
		else this.#outcome.reject(failure);
	}

	/** Once for all requests that were refused together, and never for a guest. */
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
		this.#outcome.reject(Object.assign(error, { status: failure.status }));
	}

	#isSameUser(): boolean {
		return this.#auth.userId === this.#userId;
	}
}
