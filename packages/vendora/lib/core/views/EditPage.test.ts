import "paneworks/styles.css";
import { ViewStack } from "layerdeck";
import { State, TextField } from "paneworks";
import { afterAll, beforeAll, expect, test } from "vitest";
import { page } from "vitest/browser";
import { Shop } from "../../../../../tests/support/Shop";
import { signIn, startServices } from "../../../../../tests/support/services";
import Address from "../../addresses/Address";
import CoreFormView from "./CoreFormView";
import EditPage, { type EditPageOptions } from "./EditPage";

let shop: Shop;

beforeAll(async () => {
	shop = await Shop.open();
	await startServices();
	await signIn();
});

afterAll(() => shop.close());

class Form extends CoreFormView {
	override onRender(): void {
		for (const field of ["line1", "postalCode"])
			this.createSubView(field, TextField, {
				field,
				label: field,
				invalid: true,
			});
		const save = document.createElement("button");
		save.textContent = "Save";
		this.el.append(save);
	}
	override onInputChange(event: { target: Element }): void {
		super.onInputChange(event);
		this.trigger("form-edit");
	}
	override onSubmit() {
		this.trigger("save");
	}
}

class Page extends EditPage<Address> {
	#form = new Form({ model: this.model });
	constructor(options: EditPageOptions<Address>) {
		super(options);
		this.follow(this.#form);
	}
	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.showSubView("form", this.#form, this.cache.content);
		return this;
	}
}

test("what the shop turns down shows at its field", async () => {
	const viewstack = new ViewStack();
	document.body.append(viewstack.el);
	const state = new State({ viewstack });
	const original = new Address({ country: "it" }, { type: "shipping" });
	const model = original.clone();
	model.validate = () => undefined;
	viewstack.pushView(new Page({ state, model, originalModel: original }));
	await page.getByLabelText("postalCode").fill("123");
	await page.getByRole("button", { name: "Save" }).click();
	await expect
		.element(page.getByText("An Italian postcode has 5 digits"))
		.toBeVisible();
	expect(viewstack.size()).toBe(1);
	await page.getByLabelText("postalCode").fill("20121");
	await new Promise((resolve) => setTimeout(resolve, 600));
	await page.getByRole("button", { name: "Save" }).click();
	await expect.poll(() => viewstack.size()).toBe(0);
	expect(original.get("postalCode")).toBe("20121");
});
