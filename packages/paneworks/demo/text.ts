/*
 * Fills the stage with fixed samples of text: titles, notes, pairs of a label and an amount, and
 * rich text with a list and a table.
 */
import { html, setContent } from "../lib/utils/html";

export const title = "Text";

export function show(stage: HTMLElement): void {
	// The link to `#text` bears the name of this demo, so a tap on it in the full showcase reloads
	// the page with this demo alone.
	setContent(
		stage,
		html`
		<div class="title">Belted wool coat with shawl collar</div>
		<p class="note">Reference 2049-3817, made in Italy</p>
		<div class="heading" style="padding-top: 24px">Composition and care</div>
		<p style="padding: 4px 0 16px">80% virgin wool, 20% cashmere. <b>Dry clean only.</b> Żółć, Łódź and Dvořák are written in the same face.</p>
		<div class="pair"><span>Subtotal</span><span>€ 628,00</span></div>
		<div class="pair"><span>Shipping</span><span>Free</span></div>
		<div class="pair total"><span>Total</span><span>€ 628,00</span></div>
		<div class="rich-text" style="padding-top: 32px">
			<h3>Returns</h3>
			<p>You have 30 days. Start from <a href="#text">My orders</a>.</p>
			<ul><li>Leave the labels on.</li><li>Use the box it came in.</li></ul>
			<table><tr><th>By courier</th><td>€ 4,90</td></tr><tr><th>In store</th><td>Free</td></tr></table>
		</div>`,
	);
}
