import { grounds, piece, type Scene } from "./Scene";

/** Pictures as wide as a phone's screen. */
export const banners: Record<string, Scene> = {
	"banner-autumn": {
		size: [780, 930],
		ground: grounds.sand,
		garments: [
			piece("Verona", "black", [575, 465], [390, 660], 7),
			piece("Arona", "camel", [290, 408], [500, 742], -6),
			piece("Scandicci", "cognac", [630, 650], [240, 290], 8),
		],
	},
	"banner-office": {
		size: [780, 900],
		ground: grounds.paper,
		garments: [
			piece("Torino", "sand", [270, 300], [430, 500], -5),
			piece("Verbania", "chocolate", [560, 510], [370, 500], 6),
			piece("Vigevano", "burgundy", [220, 680], [270, 200]),
		],
	},
	"banner-evening": {
		size: [780, 930],
		ground: grounds.dusk,
		garments: [
			piece("Taormina", "rose", [300, 420], [420, 760], -5),
			piece("Fiesole", "sand", [610, 330], [240, 200], 10),
			piece("Strà", "rose", [600, 560], [270, 220]),
		],
	},
	"banner-wool": {
		size: [780, 930],
		ground: grounds.moss,
		garments: [
			piece("Asti", "grey", [545, 500], [400, 500], 7),
			piece("Cortina", "ecru", [280, 300], [470, 460], -6),
			piece("Parabiago", "camel", [225, 655], [230, 180]),
		],
	},
	"banner-plus": {
		size: [780, 930],
		ground: grounds.blush,
		garments: [
			piece("Arezzo", "navy", [580, 480], [390, 640], 6),
			piece("Merano", "burgundy", [285, 410], [500, 740], -5),
			piece("Impruneta", "navy", [620, 660], [220, 230], 6),
		],
	},
	"banner-plus-dress": {
		size: [780, 900],
		ground: grounds.sea,
		garments: [
			piece("Urbino", "ecru", [290, 390], [430, 720], -5),
			piece("Feltre", "navy", [590, 310], [340, 400], 8),
			piece("Fermo", "navy", [585, 620], [290, 170]),
		],
	},
	"banner-sales": {
		size: [780, 930],
		ground: grounds.clay,
		garments: [
			piece("Cuneo", "camel", [560, 500], [380, 480], 7),
			piece("Livigno", "butter", [285, 320], [460, 460], -6),
			piece("Montegranaro", "chocolate", [235, 665], [230, 170]),
		],
	},
	"banner-plus-sales": {
		size: [780, 930],
		ground: grounds.clay,
		garments: [
			piece("Cremona", "ecru", [570, 310], [360, 440], 8),
			piece("Vipiteno", "sand", [280, 410], [480, 740], -5),
			piece("Strà", "black", [590, 640], [290, 210]),
		],
	},
	"banner-spring": {
		size: [780, 930],
		ground: grounds.sea,
		garments: [
			piece("Parma", "white", [570, 470], [400, 640], 7),
			piece("Camogli", "ecru", [270, 330], [440, 460], -7),
			piece("Viareggio", "terracotta", [250, 660], [240, 280], 5),
		],
	},
	"banner-lookbook": {
		size: [780, 620],
		ground: grounds.night,
		garments: [
			piece("Dobbiaco", "rose", [620, 262], [260, 440], 6),
			piece("Positano", "burgundy", [385, 262], [250, 440], -4),
			piece("Bellagio", "ecru", [150, 230], [220, 220], -9),
		],
	},
	"banner-scan": {
		size: [780, 620],
		ground: grounds.paper,
		garments: [
			piece("Senigallia", "midWash", [630, 262], [220, 430], 6),
			piece("Genova", "navy", [170, 250], [300, 380], -6),
			piece("Bergamo", "white", [410, 250], [290, 350], 3),
		],
	},
};
