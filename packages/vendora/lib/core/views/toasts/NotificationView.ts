import type { EventTable } from "modelbase";
import { BaseView, type BaseViewOptions, setContent } from "paneworks";
import { stripTags } from "../../helpers/stripTags";
import type Notification from "../../records/Notification";
import notification, { type Toast } from "./notification";
import "./NotificationView.css";

export interface NotificationViewOptions extends BaseViewOptions {
	model: Notification;
	/** The notification centre. */
	parent?: BaseView;
}

/** Longer than a toast takes to move out. */
const LEAVE_MS = 2000;
/** One fault that comes by several ways does so within this time. */
const ONE_FAULT_MS = 1000;

/** A toast. It moves in from above, and out again after a while or when it is touched. */
export default class NotificationView extends BaseView<NotificationViewOptions> {
	declare model: Notification;
	hiding = false;
	#timer: ReturnType<typeof setTimeout> | undefined;
	#saidAt = performance.now();

	constructor(options: NotificationViewOptions) {
		super(options);
		const { autohide, categoryId, customCss } = this.model.attributes;
		this.$el.addClass(customCss ?? "");
		if (categoryId) {
			this.$el.addClass(`${categoryId}-category-color`.toLowerCase());
		}
		this.debounce("onClick");
		this.el.role = this.getRole();
		if (!autohide) return;
		this.el.classList.add("autohide");
		this.startTimer();
	}

	override className(): string {
		return "notification";
	}

	override events(): EventTable {
		return { click: "onClick", touchmove: "onTouchMove" };
	}

	/** The text comes one frame after the element. Otherwise screen readers wouldn't say it. */
	override onRender(rendered: boolean): unknown {
		if (!rendered) setContent(this.el, notification(this.describe()));
		return this;
	}

	/** Whether the toast shows the same message in the same way, and isn't on its way out. */
	isSaying({ attributes }: Notification): boolean {
		const { message, view } = this.model.attributes;
		const isSame = message === attributes.message && view === attributes.view;
		return isSame && !this.hiding;
	}

	/**
	 * Stays for its full time again. Screen readers say the text once more, because it is replaced,
	 * unless they are still saying it.
	 */
	repeat(): void {
		this.startTimer();
		if (performance.now() - this.#saidAt < ONE_FAULT_MS) return;
		this.#saidAt = performance.now();
		this.onRender(false);
	}

	startTimer(): void {
		clearTimeout(this.#timer);
		this.#timer = setTimeout(() => this.hide(), this.model.get("timeout"));
	}

	hide(): void {
		this.leave("hide");
	}

	onClick(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		event.stopPropagation();
		this.hide();
	}

	onTouchMove(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		event.stopPropagation();
		this.hide();
	}

	override onDestroy(): void {
		clearTimeout(this.#timer);
		super.onDestroy();
	}

	/** "alert" interrupts a screen reader, "status" doesn't. */
	protected getRole(): "status" | "alert" {
		return "status";
	}

	protected describe(): Toast {
		const icon = this.model.get("showIcon") ? "success-icon icon-check" : "";
		return { icon, message: this.getMessage() };
	}

	protected getMessage(): string {
		return stripTags(String(this.model.get("message") ?? ""));
	}

	protected leave(className: "hide" | "full-hide"): void {
		if (this.hiding) return;
		this.hiding = true;
		this.requestAnimationFrame(() => this.el.classList.add(className));
		setTimeout(() => this.destroy(), LEAVE_MS);
	}
}
