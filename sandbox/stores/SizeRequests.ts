import type { Language } from "../catalogue/languages";

/** A size that a customer has asked the staff of a store for. */
export interface RequestedSize {
	storeId: string;
	/** The customer's number in the store. */
	pickingId: string;
	requestId: string;
	/** Names the visit. The app sends it as a tag, too. */
	deviceToken?: string;
	sku: string;
	/** The language of the message about the result. */
	language: Language;
	state: RequestState;
}

/** The staff take a new request, and then they either have the size ready or can't find it. */
export type RequestState = keyof typeof REQUEST_STATES;

/** The back end's code for each state: of the whole request, and of one size in it. */
export const REQUEST_STATES = {
	new: ["OPEN", 1],
	taken: ["OPEN", 2],
	ready: ["DONE_OK", 6],
	missing: ["DONE_FAIL", 5],
	cancelled: ["CANCELLED", 3],
	delivered: ["DELIVERED", 8],
} as const;

/** The first customer's number, as if others had been in the store before. */
const FIRST_NUMBER = 27;

/** The requests for sizes in all stores. */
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
