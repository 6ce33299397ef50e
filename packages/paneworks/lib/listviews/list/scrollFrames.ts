interface Scroller {
	onMove(): void;
}

const waiting = new Set<Scroller>();
let isFrameRequested = false;
/** The time of the last frame in which a list was updated. */
let workedAt: CSSNumberish | null = null;

/**
 * Updates a list after a scroll event. The event comes in an animation frame, so the first
 * list is updated at once. When several lists scroll, the others follow one by one in the next
 * frames, so that no frame takes too long.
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
