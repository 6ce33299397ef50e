import { html } from "paneworks";

/** The reminder is shown in Italy only, and is in Italian for every language. */
export default (id: string) => html`
<div class="js-count"></div>
<div class="note js-reminder" hidden>Ricorda di selezionare sempre la taglia per ricevere la notifica in negozio.</div>
<div class="in-store-line js-in-store" hidden><span id="${id}" class="js-in-store-count"></span></div>`;
