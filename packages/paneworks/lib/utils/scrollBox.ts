import context from "ambientbox";
import { $ } from "modelbase";
import { overflowScrolling } from "./style";

const DURATION_MS = 200;

/** Scrolls a container to an offset in pixels, and lets the customer scroll it again. */
export function scrollBox(
	box: HTMLElement,
	offset: number,
	animated: boolean,
): void {
	const release = () => overflowScrolling(box, true);
	if (animated && !scrollsAtOnce()) {
		$(box).animate({ scrollTop: offset }, DURATION_MS, release);
	} else {
		release();
		box.scrollTop = offset;
	}
}

/** Whether the views scroll without an animation, because it stutters on this system. */
export function scrollsAtOnce(): boolean {
	const { name = "", version = 0 } = context.device?.getOS() ?? {};
	const system = name.toLowerCase();
	return (system === "android" && version < 5) || system === "windows phone";
}
