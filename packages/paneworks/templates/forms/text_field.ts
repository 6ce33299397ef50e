import type { TextFieldOptions } from "../../lib/forms/textFieldOptions";
import { html } from "../../lib/utils/html";
import attributes, { type Attributes } from "./attributes";
import message_holder, { messageId } from "./message_holder";

interface TextField extends TextFieldOptions {
	/** The attributes of the input. Its id connects the label and the message with it. */
	attributes: Attributes;
}

export default (data: TextField) => {
	const fieldId = String(data.attributes.id);
	const given = attributes({
		// In some browsers the placeholder doesn't count as the name of a field that has a description.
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
