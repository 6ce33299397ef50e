/**
 * Tells when the customer leaves the app and comes back. A browser doesn't raise
 * these events: there, the app is always in front.
 */
export function onPause(handler: () => void): void {
	document.addEventListener("pause", handler);
}

export function onResume(handler: () => void): void {
	document.addEventListener("resume", handler);
}
