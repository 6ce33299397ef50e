/** Turns a name into a CSS class: giftCards becomes gift-cards. */
export function toDashes(name: string): string {
	return name
		.trim()
		.replace(/[A-Z]/g, "-$&")
		.replace(/[-_\s]+/g, "-")
		.toLowerCase();
}
