import type { $ } from "modelbase";

/**
 * Makes a button look active or inactive. An inactive one can be tapped, too: the form then
 * says what is missing.
 */
export function toggleActive(
	$button: ReturnType<typeof $>,
	isActive: boolean,
): void {
	$button
		.toggleClass("disabled", !isActive)
		.attr("aria-disabled", String(!isActive));
}
