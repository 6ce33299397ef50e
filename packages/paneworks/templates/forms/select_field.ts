import { type Content, html } from "../../lib/utils/html";
import attributes, { type Attributes } from "./attributes";
import message_holder, { messageId } from "./message_holder";

interface SelectField {
	field: string;
	label?: Content | null;
	invalid?: boolean | null;
	/** The attributes of the select. Its id connects the label and the message with it. */
	attributes: Attributes;
}

export default (data: SelectField) => {
	const fieldId = String(data.attributes.id);
	const given = attributes({
		...data.attributes,
		"aria-describedby": data.invalid ? messageId(fieldId) : null,
	});
	return html`
${data.label && html`<label class="few-lines" for="${fieldId}">${data.label}</label>`}
<select${given}></select>
${data.invalid ? message_holder({ field: data.field, fieldId }) : ""}`;
};
