import type { $ } from "modelbase";

/**
 * Whether a button looks as if it had something to do. It can be tapped all the same: a
 * form may tell then what is missing.
 */
export function wake($button: ReturnType<typeof $>, isAwake: boolean): void {
	$button
		.toggleClass("disabled", !isAwake)
		.attr("aria-disabled", String(!isAwake));
}
