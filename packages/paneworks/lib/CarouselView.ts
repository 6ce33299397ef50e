import BaseView, { type BaseViewOptions, type Given } from "./BaseView";
import dragByMouse from "./images/dragByMouse";
import { debounceTrailing } from "./utils/debounce";
import { isMotionReduced } from "./utils/moveTime";
import "./CarouselView.css";

export interface CarouselViewOptions extends BaseViewOptions {
	/** The element for the bullets. By default it is a new one, which the caller has to place. */
	bullets?: HTMLElement;
	/** The time that `slideTo` takes, in milliseconds. */
	duration?: number;
	/** Whether the customer can't go back to earlier slides. */
	oneWay?: boolean;
}

/** The slides count as still when no scroll event came for this time. */
const REST_MS = 150;
/** The share of a slide's width that a mouse must drag to change the slide. */
const DRAG_SHARE = 0.2;

/**
 * Slides side by side that a finger swipes through: pictures, cards, an introduction. Every
 * child of the element is a slide, also one that is added later, and is as wide as the
 * carousel unless a style sheet says something else. A finger can't leave a slide with the
 * class "no-swipe", only `slideTo` can. Raises "change" (carousel) when another slide is in
 * front.
 */
export default class CarouselView extends BaseView<CarouselViewOptions> {
	declare options: CarouselViewOptions &
		Given<CarouselViewOptions, "bullets" | "duration">;

	/** The position of the slide in front, counted from 0. */
	index = 0;
	#reportedIndex = 0;
	#animations: Animation[] = [];
	readonly #onRestLater = debounceTrailing(() => this.#onRest(), REST_MS);
	readonly #listeners = new AbortController();
	readonly #slides = new MutationObserver(() => this.render());
	readonly #size = new ResizeObserver(() => {
		this.#updateIndex();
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
		el.addEventListener("focusin", (event) => this.#onFocus(event), { signal });
		dragByMouse(el, signal, (distance) => this.#onDragged(distance));
		this.#slides.observe(el, { childList: true });
		this.#size.observe(el);
		this.#updateBullets();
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

	/** Whether a finger can't leave the slide in front. */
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
		for (const animation of this.#animations) animation.cancel();
		this.el.classList.add("gliding");
		this.el.scrollLeft = slide.offsetLeft;
		this.#updateIndex();
		this.#glide(left - slide.getBoundingClientRect().left);
		this.#raiseChange();
	}

	/**
	 * Doesn't measure the slides. The observer does it after the browser has laid them out, so that
	 * no extra layout is needed.
	 */
	override onRender(_rendered: boolean): void {
		this.#updateBullets();
		this.#size.unobserve(this.el);
		this.#size.observe(this.el);
	}

	override onDestroy(): void {
		this.#listeners.abort();
		this.#slides.disconnect();
		this.#size.disconnect();
		this.#onRestLater.cancel();
		super.onDestroy();
	}

	#updateBullets(): void {
		const { bullets, slides } = this;
		// A picture gives itself the role "none". As a slide it is an item of the list.
		for (const slide of slides)
			if ((slide.role ?? "none") === "none") slide.role = "listitem";
		while (bullets.childElementCount > slides.length)
			bullets.lastElementChild?.remove();
		while (bullets.childElementCount < slides.length)
			bullets.append(document.createElement("span"));
		bullets.hidden = slides.length < 2;
	}

	#onScroll(): void {
		this.#updateIndex();
		this.#onRestLater();
	}

	/**
	 * Finds the slide in front and marks the bullets of the visible slides. A slide counts as visible
	 * when its middle is.
	 */
	#updateIndex(): void {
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

	/** The slides jump to their new place, and an animation shows them on their way there. */
	#glide(distance: number): void {
		const duration = isMotionReduced() ? 0 : this.options.duration;
		const easing =
			getComputedStyle(this.el).getPropertyValue("--arrive") || "ease-out";
		this.#animations = this.slides.map((slide) =>
			slide.animate(
				{ translate: [`${distance}px`, "0px"] },
				{ duration, easing },
			),
		);
		const [animation] = this.#animations;
		if (animation) animation.onfinish = () => this.#onRest();
	}

	#onRest(): void {
		const isAnimating = this.#animations.some(
			({ playState }) => playState === "running",
		);
		if (isAnimating) return;
		this.el.classList.remove("gliding");
		if (this.options.oneWay) this.#hidePastSlides();
		this.el.classList.toggle("held", this.isHeld);
		this.#raiseChange();
	}

	/** Hides the slides that are past, and makes all but the one in front inert. */
	#hidePastSlides(): void {
		const { current, el, index, slides } = this;
		if (!current || Math.abs(el.scrollLeft - current.offsetLeft) > 1) return;
		const isNew = current.inert;
		for (const [position, slide] of slides.entries()) {
			slide.hidden = position < index;
			slide.inert = slide !== current;
		}
		el.scrollLeft = 0;
		// A screen reader reads the new slide when it gets the focus.
		if (isNew) current.focus({ preventScroll: true });
	}

	#raiseChange(): void {
		if (this.index === this.#reportedIndex) return;
		this.#reportedIndex = this.index;
		this.trigger("change", this);
	}

	/**
	 * Shows the slide of a control that the Tab key has reached. The browser itself
	 * doesn't scroll to a control whose edge is already visible beside the current slide.
	 */
	#onFocus({ target }: FocusEvent): void {
		if (!(target instanceof Element) || !target.matches(":focus-visible"))
			return;
		const index = this.slides.findIndex((slide) => slide.contains(target));
		const isInView = this.bullets.children[index]?.className === "active";
		if (!isInView) this.slideTo(index);
	}

	/** Keys in a control within a slide belong to that control. */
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
							offsetLeft > scrollLeft - offsetWidth * DRAG_SHARE,
					)
				: this.slides.findLastIndex(
						({ offsetLeft, offsetWidth }) =>
							offsetLeft < scrollLeft + offsetWidth * DRAG_SHARE,
					);
		this.slideTo(reached < 0 ? this.index : reached);
	}
}
