/*
 * Composes the pictures of the lookbook from garments with fixed places, and takes the background
 * of each from `looks`. The colour is therefore changed there and not here.
 */
import { looks } from "../looks";
import { piece, type Scene } from "./Scene";

/** The outfits of the lookbook. */
export const outfits: Record<string, Scene> = {
	"look-coat": look(
		"look-coat",
		piece("Verona", "burgundy", [565, 560], [380, 700], 6),
		piece("Dobbiaco", "ecru", [280, 420], [450, 700], -5),
		piece("Vigevano", "burgundy", [230, 880], [270, 190]),
	),
	"look-flowers": look(
		"look-flowers",
		piece("Positano", "burgundy", [300, 460], [440, 800], -5),
		piece("Fiesole", "sand", [610, 360], [250, 200], 9),
		piece("Vigevano", "sand", [605, 620], [270, 200]),
	),
	"look-monday": look(
		"look-monday",
		piece("Senigallia", "darkWash", [560, 570], [370, 740], 6),
		piece("Torino", "sand", [270, 330], [440, 540], -6),
		piece("Scandicci", "cognac", [235, 780], [280, 330]),
	),
	"look-wool": look(
		"look-wool",
		piece("Verbania", "pine", [545, 610], [420, 620], 6),
		piece("Cortina", "ecru", [270, 310], [450, 470], -6),
		piece("Vigevano", "black", [215, 720], [280, 210]),
	),
	"look-trim": look(
		"look-trim",
		piece("Verona", "black", [560, 570], [390, 740], 6),
		piece("Cernobbio", "ecru", [270, 320], [440, 500], -5),
		piece("Fiesole", "black", [220, 720], [290, 230], -8),
	),
	"look-evening": look(
		"look-evening",
		piece("Taormina", "teal", [300, 470], [450, 840], -4),
		piece("Bellagio", "rose", [620, 300], [240, 240], 10),
		piece("Vigevano", "sand", [600, 640], [270, 200]),
	),
};

/**
 * The name is written twice above, as a key and as an argument, because a function can't see the
 * key under which its result is stored. Only the argument is used for the search in `looks`.
 */
function look(name: string, ...garments: Scene["garments"]): Scene {
	// Takes the first look with this picture. If there is none, `?? {}` keeps the destructuring
	// from throwing, and the default applies without an error.
	const { ground = "" } = looks.find(({ picture }) => picture === name) ?? {};
	// The same colour at both ends gives an even ground instead of a gradient.
	return { size: [780, 1000], ground: [ground, ground], garments };
}
