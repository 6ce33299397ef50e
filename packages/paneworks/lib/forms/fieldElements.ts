/** A date without a time, or with midnight in UTC. It means the same day in every time zone. */
const WHOLE_DAY = /^(\d{4}-\d\d-\d\d)(T00:00(:00(\.0+)?)?(Z|\+00:?00)?)?$/;

/** The type of an input, or "select", "textarea" or "button". Undefined for other elements. */
export function kindOf(element: Element | undefined): string | undefined {
	if (element instanceof HTMLInputElement) return element.type;
	return isControl(element) ? element.localName : undefined;
}

/** Reads the value of a field. It is undefined for a radio button that isn't checked. */
export function readField(element: Element): string | boolean | undefined {
	if (!isControl(element)) return "";
	if (!(element instanceof HTMLInputElement)) return element.value;
	const { checked, dataset, type, value } = element;
	if (type === "radio") return checked ? value : undefined;
	if (type !== "checkbox") return value;
	return checked ? dataset.trueValue || true : dataset.falseValue || false;
}

/**
 * Writes a value of the model into a field. With `trigger` the field raises "change", as if
 * the customer had edited it. The view of the field hears "fill" in any case.
 */
export function fillField(
	element: Element,
	value: unknown,
	trigger = false,
): void {
	if (element instanceof HTMLInputElement) fillInput(element, value);
	else if (isControl(element)) element.value = String(value ?? "");
	if (trigger) raiseChange(element);
	element.dispatchEvent(
		new CustomEvent("fill", { bubbles: true, detail: value }),
	);
}

/** Raises "change" as an edit by the customer does, with the value as its detail. */
export function raiseChange(element: Element, value?: unknown): void {
	element.dispatchEvent(
		new CustomEvent("change", { bubbles: true, detail: value }),
	);
}

function fillInput(input: HTMLInputElement, value: unknown): void {
	const text = String(value ?? "");
	switch (input.type) {
		case "checkbox":
			if (value === undefined || value === null) return;
			input.checked = text === (input.dataset.trueValue || "true");
			raiseChange(input, value);
			return;
		case "radio":
			input.toggleAttribute("checked", input.value === text);
			input.checked = input.value === text;
			return;
		case "date":
			input.value = toDay(value) ?? input.value;
			return;
		case "file":
			return;
		default:
			input.value = text;
	}
}

/** The date in the form that a date input takes. Undefined when the value is no date. */
function toDay(value: unknown): string | undefined {
	const [, day] = WHOLE_DAY.exec(String(value)) ?? [];
	if (day) return day;
	const date = value instanceof Date ? value : new Date(String(value));
	if (Number.isNaN(date.getTime())) return undefined;
	return [date.getFullYear(), date.getMonth() + 1, date.getDate()]
		.map((part) => String(part).padStart(2, "0"))
		.join("-");
}

function isControl(element: unknown) {
	return (
		element instanceof HTMLInputElement ||
		element instanceof HTMLSelectElement ||
		element instanceof HTMLTextAreaElement ||
		element instanceof HTMLButtonElement
	);
}
