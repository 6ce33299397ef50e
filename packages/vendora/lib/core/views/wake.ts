import type { $ } from "modelbase";

/**
 * Makes a button look active or inactive. An inactive one can be tapped, too: the form then
 * says what is missing.
 */
export function wake($button: ReturnType<typeof $>, isAwake: boolean): void {
	$button
		.toggleClass("disabled", !isAwake)
		.attr("aria-disabled", String(!isAwake));
}
