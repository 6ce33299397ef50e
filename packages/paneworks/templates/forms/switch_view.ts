import { html } from "../../lib/utils/html";
import message_holder from "./message_holder";

interface HiddenField {
	field: string;
	fieldId: string;
	value: string;
	invalid?: boolean | null;
}

/** Lets a form read a control that is no input. */
export default (data: HiddenField) => html`
<input type="hidden" id="${data.fieldId}" data-field="${data.field}" value="${data.value}">
${data.invalid ? message_holder(data) : ""}`;
