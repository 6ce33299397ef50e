interface LabelPlan {
	/** Of the field, in pixels. */
	width: number;
	/** Of a handle. */
	thumbSize: number;
	/** "inner" keeps a label inside the field, "center" sets it over the middle of its handle. */
	align: "inner" | "center";
	/** How far along the track the handles are, from 0 to 1. */
	shares: number[];
}

const GAP_PX = 8;

/** Lets each label ride above its handle. Two that would run into each other give way. */
export function placeLabels(labels: HTMLElement[], plan: LabelPlan): void {
	const { width, thumbSize, align, shares } = plan;
	const sizes = labels.map(({ offsetWidth }) => offsetWidth);
	let [low = 0, high = 0] = sizes.map((size, index) => {
		const share = shares[index] ?? 0;
		if (align === "inner") return share * (width - size);
		return share * (width - thumbSize) + thumbSize / 2 - size / 2;
	});
	const [lowSize = 0, highSize = 0] = sizes;
	const overlap = low + lowSize + GAP_PX - high;
	if (overlap > 0) {
		const room = width - lowSize - GAP_PX - highSize;
		low = Math.min(Math.max(0, low - overlap / 2), room);
		high = low + lowSize + GAP_PX;
	}
	for (const [index, x] of [low, high].entries())
		labels[index]?.style.setProperty("transform", `translateX(${x}px)`);
}
