/*
 * Checks that a call made under the boot placeholder waits for its removal event, and that a later
 * one runs at once.
 */
import { expect, test, vi } from "vitest";
import { afterStart } from "./afterStart";

test("a call that can wait is made once the first screen shows", async () => {
	const placeholder = document.createElement("div");
	placeholder.id = "boot-placeholder";
	document.body.append(placeholder);
	const early = vi.fn();
	afterStart(early);
	await new Promise((resolve) => setTimeout(resolve, 50));
	expect(early).not.toHaveBeenCalled();

	placeholder.remove();
	dispatchEvent(new Event("placeholderremoved"));
	await vi.waitFor(() => expect(early).toHaveBeenCalledOnce());
	// Without the placeholder the call runs synchronously, so no wait is needed.
	const late = vi.fn();
	afterStart(late);
	expect(late).toHaveBeenCalledOnce();
});
