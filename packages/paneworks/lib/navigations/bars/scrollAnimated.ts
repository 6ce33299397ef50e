import { $ } from "modelbase";
import { scrollsAtOnce } from "../../utils/scrollBox";

const DURATION_MS = 200;
/** A queue of its own, so that other animations of the scroller go on. */
const QUEUE = "bar";

/**
 * Scrolls an element to an offset. A finger can't scroll it meanwhile. Calls back once, with
 * false when the scroll was stopped.
 */
export function scrollAnimated(
	scroller: HTMLElement,
	offset: number,
	done: (arrived: boolean) => void,
): void {
	stopScrollAnimation(scroller);
	if (scrollsAtOnce()) {
		scroller.scrollTop = offset;
		done(true);
		return;
	}
	const end = (arrived: boolean) => {
		scroller.classList.remove("disable-scroll");
		done(arrived);
	};
	scroller.classList.add("disable-scroll");
	$(scroller)
		.animate(
			{ scrollTop: offset },
			{
				duration: DURATION_MS,
				queue: QUEUE,
				done: () => end(true),
				fail: () => end(false),
			},
		)
		.dequeue(QUEUE);
}

export function stopScrollAnimation(scroller: HTMLElement): void {
	$(scroller).stop(QUEUE, true);
}
