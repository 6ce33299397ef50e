/*
 * Supplies the title, the scrolling text and the button for creating a loyalty card. Where a
 * translation is empty, a more general text takes its place.
 */
import { html, ownMarkup } from "paneworks";
import { l } from "../../core/country/localizations";

const link = (path: string, text: string) =>
	html`<a href="${path}">${text}</a>`;

/** Explains the card in languages that have no description of their own. */
const description = () => html`
<p>${l("FIDELITY_CARD->HEADER_DESCRIPTION")}</p>
<p>${l("FIDELITY_CARD->FIDELITY_HELP")} ${link("/fidelity-card/faq-fidelity-card", l("FIDELITY_CARD->FAQ_BUTTON"))} ${l("FIDELITY_CARD->FIDELITY_HELP_AND_LABEL")} ${link("/fidelity-card/regolamento", l("FIDELITY_CARD->RULES_BUTTON"))}.</p>`;

export const getTitle = () =>
	l("FIDELITY_CARD->CREATE_FIDELITY_MODAL_TITLE") ||
	l("FIDELITY_CARD->NEW_FIDELITY_BUTTON");

/**
 * A language's own description is cut at each "<br>", so "A<br>B" gives two paragraphs.
 */
export default () => {
	const own = String(l("FIDELITY_CARD->CREATE_FIDELITY_DESCRIPTION"));
	const paragraphs = own
		.split("<br>")
		.map((text) => html`<p>${ownMarkup(text)}</p>`);
	// The choice tests the text and not the list, because splitting an empty text still gives one
	// empty paragraph, and a list is truthy anyway.
	return html`
<img src="assets/img/fidelity_card.svg" width="342" height="216" alt="">
<div class="rich-text js-description">${own ? paragraphs : description()}</div>`;
};

/** The button that creates the card. It doesn't scroll with the text. */
export const create = () => html`
<div class="bottom-button">
	<button type="button" class="important-button block-button js-create">${l("FIDELITY_CARD->CREATE_FIDELITY_SAVE_BUTTON") || l("FIDELITY_CARD->NEW_FIDELITY_BUTTON")}</button>
</div>`;
