import { round } from "./numbers";

/** The width of the letters before they are scaled. */
const DRAWN_WIDTH = 276;

/** The brand's name. Its middle is at 0, 0. */
export function wordmark(width: number, color: string, weight = 5): string {
	const scale = round(width / DRAWN_WIDTH, 3);
	return `<g transform="scale(${scale}) translate(-157 -35)" fill="none" stroke="${color}" stroke-width="${weight}"><path d="M44.2 21.4A19 19 0 1 0 44.2 48.6M209 35a19 19 0 1 1 -38 0a19 19 0 1 1 38 0M54 55L72.6 15L91.2 55M105 15V53.2H126M127 15L145.6 55L164.2 15M227 55V16.8H239.5A10.6 10.6 0 0 1 239.5 38H227M239 38L251 55M259 15L275 36.6L291 15M275 36V55"/></g>`;
}
