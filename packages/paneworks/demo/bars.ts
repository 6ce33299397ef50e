/*
 * Puts navigation bars on a stage in two ways. `stand` gives each entry of `bars`, and one title
 * bar, a place of its own. `showFolding` builds a small page instead, where the bar is tied to an
 * element that scrolls. Both ways use a hook to call `move` after rendering, so the bars stand as
 * on a page that has arrived.
 */
import type BarView from "../lib/navigations/BarView";
import OsBarView, { type OsBarViewOptions } from "../lib/navigations/OsBarView";
import ScrollBarView from "../lib/navigations/ScrollBarView";
import TitleBarView, {
	type TitleBarViewOptions,
} from "../lib/navigations/TitleBarView";
import { html, setContent } from "../lib/utils/html";
import "./bars.css";

export const title = "Navigation bars";

const back = html`<i class="icon-angle-left"></i>`;
const share = html`<i class="icon-share" role="img" aria-label="Share"></i>`;
const close = html`<i class="icon-cross" role="img" aria-label="Close"></i>`;
const menu = html`<i class="icon-menu" role="img" aria-label="Menu"></i>`;

/**
 * Where the left button closes or cancels instead of going back, `popViewOnBackButton` is false.
 */
const bars: OsBarViewOptions[] = [
	{ left: back, center: "Coats and jackets" },
	{ left: back, center: "Floral crepe dress", right: share },
	{
		left: back,
		center: "Cappotto lungo in lana vergine con collo a scialle e cintura",
		right: share,
	},
	{ left: close, center: "Filters", popViewOnBackButton: false },
	{ center: "Shopping cart" },
	{
		left: "Cancel",
		center: "Address",
		right: "Save",
		popViewOnBackButton: false,
	},
];

const garments = [
	"Coats for the first cold",
	"Wide-leg trousers",
	"Cable-knit jumpers",
	"Leather bags",
	"Ankle boots",
];

export function show(stage: HTMLElement): void {
	for (const options of bars) stand(stage, new OsBarView(options));
	const order: TitleBarViewOptions = { title: "Order no. 10482317" };
	stand(stage, new TitleBarView(order));
	showFolding(stage);
}

/** Shows a bar as it looks when its page has arrived. */
function stand(stage: HTMLElement, bar: BarView): void {
	const place = addPart(stage, "showcase-bar");
	// The hook is set before `render()` runs in the next statement, so that the first rendering
	// already finds it.
	bar.onAfterRender = () => bar.move(100, ScrollBarView.PUSH, false);
	place.append(bar.render().el);
}

function showFolding(stage: HTMLElement): void {
	const page = addPart(stage, "showcase-page");
	const content = addPart(page, "overflow-scroll");
	const bottom = document.createElement("div");
	setContent(
		bottom,
		html`<input class="showcase-search" type="search" aria-label="Search" placeholder="What are you looking for?">`,
	);
	setContent(
		content,
		html`${garments.map((name) => html`<div class="showcase-garment">${name}</div>`)}`,
	);
	// The bar gets `content` as the element to follow, and `bottom` with the search field already
	// in it. It joins the page after `content`, so it also comes later in the document.
	const bar = new ScrollBarView({
		scrollElement: content,
		scrollUpHeight: 60,
		scrollDownHeight: 60,
		fadeBottomBackground: true,
		center: "New this week",
		left: back,
		right: menu,
		bottom,
	});
	bar.onAfterRender = () => bar.move(100, ScrollBarView.PUSH, false);
	page.append(bar.render().el);
}

function addPart(parent: HTMLElement, className: string): HTMLElement {
	const part = document.createElement("div");
	part.className = className;
	parent.append(part);
	return part;
}
