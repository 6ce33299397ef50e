import { randomUUID } from "node:crypto";

/** The amounts that customers have approved with their wallets. Each approval pays once. */
export class Wallet {
	/** In cents, by the nonce of the approval. */
	#approved = new Map<string, number>();

	approve(amount: number): string {
		const nonce = randomUUID();
		this.#approved.set(nonce, amount);
		return nonce;
	}

	/** Whether an approval covers this amount. It can't be used again then. */
	use(nonce: unknown, amount: number): boolean {
		const approved = this.#approved.get(String(nonce)) ?? 0;
		return amount <= approved && this.#approved.delete(String(nonce));
	}
}
