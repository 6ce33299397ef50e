/*
 * Shows two buttons, for regular and curvy sizes, and marks the one in force. A click doesn't
 * touch the view's own status: it goes to `choose`, which stores the range, and the status follows
 * when "change:curvy" arrives on the shared pubsub. The status then sets the class of the element
 * and `aria-pressed` on the buttons.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import { BaseView, type BaseViewOptions } from "paneworks";
import { l } from "../../core/country/localizations";
import { isCurvy, setCurvy } from "../../core/device/curvy";
import { newElement } from "../../core/helpers/dom";
import "./CurvySwitchView.css";

interface CurvySwitchOptions extends BaseViewOptions {
	/** "regular" or "curvy"; by default the customer's last choice. */
	status?: string;
}

const STATUSES = ["regular", "curvy"];

/** Switches between the two size ranges. All switches in the app show the same range. */
export default class CurvySwitchView extends BaseView<CurvySwitchOptions> {
	static readonly STATUS_REGULAR = "regular";
	static readonly STATUS_CURVY = "curvy";

	constructor(options?: CurvySwitchOptions) {
		super(options);
		this.debounce("onRegularClick");
		this.debounce("onCurvyClick");
		// Nothing is rendered at this point, so there are no buttons to mark yet; `onRender` marks
		// them later.
		this.changeStatus(this.options.status);
		this.listenTo(context.pubsub, "change:curvy", (curvy: boolean) =>
			this.changeStatus(toStatus(curvy)),
		);
	}

	override defaults(): CurvySwitchOptions {
		// Reads the stored range for each new switch, so one made after a change starts with the
		// current range.
		return { ...super.defaults(), status: toStatus(isCurvy()) };
	}

	override addClass(): string {
		return "curvy-switch";
	}

	override events(): EventTable {
		return {
			"click .curvy-switch-button-regular": "onRegularClick",
			"click .curvy-switch-button-curvy": "onCurvyClick",
		};
	}

	override onRender(rendered: boolean): void {
		// A second render would append the two buttons again.
		if (rendered) return;
		this.#addButton("regular", l("CURVY_SWITCH->REGULAR_BUTTON"));
		this.#addButton("curvy", l("CURVY_SWITCH->CURVY_BUTTON"));
		this.#markButtons();
	}

	override onEnterStatus(_old: unknown, status: unknown): void {
		// Other statuses leave the classes and the pressed button as they are.
		if (!STATUSES.includes(status as string)) return;
		// For "curvy", the first turn removes "regular" and the second adds "curvy", so the two
		// classes never stay together.
		for (const name of STATUSES)
			this.el.classList.toggle(name, name === status);
		this.#markButtons();
	}

	onRegularClick(): void {
		choose(false);
	}

	onCurvyClick(): void {
		choose(true);
	}

	#addButton(range: string, textContent: string): void {
		const className = `curvy-switch-button curvy-switch-button-${range}`;
		newElement("button", { className, textContent, type: "button" }, this.el);
	}

	#markButtons(): void {
		for (const name of STATUSES)
			this.$(`.curvy-switch-button-${name}`).attr(
				"aria-pressed",
				String(name === this.status),
			);
	}
}

function toStatus(curvy: boolean): string {
	return curvy ? CurvySwitchView.STATUS_CURVY : CurvySwitchView.STATUS_REGULAR;
}

function choose(curvy: boolean): void {
	setCurvy(curvy);
	context.pubsub.trigger("analytics", "curvy_switch", { curvy });
}
