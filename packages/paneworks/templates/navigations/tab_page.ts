import { html } from "../../lib/utils/html";

export default ({ route }: { route: string }) => {
	const name = toDashes(route);
	return html`<div class="ui-tab-bar-content-page ${name} js-${name}"></div>`;
};

function toDashes(name: string): string {
	return name
		.trim()
		.replace(/[A-Z]/g, "-$&")
		.replace(/[-_\s]+/g, "-")
		.toLowerCase();
}
