/*
 * Shows the button styles: wide buttons with icons or a long text, pairs of buttons in each state,
 * and buttons within a line of text.
 */
import { html, setContent } from "../lib/utils/html";

export const title = "Buttons";

/**
 * Each state becomes a class on a pair of buttons, which gives three rows. The empty one stands
 * for a button at rest.
 */
const states = ["", "loading", "disabled"];

export function show(stage: HTMLElement): void {
	setContent(
		stage,
		html`
		<button class="important-button block-button"><i class="icon-cart"></i>Add to shopping cart</button>
		<button class="outline-button block-button"><i class="icon-wishlist"></i>Save to wishlist</button>
		<button class="important-button block-button">Ho letto e accetto le condizioni generali di vendita e proseguo</button>
		${states.map(
			(state) => html`
				<p class="showcase-row">
					<button class="primary-button ${state}">Apply filter</button>
					<button class="secondary-button ${state}">Empty filters</button>
				</p>`,
		)}
		<p class="showcase-row">
			<span>I have read the <button class="inline-button">Privacy Policy</button> and the <a class="inline-button" href="#buttons">terms of sale</a></span>
			<button class="inline-button" disabled>Resend code</button>
		</p>`,
	);
}
