/*
 * Runs an edit page against the shop's address requests, from typing to closing. Before each test,
 * a page with a two-field form that edits a clone of `original` goes on the app's viewstack. The
 * tests save through the button or `onSave`, then look at the fields, at `original` or at the
 * number of POST requests.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { setContent, TextField } from "paneworks";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import Address from "../../addresses/Address";
import CoreFormView from "./CoreFormView";
import EditPage from "./EditPage";
import save_button from "./save_button";

const shop = useApp({ customer: true });

class Form extends CoreFormView {
	override onRender(): void {
		setContent(this.el, save_button("Save"));
		for (const field of ["line1", "postalCode"])
			this.showSubView(
				field,
				new TextField({ field, label: field, invalid: true }),
			);
	}
}

class Page extends EditPage<Address> {
	form = this.follow(new Form({ model: this.model }));
}

let original: Address;
let edited: Page;

const postcode = page.getByLabelText("postalCode");
const save = () => page.getByRole("button", { name: "Save" }).click();
/** The number of requests that reached the shop. */
const requests = async () =>
	(await shop.calls()).filter(
		({ method, path }) => method === "POST" && path.endsWith("/addresses"),
	).length;

beforeEach(async () => {
	const state = openScreen();
	original = new Address({ country: "it" }, { type: "shipping" });
	const model = original.clone();
	// With no complaint from the model, a bad postcode gets as far as the shop, which has to
	// refuse it.
	model.validate = () => undefined;
	edited = new Page({ state, model, originalModel: original });
	context.viewstack.pushView(edited);
	await expect.element(postcode).toBeVisible();
});

test("the field that the shop refuses keeps its value and shows the fault", async () => {
	await postcode.fill("123");
	await save();
	const fault = page.getByText("An Italian postcode has 5 digits");
	await expect.element(fault).toBeVisible();
	await expect.element(postcode).toHaveValue("123");
	// The values are copied to the original in `onSaved`, which a refusal doesn't reach.
	expect(original.get("postalCode")).toBeUndefined();

	await postcode.fill("20121");
	await expect.element(fault).not.toBeInTheDocument();
	// The failure released the first save, so this second one is sent.
	edited.onSave();
	await vi.waitFor(() => expect(edited.isDestroyed()).toBe(true));
	expect(original.get("postalCode")).toBe("20121");
});

test("nothing is sent before the first edit, and then one request for several taps", async () => {
	const before = await requests();
	// Returns at once, since `saveEnabled` is still false.
	edited.onSave();
	await postcode.fill("40121");
	// The three calls run before an answer can arrive: the first one sends, and the others are
	// dropped.
	for (let taps = 0; taps < 3; taps += 1) edited.onSave();
	await vi.waitFor(() => expect(edited.isDestroyed()).toBe(true));
	expect(await requests()).toBe(before + 1);
});
