import { randomUUID } from "node:crypto";

/** What customers have approved with their wallets. Each approval pays once. */
export class Wallet {
	#nonces = new Set<string>();

	approve(): string {
		const nonce = randomUUID();
		this.#nonces.add(nonce);
		return nonce;
	}

	/** Whether it was good: it isn't any more. */
	use(nonce: unknown): boolean {
		return this.#nonces.delete(String(nonce));
	}
}
