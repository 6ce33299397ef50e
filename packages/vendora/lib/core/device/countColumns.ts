import context from "ambientbox";

/** The columns of a grid of products: two on a phone, three on a tablet, and four when it is held sideways. */
export function countColumns(): number {
	const { device } = context;
	if (device.getViewport().orientation === "landscape") return 4;
	return device.isTablet() ? 3 : 2;
}
