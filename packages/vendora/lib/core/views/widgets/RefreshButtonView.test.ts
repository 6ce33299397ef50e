/*
 * Follows the button through the end of a fetch by setting the collection's `fetching` flag and
 * triggering its event by hand.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import device from "gadgetinfo";
import { Collection } from "modelbase";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { nextTap } from "../../../../../../tests/support/nextTap";
import RefreshButtonView from "./RefreshButtonView";

test("the button turns while the list is fetched, and can't be tapped meanwhile", async () => {
	context.device = device;
	const asked = vi.fn();
	const collection = Object.assign(new Collection(), { fetching: true });
	const view = new RefreshButtonView({ collection, label: "Refresh" });
	view.on("click", asked);
	document.body.append(view.render().el);
	const button = page.getByRole("button", { name: "Refresh" });
	await expect.element(button).toHaveClass("fetching");
	await button.click();
	expect(asked).not.toHaveBeenCalled();

	collection.fetching = false;
	// The flag must change before the event, because the view reads it when the event arrives.
	collection.trigger("error");
	// The class outlasts the answer by 300 ms, so a check right after the event still finds it.
	expect(view.el.classList).toContain("fetching");
	await expect.element(button).not.toHaveClass("fetching");
	await nextTap();
	await button.click();
	expect(asked).toHaveBeenCalledOnce();
});
