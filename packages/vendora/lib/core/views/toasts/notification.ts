import { html } from "paneworks";

export interface Toast {
	/** The classes of the icon. */
	icon?: string;
	message: string;
	description?: string;
	/** A short text in a box, such as what is still missing for a discount. */
	badge?: string;
}

export default ({ icon, message, description, badge }: Toast) => html`
${icon && html`<i class="${icon}"></i>`}
<div class="notification-text">
	<div class="notification-message few-lines">${message}</div>
	${description && html`<div class="note">${description}</div>`}
	${badge && html`<div class="notification-badge">${badge}</div>`}
</div>`;
