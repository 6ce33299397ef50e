/*
 * Makes the browser refuse a write and checks that RecordStore reports it in its own words through
 * the `error` callback.
 */
import { Model } from "modelbase";
import { expect, test, vi } from "vitest";
import { useApp } from "../../../../../tests/support/useApp";
import RecordStore from "./RecordStore";

useApp({ shop: "none" });

test("the message about a full storage is in the customer's language", () => {
	const store = new RecordStore("wishes");
	// The methods of localStorage live on the prototype, so the spy goes there.
	const setItem = vi.spyOn(Storage.prototype, "setItem");
	setItem.mockImplementation(() => {
		throw new DOMException("exceeded the quota", "QuotaExceededError");
	});
	const error = vi.fn();
	store.sync("create", new Model({ id: "1" }), { error });
	setItem.mockRestore();
	expect(error.mock.lastCall?.[0].message).toContain("storage is full");
});
