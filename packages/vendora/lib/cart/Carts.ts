import CoreCollection from "../core/records/CoreCollection";
import type { Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import { cartUrl } from "./cartUrl";

/** All carts of the signed-in customer, the current one first. */
export default class Carts extends CoreCollection {
	override url(): string {
		return cartUrl();
	}

	override parse(answer: { carts?: unknown }): Attributes[] {
		super.parse(answer);
		return readRecords(answer?.carts);
	}
}
