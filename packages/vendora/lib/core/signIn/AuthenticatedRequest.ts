import { $ } from "modelbase";
import type { Abortable } from "netloom";
import type HybrisAuth from "./HybrisAuth";

/** A failed request, or why there is no token for it. */
export interface Failure {
	status?: number;
	statusText?: string;
}

export interface Handlers {
	success(...answer: unknown[]): void;
	error(failure: Failure): void;
}

const UNAUTHORIZED = 401;

/** How the back end turns a renewal down. Other answers tell of a bad line or day. */
const REFUSALS = [400, UNAUTHORIZED, 403];

/**
 * One request, from the wait for its token to its answer. A token that the back end
 * refuses before its time is replaced once. Then a request that only reads is sent
 * again; a change isn't, since the back end may have made it before it refused. A
 * customer whom it refuses altogether is signed out before the caller hears of it.
 */
export default class AuthenticatedRequest {
	/** To wait for the end of the request, or to bring it about. */
	readonly promise: JQuery.Promise<unknown> & Pick<Abortable, "abort">;

	#auth: HybrisAuth;
	#send: (token: string, handlers: Handlers) => Abortable;
	#isRepeatable: boolean;
	#userId: string | undefined;
	#outcome = $.Deferred<unknown>();
	#running: Abortable | undefined;
	/** The first answer that refused the token. */
	#refusal: Failure | undefined;

	constructor(
		auth: HybrisAuth,
		send: (token: string, handlers: Handlers) => Abortable,
		{ isRepeatable }: { isRepeatable: boolean },
	) {
		this.#auth = auth;
		this.#send = send;
		this.#isRepeatable = isRepeatable;
		this.#userId = auth.userId;
		this.promise = this.#outcome.promise({ abort: () => this.#abort() });
		this.#start();
	}

	#start(): void {
		this.#auth.getToken((error, token) => {
			if (this.#outcome.state() !== "pending") return;
			if (!token) this.#onNoToken(error as Failure);
			else if (this.#refusal && !this.#isRepeatable)
				this.#outcome.reject(this.#refusal);
			else this.#run(token);
		});
	}

	#run(token: string): void {
		this.#running = this.#send(token, {
			success: (...answer) => this.#outcome.resolve(...answer),
			error: (failure) => {
				if (failure.status === UNAUTHORIZED) this.#onRefused(failure, token);
				else this.#outcome.reject(failure);
			},
		});
	}

	/** While the request waits for its token, nothing runs yet. */
	#abort(): void {
		if (this.#running) this.#running.abort();
		else this.#outcome.reject({ status: 0, statusText: "abort" });
	}

	#onRefused(failure: Failure, token: string): void {
		this.#running = undefined;
		this.#auth.expireToken(token);
		if (!this.#refusal && this.#isSameUser()) {
			this.#refusal = failure;
			this.#start();
			return;
		}
		this.#signOut();
		this.#outcome.reject(failure);
	}

	/** A renewal that fails without a word from the back end has no hope either. */
	#onNoToken(failure: Failure): void {
		const { status } = failure;
		if (status === undefined || REFUSALS.includes(status)) this.#signOut();
		this.#outcome.reject(failure);
	}

	/** Once for all requests that were refused together, and never for a guest. */
	#signOut(): void {
		if (this.#auth.isLoggedIn() && this.#isSameUser()) this.#auth.logout();
	}

	#isSameUser(): boolean {
		return this.#auth.userId === this.#userId;
	}
}
