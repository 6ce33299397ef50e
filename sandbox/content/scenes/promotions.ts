import { grounds, piece, type Scene } from "./Scene";

export const promotions: Record<string, Scene> = {
	/* Behind the texts of a promotion, which are on the left, in the width of a phone. */
	"promo-coats": {
		size: [1640, 524],
		ground: grounds.dusk,
		garments: [piece("Tarvisio", "ecru", [1510, 300], [330, 470], 6)],
	},
	"promo-knitwear": {
		size: [1640, 524],
		ground: grounds.forest,
		garments: [
			piece("Biella", "rose", [1590, 170], [270, 300], 9),
			piece("Cortina", "ecru", [1475, 330], [300, 340], -5),
		],
	},

	/* Beside the description of a promotion, on the same background. */
	"promo-knits": {
		size: [780, 460],
		ground: grounds.wall,
		garments: [
			piece("Livigno", "butter", [540, 230], [350, 360], 7),
			piece("Schio", "teal", [250, 230], [340, 370], -6),
		],
	},
	"promo-jeans": {
		size: [780, 460],
		ground: grounds.wall,
		garments: [
			piece("Ancona", "darkWash", [520, 230], [260, 420], 7),
			piece("Senigallia", "midWash", [280, 230], [260, 420], -6),
		],
	},
	"promo-bags": {
		size: [780, 460],
		ground: grounds.wall,
		garments: [
			piece("Empoli", "olive", [610, 250], [230, 300], 6),
			piece("Tolentino", "black", [160, 260], [240, 280], -6),
			piece("Scandicci", "cognac", [385, 220], [260, 340]),
		],
	},
	"promo-birthday": {
		size: [780, 460],
		ground: grounds.wall,
		garments: [
			piece("Capri", "rose", [520, 230], [260, 360], 7),
			piece("Stresa", "teal", [270, 230], [270, 410], -5),
		],
	},
};
