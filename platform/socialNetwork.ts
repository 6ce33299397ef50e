export interface SocialAccount {
	userId: string;
	token: string;
}

/** A network whose app on the device vouches for the customer. */
export interface SocialNetwork {
	/** Neither an error nor an account comes when the customer thinks better of it. */
	signIn(done: (error: unknown, account?: SocialAccount) => void): void;
	/** A new token for who has signed in before, without a question. */
	renew(done: (error: unknown, token?: string) => void): void;
	signOut(): void;
	/** What the customer is told when it doesn't work out. */
	failure(): Error;
}
