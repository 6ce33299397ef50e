/*
 * Checks the changes that the module makes to Backbone and jQuery: copying lists, looking up
 * records by id, parsing, cleaning JSON answers and isolating listeners that throw. The small
 * classes declare their key, item class and order as getters and methods, because Backbone reads
 * these in its constructor.
 */
import { expect, test, vi } from "vitest";
import { $, Collection, Emitter, Model } from "./backbone";

class Shoe extends Model<{ code: string; size?: number }> {
	override get idAttribute() {
		return "code";
	}
}

/** A shoe whose `code` is called `article` in the answers of the back end. */
class ReadShoe extends Shoe {
	override parse({ article }: { article: string }) {
		return { code: article };
	}
}

class Shoes extends Collection<Shoe> {
	override get model() {
		return Shoe;
	}

	/**
	 * A shoe without a size sorts as 0, so the clog comes before sizes 36 and 38.
	 */
	override comparator(shoe: Shoe) {
		return shoe.get("size") ?? 0;
	}
}

test("a list can be copied when its class declares its items and order", () => {
	const shoes = new Shoes([{ code: "mule", size: 38 }, { code: "clog" }]);
	const copy = shoes.clone();
	copy.add({ code: "boot", size: 36 });
	expect(copy.pluck("code")).toEqual(["clog", "boot", "mule"]);
	expect(copy.get("boot")).toBeInstanceOf(Shoe);
	expect(shoes).toHaveLength(2);

	// Here the item class is an option set on the list itself, so clone has to pass it on.
	const plain = new Collection([{ code: "clog" }], { model: Shoe });
	expect(plain.clone().get("clog")).toBeInstanceOf(Shoe);
});

test.each(["constructor", "toString", "__proto__"])(
	"an empty list has no record %s",
	(id) => {
		const shoes = new Shoes();
		expect(shoes.get(id)).toBeUndefined();
		// A reset makes a new id table, which must lack a prototype just like the first.
		shoes.reset([{ code: "clog" }]);
		expect(shoes.get(id)).toBeUndefined();
		expect(shoes.add({ code: id }).get("code")).toBe(id);
		// Both records sort as 0, so the added one stays second.
		expect(shoes.get(id)).toBe(shoes.at(1));
	},
);

test("records and lists are made from answers of the back end", () => {
	const answer = { article: "clog" };
	expect(new ReadShoe(answer, { parse: true }).id).toBe("clog");
	const shoes = new Collection([], { model: ReadShoe });
	shoes.reset([answer], { parse: true });
	shoes.add({ article: "mule" }, { parse: true });
	expect(shoes.pluck("code")).toEqual(["clog", "mule"]);
	// @ts-expect-error: the code is missing
	new Shoe({ size: 38 });
});

test("a null in an answer is left out, also in a list, and a flag can come as a text", async () => {
	const answer = {
		name: null,
		sizes: [null, { code: 42, label: null, isLeft: "false" }],
		left: 0,
	};
	// A blob address sends the text through jQuery's real JSON converter without a server.
	const url = URL.createObjectURL(new Blob([JSON.stringify(answer)]));
	const {
		name = "Mule",
		sizes,
		left,
	} = await $.ajax({ url, dataType: "json" });
	// Defaults apply only to undefined, so "42" shows that the null label was dropped. The 0 in
	// left is kept.
	const [{ code, label = "42", isLeft }] = sizes;
	expect([name, sizes.length, code, label, isLeft, left]).toEqual([
		"Mule",
		1,
		42,
		"42",
		false,
		0,
	]);
});

test("a listener that throws an error stops neither the other listeners nor the caller", () => {
	const report = vi.spyOn(globalThis, "reportError").mockReturnValue();
	const heard = vi.fn();
	const bus = new Emitter();
	const mistake = new Error("Oops");
	bus.once("news", () => {
		throw mistake;
	});
	bus.on("news", heard).on("all", heard);
	bus.trigger("news", 1).trigger("news", 2);
	expect(heard.mock.calls).toEqual([[1], ["news", 1], [2], ["news", 2]]);
	// One report for two triggers: the once listener is gone after its first call, although it
	// threw.
	expect(report.mock.calls).toEqual([[mistake]]);
	report.mockRestore();
});
