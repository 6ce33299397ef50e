/*
 * Opens image galleries on a real view stack and checks them through the DOM and their two
 * sliders, `carousel` and `navigation`. Each test gets a new stack and a fake status bar that
 * records its styles. Images load and sliders start asynchronously, so the tests wait for a state
 * before they go on.
 */
import { ViewStack } from "layerdeck";
import type { Plugins } from "platform/bridge";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import "../../styles/index.css";
import ImagesModalView, {
	type ImagesModalViewOptions,
} from "./ImagesModalView";

interface Photo {
	url: string;
}

let stack: ViewStack;
let styles: string[];

beforeEach(() => {
	stack = new ViewStack();
	document.body.append(stack.el);
	styles = [];
	const statusBar = { setStyle: (style: string) => styles.push(style) };
	window.plugins = { statusBar } as Partial<Plugins>;
});

afterEach(() => {
	stack.destroy();
	delete window.plugins;
});

/**
 * Data addresses load without a network, and the index makes each one different.
 */
function photos(count: number): Photo[] {
	return Array.from({ length: count }, (_, index) => ({
		url: `data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' id='${index}' width='200' height='300'/%3E`,
	}));
}

async function open(
	options: ImagesModalViewOptions<Photo>,
): Promise<ImagesModalView<Photo>> {
	const gallery = new ImagesModalView<Photo>({
		viewstack: stack,
		getUrl: ({ url }) => url,
		...options,
	});
	stack.pushView(gallery);
	// An image must have loaded before a test goes on, so this would time out for a gallery
	// without images.
	await vi.waitFor(() => expect(loaded(gallery)).not.toEqual([]));
	return gallery;
}

/** The positions of the loaded images. */
function loaded(gallery: ImagesModalView<Photo>): number[] {
	const images = [
		...gallery.el.querySelectorAll<HTMLImageElement>(".images img"),
	];
	// `naturalWidth` is 0 until an image has loaded.
	return images.flatMap((image, index) => (image.naturalWidth ? [index] : []));
}

test("the thumbnails follow the images, and the images follow the thumbnails", async () => {
	const images = photos(5);
	const gallery = await open({ images, thumbnails: images, startAt: 2 });
	await vi.waitFor(() => expect(gallery.navigation?.activeIndex).toBe(2));
	expect(gallery.carousel?.activeIndex).toBe(2);
	// Only the image at the start and its neighbours are loaded: 1, 2 and 3 around 2.
	expect(loaded(gallery)).toEqual([1, 2, 3]);
	// With a duration of 0 the slide changes at once, so the other slider can be checked without
	// waiting.
	gallery.carousel?.slideTo(3, 0);
	expect(gallery.navigation?.activeIndex).toBe(3);
	gallery.navigation?.slideTo(0, 0);
	expect(gallery.carousel?.activeIndex).toBe(0);
	// Slide 3 brought in image 4, and slide 0 brings in image 0. Loaded images stay.
	await vi.waitFor(() => expect(loaded(gallery)).toEqual([0, 1, 2, 3, 4]));
});

test("a zoomed image hides the thumbnails", async () => {
	const images = photos(2);
	const gallery = await open({ images, thumbnails: images });
	await vi.waitFor(() => expect(gallery.carousel?.initialized).toBe(true));
	const strip = gallery.$(".js-navigation-container")[0];
	gallery.carousel?.zoom.in();
	await vi.waitFor(() => expect(strip).not.toBeVisible());
	expect(gallery.imageZoomed).toBe(true);
	gallery.carousel?.zoom.out();
	await vi.waitFor(() => expect(strip).toBeVisible());
});

test("without thumbnails a gallery shows its pages, and a single image alone", async () => {
	const carouselOptions = { pagination: { el: ".elsewhere" } };
	// The start lies beyond the last of three images, and the pages must appear in the gallery's
	// own element despite the other selector.
	const gallery = await open({
		images: photos(3),
		startAt: 9,
		carouselOptions,
	});
	await vi.waitFor(() =>
		expect(gallery.el.querySelectorAll(".js-pagination > *")).toHaveLength(3),
	);
	const single = await open({ images: photos(1), thumbnails: photos(2) });
	await vi.waitFor(() => expect(single.navigation?.initialized).toBe(true));
	expect(loaded(single)).toEqual([0]);
	// A single image gets no carousel, even with two thumbnails.
	expect(single.carousel).toBeNull();
});

test("the close button closes the gallery and resets the status bar", async () => {
	const gallery = await open({ images: photos(2) });
	expect(styles).toEqual(["default"]);
	gallery.el.querySelector<HTMLElement>(".js-close")?.click();
	// The stack is already empty when the click returns, so nothing waits here.
	expect(stack.size()).toBe(0);
	expect(styles).toEqual(["default", "light-content"]);
	expect(gallery.isDestroyed()).toBe(true);
});
