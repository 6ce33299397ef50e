/*
 * Mounts text, password and card number fields in a real browser page and drives them with typed
 * keys and dispatched events. The fields go into an element that is new for each test, and a
 * shared helper waits for the first render before it hands out the input. What the fields read
 * from global state, the device and the keyboard plugin, has to be set before they need it and is
 * removed again after the test.
 */
import context from "ambientbox";
import { Device } from "gadgetinfo";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import CreditCardField from "./CreditCardField";
import PasswordField from "./PasswordField";
import TextField from "./TextField";
import type { TextFieldOptions } from "./textFieldOptions";

const ANDROID = "Mozilla/5.0 (Linux; Android 14; Pixel 8) Chrome/126.0.0.0";

let stage: HTMLElement;

beforeEach(() => {
	stage = document.createElement("div");
	document.body.append(stage);
});

afterEach(() => {
	vi.useRealTimers();
	stage.remove();
	Reflect.deleteProperty(context, "device");
	delete window.plugins;
});

/**
 * The wait is needed because `input`, `label` and `counter` are undefined until the first render.
 */
async function show<F extends TextField>(field: F) {
	stage.append(field.render().el);
	await expect.poll(() => field.rendered).toBe(true);
	return { field, input: field.input as HTMLInputElement };
}

const make = (options: Partial<TextFieldOptions> = {}) =>
	show(new TextField({ field: "note", ...options }));

test("a field without options or a name is an error", () => {
	// The cast gets past the compiler, so that the check at run time is reached.
	const missing = undefined as unknown as TextFieldOptions;
	expect(() => new TextField(missing)).toThrow("No options provided");
	expect(() => new TextField({ field: "" })).toThrow(
		"The field option is required",
	);
});

test("the counter and the label follow the text, whether it is typed, set or filled by a form", async () => {
	const { field, input } = await make({
		multiline: true,
		maxLength: 10,
		label: "Note <now>",
	});
	const look = () => [
		field.counter?.textContent,
		field.el.classList.contains("filled"),
	];
	// If the label were parsed as markup, "<now>" would become an element and vanish from the
	// text.
	expect(field.label?.textContent).toBe("Note <now>");
	expect(look()).toEqual(["10", false]);
	// Three characters and one more for the line break make 4, which leaves 6 of 10.
	await userEvent.type(input, "a\nb");
	expect(look()).toEqual(["6", true]);
	await userEvent.fill(input, "pasted");
	expect(look()).toEqual(["4", true]);
	field.clear();
	expect(look()).toEqual(["10", false]);
	field.setValue("abc", { silent: true });
	expect(look()).toEqual(["7", true]);
	// Setting `value` from a script raises no event, so the counter stays at 7 until "fill"
	// reaches the field.
	input.value = "";
	input.dispatchEvent(new Event("fill", { bubbles: true }));
	expect(look()).toEqual(["10", false]);
});

test('"change" comes with the first render, each key and a value that isn\'t silent', async () => {
	const field = new TextField({ field: "code", value: 25 });
	const keys: unknown[] = [];
	// The listener has to be there before the render, which already raises the first "change".
	field.on("change", (event, sender) => {
		expect(sender).toBe(field);
		keys.push(event.keyCode);
	});
	const { input } = await show(field);
	expect(field.getValue()).toBe("25");
	field.setValue("3").setValue("4", { silent: true }).clear();
	await userEvent.type(input, "5");
	// The render and `setValue("3")` each give 115, and the typed "5" gives 53. The silent value
	// and `clear` add nothing.
	expect(keys).toEqual([115, 115, 53]);
});

test("on Android a text is cut at its greatest length", async () => {
	// The constructor reads the device once, so it must be set before the field is made.
	context.device = new Device({ userAgent: ANDROID, maxTouchPoints: 5 });
	const { field, input } = await make({ maxLength: 5 });
	// A value set by a script isn't limited by `maxlength`, so only the field's own cut can
	// shorten it.
	input.value = "123456";
	input.dispatchEvent(new Event("change", { bubbles: true }));
	expect([input.value, field.counter?.textContent]).toEqual(["12345", "0"]);
});

test("a tap on a label leads to its own field, though another page has one with the same id", async () => {
	await make({ label: "Beneath" });
	const { field, input } = await make({ label: "Above" });
	expect(field.el.id).toBe("");
	field.label?.click();
	// The click handler gives the focus through a timer, even without a delay, hence the polling.
	await expect.poll(() => document.activeElement).toBe(input);
	expect(field.el.classList.contains("active")).toBe(true);
});

test("a delayed focus is dropped when the customer has gone to another field", async () => {
	const { field, input } = await make();
	const { input: other } = await make({ field: "name" });
	vi.useFakeTimers();
	field.focus(300);
	other.focus();
	vi.advanceTimersByTime(300);
	expect(document.activeElement).toBe(other);
	// Now the other input already has the focus when the delay begins. Nothing changes during the
	// delay, so the focus moves.
	field.focus(300);
	vi.advanceTimersByTime(300);
	expect(document.activeElement).toBe(input);
});

test("the bar above the keyboard hides for a field without it", async () => {
	const hideFormAccessoryBar = vi.fn();
	window.plugins = { keyboard: { hideFormAccessoryBar } };
	for (const accessoryBar of [false, true]) {
		const { input } = await make({ accessoryBar });
		input.dispatchEvent(new Event("touchstart", { bubbles: true }));
	}
	expect(hideFormAccessoryBar.mock.calls).toEqual([[true], [false]]);
});

const shop = { evaluateSpecialChars: false, evaluateUppercaseLowercase: true };

// Each failing text passes the checks that come before its own: "abcdefgh" is long enough but has
// no digit. Without rules, special characters are required and capitals aren't. The last row turns
// off length and digit, so "a" gets as far as the check for capitals.
test.each([
	["", shop, "empty"],
	["abc", shop, "short"],
	["abcdefgh", shop, "no_digit"],
	["abcdefg1", shop, "no_uppercase"],
	["ABCDEFG1", shop, "no_lowercase"],
	["Abcdefg1", shop, "valid"],
	["abcdefg1", {}, "no_special_chars"],
	["abcdefg1!", {}, "valid"],
	["a", { evaluateLenght: 0, evaluateDigit: false, ...shop }, "no_uppercase"],
])('the password "%s" under %o is %s', (text, rules, evaluation) => {
	const field = new PasswordField({ field: "password", ...rules });
	expect(field.evaluatePassword(text)).toBe(evaluation);
});

test("a password raises its status when that changes, and its evaluation with every key", async () => {
	const field = new PasswordField({ field: "password", ...shop });
	const statuses: string[] = [];
	field.on("change:status", (status) => statuses.push(status));
	field.on("change:password", (text) => field.changeSecurityLabel(text));
	const { input } = await show(field);
	const advice = () => field.$(".security-label").text();
	expect([input.type, advice()]).toEqual(["password", "empty"]);
	expect(input).toHaveAccessibleDescription("empty");
	await userEvent.type(input, "abcdefgh");
	expect(advice()).toBe("no_digit");
	// A further letter leaves the evaluation at "no_digit", so the same text node must remain. An
	// equal text in a new node would fail here.
	const [received] = field.$(".security-label").contents();
	await userEvent.type(input, "i");
	expect(field.$(".security-label").contents()[0]).toBe(received);
	await userEvent.type(input, "I2");
	expect(advice()).toBe("valid");
	// Eleven keys give only three entries, since a status that stays the same isn't raised again.
	expect(statuses).toEqual(["insecure", "not_insecure", "secure"]);
	expect(field.el.className).toMatch(/ status-secure\b/);
});

test("a card number has sixteen digits in groups of four", async () => {
	const { field, input } = await show(new CreditCardField({ field: "card" }));
	// The "x" and the typed blanks are dropped, and so is the final 9, which would be the
	// seventeenth digit.
	await userEvent.type(input, "5100x0000 12345678 9");
	expect(input.value).toBe("5100 0000 1234 5678");
	expect(input).toBeValid();

	// The caret stands before the first blank. Backspace takes the fourth digit and the 9 replaces
	// it, so the caret must end at 4 again and not jump to the end.
	input.setSelectionRange(4, 4);
	await userEvent.keyboard("{Backspace}9");
	expect([input.value, input.selectionStart]).toEqual([
		"5109 0000 1234 5678",
		4,
	]);
	await userEvent.tab();
	expect(document.activeElement).not.toBe(input);
	// The number is full, so a further digit is refused, while the Tab key above still had to
	// work.
	expect(field.keyDown({ keyCode: 53, preventDefault: vi.fn() })).toBe(false);
});
