import { boundsOf } from "./bounds";
import { round } from "./numbers";

/** The place of a garment in a picture: its middle, the room for it, and its angle. */
export interface Place {
	x?: number;
	y?: number;
	width?: number;
	height?: number;
	turn?: number;
	/** Colour of the shadow. */
	shade?: string;
}

interface Garment {
	drawing: string;
	silhouette: string;
	reach: string;
	ground?: { width: number; y: number };
	tilt: number;
	blur(size: number): string;
}

export function fitted(place: Place, garment: Garment): string {
	const { x = 300, y = 456, width = 500, height = 700, turn = 0 } = place;
	const { drawing, silhouette, reach, tilt } = garment;
	const [left, top, right, bottom] = boundsOf(silhouette + reach);
	const scale = round(
		Math.min(width / (right - left), height / (bottom - top)),
		3,
	);
	const middle = `${round(-(left + right) / 2)} ${round(-(top + bottom) / 2)}`;
	return `<g transform="translate(${x} ${y}) rotate(${turn + tilt}) scale(${scale}) translate(${middle})">${shadowOf(garment, place.shade)}${drawing}</g>`;
}

/** A thing that stands has its shadow on the ground. Everything else has it on the wall behind. */
function shadowOf(
	{ silhouette, ground, blur }: Garment,
	shade = "#5a5049",
): string {
	if (!ground)
		return `<path d="${silhouette}" transform="translate(8 14)" fill="${shade}" opacity=".4" filter="${blur(15)}"/>`;
	const { width, y } = ground;
	return `<ellipse cx="6" cy="${y + 4}" rx="${width + 14}" ry="16" fill="${shade}" opacity=".55" filter="${blur(9)}"/><ellipse cy="${y}" rx="${width - 4}" ry="5" fill="#2a2019" opacity=".5" filter="${blur(3)}"/>`;
}
