import { type Content, html } from "../../lib/utils/html";
import attributes, { type Attributes } from "./attributes";

interface LookupField {
	label?: Content | null;
	/** The attributes of the hidden input, by which a form finds the field. */
	attributes: Attributes;
}

export default (data: LookupField) => html`
<input type="hidden"${attributes(data.attributes)}>
<span class="label">${data.label}</span>
<span class="value"></span>`;
