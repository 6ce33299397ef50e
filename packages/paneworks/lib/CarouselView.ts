import BaseView, { type BaseViewOptions, type Given } from "./BaseView";
import dragByMouse from "./images/dragByMouse";
import { debounceTrailing } from "./utils/debounce";
import { isStill } from "./utils/moveTime";
import "./CarouselView.css";

export interface CarouselViewOptions extends BaseViewOptions {
	/** Where the bullets show; by default in an element of their own, to be put somewhere. */
	bullets?: HTMLElement;
	/** The length of a change by call, in milliseconds. */
	duration?: number;
	/** Whether slides that are past stay behind. */
	oneWay?: boolean;
}

/** Without a sign of scrolling for that long, the slides are at rest. */
const REST_MS = 150;
/** The part of a slide that a mouse has to drag into view, or out of it. */
const FAR = 0.2;

/**
 * Slides side by side, which a finger goes through: pictures, cards, an introduction.
 * Whatever stands in the element is a slide, however late it comes, and fills the width
 * unless the style sheet says something else. A slide of the class "no-swipe" is left by
 * a call alone. Raises "change" (carousel) when another slide has come to the front.
 */
export default class CarouselView extends BaseView<CarouselViewOptions> {
	declare options: CarouselViewOptions &
		Given<CarouselViewOptions, "bullets" | "duration">;

	/** The position of the slide in front, counted from 0. */
	index = 0;
	#toldIndex = 0;
	#glides: Animation[] = [];
	readonly #settle = debounceTrailing(() => this.#onRest(), REST_MS);
	readonly #listeners = new AbortController();
	readonly #slides = new MutationObserver(() => this.render());
	readonly #size = new ResizeObserver(() => {
		this.#follow();
		this.#onRest();
	});

	constructor(options?: CarouselViewOptions) {
		super(options);
		const { el } = this;
		const { signal } = this.#listeners;
		el.classList.add("ui-carousel", "overflow-scroll", "horizontal");
		if (!this.options.oneWay) {
			el.role = "list";
			el.tabIndex = 0;
		}
		el.addEventListener("scroll", () => this.#onScroll(), { signal });
		el.addEventListener("keydown", (event) => this.#onKeyDown(event), {
			signal,
		});
		dragByMouse(el, signal, (distance) => this.#onDragged(distance));
		this.#slides.observe(el, { childList: true });
		this.#size.observe(el);
		this.#count();
		this.render();
	}

	override defaults(): CarouselViewOptions {
		const bullets = document.createElement("div");
		bullets.className = "bullets";
		bullets.ariaHidden = "true";
		return { ...super.defaults(), bullets, duration: 400, oneWay: false };
	}

	get bullets(): HTMLElement {
		return this.options.bullets;
	}

	get slides(): HTMLElement[] {
		return [...this.el.children] as HTMLElement[];
	}

	/** The slide in front. */
	get current(): HTMLElement | undefined {
		return this.slides[this.index];
	}

	/** Whether the slide in front is left by a call alone. */
	get isHeld(): boolean {
		return this.current?.classList.contains("no-swipe") === true;
	}

	next(): void {
		this.slideTo(this.index + 1);
	}

	previous(): void {
		this.slideTo(this.index - 1);
	}

	slideTo(index: number): void {
		const slide = this.slides[index];
		const isPast = this.options.oneWay && index < this.index;
		if (!slide || isPast) return;
		const { left } = slide.getBoundingClientRect();
		for (const glide of this.#glides) glide.cancel();
		this.el.classList.add("gliding");
		this.el.scrollLeft = slide.offsetLeft;
		this.#follow();
		this.#glide(left - slide.getBoundingClientRect().left);
		this.#tell();
	}

	/** Slides are looked at once they are laid out, which then costs no layout of its own. */
	override onRender(_rendered: boolean): void {
		this.#count();
		this.#size.unobserve(this.el);
		this.#size.observe(this.el);
	}

	override onDestroy(): void {
		this.#listeners.abort();
		this.#slides.disconnect();
		this.#size.disconnect();
		this.#settle.cancel();
		super.onDestroy();
	}

	#count(): void {
		const { bullets, slides } = this;
		for (const slide of slides) slide.role ??= "listitem";
		while (bullets.childElementCount > slides.length)
			bullets.lastElementChild?.remove();
		while (bullets.childElementCount < slides.length)
			bullets.append(document.createElement("span"));
		bullets.hidden = slides.length < 2;
	}

	#onScroll(): void {
		this.#follow();
		this.#settle();
	}

	/** A slide is in view when its middle is. */
	#follow(): void {
		const { scrollLeft, clientWidth } = this.el;
		const inView = this.slides.map(({ offsetLeft, offsetWidth }) => {
			const middle = offsetLeft + offsetWidth / 2 - scrollLeft;
			return offsetWidth > 0 && middle > 0 && middle < clientWidth;
		});
		const first = inView.indexOf(true);
		if (first < 0) return;
		this.index = first;
		for (const [index, bullet] of [...this.bullets.children].entries())
			bullet.classList.toggle("active", inView[index]);
	}

	/** The slides are in their place at once, and only seen to come from where they were. */
	#glide(distance: number): void {
		const duration = isStill() ? 0 : this.options.duration;
		const easing =
			getComputedStyle(this.el).getPropertyValue("--arrive") || "ease-out";
		this.#glides = this.slides.map((slide) =>
			slide.animate(
				{ translate: [`${distance}px`, "0px"] },
				{ duration, easing },
			),
		);
		const [glide] = this.#glides;
		if (glide) glide.onfinish = () => this.#onRest();
	}

	#onRest(): void {
		const isGliding = this.#glides.some(
			({ playState }) => playState === "running",
		);
		if (isGliding) return;
		this.el.classList.remove("gliding");
		if (this.options.oneWay) this.#leaveBehind();
		this.el.classList.toggle("held", this.isHeld);
		this.#tell();
	}

	/** Neither a finger nor a key reaches a slide that isn't in front. */
	#leaveBehind(): void {
		const { current, el, index, slides } = this;
		if (!current || Math.abs(el.scrollLeft - current.offsetLeft) > 1) return;
		const isNew = current.inert;
		for (const [position, slide] of slides.entries()) {
			slide.hidden = position < index;
			slide.inert = slide !== current;
		}
		el.scrollLeft = 0;
		// Whoever can't see the new slide hears of it.
		if (isNew) current.focus({ preventScroll: true });
	}

	#tell(): void {
		if (this.index === this.#toldIndex) return;
		this.#toldIndex = this.index;
		this.trigger("change", this);
	}

	/** What stands in a slide has its own keys. */
	#onKeyDown(event: KeyboardEvent): void {
		if (event.target !== this.el || this.isHeld) return;
		if (event.key === "ArrowRight") this.next();
		else if (event.key === "ArrowLeft") this.previous();
		else if (event.key === "Enter") this.current?.click();
		else return;
		event.preventDefault();
	}

	#onDragged(distance: number): void {
		const { scrollLeft } = this.el;
		const reached =
			distance < 0
				? this.slides.findIndex(
						({ offsetLeft, offsetWidth }) =>
							offsetLeft > scrollLeft - offsetWidth * FAR,
					)
				: this.slides.findLastIndex(
						({ offsetLeft, offsetWidth }) =>
							offsetLeft < scrollLeft + offsetWidth * FAR,
					);
		this.slideTo(reached < 0 ? this.index : reached);
	}
}
