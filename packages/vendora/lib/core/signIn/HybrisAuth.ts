import type { Context } from "ambientbox";
import { loadSecrets } from "platform/secureStore";
import type { Middleware } from "routeworks";
import { getLanguage } from "../country/currentLanguage";
import { l } from "../country/localizations";
import { restartApp } from "../device/restartApp";
import { type Optional, readOptional } from "../helpers/readOptional";
import ajax, { type RequestError } from "../requests/ajax";
import {
	CANCELLED,
	isRefused,
	readMessage,
	readPlainText,
	UNAUTHORIZED,
} from "../requests/failures";
import { withQuery } from "../requests/withQuery";
import type { LoginCallback } from "./CustomerAuth";
import { answerAll, type TokenCallback } from "./GuestAuth";
import SocialAuth, { type SocialAuthOptions } from "./SocialAuth";
import { readSignIn, signInKeys, writeSignIn } from "./signInRecords";

declare module "ambientbox" {
	interface Context {
		/** Knows whether a customer or a guest uses the app, and has the token for requests. */
		auth: HybrisAuth;
	}
}

export interface Credentials {
	username?: string;
	password?: string;
}

interface HybrisAuthOptions extends SocialAuthOptions {
	refreshTokenUrl?: string;
}

interface LogoutOptions {
	/** Whether to raise no "logout". */
	silent?: boolean;
	/** Whether the shop has ended the session, and not the customer. */
	isSessionLost?: boolean;
}

/**
 * Signs customers in to the shop, and renews their token. Raises "login" (user, token),
 * "logout" (user), "refresh" (token) and "fetched" (user).
 */
export default class HybrisAuth extends SocialAuth {
	refreshTokenUrl: string;
	refreshHybrisCallbacks: TokenCallback[] = [];
	refreshHybrisTokenFetching = false;
	/** The customer's token of the last run, until the shop has accepted it. */
	#untriedToken = this.authToken;
	/** Whether the last session was ended by the shop, and not by the customer. */
	isSessionLost = false;

	constructor(options: HybrisAuthOptions) {
		super(options);
		this.refreshTokenUrl = options.refreshTokenUrl ?? "/tokens/refresh";
	}

	override login(
		{ username, password }: Credentials,
		done: LoginCallback,
		silent = false,
	): void {
		this.loginType = "HYBRIS";
		if (!username || !password) {
			const missing = username ? "Password" : "Username";
			done(new Error(`${missing} is required`));
			return;
		}
		this.requestToken(
			`${this.tokenUrl}&lang=${getLanguage()}`,
			{ username, password, grant_type: "password" },
			"auth:login",
			(error, answer) => {
				if (!answer) {
					done(explain(error));
					return;
				}
				this.userId = username;
				this.pkConsumer = undefined;
				this.completeLogin(answer, done, silent);
			},
		);
	}

	/** Says whether name and password are right, without signing the customer in. */
	checkPassword(
		{ username, password }: Credentials,
		done: (isRight: boolean) => void,
	): void {
		this.requestToken(
			`${this.tokenUrl}&lang=${getLanguage()}`,
			{ username, password, grant_type: "password" },
			"auth:check",
			(_error, answer) => done(answer !== undefined),
		);
	}

	/** Signs the customer out. The guest's token stays. */
	override logout(...args: Optional<LogoutOptions, () => void>) {
		const [options = {}, done] = readOptional(args);
		const { silent = false, isSessionLost = false } = options;
		const { user, settings, cache } = this.context;
		const { loginType } = this;
		writeSignIn({});
		Object.assign(this, readSignIn());
		settings.remove("user_temp_password");
		cache.set("check-temp-password", false);
		delete this.context.user;

		this.isSessionLost = isSessionLost;
		if (!silent) this.trigger("logout", user);
		if (loginType === "FACEBOOK") this.facebookLogout();
		if (loginType === "GOOGLEPLUS") this.googleLogout();
		done();
		return this;
	}

	/** Signs the customer out because the shop has ended the session, and shows a message about it. */
	endSession(): void {
		this.logout({ isSessionLost: true });
		this.context.pubsub.trigger("error", l("SIGNIN->SESSION_ENDED"));
	}

	/** Renews the customer's token, through the social network if the customer signed in with one. */
	refresh(done: TokenCallback): void {
		const finish: TokenCallback = (error, token) => {
			this.trigger("refresh", token);
			done(error, token);
		};
		switch (this.loginType) {
			case "HYBRIS":
				this.refreshHybrisToken(finish);
				break;
			case "FACEBOOK":
				this.refreshFacebookToken(finish);
				break;
			case "GOOGLEPLUS":
				this.refreshGoogleToken(finish);
				break;
			default:
				setTimeout(() => finish(new Error("Unknown kind of sign-in")));
		}
	}

	/** Callers share one renewal. */
	refreshHybrisToken(done: TokenCallback): void {
		this.refreshHybrisCallbacks.push(done);
		if (this.refreshHybrisTokenFetching) return;
		this.refreshHybrisTokenFetching = true;
		const { refreshToken } = this;
		this.requestToken(
			this.refreshTokenUrl,
			{ grant_type: "refresh_token", refresh_token: refreshToken },
			"auth:refresh",
			(error, answer) => {
				this.refreshHybrisTokenFetching = false;
				const callbacks = this.refreshHybrisCallbacks.splice(0);
				if (this.refreshToken !== refreshToken) {
					// The customer has signed out in the meantime, and stays signed out.
					answerAll(callbacks, CANCELLED);
					return;
				}
				if (answer) {
					// A service that gives no new refresh token goes on taking the old one.
					const { refresh_token = refreshToken } = answer;
					this.saveResponse({ ...answer, refresh_token });
				}
				answerAll(callbacks, error, answer?.access_token);
			},
		);
	}

	/**
	 * Gives the token for a request: the customer's, renewed if it has expired, or a guest's. If
	 * the app has a valid token, `done` is called before this returns.
	 */
	getToken(done: TokenCallback): void {
		const token = this.authToken || this.getGuestToken();
		if (this.shouldRefreshToken()) this.refresh(done);
		else if (token) done(null, token);
		else this.anonymousLogin(done);
	}

	/** Whether the token comes from the last run, and no request with it has succeeded yet. */
	isUntried(token: string): boolean {
		return token === this.#untriedToken;
	}

	/** Notes that a request with the token has succeeded. */
	acceptToken(token: string): void {
		if (token === this.#untriedToken) this.#untriedToken = undefined;
	}

	/** Marks a token that the shop has refused, so that the next request gets a new one. */
	expireToken(token: string): void {
		if (token === this.anonymousToken) this.anonymousToken = undefined;
		if (token === this.authToken) this.authTokenExpiresIn = new Date(0);
	}

	/**
	 * Sends a request with the token that the app has; a guest may have none. When the shop
	 * refuses a customer's token, it is renewed and the request is sent once more.
	 */
	ajax<Answer>(
		url: string,
		data?: Record<string, unknown>,
		options: JQueryAjaxSettings = {},
		done: (error: unknown, answer?: Answer) => void = () => {},
	): void {
		if (!url) throw new Error("Url not defined for ajax request");
		const send = (token = "", isRenewed = false) => {
			const address = withQuery(url, { access_token: token });
			const fields = data && { ...data, access_token: token };
			const request = ajax<Answer>(
				address,
				fields,
				options,
				(error, answer) => {
					const isExpired = error && isRefused(error, [UNAUTHORIZED]);
					if (isExpired && !isRenewed && token === this.authToken) {
						this.expireToken(token);
						renew();
					} else done(error, answer);
				},
			);
			if (options.network) this.addXhrToNetwork(options.network, request);
		};
		const renew = () =>
			this.refresh((error, token) => {
				if (error) done(error);
				else send(token, true);
			});
		if (this.shouldRefreshToken()) renew();
		else send(this.authToken ?? this.anonymousToken);
	}

	/** The boot step that installs the service, after the key store with the last sign-in was read. */
	static override middleware(
		options: Omit<HybrisAuthOptions, "context">,
	): Middleware {
		return (context, next) => {
			if (context.auth) throw new Error("context.auth already defined");
			loadSecrets(signInKeys, (isComplete) => {
				context.auth = new HybrisAuth({ ...options, context });
				if (!isComplete) readAgainAtResume(context);
				next();
			});
		};
	}

	/** A route step that lets only a signed-in customer pass. */
	static ensureAuthenticated(url?: string): Middleware {
		return ({ auth, page }, next) => {
			if (auth.isLoggedIn()) next();
			else page.navigate(url ?? auth.redirectUrl, { trigger: true });
		};
	}
}

/** The shop needn't say why it refuses a sign-in. Then the name or the password is wrong. */
function explain(error: RequestError | null): unknown {
	const isRefusal = error && isRefused(error, [400, UNAUTHORIZED]);
	const text =
		error instanceof Error ? readPlainText(error) : readMessage(error);
	if (!isRefusal || text) return error;
	return new Error(l("SERVER_ERROR->BAD_CREDENTIALS"));
}

/**
 * While the phone is locked, the app may be unable to read the stored sign-in. A push message can
 * start the app at such a time. The customer then counts as a guest until the app comes to the
 * front, and is signed in after a restart.
 */
function readAgainAtResume(context: Context): void {
	context.pubsub.once("resume", () => {
		if (context.auth.isLoggedIn()) return;
		loadSecrets(signInKeys, (isComplete) => {
			if (readSignIn().authToken) restartApp();
			else if (!isComplete) readAgainAtResume(context);
		});
	});
}
