import type { Context } from "ambientbox";
import { Emitter, Model } from "modelbase";
import type { Middleware } from "routeworks";
import ajax from "../requests/ajax";

export interface AuthOptions {
	context: Context;
	/** The page that a signed-out customer is sent to. */
	redirectUrl?: string;
	loginUrl?: string;
	logoutUrl?: string;
}

/** Gets an error, or the results of the sign-in. */
type AuthCallback = (error?: unknown, ...results: unknown[]) => void;

/** The base of the sign-in services. */
export default class Auth extends Emitter {
	context: Context;
	network: Context["network"] | undefined;
	redirectUrl: string;
	loginUrl: string;
	logoutUrl: string;

	constructor(options: AuthOptions) {
		super();
		if (!options) throw new Error("Options argument not provided");
		if (!options.context) throw new Error("Context is required");
		const { context, redirectUrl, loginUrl, logoutUrl } = options;
		this.context = context;
		this.network = context.network;
		this.redirectUrl = redirectUrl ?? "/";
		this.loginUrl = loginUrl ?? "/auth/local";
		this.logoutUrl = logoutUrl ?? "/auth/logout";
	}

	/** A route step that lets only a signed-in customer pass. */
	ensureAuthenticated(url = this.redirectUrl): Middleware {
		return (context, next) => {
			if (context.user) next();
			else context.page.redirect(url);
		};
	}

	login(credentials: object, done: AuthCallback): void {
		ajax<object>(
			this.loginUrl,
			JSON.stringify(credentials),
			(error, answer) => {
				if (error) {
					done(error);
					return;
				}
				const user = new Model(answer);
				Object.assign(this.context, { user });
				this.trigger("login", answer);
				done(null, user);
			},
		);
	}

	logout(done: AuthCallback): unknown {
		const { user } = this.context;
		this.trigger("logout", user);
		ajax(this.logoutUrl, (error) => {
			if (error) {
				done(error);
				return;
			}
			delete this.context.user;
			done(null, user);
		});
		return this;
	}

	isLoggedIn(): boolean {
		return Boolean(this.context.user);
	}

	/** The boot step that installs the service, unless there is one. */
	static middleware(options?: Omit<AuthOptions, "context">): Middleware {
		return (context, next) => {
			if (!context.auth) {
				Object.assign(context, { auth: new Auth({ ...options, context }) });
			}
			next();
		};
	}
}
