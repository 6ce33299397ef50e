/*
 * Shows an `ImageView` in each of its states, and two buttons that open a gallery on the view
 * stack. The pictures are drawn as SVG and passed as data addresses, so nothing has to be fetched.
 * `show` waits for each picture that loads by itself to succeed or fail, and then for a further
 * frame.
 */
import context from "ambientbox";
import ImagesModalView from "../lib/dialogs/ImagesModalView";
import ImageView, { type ImageViewOptions } from "../lib/ImageView";
import { html, setContent } from "../lib/utils/html";
import { requestNextAnimationFrame } from "../lib/utils/requestAnimationFrame";
import "./images.css";

export const title = "Pictures";

const COLORS = ["#27344f", "#a8794c", "#6e6a66", "#7d2b2b", "#2e5a4c"];
/**
 * The address holds no picture data after the comma, so loading it fails.
 */
const BROKEN = "data:image/webp;base64,";

const states: [string, ImageViewOptions][] = [
	["Covers its figure", { src: dress("#27344f"), size: "cover" }],
	["Fitted into it", { src: dress("#a8794c", 600, 600), size: "contain" }],
	["Turned", { src: dress("#2e5a4c"), orientation: 90 }],
	["Loading", { src: dress("#6e6a66"), autoload: false }],
	["Failed", { src: BROKEN }],
	[
		"Failed, with a placeholder",
		{ src: BROKEN, placeholder: dress("#d8d3cc") },
	],
];

/** Resolves when the pictures have loaded, so that a screenshot shows them. */
export async function show(stage: HTMLElement): Promise<void> {
	setContent(
		stage,
		html`
		<div class="image-states"></div>
		<div class="showcase-row">
			<button type="button" class="outline-button js-thumbnails">Gallery with thumbnails</button>
			<button type="button" class="outline-button js-pages">Gallery with pages</button>
		</div>`,
	);
	const images = COLORS.map((color) => dress(color));
	openOn(stage, ".js-thumbnails", () => ({ images, thumbnails: images }));
	// The broken picture comes last, after the five dresses, so the gallery also has a page that
	// fails.
	openOn(stage, ".js-pages", () => ({ images: [...images, BROKEN] }));
	// `Promise.all` accepts the undefined of the picture that does not load, and counts it as
	// done.
	await Promise.all(states.map((state) => showState(stage, ...state)));
	await new Promise(requestNextAnimationFrame);
}

function showState(
	stage: HTMLElement,
	label: string,
	options: ImageViewOptions,
): Promise<void> | undefined {
	const image = new ImageView({ empty: blank(), ...options });
	const state = document.createElement("div");
	state.append(image.render().el, label);
	stage.querySelector(".image-states")?.append(state);
	// With `autoload` off no event is awaited; a promise for it would keep `show` from finishing.
	if (options.autoload === false) return undefined;
	// An error counts as an end too, or the broken pictures would hold up `show`. The listener is
	// added after `render()`, so it relies on the result coming later and not during the
	// rendering.
	return new Promise((resolve) => image.once("loaded error", () => resolve()));
}

function openOn(
	stage: HTMLElement,
	selector: string,
	options: () => { images: string[]; thumbnails?: string[] },
): void {
	stage.querySelector(selector)?.addEventListener("click", () => {
		// The options are made anew at each click, so galleries do not share their arrays.
		const gallery = new ImagesModalView({ ...options(), startAt: 1 });
		context.viewstack.pushView(gallery, { animated: true });
	});
}

/** Draws a dress in front of a wall. */
export function dress(color: string, width = 600, height = 900): string {
	// Width and height change the frame, not the drawing. At 600 by 600 the drawing shrinks to two
	// thirds and is 400 wide; the wall starts at -600 and is 1800 wide, so it still fills both
	// sides.
	return toAddress(`
		<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 600 900">
			<rect x="-600" width="1800" height="900" fill="#efece8"/>
			<path fill="${color}" d="M225 120q75 60 150 0l60 35 75 215-70 25-40-90-10 135 95 330q-185 60-370 0l95-330-10-135-40 90-70-25 75-215z"/>
			<path fill="none" stroke="#000" stroke-opacity=".25" stroke-width="3" d="M212 440q88 18 176 0M250 470l-45 300M300 475v320M350 470l45 300"/>
		</svg>`);
}

function blank(): string {
	return toAddress('<svg xmlns="http://www.w3.org/2000/svg"/>');
}

function toAddress(svg: string): string {
	// Encoding is needed because a raw "#", as in the colours, would start the fragment and cut
	// the picture off.
	return `data:image/svg+xml,${encodeURIComponent(svg)}`;
}
