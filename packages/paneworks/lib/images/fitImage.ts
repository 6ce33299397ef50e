/**
 * Turns the sizes of a picture and its box into an inline style. `fitImage` leaves out the
 * placement when the fit is "normal", and otherwise `place` anchors the picture and takes its size
 * from `scale`. The rotation is added last, as a transform.
 */
export interface Size {
	width: number;
	height: number;
}

export type ImageFit = "auto" | "cover" | "contain" | "normal" | (string & {});
export type ImagePosition = "center" | "top" | "top-left" | (string & {});

export interface ImageLayout {
	/** The natural size of the picture, before it is rotated. */
	picture: Size;
	box: Size;
	fit: ImageFit;
	position: ImagePosition;
	/** In degrees. */
	rotation: number;
}

/** The inline style that places a picture in its box. */
export default function fitImage(layout: ImageLayout): string {
	const { fit, rotation } = layout;
	const placement = fit === "normal" ? "" : place(layout);
	if (rotation === 0) return placement;
	const turn = `transform: rotate(${rotation}deg);`;
	return `${placement}-webkit-${turn}${turn}`;
}

function place({ picture, box, fit, position, rotation }: ImageLayout): string {
	const isAtTop = position === "top" || position === "top-left";
	const isAtLeft = position === "top-left";
	const anchor = `position: absolute;top: ${isAtTop ? 0 : 50}%;left: ${isAtLeft ? 0 : 50}%;`;
	// Without a size, as before the picture has loaded, the ratios would divide by zero, so only
	// the anchor is given.
	if (!picture.width || !picture.height) return anchor;
	const { width, height } = scale(picture, turn(box, rotation), fit);
	const top = isAtTop ? 0 : -height / 2;
	const left = isAtLeft ? 0 : -width / 2;
	return `${anchor}height: ${height}px;width: ${width}px;margin-top: ${top}px;margin-left: ${left}px;`;
}

/** Exchanges the sides of the box for a picture that is rotated by 90 degrees. */
function turn(box: Size, rotation: number): Size {
	if (Math.abs(rotation) !== 90) return box;
	return { width: box.height, height: box.width };
}

function scale(picture: Size, box: Size, fit: ImageFit): Size {
	const isPortrait = picture.width < picture.height;
	const covers = fit === "cover" || (fit === "auto" && isPortrait);
	const ratio = picture.width / picture.height;
	const boxRatio = box.width / box.height;
	// A picture of 400 × 200 in a box of 100 × 100 has the ratios 2 and 1. Covering fills the
	// height and gives 200 × 100, while containing fills the width and gives 100 × 50.
	const fillsHeight = covers ? ratio >= boxRatio : ratio <= boxRatio;
	return fillsHeight
		? {
				width: (picture.width * box.height) / picture.height,
				height: box.height,
			}
		: {
				width: box.width,
				height: (picture.height * box.width) / picture.width,
			};
}
