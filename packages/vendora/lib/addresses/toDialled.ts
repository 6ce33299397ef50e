import { sanitizeTel } from "../core/helpers/sanitizeTel";

/** The telephone number as the shop keeps it: without blanks, it has room for 15 characters. */
export function toDialled(phoneNumber?: string | number): string {
	return sanitizeTel(String(phoneNumber ?? ""));
}
