interface LabelPlan {
	/** The width of the field, in pixels. */
	width: number;
	/** The width of a handle, in pixels. */
	thumbSize: number;
	/** "inner" keeps the labels inside the field, "center" centres each above its handle. */
	align: "inner" | "center";
	/** The places of the handles on the track, from 0 to 1. */
	shares: number[];
}

const GAP_PX = 8;

/** Places each label above its handle. Labels that would overlap move apart. */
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
