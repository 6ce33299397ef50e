/*
 * Gives the markup of the map's overlay and of the button about a marker, both hidden at first.
 */
import { html } from "paneworks";

export default () => html`
<div class="map-view-overlay js-map-view-overlay" hidden></div>
<button type="button" class="map-marker-info-button js-marker-info-button" hidden>
	<span class="map-marker-info-button-wrapper">
		<span class="map-marker-info-title js-title"></span>
		<span class="js-line1"></span>
		<span class="js-line2"></span>
	</span>
</button>`;
