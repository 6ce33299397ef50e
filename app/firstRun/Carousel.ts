import { Emitter } from "modelbase";
import { debounceLeading } from "paneworks";
import "./Carousel.css";

/** The part of the width after which a slide that is let go moves on. */
const FAR = 0.25;
/** The speed at which it does so sooner, in pixels a millisecond. */
const FAST = 0.4;
/** A tap that bounces passes no slide unread. */
const TAP_PAUSE_MS = 500;

/**
 * Slides of which one shows at a time. The customer goes forwards only: by a swipe, or by
 * the dots below. A slide of the class "no-swipe" is left by a call alone. Raises "change"
 * (carousel).
 *
 * The container holds the slides in an element of the class "slides", and a button of the
 * class "js-pagination" for the dots.
 */
export default class Carousel extends Emitter {
	static readonly CONTAINER_CLASS = "carousel";

	/** Where the slide in front stands, counted from 0. */
	index = 0;
	#track: HTMLElement;
	#dots: HTMLButtonElement;
	#press: { x: number; time: number; offset: number } | undefined;
	#end = new AbortController();

	constructor(container: HTMLElement) {
		super();
		const track = container.querySelector<HTMLElement>(".slides");
		const dots = container.querySelector<HTMLButtonElement>(".js-pagination");
		if (!track || !dots) throw new Error("The carousel lacks a part");
		this.#track = track;
		this.#dots = dots;
		dots.append(...this.slides.map(() => document.createElement("span")));
		this.#listen(this.#end.signal);
		this.#update();
	}

	get slides(): HTMLElement[] {
		return [...this.#track.children] as HTMLElement[];
	}

	get current(): HTMLElement | undefined {
		return this.slides[this.index];
	}

	next(): void {
		if (this.index >= this.slides.length - 1) return;
		this.index += 1;
		this.#update();
		this.trigger("change", this);
	}

	/** Takes out a slide that has yet to come; one that came already stays. */
	skip(slide: HTMLElement | null): void {
		if (!slide || this.slides.indexOf(slide) <= this.index) return;
		slide.remove();
		this.#dots.lastElementChild?.remove();
	}

	destroy(): void {
		this.#end.abort();
		this.off();
	}

	#listen(signal: AbortSignal): void {
		const track = this.#track;
		const on = (name: string, handle: (event: PointerEvent) => void) =>
			track.addEventListener(name, (event) => handle(event as PointerEvent), {
				signal,
			});
		on("pointerdown", (event) => this.#onPress(event));
		on("pointermove", (event) => this.#onDrag(event));
		on("pointerup", (event) => this.#onLetGo(event));
		on("pointerleave", () => this.#release());
		// Else the browser takes the next tap for the end of a scroll, and drops it.
		track.addEventListener("touchmove", (event) => event.preventDefault(), {
			signal,
			passive: false,
		});
		// Whoever can't see the new slide hears of it.
		on("transitionend", ({ target }) => {
			if (target === track) this.current?.focus({ preventScroll: true });
		});
		const goOn = debounceLeading(() => this.next(), TAP_PAUSE_MS);
		this.#dots.addEventListener("click", goOn, { signal });
	}

	#update(): void {
		this.#track.style.setProperty("--slide", String(this.index));
		for (const slide of this.slides) slide.inert = slide !== this.current;
		for (const [index, dot] of [...this.#dots.children].entries()) {
			dot.classList.toggle("active", index === this.index);
		}
		this.#dots.disabled = this.#isHeld();
	}

	#isHeld(): boolean {
		return this.current?.classList.contains("no-swipe") === true;
	}

	/** A finger can catch a slide that is still on its way. */
	#onPress({ clientX: x, isPrimary, timeStamp: time }: PointerEvent): void {
		if (!isPrimary || !this.current || this.#isHeld()) return;
		const { left } = this.current.getBoundingClientRect();
		const place = this.#track.parentElement?.getBoundingClientRect().left ?? 0;
		this.#press = { x, time, offset: left - place };
	}

	#onDrag({ clientX }: PointerEvent): void {
		if (!this.#press) return;
		const { x, offset } = this.#press;
		this.#track.classList.add("dragged");
		this.#move(offset + Math.min(clientX - x, 0));
	}

	#onLetGo({ clientX, timeStamp }: PointerEvent): void {
		if (!this.#press) return;
		const { x, time } = this.#press;
		this.#release();
		const distance = x - clientX;
		const isFar = distance > this.#track.clientWidth * FAR;
		if (isFar || distance / (timeStamp - time) > FAST) this.next();
	}

	#release(): void {
		this.#press = undefined;
		this.#track.classList.remove("dragged");
		this.#move(0);
	}

	#move(offset: number): void {
		this.#track.style.setProperty("--offset", `${offset}px`);
	}
}
