import type { Context } from "ambientbox";
import type { Model } from "modelbase";
import GuestAuth, {
	type GuestAuthOptions,
	type TokenAnswer,
} from "./GuestAuth";
import { readSignIn, type SignIn, writeSignIn } from "./signInRecords";

export type UserCallback = (error: unknown, user?: Model) => void;

/**
 * With both an error and a token, the customer is signed in, and only the customer's record is
 * missing.
 */
export type LoginCallback = (
	error: unknown,
	token?: string,
	user?: Model | null,
) => void;

export interface CustomerAuthOptions extends GuestAuthOptions {
	/** Loads the record of the customer with this user name. */
	fetchUser: (context: Context, userId: string, done: UserCallback) => void;
}

/** Stores who is signed in, and knows it after a restart of the app. */
export default class CustomerAuth extends GuestAuth implements SignIn {
	fetchUserCallback: CustomerAuthOptions["fetchUser"];

	userId: SignIn["userId"];
	pkConsumer: SignIn["pkConsumer"];
	authToken: SignIn["authToken"];
	refreshToken: SignIn["refreshToken"];
	authTokenExpiresIn: SignIn["authTokenExpiresIn"];
	loginType: SignIn["loginType"];
	socialUserId: SignIn["socialUserId"];
	socialAccessToken: SignIn["socialAccessToken"];

	constructor(options: CustomerAuthOptions) {
		super(options);
		if (!options.fetchUser) {
			throw new Error("HybrisAuth.fetchUser callback not implemented");
		}
		this.fetchUserCallback = options.fetchUser;
		Object.assign(this, readSignIn());
	}

	override isLoggedIn(): boolean {
		return Boolean(this.authToken);
	}

	shouldRefreshToken(): boolean {
		return this.isLoggedIn() && this.isExpired(this.authTokenExpiresIn);
	}

	/** Stores the sign-in, with the tokens of an answer if one is given. */
	saveResponse(answer?: TokenAnswer): void {
		if (answer) {
			this.authToken = answer.access_token;
			this.refreshToken = answer.refresh_token;
			this.authTokenExpiresIn = this.toExpiry(answer);
		}
		writeSignIn(this);
	}

	/** Loads the customer's record, stores the customer's number from it, and raises "fetched". */
	fetchUser(done: UserCallback): void {
		const { userId } = this;
		if (!this.isLoggedIn() || !userId) {
			setTimeout(() => done(new Error("HybrisAuth is not logged in")));
			return;
		}
		this.fetchUserCallback(this.context, userId, (error, user) => {
			if (error) {
				done(error);
				return;
			}
			if (user && this.userId === userId) {
				this.pkConsumer = user.get("PKConsumer");
				this.saveResponse();
			}
			this.trigger("fetched", user);
			done(null, user);
		});
	}

	/**
	 * Signs the customer in with the tokens of an answer. This works without the customer's
	 * record, too, unless the shop refused the new token when it was asked for the record.
	 */
	protected completeLogin(
		answer: TokenAnswer,
		done: LoginCallback,
		silent: boolean,
	): void {
		this.saveResponse(answer);
		this.fetchUser((error, user) => {
			const { authToken } = this;
			if (!authToken) {
				done(error ?? new Error("HybrisAuth is not logged in"));
				return;
			}
			if (!silent) this.trigger("login", user, authToken);
			done(error, authToken, user);
		});
	}
}
