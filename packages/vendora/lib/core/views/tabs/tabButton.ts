/*
 * Builds the button of a tab and changes its badge, icon and label later on. Both exported
 * functions put each part through the same routine, which looks the part up by its class and
 * creates it on first use, so a button can be filled again and again.
 */
import { $ } from "modelbase";
import type { AppTab } from "./AppTab";

/** False hides a part. Any other empty value leaves it as it is. */
export interface TabButtonParts {
	badge?: string | number | false;
	icon?: string | false;
	label?: string | false;
}

type Part = keyof TabButtonParts;

const CLASSES: Record<Part, string> = {
	badge: "tab-bar-toolbar-button-badge",
	icon: "icon",
	label: "tab-bar-toolbar-button-label",
};

export function createTabButton(tab: AppTab): JQuery {
	const { route, badge, icon, label, visible = true } = tab;
	const button = document.createElement("span");
	button.className =
		"tab-bar-toolbar-button ui-tab-bar-toolbar-button js-button";
	button.id = route;
	button.role = "tab";
	button.tabIndex = 0;
	button.ariaSelected = "false";
	fillTabButton(button, { badge, icon, label });
	const isVisible = typeof visible === "function" ? visible() : visible;
	if (!isVisible) button.style.display = "none";
	// TabView reads this record back on a click to learn the route and the analytics name.
	return $(button).data("tab", tab);
}

export function fillTabButton(
	button: HTMLElement,
	{ badge, icon, label }: TabButtonParts,
): void {
	fill(button, "badge", badge);
	fill(button, "icon", icon);
	fill(button, "label", label);
}

function fill(
	button: HTMLElement,
	part: Part,
	value: string | number | false | undefined,
): void {
	// Undefined, an empty string and 0 end here, so a badge of 0 keeps the number shown before.
	if (!value && value !== false) return;
	const existing = button.querySelector<HTMLElement>(`.${CLASSES[part]}`);
	const element = existing ?? addPart(button, part);
	const text = value === false ? "" : String(value);
	// Replaces the whole class, so the former icon goes, while "icon" stays for the next lookup.
	if (part === "icon") element.className = `${CLASSES.icon} ${text}`;
	else element.textContent = text;
	element.style.display = text ? "" : "none";
	// The style sheet needs the length of the label to find a font size that fits.
	if (part === "label") button.style.setProperty("--letters", `${text.length}`);
}

/** Adds the part at its place: badge, icon, label. */
function addPart(button: HTMLElement, part: Part): HTMLElement {
	const element = document.createElement(part === "icon" ? "i" : "span");
	element.className = CLASSES[part];
	// An icon that comes after the label must still stand before it.
	const label = button.querySelector(`.${CLASSES.label}`);
	if (part === "badge") button.prepend(element);
	else if (part === "icon" && label) label.before(element);
	else button.append(element);
	return element;
}
