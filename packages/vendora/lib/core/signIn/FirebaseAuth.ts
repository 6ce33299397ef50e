import context from "ambientbox";
import { Emitter } from "modelbase";
import type { Middleware } from "routeworks";
import { type FirebaseClient, getClient } from "tidewire";
import { path } from "../requests/path";
import { getAPIUrl } from "../requests/urls";
import type HybrisAuth from "./HybrisAuth";

declare module "ambientbox" {
	interface Context {
		/** Signs the customer in to the live database, which then opens the customer's own records. */
		firebaseAuth: FirebaseAuth;
	}
}

interface FirebaseAuthOptions {
	/** By default the client of the context. */
	firebase?: FirebaseClient;
	/** The sign-in to the shop, by default that of the context. */
	auth?: HybrisAuth;
	/** Whether a customer who is signed in to the shop is signed in here at once. */
	autoLogin?: boolean;
}

type Callback = (error?: unknown) => void;

/**
 * Signs the customer in to the live database after each sign-in to the shop, and out of it after
 * each sign-out. Raises "login" and "logout".
 */
export default class FirebaseAuth extends Emitter {
	options: FirebaseAuthOptions & { auth: HybrisAuth };
	isSigningIn = false;

	constructor(options: FirebaseAuthOptions = {}) {
		super();
		const { auth = context.auth, autoLogin = true } = options;
		if (!auth) throw new Error("Auth instance is required");
		this.options = { ...options, auth, autoLogin };
		this.listenTo(auth, "login", this.onLogin);
		this.listenTo(auth, "logout", this.onLogout);
		if (autoLogin && auth.isLoggedIn()) this.login();
	}

	/** Also raises "firebaseAuth:error" on the bus, for views that wait for the customer's records. */
	login(done: Callback = () => {}): this {
		const fail = (error: unknown) => {
			context.pubsub.trigger("firebaseAuth:error", error);
			done(error);
		};
		const finish = this.#whileSignedIn(fail, () => {
			this.trigger("login");
			done();
		});
		this.isSigningIn = true;
		return this.requestTokenJWT((error) => {
			this.isSigningIn = false;
			finish(error);
		});
	}

	/** Asks the shop for a token of the live database, and signs the customer in with it. */
	requestTokenJWT(done: Callback): this {
		const { auth } = this.options;
		const user = path`/brands/${env.BRAND_CODE}/users/${auth.userId}`;
		auth.ajax<{ token?: string }>(
			`${getAPIUrl()}${user}/auth/jwt/token?app_version=${env.version}`,
			{},
			{
				contentType: "application/x-www-form-urlencoded",
				network: "firebaseauth:tokenjwt",
			},
			this.#whileSignedIn(done, (answer) => {
				if (answer?.token) this.signInWithCustomToken(answer.token, done);
				else done(new Error("Empty token JWT"));
			}),
		);
		return this;
	}

	signInWithCustomToken(token: string, done: Callback): this {
		this.#getClient()
			.then((client) => client.signIn(token))
			.then(() => done(), done);
		return this;
	}

	logout(done: Callback = () => {}): this {
		const finish = () => {
			this.trigger("logout");
			done();
		};
		this.#getClient()
			.then((client) => client.signOut())
			.then(finish, done);
		return this;
	}

	isLoggedIn(): boolean {
		const { firebase = context.firebase } = this.options;
		return Boolean(firebase?.isSignedIn);
	}

	onLogin = (): void => {
		this.login();
	};

	onLogout = (): void => {
		this.logout();
	};

	/** The boot step that installs the service in place of a former one. */
	static middleware(options?: FirebaseAuthOptions): Middleware {
		return (context, next) => {
			context.firebaseAuth?.stopListening();
			context.firebaseAuth = new FirebaseAuth(options);
			next();
		};
	}

	async #getClient(): Promise<FirebaseClient> {
		return this.options.firebase ?? getClient();
	}

	/** Makes a callback that fails when the customer has signed out before the answer. */
	#whileSignedIn<Answer>(
		done: Callback,
		go: (answer?: Answer) => void,
	): (error?: unknown, answer?: Answer) => void {
		const { auth } = this.options;
		const { userId } = auth;
		return (error, answer) => {
			if (error) done(error);
			else if (auth.userId === userId) go(answer);
			else done(new Error("The customer has signed out"));
		};
	}
}
