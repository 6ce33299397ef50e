const rooms = new WeakMap<HTMLElement, HTMLElement>();

/**
 * Lets an element scroll to a position beyond its end. The blank below the content is removed
 * as soon as the customer has scrolled it out of view.
 */
export default function makeRoom(scroller: HTMLElement, position: number) {
	rooms.get(scroller)?.remove();
	const end = scroller.scrollHeight;
	const isInView = (top: number) => top + scroller.clientHeight > end;
	if (!isInView(position)) return;
	const room = document.createElement("div");
	const lowest = position + scroller.clientHeight - 1;
	room.style.cssText = `position: absolute; top: ${lowest}px; width: 1px; height: 1px`;
	rooms.set(scroller, room);
	scroller.append(room);
	const onScroll = () => {
		if (room.isConnected && isInView(scroller.scrollTop)) return;
		room.remove();
		scroller.removeEventListener("scroll", onScroll);
	};
	scroller.addEventListener("scroll", onScroll, { passive: true });
}
