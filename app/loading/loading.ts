import { html } from "paneworks";
import "./loading.css";

/**
 * The brand's hanger, which is drawn again and again while the loading screen shows. For the
 * dashes, each line has the length 1. The gap between two dashes is a little longer, so that
 * their round ends don't show before the line is drawn.
 */
export default () => html`
<div>
	<div class="icon-qz">
		<svg viewBox="0 0 150 150" aria-hidden="true">
			<style>
				.icon-qz path { fill: none; stroke: #1a1715; stroke-width: 8; stroke-linecap: round; stroke-linejoin: round; stroke-dasharray: 1 1.2; }
				@media (prefers-reduced-motion: no-preference) {
					:is(.show, .hide) .icon-qz path { animation: 6100ms -600ms infinite draw-ring; }
					:is(.show, .hide) .icon-qz path + path { animation-name: draw-hanger; }
					/* While the screen fades out, the drawing stays as it is. Without this line it would suddenly be complete. */
					.hide .icon-qz path { animation-play-state: paused; }
				}
				@keyframes draw-ring {
					0%, 10.93% { stroke-dashoffset: 1.1; animation-timing-function: ease-in-out; }
					43.72%, 98.36% { stroke-dashoffset: 0; opacity: 1; }
					100% { stroke-dashoffset: 0; opacity: 0; }
				}
				@keyframes draw-hanger {
					0%, 16.39% { stroke-dashoffset: 1.1; animation-timing-function: ease-in-out; }
					49.18%, 98.36% { stroke-dashoffset: 0; opacity: 1; }
					100% { stroke-dashoffset: 0; opacity: 0; }
				}
			</style>
			<circle cx="75" cy="75" r="73.6" fill="#fecb37"/>
			<path pathLength="1" d="M75 5.5a69.5 69.5 0 1 1 0 139a69.5 69.5 0 1 1 0-139"/>
			<path pathLength="1" d="M75 71l-41 26c-5 3-3 9 2 9h78c5 0 7-6 2-9l-41-26c0-4 1-5.6 4-7a10 10 0 1 0-14-9"/>
		</svg>
	</div>
</div>`;
