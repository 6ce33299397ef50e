import { loyaltyCard } from "../../garments/loyaltyCard";
import { grounds, piece, type Scene } from "./Scene";

/** Pictures that look the same on every screen. */
export const insets: Record<string, Scene> = {
	/* Half as wide as a phone: the app shows two of them side by side. */
	"half-gift-card": {
		size: [780, 900],
		ground: grounds.blush,
		garments: [
			piece("Bellagio", "rose", [390, 330], [500, 500], -8),
			piece("Gift Card", "black", [410, 440], [500, 400], 4),
		],
	},
	"half-loyalty": {
		size: [780, 900],
		ground: grounds.wall,
		garments: [piece("Scandicci", "black", [370, 320], [460, 560])],
		setting: { before: loyaltyCard({ x: 530, y: 505, width: 340, turn: -8 }) },
	},
	"loyalty-card": {
		size: [780, 620],
		ground: grounds.wall,
		garments: [piece("Schio", "teal", [210, 250], [320, 380], -9)],
		setting: { before: loyaltyCard({ x: 460, y: 330, width: 520, turn: -4 }) },
	},
	/* The gift card, among products that it can buy. */
	"gift-card": {
		size: [780, 620],
		ground: grounds.blush,
		garments: [
			piece("Modica", "navy", [600, 260], [260, 300], 3),
			piece("Gift Card", "black", [290, 270], [440, 340], -4),
		],
	},
	/* For the links between regular and plus sizes. */
	"line-regular": {
		size: [780, 620],
		ground: grounds.moss,
		garments: [
			piece("Verona", "ecru", [590, 262], [240, 440], 6),
			piece("Como", "navy", [310, 250], [330, 380], -5),
		],
	},
	"line-plus": {
		size: [780, 620],
		ground: grounds.moss,
		garments: [
			piece("Todi", "pine", [560, 262], [300, 440], 5),
			piece("Orvieto", "rose", [270, 250], [330, 390], -6),
		],
	},
	/* The first picture in a row of products, in the same shape. */
	"slide-bags": {
		size: [600, 900],
		ground: grounds.sand,
		garments: [
			piece("Tolentino", "pine", [200, 230], [290, 320], -7),
			piece("Scandicci", "burgundy", [360, 470], [350, 420], 5),
		],
	},
	"slide-cashmere": {
		size: [600, 900],
		ground: grounds.moss,
		garments: [
			piece("Biella", "rose", [250, 260], [380, 380], -6),
			piece("Biella", "navy", [350, 490], [380, 380], 6),
		],
	},
	/* Above a grid of products. */
	"opener-sales": {
		size: [780, 520],
		ground: grounds.clay,
		garments: [
			piece("Novara", "ecru", [180, 230], [290, 340], -7),
			piece("Spoleto", "black", [420, 240], [260, 400]),
			piece("Domodossola", "pine", [640, 230], [240, 320], 7),
		],
	},
	"opener-plus": {
		size: [780, 520],
		ground: grounds.blush,
		garments: [
			piece("Assisi", "white", [170, 230], [280, 360], -6),
			piece("Fano", "darkWash", [400, 240], [210, 400]),
			piece("Belluno", "burgundy", [625, 230], [290, 330], 6),
		],
	},
	/* Shown until a film starts: a close view of the cloth. */
	"film-coat": {
		size: [780, 440],
		ground: grounds.sand,
		garments: [piece("Arona", "camel", [400, 640], [1100, 1360], -4)],
	},
};
