export interface SocialAccount {
	userId: string;
	token: string;
}

/** A social network with whose account the customer can sign in. */
export interface SocialNetwork {
	/** Calls back with neither an error nor an account when the customer cancels. */
	signIn(done: (error: unknown, account?: SocialAccount) => void): void;
	/** Gets a new token without a question, for a customer who has signed in before. */
	renew(done: (error: unknown, token?: string) => void): void;
	signOut(): void;
	/** The error that the customer reads. */
	failure(): Error;
}
