import { html } from "../../lib/utils/html";

interface MessageHolder {
	field: string;
	fieldId: string;
}

/** Where a form says what is wrong with the field. Screen readers tell it with the field. */
export default ({ field, fieldId }: MessageHolder) => html`
<div class="ui-input-invalid" id="${messageId(fieldId)}" data-invalid-field="${field}"></div>`;

/** For the `aria-describedby` of the field. */
export const messageId = (fieldId: string) => `${fieldId}-invalid`;
