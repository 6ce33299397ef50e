import { randomUUID } from "node:crypto";

/** The amounts that customers have approved with their wallets. Each approval pays once. */
export class Wallet {
	/** The approved amounts in cents, by the nonce of the approval. */
	#approved = new Map<string, number>();

	approve(amount: number): string {
		const nonce = randomUUID();
		this.#approved.set(nonce, amount);
		return nonce;
	}

	/** Returns whether an approval covers this amount. If it does, it can't be used again. */
	use(nonce: unknown, amount: number): boolean {
		const approved = this.#approved.get(String(nonce)) ?? 0;
		return amount <= approved && this.#approved.delete(String(nonce));
	}
}
