import { expect, test } from "vitest";
import { Collection, Model } from "./backbone";

class Shoe extends Model<{ code: string; size?: number }> {
	override get idAttribute() {
		return "code";
	}
}

/** As the back end has it. */
class ReadShoe extends Shoe {
	override parse({ article }: { article: string }) {
		return { code: article };
	}
}

class Shoes extends Collection<Shoe> {
	override get model() {
		return Shoe;
	}

	override comparator(shoe: Shoe) {
		return shoe.get("size") ?? 0;
	}
}

test("a list whose class declares its items and its order can be copied", () => {
	const shoes = new Shoes([{ code: "mule", size: 38 }, { code: "clog" }]);
	const copy = shoes.clone();
	copy.add({ code: "boot", size: 36 });
	expect(copy.pluck("code")).toEqual(["clog", "boot", "mule"]);
	expect(copy.get("boot")).toBeInstanceOf(Shoe);
	expect(shoes).toHaveLength(2);

	const plain = new Collection([{ code: "clog" }], { model: Shoe });
	expect(plain.clone().get("clog")).toBeInstanceOf(Shoe);
});

test("records and lists are made of raw answers", () => {
	const answer = { article: "clog" };
	expect(new ReadShoe(answer, { parse: true }).id).toBe("clog");
	const shoes = new Collection([], { model: ReadShoe });
	shoes.reset([answer], { parse: true });
	shoes.add({ article: "mule" }, { parse: true });
	expect(shoes.pluck("code")).toEqual(["clog", "mule"]);
	// @ts-expect-error: a record's own attributes need its key
	new Shoe({ size: 38 });
});
