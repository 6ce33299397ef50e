import { html } from "../../lib/utils/html";

interface MessageHolder {
	field: string;
	fieldId: string;
}

/** The place for the fault of a field. Screen readers read it together with the field. */
export default ({ field, fieldId }: MessageHolder) => html`
<div class="ui-input-invalid" id="${messageId(fieldId)}" data-invalid-field="${field}"></div>`;

/** The id for the `aria-describedby` of the field. */
export const messageId = (fieldId: string) => `${fieldId}-invalid`;
