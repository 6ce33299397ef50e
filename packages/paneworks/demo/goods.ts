/*
 * Shows the small parts of a product page: badges, prices, a grid of sizes, a grid of colours and
 * the buttons that open such choices. Everything is static markup, and the states are classes
 * worked out from the lists.
 */
import { html, setContent } from "../lib/utils/html";

export const title = "Prices, badges, colours and sizes";

const sizes = ["38", "40", "42", "44", "46", "48", "50", "52", "One size"];
/**
 * These must be written exactly as in `sizes`; a text that is not there marks nothing.
 */
const soldOut = ["46", "50"];
/**
 * `as const` keeps each entry a pair, so that name and colour can be taken apart as two known
 * texts.
 */
const colours = [
	["Camel", "#a8794c"],
	["Navy blue", "#27344f"],
	["Grey", "#8b8783"],
] as const;

export function show(stage: HTMLElement): void {
	// In the grids a condition gives either a class or false: 42 gets "selected", 46 gets
	// "disabled", and for 38 both are false.
	setContent(
		stage,
		html`
		<p class="showcase-row showcase-wall">
			<span class="badge new-arrival">New arrivals</span>
			<span class="badge sale">Sales -30%</span>
			<span class="badge special-price">Special price</span>
		</p>
		<div style="padding: 16px 0">
			<div class="prices"><span class="full-price">€ 149,00</span></div>
			<div class="prices reduced"><span class="full-price">€ 149,00</span><span class="selling-price price-reduced">€ 104,00</span></div>
			<div class="prices reduced"><span class="full-price">€ 149,00</span><span class="selling-price special-price">€ 119,00</span></div>
		</div>
		<div class="selector-grid">${sizes.map(
			(size) =>
				html`<button class="size-cell ${size === "42" && "selected"} ${soldOut.includes(size) && "disabled"}">${size}</button>`,
		)}</div>
		<div class="selector-grid" style="padding: 24px 0">
			${colours.map(
				([name, colour], index) =>
					html`<button class="color-cell has-thumb ${index === 0 && "selected"}" aria-label="${name}" style="background: ${colour}"></button>`,
			)}
			<button class="color-cell" data-color-name="Ecru"></button>
		</div>
		<div class="selector-buttons">
			<button class="selector-button">42</button>
			<button class="selector-button"><span class="big-text">One size</span></button>
			<button class="selector-button" aria-label="Choose a size"><i class="icon-size"></i></button>
			<button class="selector-button disabled" aria-label="Choose a colour"><i class="icon-color"></i></button>
		</div>`,
	);
}
