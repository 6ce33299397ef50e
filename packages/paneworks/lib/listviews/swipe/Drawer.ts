import { transition, translate3d } from "../../utils/style";
import type { SideName, SwipeListItemViewOptions } from "./options";

/** The sliding content of a row, and the two areas below it. */
export default class Drawer {
	readonly content: HTMLElement;
	readonly left: HTMLElement;
	readonly right: HTMLElement;
	/** The distance of the content from its place, in pixels. */
	x = 0;
	readonly #options: SwipeListItemViewOptions;
	#frame: number | undefined;
	#glideTimer: ReturnType<typeof setTimeout> | undefined;

	constructor(options: SwipeListItemViewOptions) {
		this.#options = options;
		this.left = createPart(
			"ui-swipe-list-item-actions ui-swipe-list-item-actions-left js-ui-swipe-list-item-actions-left",
			options.leftClassName,
		);
		this.right = createPart(
			"ui-swipe-list-item-actions ui-swipe-list-item-actions-right js-ui-swipe-list-item-actions-right",
			options.rightClassName,
		);
		this.content = createPart(
			"ui-swipe-list-item-drawer js-ui-swipe-list-item-drawer",
			options.drawerClassName,
		);
		// The controls of an area are as wide as the part that an open drawer shows.
		const { toggleLeftWidth, toggleRightWidth } = options;
		this.left.style.setProperty("--open-width", `${toggleLeftWidth}px`);
		this.right.style.setProperty("--open-width", `${toggleRightWidth}px`);
	}

	/** The control in one of the areas that has the focus. */
	get focused(): HTMLElement | undefined {
		const focused = document.activeElement;
		const isHere = this.left.contains(focused) || this.right.contains(focused);
		return isHere ? (focused as HTMLElement) : undefined;
	}

	/** Shows one of the areas, which lie in the same place. */
	uncover(name: SideName): void {
		this.left.classList.toggle("uncovered", name === "left");
		this.right.classList.toggle("uncovered", name === "right");
	}

	/**
	 * Moves the content in the next frame, or at once when the list is in a frame. Otherwise
	 * another record would be shown in the old place first.
	 */
	moveTo(x: number): void {
		clearTimeout(this.#glideTimer);
		this.#glideTimer = undefined;
		transition(this.content, "none");
		this.x = x;
		if (this.#options.parentList.isInFrame) this.#place();
		else this.#frame ??= requestAnimationFrame(() => this.#place());
	}

	glideTo(x: number, timing = ""): void {
		const { duration = 0 } = this.#options;
		this.moveTo(x);
		transition(this.content, `transform ${duration}ms ${timing}`);
		this.#glideTimer = setTimeout(() => {
			this.#glideTimer = undefined;
			transition(this.content, "");
		}, duration);
	}

	/** Moves the content to the end of its glide at once. */
	arrive(): void {
		if (this.#glideTimer !== undefined) this.moveTo(this.x);
	}

	#place(): void {
		this.#frame = undefined;
		translate3d(this.content, this.x, 0, 0, true);
	}
}

function createPart(className: string, ownClassName = ""): HTMLElement {
	const part = document.createElement("div");
	part.className = `${className} ${ownClassName}`.trim();
	return part;
}
