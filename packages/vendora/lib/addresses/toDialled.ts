import { sanitizeTel } from "../core/helpers/sanitizeTel";

/** The telephone number without blanks, as the shop stores it. */
export function toDialled(phoneNumber?: string | number): string {
	return sanitizeTel(phoneNumber);
}
