import { facebook } from "platform/facebook";
import { google } from "platform/google";
import type { SocialNetwork } from "platform/socialNetwork";
import ajax from "../requests/ajax";
import { CANCELLED } from "../requests/failures";
import CustomerAuth, {
	type CustomerAuthOptions,
	type LoginCallback,
} from "./CustomerAuth";
import type { TokenCallback } from "./GuestAuth";

export interface SocialAuthOptions extends CustomerAuthOptions {
	tokenUrl?: string;
	socialRegistrationUrl?: string;
	googleOAuth2WebClientId?: string;
}

/** Signs customers in through a social network. */
export default class SocialAuth extends CustomerAuth {
	tokenUrl: string;
	socialRegistrationUrl: string;
	googleOAuth2WebClientId: string;

	constructor(options: SocialAuthOptions) {
		super(options);
		this.tokenUrl = options.tokenUrl ?? "/tokens";
		this.socialRegistrationUrl =
			options.socialRegistrationUrl ?? "/social-registration";
		this.googleOAuth2WebClientId = options.googleOAuth2WebClientId ?? "";
	}

	facebookLogin(done: LoginCallback): void {
		this.loginType = "FACEBOOK";
		this.#loginThrough(facebook, "auth-facebook", done);
	}

	googleLogin(done: LoginCallback): void {
		this.loginType = "GOOGLEPLUS";
		this.#loginThrough(this.#google, "auth-googleplus", done);
	}

	/** Gets the shop's token for the account of the social network. */
	socialLogin({ silent = false }, done: LoginCallback): void {
		const { userId } = this;
		this.requestToken(
			this.tokenUrl,
			{
				grant_type: "social_authorization_code",
				client_id: "authorized_client",
				socialNetworkCode: this.loginType,
				socialAuthorizationCode: this.socialAccessToken,
				appUserId: this.socialUserId,
				username: userId,
			},
			undefined,
			(error, answer) => {
				if (!answer) {
					done(error);
				} else if (this.userId !== userId) {
					done(CANCELLED);
				} else if (silent) {
					this.saveResponse(answer);
					done(null, answer.access_token, null);
				} else {
					this.completeLogin(answer, done, silent);
				}
			},
		);
	}

	facebookLogout(): void {
		facebook.signOut();
	}

	googleLogout(): void {
		this.#google.signOut();
	}

	refreshFacebookToken(done: TokenCallback): void {
		this.#refreshThrough(facebook, done);
	}

	refreshGoogleToken(done: TokenCallback): void {
		this.#refreshThrough(this.#google, done);
	}

	get #google(): SocialNetwork {
		return google(this.googleOAuth2WebClientId);
	}

	#loginThrough(
		network: SocialNetwork,
		label: string,
		done: LoginCallback,
	): void {
		network.signIn((error, account) => {
			if (!account) {
				done(error);
				return;
			}
			this.socialUserId = account.userId;
			this.socialAccessToken = account.token;
			this.#register(label, (failure, userId) => {
				if (userId) {
					this.userId = userId;
					this.socialLogin({}, done);
				} else {
					done(failure ?? network.failure());
				}
			});
		});
	}

	/**
	 * Registers the account of the social network at the shop, and gives the customer's user name
	 * there.
	 */
	#register(
		label: string,
		done: (error: unknown, userId?: string) => void,
	): void {
		this.anonymousLogin((error, guestToken) => {
			if (!guestToken) {
				done(error);
				return;
			}
			const request = ajax<{ info?: string }>(
				`${this.socialRegistrationUrl}?access_token=${guestToken}`,
				JSON.stringify({
					token: this.socialAccessToken,
					socialNetwork: this.loginType,
					appUserId: this.socialUserId,
				}),
				(failure, answer) => done(failure, answer?.info),
			);
			this.addXhrToNetwork(label, request);
		});
	}

	/** A customer who signs out meanwhile stays signed out. */
	#refreshThrough(network: SocialNetwork, done: TokenCallback): void {
		const { userId } = this;
		network.renew((error, token) => {
			if (!token || this.userId !== userId) {
				done(error ?? CANCELLED);
				return;
			}
			this.socialAccessToken = token;
			this.socialLogin({ silent: true }, done);
		});
	}
}
