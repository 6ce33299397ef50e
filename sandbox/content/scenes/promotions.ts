import { grounds, piece, type Scene } from "./Scene";

export const promotions: Record<string, Scene> = {
	/* Behind the texts of a promotion, which stand on the left of a phone's width. */
	"promo-coats": {
		size: [1640, 524],
		ground: grounds.dusk,
		garments: [piece("Arona", "camel", [1530, 350], [420, 620], 7)],
	},
	"promo-knitwear": {
		size: [1640, 524],
		ground: grounds.forest,
		garments: [
			piece("Biella", "rose", [1590, 170], [270, 300], 9),
			piece("Cortina", "ecru", [1475, 330], [300, 340], -5),
		],
	},
	"promo-sales": {
		size: [1640, 524],
		ground: grounds.clay,
		garments: [
			piece("Impruneta", "rose", [1560, 150], [240, 220], 8),
			piece("Strà", "teal", [1480, 380], [280, 200]),
		],
	},
	"promo-plus": {
		size: [1640, 524],
		ground: grounds.night,
		garments: [piece("Todi", "burgundy", [1525, 350], [380, 620], 6)],
	},

	/* Beside the description of a promotion, on its own ground. */
	"promo-scarf": {
		size: [780, 460],
		ground: grounds.wall,
		garments: [
			piece("Bellagio", "ecru", [260, 225], [330, 330], -7),
			piece("Carnia", "brick", [570, 230], [250, 420], 9),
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
