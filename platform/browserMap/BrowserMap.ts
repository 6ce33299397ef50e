import type {
	DeviceMap,
	MapCamera,
	MapGestures,
	MapMarker,
	MapPosition,
	MarkerOptions,
} from "../map";
import europe from "./europe.svg?raw";
import { type FingerMove, followFingers, type Point } from "./fingers";
import { toMapPoint, toScale } from "./mercator";
import "./BrowserMap.css";

const FARTHEST_ZOOM = 4;
const NEAREST_ZOOM = 17;
/** From this zoom on borders are plain lines: drawing millions of dashes would take too long. */
const PLAIN_ZOOM = 9;
/** The size of a store's marker, in pixels. */
const MARKER = { width: 40, height: 48 };

let markerCount = 0;

/** A plain outline of Europe, in the place of the map that a phone draws. */
export default class BrowserMap implements DeviceMap {
	#box = document.createElement("div");
	#markers = new Map<HTMLElement, Point>();
	/** The point of the map that is in the middle. */
	#middle: Point;
	#zoom: number;
	#gestures = { scroll: true, zoom: true };
	/** Counts the moves of the map. A new move, by the camera or a finger, ends the one before. */
	#moves = 0;
	#sizes = new ResizeObserver(() => this.#draw());

	constructor(element: HTMLElement, { target, zoom }: MapCamera) {
		this.#middle = toMapPoint(target);
		this.#zoom = zoom;
		this.#box.className = "browser-map";
		// biome-ignore lint/plugin: a picture of our own, and the kit stands above this package
		this.#box.innerHTML = europe;
		element.prepend(this.#box);
		this.#sizes.observe(this.#box);
		followFingers(this.#box, (move) => this.#follow(move));
	}

	async addMarker({ position, icon }: MarkerOptions): Promise<MapMarker> {
		const id = String(++markerCount);
		const { width, height } = icon.size ?? MARKER;
		const picture = new Image(width, height);
		picture.alt = "";
		picture.src = toBrowserAddress(icon.url);
		picture.classList.toggle("round", icon.size !== undefined);
		this.#box.append(picture);
		const marker: MapMarker = {
			getId: () => id,
			onClick: (handler) =>
				picture.addEventListener("click", () => handler(position, marker)),
			setVisible: (isVisible) => {
				picture.hidden = !isVisible;
			},
			setPosition: (place) => this.#place(picture, place),
			remove: () => {
				this.#markers.delete(picture);
				picture.remove();
			},
		};
		marker.setPosition(position);
		return marker;
	}

	setClickable(isClickable: boolean): void {
		this.#box.inert = !isClickable;
	}

	/** The other gestures, to tilt and to turn, do nothing here. */
	setGestures({ scroll, zoom }: MapGestures): void {
		this.#gestures = { scroll, zoom };
	}

	setVisible(isVisible: boolean): void {
		this.#box.hidden = !isVisible;
	}

	/** The target moves to the middle in a straight line, also while the zoom changes. */
	moveCamera({ target, zoom }: MapCamera, durationMs: number): Promise<void> {
		const move = ++this.#moves;
		const start = performance.now();
		const end = toMapPoint(target);
		const { x, y } = this.#middle;
		const [from, scale] = [this.#zoom, toScale(this.#zoom)];
		const away = { x: (end.x - x) * scale, y: (end.y - y) * scale };
		return new Promise((resolve) => {
			const step = (now: number) => {
				if (move !== this.#moves) return resolve();
				const rest = Math.max(0, 1 - (now - start) / durationMs) ** 3;
				this.#zoom = zoom + (from - zoom) * rest;
				const left = rest / toScale(this.#zoom);
				this.#middle = { x: end.x - away.x * left, y: end.y - away.y * left };
				this.#draw();
				if (rest === 0) resolve();
				else requestAnimationFrame(step);
			};
			requestAnimationFrame(step);
		});
	}

	remove(): void {
		this.#moves += 1;
		this.#sizes.disconnect();
		this.#box.remove();
	}

	#place(picture: HTMLElement, position: MapPosition): void {
		this.#markers.set(picture, toMapPoint(position));
		this.#draw();
	}

	/**
	 * Moves and zooms the map with the fingers. The point of the map between two fingers stays there.
	 */
	#follow({ by, spread, around }: FingerMove): void {
		const { scroll, zoom } = this.#gestures;
		this.#moves += 1;
		if (scroll) this.#shift({ x: -by.x, y: -by.y });
		if (zoom) {
			const { clientWidth, clientHeight } = this.#box;
			const x = around.x - clientWidth / 2;
			const y = around.y - clientHeight / 2;
			const wanted = this.#zoom + Math.log2(spread);
			this.#shift({ x, y });
			this.#zoom = Math.min(Math.max(wanted, FARTHEST_ZOOM), NEAREST_ZOOM);
			this.#shift({ x: -x, y: -y });
		}
		this.#draw();
	}

	/** Moves the map by a number of pixels at the present zoom. */
	#shift({ x, y }: Point): void {
		const scale = toScale(this.#zoom);
		this.#middle.x += x / scale;
		this.#middle.y += y / scale;
	}

	#draw(): void {
		const { clientWidth, clientHeight } = this.#box;
		if (!clientWidth) return;
		const scale = toScale(this.#zoom);
		this.#box.classList.toggle("near", this.#zoom >= PLAIN_ZOOM);
		const width = clientWidth / scale;
		const height = clientHeight / scale;
		const left = this.#middle.x - width / 2;
		const top = this.#middle.y - height / 2;
		const view = `${left} ${top} ${width} ${height}`;
		this.#box.firstElementChild?.setAttribute("viewBox", view);
		for (const [{ style }, { x, y }] of this.#markers)
			style.translate = `${(x - left) * scale}px ${(y - top) * scale}px`;
	}
}

/** Phones find the app's files below "www", browsers beside the page. */
function toBrowserAddress(url: string): string {
	return url
		.replace(/^.*www\//, "")
		.replace("store-marker.png", "store-marker@2x.png");
}
