/*
 * Builds a tab bar button with its route as the id. Without a label, the route also becomes its
 * accessible name.
 */
import { html } from "../../lib/utils/html";

interface TabButton {
	route: string;
	icon?: string;
	label?: string;
}

export default ({ route, icon, label }: TabButton) => html`
<button type="button" class="ui-tab-bar-toolbar-button js-button" id="${route}" aria-label="${label || route}">
	${icon && html`<i class="icon ${icon}"></i>`}
	${label && html`<span class="ui-tab-bar-toolbar-button-label">${label}</span>`}
</button>`;
