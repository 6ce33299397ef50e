import { randomUUID } from "node:crypto";

/** The valid access tokens, with the user of each. */
export class Tokens {
	#holders = new Map<string, { user: string; expires: number }>();

	constructor(private readonly lifetimeS: number) {}

	issue(user: string): { access_token: string; expires_in: number } {
		const token = randomUUID();
		const expires = Date.now() + this.lifetimeS * 1000;
		this.#holders.set(token, { user, expires });
		return { access_token: token, expires_in: this.lifetimeS };
	}

	/** Makes all tokens invalid at once. */
	expire(): void {
		this.#holders.clear();
	}

	/** Makes all tokens of one user invalid. */
	revoke(user: string): void {
		for (const [token, holder] of this.#holders)
			if (holder.user === user) this.#holders.delete(token);
	}

	/** The user of a token that is still valid. */
	userOf(token: string | undefined): string | undefined {
		const holder = this.#holders.get(token ?? "");
		return holder && holder.expires > Date.now() ? holder.user : undefined;
	}
}
