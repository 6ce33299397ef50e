import type { EventTable } from "modelbase";
import {
	BaseView,
	type BaseViewOptions,
	buildElement,
	html,
	type Markup,
} from "paneworks";
import { l } from "../../country/localizations";
import "./LoadingScreenView.css";

declare module "ambientbox" {
	interface Context {
		/** There once the customer has passed the first-run screens. */
		loadingScreen?: LoadingScreenView;
	}
}

type Template = Markup | (() => Markup);

/** Every template gives one element. */
interface LoadingScreenViewOptions extends BaseViewOptions {
	/** What moves while the customer waits. */
	template?: Template;
	templateSuccess?: Template;
	templateError?: Template;
}

/** A shorter wait isn't worth a screen. */
const SHOW_AFTER_MS = 200;
/** A screen that has only just come doesn't flash. */
const HIDE_AFTER_MS = 500;
/** How long a mark shows: it comes, and stands still for half a second. */
const MARK_MS = 800;
/** They press what has the focus, or close it. */
const ACTING_KEYS = ["Enter", " ", "Escape"];

/**
 * Covers the app while the customer has to wait. Whoever waits calls `show` and then
 * `hide`, once each, whatever comes of it; waits that overlap share the screen. Raises
 * "screenAnimationEnd" (event) when it has left.
 */
export default class LoadingScreenView extends BaseView<LoadingScreenViewOptions> {
	/** How many waits are under way. */
	counter = 0;
	isHiding = false;
	/** Whether a mark stands in the place of the animation. */
	isAnimatingAlert = false;
	#loading = createElement(this.options.template);
	#success = createElement(this.options.templateSuccess);
	#error = createElement(this.options.templateError);
	#cancelShow = () => {};
	#isHidePending = false;
	readonly #listening = new AbortController();

	constructor(options?: LoadingScreenViewOptions) {
		super(options);
		const { signal } = this.#listening;
		const listen = (event: KeyboardEvent) => this.onKeydown(event);
		document.addEventListener("keydown", listen, { signal, capture: true });
	}

	override addClass(): string {
		return "loading-screen";
	}

	override events(): EventTable {
		return { touchmove: "onTouchMove", animationend: "onAnimationEnd" };
	}

	override onRender(rendered: boolean): unknown {
		if (rendered) return this;
		this.el.role = "progressbar";
		this.el.ariaLabel = l("LOADING_SCREEN->LABEL");
		this.#loading.classList.add("loading");
		this.#success.classList.add("template-hidden");
		this.#error.classList.add("template-hidden");
		const content = document.createElement("div");
		content.className = "content";
		content.append(this.#loading, this.#success, this.#error);
		this.el.append(content);
		return this;
	}

	/** Begins a wait, whose screen may come some milliseconds later than others. */
	show(delay?: unknown): void {
		this.counter += 1;
		if (this.counter > 1) return;
		this.#cancelShow();
		const extra = typeof delay === "number" ? delay : 0;
		this.#cancelShow = runLater(SHOW_AFTER_MS + extra, () => {
			this.el.classList.remove("hide");
			this.el.classList.add("show");
		});
	}

	/** Tells that it went well. The mark ends the wait in the place of the caller. */
	success(): void {
		this.#mark(this.#success, "success");
	}

	/** Tells that it went wrong, likewise. */
	error(): void {
		this.#mark(this.#error, "error");
	}

	hide(): void {
		this.counter -= 1;
		if (this.counter > 0) return;
		this.#cancelShow();
		if (this.#isHidePending) return;
		this.#isHidePending = true;
		runLater(HIDE_AFTER_MS, () => {
			this.#isHidePending = false;
			// Another wait has begun, and its end hides the screen.
			if (this.counter > 0) return;
			if (this.el.classList.replace("show", "hide")) this.isHiding = true;
		});
	}

	reset(): void {
		this.requestAnimationFrame(() => {
			this.isHiding = false;
			this.isAnimatingAlert = false;
			this.el.classList.remove("hide");
			this.#loading.classList.remove("template-hidden");
			this.#success.classList.remove("success");
			this.#success.classList.add("template-hidden");
			this.#error.classList.remove("error");
			this.#error.classList.add("template-hidden");
		});
	}

	isVisible(): boolean {
		return this.el.classList.contains("show");
	}

	/** What moves inside the screen ends here too, and must not count for it. */
	onAnimationEnd(event: JQuery.TriggeredEvent): void {
		if (!this.isHiding || event.target !== this.el) return;
		this.trigger("screenAnimationEnd", event);
		this.reset();
	}

	onTouchMove(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
	}

	/** What is covered keeps the focus, and a phone its keyboard: "Go" would send it once more. */
	onKeydown(event: KeyboardEvent): void {
		const isCovering = this.counter > 0 && this.isVisible();
		if (!isCovering || !ACTING_KEYS.includes(event.key)) return;
		event.preventDefault();
		event.stopPropagation();
	}

	override onDestroy(): void {
		this.#listening.abort();
		super.onDestroy();
	}

	#mark(mark: Element, className: string): void {
		this.requestAnimationFrame(() => {
			this.isAnimatingAlert = true;
			this.#loading.classList.add("template-hidden");
			mark.classList.remove("template-hidden");
			mark.classList.add(className);
		});
		setTimeout(() => this.hide(), MARK_MS);
	}
}

function createElement(template?: Template): Element {
	const markup = typeof template === "function" ? template() : template;
	return buildElement(markup ?? html`<div></div>`);
}

/** Runs in the first frame after the wait, unless it is cancelled until then. */
function runLater(waitMs: number, run: () => void): () => void {
	let frame = 0;
	const timer = setTimeout(() => {
		frame = requestAnimationFrame(run);
	}, waitMs);
	return () => {
		clearTimeout(timer);
		cancelAnimationFrame(frame);
	};
}
