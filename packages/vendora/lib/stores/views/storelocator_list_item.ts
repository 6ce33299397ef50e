import { html } from "paneworks";
import storeLines from "./storeLines";

export default () => html`
${storeLines()}
<div class="arrow"><i class="icon-angle-right"></i></div>`;
