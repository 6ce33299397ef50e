import type { Abortable } from "netloom";
import { l } from "../country/localizations";
import ajax, { type RequestError } from "../requests/ajax";
import {
	BAD_GATEWAY,
	NOT_FOUND,
	UNAUTHORIZED,
	WAY_FOUND_MS,
} from "../requests/failures";
import Auth, { type AuthOptions } from "./Auth";

export interface TokenAnswer {
	access_token?: string;
	refresh_token?: string;
	/** How long the token is valid; `expireMeasure` says in which unit. */
	expires_in?: number;
}

export type TokenCallback = (error: unknown, token?: string) => void;

export interface GuestAuthOptions extends AuthOptions {
	/** The app's id and secret for the gateway. */
	clientId: string;
	secret: string;
	anonymousTokenUrl?: string | (() => string);
	/** The unit of `expires_in`. */
	expireMeasure?: keyof typeof UNITS_MS;
}

/** The type of the request for a guest's token. */
const GUESTS = "client_credentials";

const UNITS_MS = { milliseconds: 1, seconds: 1000 };

/** Gives guests a token, which isn't stored. */
export default class GuestAuth extends Auth {
	clientId: string;
	secret: string;
	anonymousTokenUrl: string | (() => string);
	expireMeasure: keyof typeof UNITS_MS;

	anonymousToken: string | undefined;
	anonymousTokenExpiresIn: Date | undefined;
	anonymousLoginCallbacks: TokenCallback[] = [];
	anonymousLoginFetching = false;
	/** The failure of a request without a callback. The next caller gets it. */
	unheardFailure: RequestError | undefined;

	constructor(options: GuestAuthOptions) {
		super(options);
		const { clientId, secret, anonymousTokenUrl, expireMeasure } = options;
		if (!clientId) throw new Error("HybrisAuth.clientId is required");
		if (!secret) throw new Error("HybrisAuth.secret is required");
		this.clientId = clientId;
		this.secret = secret;
		this.anonymousTokenUrl = anonymousTokenUrl ?? "/tokens";
		this.expireMeasure = expireMeasure ?? "milliseconds";
	}

	/**
	 * Gives a guest's token. Callers share one request. Without a callback the token is only
	 * asked for, so that it is there when the first request needs it.
	 */
	anonymousLogin(done?: TokenCallback): void {
		const token = this.getGuestToken();
		if (token) {
			if (done) setTimeout(() => done(null, token));
			return;
		}
		if (done) this.anonymousLoginCallbacks.push(done);
		if (this.anonymousLoginFetching) return;
		this.anonymousLoginFetching = true;
		const { anonymousTokenUrl, unheardFailure } = this;
		if (unheardFailure) {
			this.unheardFailure = undefined;
			setTimeout(() => this.endAnonymousLogin(unheardFailure));
			return;
		}
		this.requestToken(
			typeof anonymousTokenUrl === "function"
				? anonymousTokenUrl()
				: anonymousTokenUrl,
			{ grant_type: GUESTS },
			"auth:anonymous",
			(error, answer) => this.endAnonymousLogin(error, answer),
		);
	}

	/**
	 * Asks for a new guest's token, to see whether the gateway finds its way to the shop. An answer
	 * without a status or with a 404 can also come from a gateway that has lost it.
	 */
	findWay(done: (isFound: boolean) => void): void {
		this.anonymousToken = undefined;
		this.anonymousLogin((error) => done(!error));
	}

	private endAnonymousLogin(
		error: RequestError | null,
		answer?: TokenAnswer,
	): void {
		this.anonymousLoginFetching = false;
		if (answer) {
			this.anonymousToken = answer.access_token;
			this.anonymousTokenExpiresIn = this.toExpiry(answer);
		}
		const callbacks = this.anonymousLoginCallbacks.splice(0);
		if (error && callbacks.length === 0) this.unheardFailure = error;
		answerAll(callbacks, error, answer?.access_token);
	}

	/** The token that the app has, unless it has expired or a new one is being fetched. */
	protected getGuestToken(): string | undefined {
		const { anonymousToken, anonymousTokenExpiresIn: expiry } = this;
		const isLeft = this.anonymousLoginFetching || this.isExpired(expiry);
		return isLeft ? undefined : anonymousToken;
	}

	/** A token without an expiry is valid until the shop refuses it. */
	isExpired(instant: Date | undefined): boolean {
		return instant !== undefined && instant.getTime() < Date.now();
	}

	addXhrToNetwork(label: string, request: Abortable): void {
		this.network?.add(label, request, { abortNewRequests: true });
	}

	/**
	 * Callers never get a 404: they would take it for the answer to their own request, and believe
	 * that the record is gone. A gateway that has lost its way answers 404, so the token is asked
	 * for again after a moment. If the shop has a token for guests then, a second 404 refuses the
	 * customer.
	 */
	protected requestToken(
		url: string,
		fields: Record<string, string | undefined>,
		label: string | undefined,
		done: (error: RequestError | null, answer?: TokenAnswer) => void,
		isMissed = false,
	): void {
		const isGuests = fields.grant_type === GUESTS;
		const request = ajax<TokenAnswer | null>(
			url,
			{ client_id: this.clientId, client_secret: this.secret, ...fields },
			{ contentType: "application/x-www-form-urlencoded" },
			(error, answer) => {
				const again = () => this.requestToken(url, fields, label, done, true);
				if (error?.status === NOT_FOUND) {
					const fail = (status: number) =>
						done(Object.assign(error, { status }));
					const goOn = (isFound: boolean) =>
						isFound ? again() : fail(BAD_GATEWAY);
					if (isMissed) fail(isGuests ? BAD_GATEWAY : UNAUTHORIZED);
					else if (isGuests) setTimeout(again, WAY_FOUND_MS);
					else setTimeout(() => this.findWay(goOn), WAY_FOUND_MS);
				} else if (error) done(error);
				else if (answer?.access_token) done(null, answer);
				else
					done(
						Object.assign(new Error(l("SERVER_ERROR->UNKNOWN_ERROR")), {
							status: 200,
						}),
					);
			},
		);
		if (label) this.addXhrToNetwork(label, request);
	}

	protected toExpiry({ expires_in }: TokenAnswer): Date | undefined {
		const lifetimeMs =
			Number(expires_in ?? Number.NaN) * UNITS_MS[this.expireMeasure];
		const expiry = new Date(Date.now() + lifetimeMs);
		return Number.isNaN(expiry.getTime()) ? undefined : expiry;
	}
}

/** Calls all of them, also when one of them throws. */
export function answerAll(
	callbacks: TokenCallback[],
	error: unknown,
	token?: string,
): void {
	for (const callback of callbacks) {
		try {
			callback(error, token);
		} catch (mistake) {
			reportError(mistake);
		}
	}
}
