import type { Language } from "../catalogue/languages";

/** A size that a customer has asked the staff of a store for. */
export interface RequestedSize {
	storeId: string;
	/** The customer's number in the store. */
	pickingId: string;
	requestId: string;
	sku: string;
	/** In which she reads what became of it. */
	language: Language;
	state: RequestState;
}

/** What the staff do: they take a request up, and then they have the size or not. */
export type RequestState = keyof typeof REQUEST_STATES;

/** As the back end writes them: of the whole request, and of one size in it. */
export const REQUEST_STATES = {
	new: ["OPEN", 1],
	taken: ["OPEN", 2],
	ready: ["DONE_OK", 6],
	missing: ["DONE_FAIL", 5],
	cancelled: ["CANCELLED", 3],
	delivered: ["DELIVERED", 8],
} as const;

/** There were others before her today. */
const FIRST_NUMBER = 27;

/** What the staff of all stores are asked for. */
export class SizeRequests {
	readonly sizes: RequestedSize[] = [];
	#lastNumbers = new Map<string, number>();

	giveNumber(storeId: string): string {
		const number = (this.#lastNumbers.get(storeId) ?? FIRST_NUMBER - 1) + 1;
		this.#lastNumbers.set(storeId, number);
		return String(number);
	}

	of(storeId: string, pickingId: string): RequestedSize[] {
		return this.sizes.filter(
			(size) => size.storeId === storeId && size.pickingId === pickingId,
		);
	}
}
