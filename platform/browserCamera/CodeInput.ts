import "./CodeInput.css";

/** The code that an empty field gives, by the kind of code. */
const SAMPLES: Record<string, string> = {
	QR_CODE: "calvory://storepicking/login?storeId=1001",
	ITF: "62213030000413",
};

/** A field for the text of a code, and behind the app a dark ground in place of the camera's picture. */
export default class CodeInput {
	readonly #background = document.createElement("div");
	readonly #form = document.createElement("form");

	constructor(format = "", done: (text: string) => void) {
		const field = document.createElement("input");
		field.placeholder = SAMPLES[format] ?? "";
		field.ariaLabel = "Code";
		field.autocomplete = "off";
		const button = document.createElement("button");
		button.textContent = "OK";
		this.#form.append(field, button);
		this.#form.onsubmit = (event) => {
			event.preventDefault();
			const text = field.value || field.placeholder;
			if (text) done(text);
		};
		this.#background.className = "browser-camera-ground";
		this.#form.className = "browser-camera-input";
		document.body.prepend(this.#background);
		// A dialog keeps the focus inside: the Tab key finds the field only there.
		const dialog = document.activeElement?.closest("[role=dialog]");
		(dialog ?? document.body).append(this.#form);
	}

	remove(): void {
		this.#background.remove();
		this.#form.remove();
	}
}
