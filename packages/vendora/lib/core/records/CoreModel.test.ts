/*
 * Exercises the saving, parsing and options of CoreModel through a small subclass that refuses an
 * empty text. The save test sends a request to a simulated shop, so its answer is prepared first
 * and then awaited. The other tests work without a request.
 */
import { expect, test, vi } from "vitest";
import { useApp } from "../../../../../tests/support/useApp";
import CoreCollection from "./CoreCollection";
import CoreModel from "./CoreModel";

class Password extends CoreModel {
	declare parts: string[];

	override url() {
		return `${this.composeBaseURL()}/password`;
	}

	override onInit() {
		this.parts = [];
	}

	override validate({ text }: { text?: string }) {
		return text ? undefined : [{ field: "text", message: "" }];
	}
}

const shop = useApp();

test("a record is checked before it is sent, and not when the answer comes", async () => {
	const password = new Password();
	const [invalid, success] = [vi.fn(), vi.fn()];
	password.on("invalid", invalid);
	password.save({ text: "" }, { success });
	expect(invalid).toHaveBeenCalledOnce();

	// The null would fail `validate`, so a success proves that the answer isn't checked. The code
	// shows that the answer was merged into the record.
	await shop.misbehave({ path: "/password", body: { text: null, code: 7 } });
	password.save({ text: "new" }, { success });
	expect(password.get("text")).toBe("new");
	await vi.waitFor(() => expect(success).toHaveBeenCalledOnce());
	expect(password.get("code")).toBe(7);
	expect(invalid).toHaveBeenCalledOnce();
	expect(() => password.save(null, { wait: true })).toThrow("wait");
});

test("a record that is made from an answer has its parts", () => {
	// With `parse`, `onInit` runs during the parent constructor, before `options` is set, and once
	// more after it.
	const password = new Password({ id: 42 }, { parse: true, parent: "user" });
	expect(password).toMatchObject({ parts: [], options: { parent: "user" } });
	expect(`${password}`).toBe("42");
});

test("a record doesn't keep the former records of its list in memory", () => {
	const list = new CoreCollection<CoreModel>([{ id: 1 }], {
		model: CoreModel,
	});
	const former = list.models;
	list.reset([{ id: 2 }]);
	expect(Object.values(list.at(0)?.options ?? {})).not.toContain(former);
});
