import context from "ambientbox";
import type { Viewport } from "gadgetinfo";
import { $ } from "modelbase";
import { BaseView, type BaseViewOptions, scrollBox } from "paneworks";

type Target = string | HTMLElement | ArrayLike<HTMLElement>;

/** The base of the shop's plain views. */
export default class CoreView<
	Options extends BaseViewOptions = BaseViewOptions,
> extends BaseView<Options> {
	isTablet = context.device.isTablet();
	isSmartphone = context.device.isSmartphone();
	isAndroid = context.device.isAndroid();
	isIos = context.device.isIos();

	constructor(options?: Options) {
		super(options);
		if (!this.onChangeViewport) return;
		this.listenTo(context.device, "changeViewport", (viewport: Viewport) =>
			this.onChangeViewport?.(viewport),
		);
	}

	/** Called when the device was turned, or when the strip of a store came or went. */
	onChangeViewport?(viewport: Viewport): void;

	/**
	 * Scrolls a container, by default the view's own element, until another element is at its
	 * top, or to an offset in pixels.
	 */
	override scrollToElement(target: Target | number): void;
	override scrollToElement(
		container: Target | null | undefined,
		target: Target | number,
		animated?: boolean,
	): void;
	override scrollToElement(...args: unknown[]): void {
		const [container, target, animated = true] = (
			args.length === 1 ? [this.el, args[0]] : args
		) as [Target | null | undefined, Target | number, boolean?];
		const [box = this.el] = find(container);
		const position =
			typeof target === "number"
				? target
				: box.scrollTop + (find(target, box).position()?.top ?? 0);
		this.requestAnimationFrame(() => scrollBox(box, position, animated));
	}
}

/** Searches only inside the given element, since covered pages have elements with the same classes. */
function find(target?: Target | null, inside?: HTMLElement): JQuery {
	return typeof target === "string" ? $(target, inside) : $(target ?? []);
}
