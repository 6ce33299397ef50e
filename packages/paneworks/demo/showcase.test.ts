import "../styles/index.css";
import context from "ambientbox";
import { Device } from "gadgetinfo";
import { ViewStack } from "layerdeck";
import { afterEach, beforeEach, expect, test } from "vitest";
import { comeToRest } from "../../../tests/support/comeToRest";

const demos = import.meta.glob<{ show(stage: HTMLElement): unknown }>([
	"./*.ts",
	"/{packages/vendora,app}/demo/*.ts",
	"!./main.ts",
	"!./*.test.ts",
]);

/** The controls for fingers, keys and screen readers. */
const CONTROLS =
	"button, a[href], input:not([type=hidden]), select, textarea, [role=button], [role=link], [role=switch], [role=tab]";
/** Letters and digits. An icon is a character as well, but screen readers can't read it. */
const WORDS = /[\p{L}\p{N}]/u;
const TOUCH_PX = 44;

let stage: HTMLElement;

beforeEach(() => {
	context.device = new Device(navigator);
	context.viewstack = new ViewStack();
	stage = document.createElement("div");
	document.body.append(stage, context.viewstack.el);
});

afterEach(() => {
	context.viewstack.destroy();
	stage.remove();
});

test.each(Object.entries(demos))(
	"each control in %s has a name for screen readers, and room for a thumb",
	async (_path, load) => {
		const { show } = await load();
		await show(stage);
		await comeToRest();

		const controls = [...stage.querySelectorAll<HTMLElement>(CONTROLS)].filter(
			isReachable,
		);
		for (const control of controls) {
			expect.soft(control, control.outerHTML).toHaveAccessibleName(WORDS);
			expect
				.soft(Math.round(touchHeight(control)), control.outerHTML)
				.toBeGreaterThanOrEqual(TOUCH_PX);
		}
	},
);

function isReachable(control: HTMLElement): boolean {
	return (
		control.checkVisibility({ visibilityProperty: true }) &&
		!control.closest("[aria-hidden=true], [inert]")
	);
}

/**
 * The height of the area that takes taps. A checkbox or radio button also takes those on its
 * label.
 */
function touchHeight(control: HTMLElement): number {
	const labels = control instanceof HTMLInputElement ? control.labels : null;
	const targets = [control, ...(labels ?? [])];
	return Math.max(
		...targets.map((target) => target.getBoundingClientRect().height),
	);
}
