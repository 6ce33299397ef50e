/*
 * Builds the frame around the code to scan: four corners and, if wanted, a line through it.
 */
import { html } from "paneworks";

const CORNERS = ["top-left", "top-right", "bottom-left", "bottom-right"];

export default (isBarcode: boolean, hasLine: boolean) => html`
<div class="target ${isBarcode && "barcode"}">
	${CORNERS.map((corner) => html`<span class="${corner}"></span>`)}
	${hasLine && html`<span class="line-through"></span>`}
</div>`;
