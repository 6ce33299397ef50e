/*
 * Fills a carousel with one plain slide per colour.
 */
import CarouselView from "../lib/CarouselView";
import { html, setContent } from "../lib/utils/html";
import "./carousel.css";

export const title = "Carousels";

const COLORS = ["#27344f", "#a8794c", "#6e6a66", "#7d2b2b", "#2e5a4c"];

export function show(stage: HTMLElement): void {
	const pictures = new CarouselView();
	const slides = COLORS.map(
		(color) =>
			html`<div class="showcase-slide" style="background: ${color}"></div>`,
	);
	setContent(pictures.el, html`${slides}`);
	const frame = document.createElement("div");
	frame.className = "showcase-carousel";
	// The bullets are an element of their own beside `el`, so both have to be put into the frame.
	frame.append(pictures.el, pictures.bullets);
	stage.append(frame);
}
