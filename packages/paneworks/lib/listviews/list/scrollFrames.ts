interface Scroller {
	onMove(): void;
}

const waiting = new Set<Scroller>();
let isFrameRequested = false;
/** The time of the frame in which a list last did its work. */
let workedAt: CSSNumberish | null = null;

/**
 * Has a list follow its scrolling. A scroll event comes in an animation frame, so
 * the work is done there and then, but by one list a frame: two that move at once
 * must not make it late. The others take the frames after it, in turn.
 */
export function followScroll(list: Scroller): void {
	if (!waiting.size && workedAt !== document.timeline.currentTime) {
		move(list);
		return;
	}
	waiting.add(list);
	requestFrame();
}

export function stopFollowing(list: Scroller): void {
	waiting.delete(list);
}

function requestFrame(): void {
	if (isFrameRequested || !waiting.size) return;
	isFrameRequested = true;
	requestAnimationFrame(() => {
		isFrameRequested = false;
		const [list] = waiting;
		if (!list) return;
		waiting.delete(list);
		requestFrame();
		move(list);
	});
}

function move(list: Scroller): void {
	workedAt = document.timeline.currentTime;
	list.onMove();
}
