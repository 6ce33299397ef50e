/*
 * Fills the stage with two fixed samples: skeleton shapes for a row that is loading, and the
 * message of an empty wishlist.
 */
import { html, setContent } from "../lib/utils/html";

export const title = "Waiting, and nothing to show";

export function show(stage: HTMLElement): void {
	// The first shape is 80 by 120 pixels, the size of the picture in a garment's row.
	setContent(
		stage,
		html`
		<div class="showcase-row">
			<span class="skeleton" style="width: 80px; height: 120px"></span>
			<span style="flex: 1">
				<span class="skeleton line" style="width: 80%"></span>
				<span class="skeleton line"></span>
				<span class="skeleton line" style="width: 40%"></span>
			</span>
		</div>
		<div class="empty-state">
			<i class="icon-wishlist"></i>
			<div class="heading">Wishlist is empty</div>
			<div class="note">You have not yet added any products to your wishlist</div>
			<button class="outline-button">Continue shopping</button>
		</div>`,
	);
}
