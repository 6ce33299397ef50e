import { transition, translate3d } from "../../utils/style";
import type { SideName, SwipeListItemViewOptions } from "./options";

/** The content of a row, which slides, and the two areas that lie under it. */
export default class Drawer {
	readonly content: HTMLElement;
	readonly left: HTMLElement;
	readonly right: HTMLElement;
	/** How far the content is from its place, in pixels. */
	x = 0;
	readonly #options: SwipeListItemViewOptions;
	#frame: number | undefined;
	#gliding: ReturnType<typeof setTimeout> | undefined;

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
		// An area's controls fill what the open drawer uncovers.
		const { toggleLeftWidth, toggleRightWidth } = options;
		this.left.style.setProperty("--open-width", `${toggleLeftWidth}px`);
		this.right.style.setProperty("--open-width", `${toggleRightWidth}px`);
	}

	/** The control in an area that has the focus. */
	get focused(): HTMLElement | undefined {
		const focused = document.activeElement;
		const isHere = this.left.contains(focused) || this.right.contains(focused);
		return isHere ? (focused as HTMLElement) : undefined;
	}

	/** The areas lie over one another: only one can be seen. */
	uncover(name: SideName): void {
		this.left.classList.toggle("uncovered", name === "left");
		this.right.classList.toggle("uncovered", name === "right");
	}

	/**
	 * Puts the content there in the next frame, or at once in a frame of the list:
	 * another record must not show where the last one was.
	 */
	moveTo(x: number): void {
		clearTimeout(this.#gliding);
		this.#gliding = undefined;
		transition(this.content, "none");
		this.x = x;
		if (this.#options.parentList.isInFrame) this.#place();
		else this.#frame ??= requestAnimationFrame(() => this.#place());
	}

	glideTo(x: number, timing = ""): void {
		const { duration = 0 } = this.#options;
		this.moveTo(x);
		transition(this.content, `transform ${duration}ms ${timing}`);
		this.#gliding = setTimeout(() => {
			this.#gliding = undefined;
			transition(this.content, "");
		}, duration);
	}

	/** Ends a glide where it leads. */
	arrive(): void {
		if (this.#gliding !== undefined) this.moveTo(this.x);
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
