/*
 * Builds a checkbox with its text, an optional link and, when the field is invalid, a place for
 * the message. The field id ties these together: the text label points to it, and the id of the
 * message derives from it.
 */
import { type Content, html } from "../../lib/utils/html";
import attributes from "./attributes";
import message_holder, { messageId } from "./message_holder";

interface CheckboxField {
	field: string;
	fieldId: string;
	fieldName?: string | null;
	type?: string;
	label?: Content | null;
	link?: Content | null;
	trueValue?: unknown;
	falseValue?: unknown;
	invalid?: boolean | null;
}

/** The first label is the visible box, and the second one has the text. */
export default (data: CheckboxField) => {
	const { fieldId, label, link, invalid } = data;
	// The true and false values are made texts first. A plain false would leave its attribute out,
	// and a plain true would give one without a value.
	const given = attributes({
		type: data.type,
		id: fieldId,
		"data-field": data.field,
		"data-true-value": String(data.trueValue),
		"data-false-value": String(data.falseValue),
		name: data.fieldName,
		"aria-describedby": invalid ? messageId(fieldId) : null,
	});
	return html`
<div class="check"><input${given}><label></label></div>
<label class="checkbox-label" for="${fieldId}">${label}${
		link && html`<span class="link" role="link" tabindex="0">${link}</span>`
	}</label>
${invalid ? message_holder(data) : ""}`;
};
