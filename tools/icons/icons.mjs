/**
 * The icons of the app: the name that follows "icon-" in class names, and its
 * drawing, one of Phosphor's (https://phosphoricons.com) in the weight "light",
 * or in "fill" where the drawing's name says so. After a change, run
 * `npm run icons`.
 */
export const icons = {
	// Tabs
	"home-calvory": "house-simple",
	wishlist: "heart",
	"out-store": "storefront",
	scan: "barcode",
	cart: "tote-simple",
	"menu-plus": "dots-three-circle",

	// Moving about
	"angle-left": "caret-left",
	"angle-right": "caret-right",
	"angle-down": "caret-down",
	"arrow-left": "arrow-left",
	"arrow-right": "arrow-right",
	cross: "x",
	close: "x",
	menu: "list",

	// Acting
	search: "magnifying-glass",
	filter: "sliders-horizontal",
	share: "export",
	edit: "pencil-simple",
	plus: "plus",
	minus: "minus",
	remove: "x",
	delete: "x-circle-fill",
	"wishlist-full": "heart-fill",
	"refresh-circle": "arrows-clockwise",
	camera: "camera",
	barcode: "barcode",
	qrcode: "qr-code",
	numpad: "numpad",
	eye: "eye",

	// The shop
	size: "ruler",
	color: "swatches",
	fit: "arrows-in-line-horizontal",
	"curvy-size-outline": "dress",
	"punto-taglie": "coat-hanger",
	truck: "truck",
	"credit-card": "credit-card",
	"gift-card": "gift",
	promo: "seal-percent",
	"fidelity-card": "identification-card",
	points: "star",
	lock: "lock-simple",

	// Stores
	map: "map-pin",
	"current-position": "crosshair-simple",
	"store-exit": "sign-out",
	"exit-circle": "sign-out",

	// Help
	"help-faq": "question",
	"contact-icon": "chat-circle-dots",
	phone: "phone",
	whatsapp: "whatsapp-logo",
	email: "envelope-simple",

	// The account
	user: "user",
	settings: "gear-six",
	team: "buildings",
	bell: "bell",

	// Telling
	check: "check",
	alert: "warning-circle",
	info: "info",
};
