import type { EventTable } from "modelbase";
import {
	BaseView,
	type BaseViewOptions,
	buildElement,
	html,
	type Markup,
} from "paneworks";
import { l } from "../../country/localizations";
import { newDiv } from "../../helpers/dom";
import "./LoadingScreenView.css";
import { LONG_WAIT_MS } from "./tellLongWait";

declare module "ambientbox" {
	interface Context {
		/** Missing until the customer has passed the first-run screens. */
		loadingScreen?: LoadingScreenView;
	}
}

type Template = Markup | (() => Markup);

/** Every template gives one element. */
interface LoadingScreenViewOptions extends BaseViewOptions {
	/** The animation during the wait. */
	template?: Template;
	templateSuccess?: Template;
	templateError?: Template;
}

/** The screen doesn't cover the app during shorter waits. The style sheet shows its drawing later. */
const SHOW_AFTER_MS = 200;
/** How long the screen stays after the wait, since another one may follow. */
const HIDE_AFTER_MS = 500;
/** How long a mark of success or failure is shown. */
const MARK_MS = 800;
/** These keys press the element with the focus, or close a dialog. */
const ACTING_KEYS = ["Enter", " ", "Escape"];

/**
 * Covers the app while the customer has to wait. Each caller calls `show` and then `hide` once,
 * also after a failure; waits that overlap share the screen. New code uses `cover` or
 * `sendCovered`. Raises "screenAnimationEnd" (event) when the screen has gone.
 */
export default class LoadingScreenView extends BaseView<LoadingScreenViewOptions> {
	/** The number of waits that are under way. */
	counter = 0;
	isHiding = false;
	/** Whether a mark is shown in place of the animation. */
	isAnimatingAlert = false;
	#loading = createElement(this.options.template);
	#success = createElement(this.options.templateSuccess);
	#error = createElement(this.options.templateError);
	readonly #status = newDiv({
		className: "for-screen-readers",
		role: "status",
	});
	#cancelShow = () => {};
	/** There while a wait is under way, or several without a pause between them. */
	#cancelTell: (() => void) | undefined;
	#isHidePending = false;
	readonly #listeners = new AbortController();

	constructor(options?: LoadingScreenViewOptions) {
		super(options);
		const { signal } = this.#listeners;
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

		this.#loading.classList.add("loading");
		this.#success.classList.add("template-hidden");
		this.#error.classList.add("template-hidden");
		const ariaLabel = l("LOADING_SCREEN->LABEL");
		const content = newDiv({
			className: "content",
			role: "progressbar",
			ariaLabel,
		});
		content.append(this.#loading, this.#success, this.#error);
		this.el.append(content, this.#status);
		return this;
	}

	/**
	 * Begins a wait. With `delay`, the screen appears later than usual by this number of
	 * milliseconds.
	 */
	show(delay?: unknown): void {
		this.counter += 1;
		if (this.counter > 1) return;
		this.el.classList.remove("over");
		this.#cancelShow();
		const extra = typeof delay === "number" ? delay : 0;
		this.#cancelShow = runLater(SHOW_AFTER_MS + extra, () => {
			this.el.classList.remove("hide");
			this.el.classList.add("show");
		});
		this.#tellLater(extra);
	}

	/**
	 * Called when a window has gone that covered the app. Screen readers didn't say what had
	 * changed behind it.
	 */
	tellAgain(): void {
		this.#stopTelling();
		this.#status.textContent = "";
		if (this.counter > 0) this.#tellLater();
	}

	/** Shows a mark of success. It also ends the wait, so the caller doesn't call `hide`. */
	success(): void {
		this.#mark(this.#success, "success");
	}

	/** Shows a mark of failure, and ends the wait as `success` does. */
	error(): void {
		this.#mark(this.#error, "error");
	}

	hide(): void {
		this.counter -= 1;
		if (this.counter > 0) return;
		// In the next frame, because the next wait often begins in the same moment.
		this.requestAnimationFrame(() => {
			const isOver = this.counter <= 0;
			this.el.classList.toggle("over", isOver);
			if (isOver) this.#stopTelling();
		});
		this.#cancelShow();
		if (this.#isHidePending) return;
		this.#isHidePending = true;
		runLater(HIDE_AFTER_MS, () => {
			this.#isHidePending = false;
			// Another wait has begun, whose end will hide the screen.
			if (this.counter > 0) return;
			if (this.el.classList.replace("show", "hide")) this.isHiding = true;
		});
	}

	reset(): void {
		this.requestAnimationFrame(() => {
			this.isHiding = false;
			this.isAnimatingAlert = false;
			this.el.classList.remove("hide");
			this.#status.textContent = "";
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

	/** Ignores the animations of elements inside the screen, whose events come here, too. */
	onAnimationEnd(event: JQuery.TriggeredEvent): void {
		if (!this.isHiding || event.target !== this.el) return;
		this.trigger("screenAnimationEnd", event);
		this.reset();
	}

	onTouchMove(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
	}

	/** Stops keys that would press the covered element with the focus, such as "Go" on a phone's keyboard. */
	onKeydown(event: KeyboardEvent): void {
		const isCovering = this.counter > 0 && this.isVisible();
		if (!isCovering || !ACTING_KEYS.includes(event.key)) return;
		event.preventDefault();
		event.stopPropagation();
	}

	override onDestroy(): void {
		this.#listeners.abort();
		super.onDestroy();
	}

	/** Says it once. Screen readers ignore a text that appears together with its element. */
	#tellLater(extra = 0): void {
		this.#cancelTell ??= runLater(LONG_WAIT_MS + extra, () => {
			if (this.#status.textContent) return;
			this.#status.textContent = l("LOADING_SCREEN->LABEL");
		});
	}

	#stopTelling(): void {
		this.#cancelTell?.();
		this.#cancelTell = undefined;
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

/** Runs in the first frame after the wait. Gives the function that cancels it. */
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
