/*
 * Builds elements beneath a parent and compares them with their HTML, then lets mutation watchers
 * report nodes that are added over several turns.
 */
import { $ } from "modelbase";
import { expect, test, vi } from "vitest";
import { newDiv, newElement, onAppend, onceAppend } from "./dom";

/**
 * Mutation observers call back in a microtask, so waiting for one timer lets the pending records
 * arrive before anything is expected.
 */
const nextTurn = () => new Promise((resolve) => setTimeout(resolve));
const isButton = (node: Node) => node instanceof HTMLButtonElement;

test("an element takes its properties, attributes and styles", () => {
	const parent = $("<section>");
	const row = newDiv(
		{
			className: "row",
			"data-href": "/cart",
			look: { color: "red" },
			title: null,
		},
		parent,
	);
	expect(parent[0]?.firstChild).toBe(row);
	// A null isn't taken for styles: it is set as an ordinary property, and the title turns it
	// into the text "null".
	expect(row.outerHTML).toBe(
		'<div class="row" data-href="/cart" title="null" style="color: red;"></div>',
	);
	expect(newElement("input", { type: "tel" }, row)).toBe(row.firstChild);
});

test("a watcher reports every node that is added beneath its root, until it is disconnected", async () => {
	const root = newDiv();
	const inner = newDiv({}, root);
	const onEach = vi.fn();
	const onFirst = vi.fn();
	const watcher = onAppend(root, isButton, onEach);
	onceAppend(root, isButton, onFirst);

	newElement("p", {}, inner);
	const first = newElement("button", {}, inner);
	const second = newElement("button", {}, root);
	await nextTurn();
	newElement("button", {}, root);
	await nextTurn();
	expect(onFirst).toHaveBeenCalledExactlyOnceWith(first, expect.anything());
	// Two buttons come in the first turn and one in the second; the paragraph fails the test.
	expect(onEach).toHaveBeenCalledTimes(3);
	expect(onEach).toHaveBeenNthCalledWith(2, second, watcher);

	watcher.disconnect();
	newElement("button", {}, root);
	await nextTurn();
	expect(onEach).toHaveBeenCalledTimes(3);
});
