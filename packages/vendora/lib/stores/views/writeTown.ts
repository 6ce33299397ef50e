import type { StoreAddress } from "../StoreAttributes";

/** A town with its province, unless both have the same name, like Madrid. */
export function writeTown({ town, province }: StoreAddress): string {
	return province && province !== town ? `${town} (${province})` : town;
}
