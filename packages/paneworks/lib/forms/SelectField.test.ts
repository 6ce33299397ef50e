/*
 * Checks which options a select builds from a list or a collection, what it reports as the choice,
 * and how that choice outlives a rebuild. The options are added in a timer and a frame after the
 * render, so `show` returns when they are there, while the last test builds its field itself in
 * order to fill it earlier.
 */
import { Collection, Model } from "modelbase";
import { afterEach, beforeEach, expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import FormView from "./FormView";
import SelectField from "./SelectField";
import type { SelectFieldOptions } from "./selectFieldOptions";

let stage: HTMLElement;

beforeEach(() => {
	stage = document.createElement("div");
	document.body.append(stage);
});

afterEach(() => stage.remove());

class Store extends Model {
	override toString = () => this.get("name");
	isDisabled = () => this.get("closed") === true;
}

const store = (id: number, name: string, country: string, closed = false) =>
	new Store({ id, name, country, closed });

const ROMA = store(1, "Roma <Termini>", "Italy");
const MADRID = store(2, "Madrid", "Spain", true);
const MILANO = store(3, "Milano", "Italy");

/** Shows a field and waits for its options, which come a frame or more after the render. */
async function show(options: Partial<SelectFieldOptions>) {
	const field = new SelectField({ field: "store", ...options });
	const changes: unknown[] = [];
	field.on("change", (value) => changes.push(value));
	stage.append(field.render().el);
	// The empty first options are added by the render itself and would end the wait too early, so
	// they don't count.
	await expect.poll(() => field.$("option:not([value=''])").length).not.toBe(0);
	return { field, changes, select: field.$("select")[0] as HTMLSelectElement };
}

const texts = (select: HTMLSelectElement) =>
	[...select.options].map(({ text }) => text);

test("a plain list shows its labels below an empty first option", async () => {
	const { select } = await show({
		firstOptionEmpty: true,
		collection: [{ value: "it", label: "Italy" }, "es", 4],
		selectedValue: "es",
	});
	expect(texts(select)).toEqual(["", "Italy", "es", "4"]);
	expect(select.value).toBe("es");
});

test("models are chosen by id, and those of the same country are grouped", async () => {
	const { field, changes, select } = await show({
		empty: "None",
		collection: new Collection([ROMA, MADRID, MILANO]),
		groupBy: (item: Model) => item.get("country"),
	});
	// Groups are made of neighbours: Madrid stands between the two Italian stores, so Italy comes
	// twice and the order of the collection is kept.
	expect(
		field
			.$("optgroup")
			.get()
			.map((group) => group.getAttribute("label")),
	).toEqual(["Italy", "Spain", "Italy"]);
	expect(texts(select)).toEqual(["None", "Roma <Termini>", "Madrid", "Milano"]);
	expect(select.options[2]?.disabled).toBe(true);
	await userEvent.selectOptions(select, "3");
	expect(field.getValue()).toBe(MILANO);
	// No model has an empty id, so `getValue` finds none and "change" carries null.
	await userEvent.selectOptions(select, "");
	expect(changes).toEqual([MILANO, null]);
});

test("after new models the customer's choice stays, and each option is there once", async () => {
	const collection = new Collection([ROMA, MILANO]);
	const { field, select } = await show({ collection, selectedValue: 1 });
	await userEvent.selectOptions(select, "3");
	collection.reset([MADRID, MILANO]);
	// The reset has already asked for a render. Each render stops the waiting timer and frame of
	// the one before, which could otherwise add the options twice.
	field.render();
	await expect.poll(() => texts(select)).toEqual(["Madrid", "Milano"]);
	expect(select.value).toBe("3");

	field.setCollection(["S", "M"], "M");
	collection.reset([]);
	await expect.poll(() => select.value).toBe("M");
	expect(texts(select)).toEqual(["S", "M"]);
});

test("a form can fill the field before its options are there", async () => {
	const model = new Model({ store: 3 });
	const form = new FormView({ model });
	stage.append(form.el);
	const collection = new Collection([ROMA, MILANO]);
	const field = new SelectField({
		field: "store",
		collection,
		selectedValue: 3,
	});
	form.el.append(field.render().el);
	await new Promise(requestAnimationFrame);
	form.fillFields(true);
	await expect.poll(() => field.getValue()).toBe(MILANO);

	collection.reset([]);
	// Lets the render without options finish, because `onFill` ignores a value before that. Then 1
	// is kept although no option has it, and it selects Roma after the next reset, where Milano
	// comes first and would be the default.
	await new Promise((resolve) => setTimeout(resolve, 100));
	model.set("store", 1);
	form.fillFields();
	collection.reset([MILANO, ROMA]);
	await expect.poll(() => field.getValue()).toBe(ROMA);
});
