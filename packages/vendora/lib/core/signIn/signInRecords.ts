import { getSecret, removeSecret, setSecret } from "platform/secureStore";

/** What is stored of a signed-in customer. For a guest all fields are undefined. */
export interface SignIn {
	/** The name that the customer signed in with. */
	userId?: string;
	/** The customer's number. */
	pkConsumer?: string | number;
	authToken?: string;
	refreshToken?: string;
	authTokenExpiresIn?: Date;
	/** How the customer signed in, which decides how the token is renewed. */
	loginType?: string;
	socialUserId?: string;
	socialAccessToken?: string;
}

const KEYS: Record<keyof SignIn, string> = {
	userId: "user_id",
	pkConsumer: "pkConsumer",
	authToken: "auth_token",
	refreshToken: "refresh_token",
	authTokenExpiresIn: "expires_in",
	loginType: "login_type",
	socialUserId: "social_user_id",
	socialAccessToken: "social_access_token",
};

export const signInKeys = Object.values(KEYS);

export function readSignIn(): SignIn {
	const { authTokenExpiresIn: expiryKey, ...keys } = KEYS;
	const texts = Object.entries(keys).map(([field, key]) => [
		field,
		getSecret(key),
	]);
	const expiry = new Date(getSecret(expiryKey) ?? Number.NaN);
	const isExpiry = !Number.isNaN(expiry.getTime());
	return {
		...Object.fromEntries(texts),
		authTokenExpiresIn: isExpiry ? expiry : undefined,
	};
}

/** Stores the fields, and removes those that aren't set. */
export function writeSignIn(signIn: SignIn): void {
	for (const [field, key] of Object.entries(KEYS)) {
		const value = signIn[field as keyof SignIn];
		if (value === undefined || value === null) removeSecret(key);
		else
			setSecret(key, value instanceof Date ? value.toISOString() : `${value}`);
	}
}
