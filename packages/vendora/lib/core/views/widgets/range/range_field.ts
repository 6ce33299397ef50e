/*
 * Renders the markup of a range field, with empty spans for the values and limits and one range
 * input for both selected positions.
 */
import { html } from "paneworks";

interface Range {
	label?: string;
	/** The positions of the first and the last value. */
	bounds: [min: number, max: number];
	selected: [low: number, high: number];
}

/**
 * `join` turns [2, 5] into "2,5", the form that TwoHandles splits.
 */
export default ({ label, bounds: [min, max], selected }: Range) => html`
<span class="label">${label}</span>
<div class="ui-range-values-container"><span class="low"></span><span class="high"></span></div>
<div class="ui-range-slider-container">
	<div class="ui-range-slider-background"></div>
	<div class="ui-range-steps-container"></div>
	<input type="range" min="${min}" max="${max}" value="${selected.join()}">
</div>
<div class="ui-range-min-max-container"><span class="min"></span><span class="max"></span></div>`;
