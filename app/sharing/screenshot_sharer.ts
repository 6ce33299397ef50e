import { html } from "paneworks";

/** The names on the buttons are the same in every language. */
export default () => html`
<div class="wrapper-image js-wrapper-image"></div>
<button type="button" class="important-button block-button button-whatsapp js-button-whatsapp" hidden>WhatsApp</button>
<button type="button" class="important-button block-button button-sms js-button-sms" hidden>Messaggio</button>
<button type="button" class="important-button block-button button-email js-button-email" hidden>E-mail</button>`;
