/*
 * Builds the loyalty card as a string of SVG, in the order shadow, card, lattice and wordmark. The
 * card is centred on 0 0, so x and y place its middle and turn rotates it around that point.
 */
import { series } from "./cloth/numbers";
import { wordmark } from "./cloth/wordmark";

const WIDTH = 342;
const SHAPE = `x="-171" y="-108" width="${WIDTH}" height="216" rx="12"`;

/**
 * The lines run from 122 to -122, past the card's edge at 108, and rely on the clip path to be cut
 * off.
 */
const lattice = series(7, (step) => {
	const x = (step - 3) * 60;
	return `M${x - 45} 122l90 -244M${x + 45} 122l-90 -244`;
}).join("");

/** The yellow loyalty card, with a shadow on the background. */
export function loyaltyCard({ x = 0, y = 0, width = WIDTH, turn = 0 }): string {
	// The scale comes from the width alone and applies to everything: a width of 171 halves the
	// card.
	return [
		'<filter id="card-soft" x="-20%" y="-20%" width="140%" height="150%"><feGaussianBlur stdDeviation="9"/></filter>',
		`<clipPath id="card"><rect ${SHAPE}/></clipPath>`,
		`<g transform="translate(${x} ${y}) rotate(${turn}) scale(${width / WIDTH})">`,
		`<rect ${SHAPE} transform="translate(5 11)" fill="#2a2019" opacity=".4" filter="url(#card-soft)"/>`,
		`<rect ${SHAPE} fill="#fecb37"/>`,
		`<path clip-path="url(#card)" d="${lattice}" fill="none" stroke="#f3b90f" stroke-width="1.4"/>`,
		`<g transform="translate(-76 70)">${wordmark(138, "#1a1715", 4)}</g></g>`,
	].join("");
}
