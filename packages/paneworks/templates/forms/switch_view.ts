import { html } from "../../lib/utils/html";
import message_holder from "./message_holder";

interface HiddenField {
	field: string;
	fieldId: string;
	value: string;
	invalid?: boolean | null;
}

/** A hidden input by which a form reads the switch. */
export default (data: HiddenField) => html`
<input type="hidden" id="${data.fieldId}" data-field="${data.field}" value="${data.value}">
${data.invalid ? message_holder(data) : ""}`;
