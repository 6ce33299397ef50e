import type { TextFieldOptions } from "../../lib/forms/textFieldOptions";
import { html } from "../../lib/utils/html";
import attributes, { type Attributes } from "./attributes";
import message_holder, { messageId } from "./message_holder";

interface TextField extends TextFieldOptions {
	/** Of the input; its id ties the label and the message to it. */
	attributes: Attributes;
}

export default (data: TextField) => {
	const fieldId = String(data.attributes.id);
	const given = attributes({
		// Beside a message, what stands in the field is no name for everybody.
		"aria-label": data.invalid && !data.label ? data.placeholder : null,
		...data.attributes,
		placeholder: data.placeholder,
		disabled: data.disabled,
		autocapitalize: data.autocapitalize,
		min: data.min,
		max: data.max,
		tabindex: data.tabindex,
		"aria-describedby": data.invalid ? messageId(fieldId) : null,
	});
	return html`
${data.label && html`<label class="few-lines" for="${fieldId}">${data.label}</label>`}
${data.multiline ? html`<textarea${given}></textarea>` : html`<input type="${data.type}"${given}>`}
${data.maxLength ? html`<span class="ui-input-character-count"></span>` : ""}
${data.invalid ? message_holder({ field: data.field, fieldId }) : ""}`;
};
