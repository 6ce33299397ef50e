import context from "ambientbox";

const KEY = "curvy";

/** Whether the customer shops in the curvy size range. */
export function isCurvy(): boolean {
	return context.settings.get<boolean>(KEY) ?? false;
}

export function setCurvy(curvy: boolean): void {
	if (curvy === isCurvy()) return;
	context.settings.set(KEY, curvy);
	context.pubsub.trigger("change:curvy", curvy);
}
