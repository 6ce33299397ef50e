/*
 * Runs forms in a browser with the real styles, because focus, scrolling and taps depend on the
 * layout. `show` puts markup into a form, renders it inside a scrolling page and waits for it.
 * Faults come from a `Strict` model: a test sets `wrong` and calls `isValid`, and the form, which
 * listens to the model it was constructed with, marks its fields. The scrolling tests build on
 * `showTall` and measure where a field stands below the top of the page.
 */
import "../../styles/index.css";
import context from "ambientbox";
import { Device } from "gadgetinfo";
import { Emitter, Model } from "modelbase";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { buildElement, html, type Markup, setContent } from "../utils/html";
import FormView, { type FormViewOptions, type InvalidField } from "./FormView";

/**
 * The distance in pixels from the top of the page at which a field with the focus should come to
 * rest.
 */
const SCROLL_PAN = 150;

let page: HTMLElement;

beforeEach(() => {
	page = document.createElement("div");
	page.className = "overflow-scroll";
	// The page starts 44px below the top of the window, so places in the window and in the page
	// differ by that much.
	page.style.cssText = "position: absolute; inset: 44px 0 0";
	document.body.append(page);
});

afterEach(() => {
	page.remove();
	// The context is shared by all tests here. A device or a pubsub left in it would change how
	// the forms of later tests behave.
	Reflect.deleteProperty(context, "device");
	Reflect.deleteProperty(context, "pubsub");
});

async function show(markup: Markup, options?: FormViewOptions) {
	const form = new FormView(options);
	setContent(form.el, markup);
	page.append(form.render().el);
	await expect.poll(() => form.rendered).toBe(true);
	return form;
}

/** A model whose validation gives the faults that a test sets. */
class Strict extends Model {
	/**
	 * Read anew at each validation, so a test can assign other faults between two calls of
	 * `isValid`.
	 */
	wrong: InvalidField | InvalidField[] = [];
	override validate = () => this.wrong;
}

test("the form reads the values of all enabled fields", async () => {
	const form = await show(html`
		<input data-field="email" type="email" value="g@calvory.example">
		<textarea data-field="note">Ring twice</textarea>
		<select data-field="size"><option>40</option><option selected>42</option></select>
		<input data-field="bare" type="checkbox" checked>
		<input data-field="told" type="checkbox" data-true-value="yes" data-false-value="no">
		<input data-field="gift" type="radio" value="1"><input data-field="gift" type="radio" value="0" checked>
		<input data-field="none" type="radio" value="1">
		<div data-field="photos"></div>
		<fieldset disabled><input data-field="country" value="it"></fieldset>`);
	form.onSubmit = vi.fn();
	// Unlike `submit()` of the element, this raises a submit event. The form's handler needs it to
	// read the values, and it also keeps the browser from leaving the page.
	form.el.requestSubmit();
	// A checkbox without values of its own gives a boolean, and a group of radio buttons gives the
	// value of the ticked one. The group "none" has no ticked button and is left out. So is
	// "country": it has no `disabled` itself, but `:disabled` also matches fields in a disabled
	// fieldset.
	expect(form.onSubmit).toHaveBeenCalledExactlyOnceWith({
		email: "g@calvory.example",
		note: "Ring twice",
		size: "42",
		bare: true,
		told: "no",
		gift: "0",
		photos: "",
	});
});

test("a model fills the fields, and empties those that it has no value for", async () => {
	const model = new Model({
		name: "Bianca <3",
		size: 42,
		gift: 1,
		birthDate: "1990-05-04T00:00:00+0000",
		privacy: true,
	});
	const form = await show(
		html`
		<input data-field="name" type="text">
		<input data-field="phone" type="tel" value="333 1234567">
		<select data-field="size"><option>40</option><option>42</option></select>
		<input data-field="gift" type="radio" value="0" checked><input data-field="gift" type="radio" value="1">
		<input data-field="birthDate" type="date">
		<input data-field="expiry" type="date" value="2030-01-31">
		<input data-field="photo" type="file">
		<input data-field="privacy" type="checkbox">
		<input data-field="newsletter" type="checkbox" checked>`,
		{ model },
	);
	const edited = vi.fn();
	form.on("change", edited);
	// The model knows no phone, expiry, photo or newsletter. The phone is emptied, while the date
	// and the tick from the markup stay. Numbers find their option or radio button as texts, and
	// the birth date loses its time.
	expect(form.fillFields().getFieldsValue()).toEqual({
		name: "Bianca <3",
		phone: "",
		size: "42",
		gift: "1",
		birthDate: "1990-05-04",
		expiry: "2030-01-31",
		photo: "",
		privacy: true,
		newsletter: true,
	});
	// `fillFields` runs without `trigger` here, yet the box that goes from unticked to ticked
	// raises "change".
	expect(edited.mock.calls).toEqual([["privacy"]]);
});

test("each validation replaces the marks of the last one, and an edit removes them", async () => {
	const model = new Strict();
	const form = await show(
		html`
		<label for="street">Street</label><input id="street" data-field="street" type="text">
		<div class="ui-input-invalid" data-invalid-field="street"></div>
		<textarea id="note" data-field="note"></textarea>
		<div class="ui-input-invalid" data-invalid-field="note"></div>`,
		{ model },
	);
	const [street, note] = form.$("[data-field]").get();
	const messages = () =>
		form
			.$(".ui-input-invalid")
			.get()
			.map((holder) => holder.innerHTML);
	const marks = () => [
		...form.$(".ui-form-invalid, .ui-form-label-invalid").get(),
	];

	const long = "x".repeat(5000);
	// The street has two faults, and the later message replaces the earlier one. The first is a
	// text and would show its tags escaped, so the plain `<b>` expected below proves that the
	// markup came last.
	model.wrong = [
		{ field: "street", message: "<b>Missing</b>" },
		{ field: "street", message: html`<b>Missing</b>` },
		{ field: "unknown", message: "Nobody sees this" },
		{ field: "note", message: long },
	];
	model.isValid();
	expect(messages()).toEqual(["<b>Missing</b>", long]);
	// In the order of the document. The note has no label, so it adds just itself.
	expect(marks()).toEqual([form.$("label")[0], street, note]);
	expect(street).toHaveAttribute("aria-invalid", "true");

	await userEvent.type(street as HTMLElement, "V");
	expect(marks()).toEqual([note]);
	// The street was in the list twice, once for each fault, and one edit removes both entries. A
	// name without a field is kept in the list, too.
	expect(form.cache.invalidateFields).toEqual(["unknown", "note"]);
	await userEvent.type(note as HTMLElement, "!");
	expect(messages()).toEqual(["", ""]);

	// A single fault needs no list. Its message is a text, so its tags are escaped.
	model.wrong = { field: "street", message: "<i>No</i>" };
	model.isValid();
	expect(messages()).toEqual(["&lt;i&gt;No&lt;/i&gt;", ""]);
	// No field has this name, but the validation still clears the marks of the one before.
	model.wrong = { field: "gone", message: "Nobody sees this" };
	model.isValid();
	expect(marks()).toEqual([]);
});

test.each([
	["the field", "Tab", (field: HTMLElement) => field],
	[
		"the message, which brings no keyboard",
		"finger",
		() => page.querySelector("p"),
	],
])(
	"after sending a form with a fault the focus is on %s",
	async (_place, way, getPlace) => {
		const model = new Strict();
		const form = await show(
			html`
			<input data-field="street" type="text" aria-describedby="fault">
			<p id="fault" data-invalid-field="street"></p>`,
			{ model },
		);
		const press = new KeyboardEvent("keydown", { key: way, bubbles: true });
		// Tells the form what the customer used last, which has to happen before the validation
		// moves the focus. The pointer event doesn't bubble, so a listener above the body gets it
		// only while capturing.
		document.body.dispatchEvent(
			way === "Tab" ? press : new PointerEvent("pointerdown"),
		);
		model.wrong = { field: "street", message: "Missing" };
		model.isValid();
		const [field] = form.$("input");
		// The place is looked up this late because the elements don't exist yet when the table of
		// cases is built.
		expect(document.activeElement).toBe(getPlace(field as HTMLElement));
	},
);

test("focus and blur are handled once, also after `delegateEvents` was called again", async () => {
	const form = new FormView();
	const focus = vi.spyOn(form, "onFocus");
	const blur = vi.spyOn(form, "onBlur");
	form.el.innerHTML = '<input data-field="a" type="text">';
	page.append(form.el);
	form.delegateEvents().render();
	await expect.poll(() => form.rendered).toBe(true);
	form.$("input")[0]?.focus();
	form.$("input")[0]?.blur();
	// A second set of handlers would give two calls each.
	expect([focus, blur].map((spy) => spy.mock.calls.length)).toEqual([1, 1]);
});

/** A form of four screens' height with fields at these heights. */
async function showTall(...tops: number[]) {
	const form = await show(
		html`${tops.map(
			(top, index) =>
				html`<input type="text" data-field="${index}" style="position: absolute; top: ${top}px">`,
		)}`,
		{ scrollPan: SCROLL_PAN, model: new Strict() },
	);
	// The fields are positioned absolutely and give the form no height, so it is set here. With
	// `relative` their tops count from the form.
	form.el.style.cssText += "position: relative; height: 3200px";
	const fields = form.$("input").get();
	// A field at 194px in the window has the place 150, since the page starts at 44px. Rounding
	// hides fractions left by scrolling.
	const place = (index: number) =>
		Math.round(
			(fields[index]?.getBoundingClientRect().top ?? 0) -
				page.getBoundingClientRect().top,
		);
	return { form, fields, place };
}

test("a field with the focus is scrolled to its place, or near the end the form moves up", async () => {
	const { form, fields, place } = await showTall(1000, 3100);
	const moves = vi.fn();
	form.on("form:transition", moves);

	// Without `preventScroll` the browser would scroll by itself and blur what the form does. Here
	// the page has to scroll to 850, as 1000 - 850 = 150.
	fields[0]?.focus({ preventScroll: true });
	await expect.poll(() => place(0)).toBe(SCROLL_PAN);

	// More than the page can scroll, so the browser stops at the end. To bring the field at 3100
	// to 150 the page would have to reach 2950, which a page higher than 250px can't, so the form
	// itself moves up.
	page.scrollTop = 3200;
	// The scroll event comes later than the assignment. The pause lets it pass before the next
	// field gets the focus.
	await new Promise((resolve) => setTimeout(resolve, 120));
	fields[1]?.focus({ preventScroll: true });
	await expect.poll(() => place(1)).toBe(SCROLL_PAN);
	expect(moves.mock.calls).toEqual([[true]]);

	await new Promise((resolve) => setTimeout(resolve, 120));
	fields[0]?.focus({ preventScroll: true });
	await expect.poll(() => place(0)).toBe(SCROLL_PAN);
	expect(form.shift).toBe(0);

	fields[0]?.blur();
	// The first field needed no move and raised nothing. Both calls with `false` have come by the
	// time `blur` returns.
	expect(moves.mock.calls).toEqual([[true], [false], [false]]);
});

test("a long press below the last field counts, and what it pressed stays in its place", async () => {
	const { form, fields, place } = await showTall(3000);
	const [field] = fields;
	if (!field) throw new Error("The form has no field");
	const button = buildElement(
		html`<button type="button" style="position: absolute; top: 3100px">Pay</button>`,
	);
	form.el.append(button);
	const pay = vi.fn();
	button.addEventListener("click", pay);
	await userEvent.click(field);
	await expect.poll(() => place(0)).toBe(SCROLL_PAN);
	// The press takes the focus from the field. If the form moved back during these 400ms, the
	// button would leave the pointer, and the release would hit something else and make no click.
	await userEvent.click(button, { delay: 400 });
	expect(pay).toHaveBeenCalledOnce();
	await expect.poll(() => form.shift).toBe(0);
	// The form is back, but the field hasn't jumped: the page now makes up for the shift by its
	// scroll position.
	expect(place(0)).toBe(SCROLL_PAN);

	page.scrollTop = 2000;
	// Scrolling up removes the extra room at the end, so the page is as high as the form again,
	// and the field stands at 3000 - 2000 = 1000.
	await expect.poll(() => page.scrollHeight).toBe(form.el.offsetHeight);
	expect(place(0)).toBe(1000);
});

test("the first field with a fault is scrolled into view, and the form moves back", async () => {
	const { form, fields, place } = await showTall(20, 3100);
	page.scrollTop = 3200;
	fields[1]?.focus({ preventScroll: true });
	await expect.poll(() => form.shift).toBeGreaterThan(0);
	const model = form.model as Strict;
	model.wrong = [{ field: "0" }, { field: "1" }];
	model.isValid();
	expect(document.activeElement).not.toBe(fields[1]);
	// The field is 20px below the top of the form, and a page can't scroll above its start. So it
	// rests at 20 and not at `SCROLL_PAN`.
	await expect.poll(() => place(0)).toBe(20);
	expect(form.el.style.transform).toBe("");
});

test("the second tap of a double tap hits nothing that a fault has scrolled there", async () => {
	const { form, fields } = await showTall(20);
	const { x = 0, y = 0 } = fields[0]?.getBoundingClientRect() ?? {};
	const findTapped = () => document.elementFromPoint(x + 5, y + 5);
	expect(findTapped()).toBe(fields[0]);
	const model = form.model as Strict;
	model.wrong = { field: "0" };
	model.isValid();
	// Right after the fault a tap at this point reaches nothing in the page. The block is short,
	// and the poll below waits for its end.
	expect(page.contains(findTapped())).toBe(false);
	await expect.poll(findTapped).toBe(fields[0]);
});

test("a form that is shorter than the screen stays where it is", async () => {
	const form = await show(html`<input type="text" data-field="email">`, {
		scrollPan: SCROLL_PAN,
	});
	form.$("input")[0]?.focus();
	// One input gives the form little height, so there is nothing to scroll and no reason to
	// shift.
	expect([form.shift, form.el.style.transform]).toEqual([0, ""]);
});

test("the field loses the focus when the customer scrolls, or closes Android's keyboard", async () => {
	// Set before the form is created, so that it can find both from the start.
	context.pubsub = new Emitter();
	context.device = new Device({ userAgent: "Android 14", maxTouchPoints: 5 });
	const { form, fields } = await showTall(0, 100);
	fields[0]?.focus();
	context.pubsub.trigger("keyboard:hide");
	await expect.poll(() => document.activeElement).toBe(document.body);
	await new Promise((resolve) => setTimeout(resolve, 120));
	fields[1]?.focus();
	form.el.dispatchEvent(new Event("touchmove"));
	// No poll is needed: `dispatchEvent` runs the listeners before it returns.
	expect(document.activeElement).toBe(document.body);
});
