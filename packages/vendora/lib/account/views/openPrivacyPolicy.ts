import { requireClass } from "classbin";
import type { State } from "paneworks";

/** What the company does with its customers' data. */
export function openPrivacyPolicy(state: State | null | undefined): void {
	requireClass("BannersController").openBannersPage({
		state: state ?? undefined,
		path: "/legal/privacy",
	});
}
