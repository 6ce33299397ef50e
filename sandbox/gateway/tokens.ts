import { randomUUID } from "node:crypto";

/** The access tokens that are out, and whose they are. */
export class Tokens {
	#holders = new Map<string, { user: string; expires: number }>();

	constructor(private readonly lifetimeS: number) {}

	issue(user: string): { access_token: string; expires_in: number } {
		const token = randomUUID();
		const expires = Date.now() + this.lifetimeS * 1000;
		this.#holders.set(token, { user, expires });
		return { access_token: token, expires_in: this.lifetimeS };
	}

	/** Ends the life of all tokens before their time. */
	expire(): void {
		this.#holders.clear();
	}

	/** The user of a token that is still valid. */
	userOf(token: string | undefined): string | undefined {
		const holder = this.#holders.get(token ?? "");
		return holder && holder.expires > Date.now() ? holder.user : undefined;
	}
}
