import { html } from "paneworks";

export interface Toast {
	/** The classes of the icon. */
	icon?: string;
	message: string;
	description?: string;
	/** What is still missing. */
	badge?: string;
}

export default ({ icon, message, description, badge }: Toast) => html`
${icon && html`<i class="${icon}"></i>`}
<div class="notification-text">
	<div class="notification-message">${message}</div>
	${description && html`<div class="note">${description}</div>`}
	${badge && html`<div class="notification-badge">${badge}</div>`}
</div>`;
