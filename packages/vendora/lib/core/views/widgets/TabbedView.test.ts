/*
 * Checks when tabs are filled, which events a choice raises and which options the constructor
 * refuses.
 */
import "paneworks/styles.css";
import { BaseView, html } from "paneworks";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import TabbedView from "./TabbedView";

class MapView extends BaseView {
	override onRender(): void {
		this.el.textContent = "The map";
	}
}

test("a tab is filled when it is first selected, and keeps its content", async () => {
	const chosen = vi.fn();
	const map = new MapView();
	const tabs = new TabbedView({
		tabs: ["List", "Map"],
		contents: [html`<p>The list</p>`, map],
		selected: "1",
	});
	tabs.on("all", chosen);
	document.body.append(tabs.render().el);
	await expect.element(page.getByText("The map")).toBeVisible();
	// The query finds no element at all, which tells an unfilled pane from one that is merely
	// hidden.
	expect(page.getByText("The list").query()).toBeNull();

	// Map is already selected, and this click adds nothing to the events expected below.
	await page.getByRole("button", { name: "Map" }).click();
	await page.getByRole("button", { name: "List" }).click();
	await expect.element(page.getByText("The list")).toBeVisible();
	await expect.element(page.getByText("The map")).not.toBeVisible();
	// A listener for "all" gets the event's name first, then the new and the previous index.
	expect(chosen.mock.calls).toEqual([
		["select", 0, 1],
		["change", 0, 1],
	]);
});

test.each([
	[[], [], "without tabs"],
	[["List"], [], "lengths are different"],
])(
	"the tabs %j with the contents %j are refused",
	(tabs, contents, message) => {
		expect(() => new TabbedView({ tabs, contents })).toThrow(message);
	},
);
