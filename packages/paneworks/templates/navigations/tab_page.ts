/*
 * Builds an empty tab page with two classes: giftCards gives gift-cards and js-gift-cards.
 */
import { html } from "../../lib/utils/html";
import { toDashes } from "../../lib/utils/toDashes";

export default ({ route }: { route: string }) => {
	const name = toDashes(route);
	return html`<div class="ui-tab-bar-content-page ${name} js-${name}"></div>`;
};
