/*
 * Gives the lines of a store, followed by an arrow.
 */
import { html } from "paneworks";
import store_lines from "./store_lines";

export default () => html`
${store_lines()}
<div class="arrow"><i class="icon-angle-right"></i></div>`;
