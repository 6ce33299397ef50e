import type { Component, Page } from "../Component";
import { picture, pictureOf, products, toCategory } from "../links";

const WALL = "#f4f2ef";
const INK = "#1a1715";
const WHITE = "#ffffff";

/** Describes the discounts that the sandbox's carts really give. */
export const promotion: Page = {
	title: { en: "Promotions", it: "Promozioni", es: "Promociones" },
	components: [
		{
			type: "banner-promo-index",
			title: {
				en: "Good reasons, this week",
				it: "I buoni motivi della settimana",
				es: "Buenas razones, esta semana",
			},
			titleColor: INK,
			description: {
				en: "Four, to be precise.",
				it: "Quattro, per l'esattezza.",
				es: "Cuatro, para ser exactas.",
			},
			descriptionColor: INK,
			items: [
				{
					id: "knitwear",
					title: {
						en: "Two knits, 20% off",
						it: "Due maglie, -20%",
						es: "Dos de punto, -20 %",
					},
					titleColor: INK,
					backgroundColor: WALL,
					imageUrl: pictureOf("Biella", "rose"),
				},
				{
					id: "five",
					title: {
						en: "Five pieces, 10% off",
						it: "Cinque capi, -10%",
						es: "Cinco prendas, -10 %",
					},
					titleColor: INK,
					backgroundColor: WALL,
					imageUrl: pictureOf("Senigallia", "midWash"),
				},
				{
					id: "welcome",
					title: {
						en: "Welcome, 10% off",
						it: "Benvenuta, -10%",
						es: "Bienvenida, -10 %",
					},
					titleColor: INK,
					backgroundColor: WALL,
					imageUrl: pictureOf("Tolentino", "pine"),
				},
				{
					id: "birthday",
					title: {
						en: "Your birthday",
						it: "Il tuo compleanno",
						es: "Tu cumpleaños",
					},
					titleColor: INK,
					backgroundColor: WALL,
					imageUrl: pictureOf("Capri", "rose"),
				},
			],
		},
		{
			type: "banner-promo",
			align: "left",
			backgroundColor: "#3a2228",
			imageUrl: picture("promo-coats"),
			anchorImage: "topRight",
			labelVisible: true,
			labelText: {
				en: "Special price",
				it: "Prezzo speciale",
				es: "Precio especial",
			},
			labelTextColor: WHITE,
			labelBackgroundColor: "#1f6b58",
			title: {
				en: "Tarvisio, €40 off",
				it: "Tarvisio, -40 €",
				es: "Tarvisio, -40 €",
			},
			titleColor: WHITE,
			description: {
				en: "The short, double-breasted coat, in three colours.",
				it: "Il cappotto corto doppiopetto, in tre colori.",
				es: "El abrigo corto cruzado, en tres colores.",
			},
			descriptionColor: WHITE,
			expiryDescription: {
				en: "Until Sunday",
				it: "Fino a domenica",
				es: "Hasta el domingo",
			},
			expiryDescriptionColor: WHITE,
			buttonText: { en: "Discover", it: "Scopri", es: "Descubrir" },
			buttonTextColor: INK,
			buttonColor: WHITE,
			actionUrl: toCategory("Coats"),
		},
		offer("knitwear", "promo-knits", {
			subTitle: {
				en: "On all knitwear",
				it: "Su tutta la maglieria",
				es: "En todo el punto",
			},
			title: {
				en: "Two knits, 20% off",
				it: "Due maglie, -20%",
				es: "Dos prendas de punto, -20 %",
			},
			description: {
				en: "Put two in your cart: the discount comes by itself.",
				it: "Mettine due nel carrello: lo sconto arriva da solo.",
				es: "Pon dos en la cesta: el descuento llega solo.",
			},
			rulesDescription: {
				en: "It counts for cardigans, jumpers and waistcoats, also for those in the sales. A promocode takes its place.",
				it: "Vale per cardigan, maglioni e gilet, anche in saldo. Un codice promo prende il suo posto.",
				es: "Vale para cárdigans, jerséis y chalecos, también rebajados. Un código promocional ocupa su lugar.",
			},
			buttonText: {
				en: "See the knitwear",
				it: "Vai alla maglieria",
				es: "Ver el punto",
			},
			actionUrl: toCategory("Knitwear"),
		}),
		offer("five", "promo-jeans", {
			subTitle: {
				en: "On the whole order",
				it: "Su tutto l'ordine",
				es: "En todo el pedido",
			},
			title: {
				en: "Five pieces, 10% off",
				it: "Cinque capi, -10%",
				es: "Cinco prendas, -10 %",
			},
			description: {
				en: "Mix them as you like, from jeans to scarves.",
				it: "Scegli come vuoi, dai jeans alle sciarpe.",
				es: "Mezcla como quieras, de los vaqueros a las bufandas.",
			},
			buttonText: {
				en: "Begin with jeans",
				it: "Comincia dai jeans",
				es: "Empieza por los vaqueros",
			},
			actionUrl: toCategory("Jeans"),
		}),
		offer("welcome", "promo-bags", {
			subTitle: {
				en: "For your first order",
				it: "Per il tuo primo ordine",
				es: "Para tu primer pedido",
			},
			title: {
				en: "Welcome, 10% off",
				it: "Benvenuta, -10%",
				es: "Bienvenida, -10 %",
			},
			description: {
				en: "Write BENVENUTA10 in your cart, below the total.",
				it: "Scrivi BENVENUTA10 nel carrello, sotto il totale.",
				es: "Escribe BENVENUTA10 en la cesta, debajo del total.",
			},
			rulesDescription: {
				en: "The code takes the place of other promotions and of loyalty points.",
				it: "Il codice prende il posto delle altre promozioni e dei punti fedeltà.",
				es: "El código ocupa el lugar de otras promociones y de los puntos.",
			},
			buttonText: {
				en: "See what's new",
				it: "Scopri le novità",
				es: "Ver las novedades",
			},
			actionUrl: "home",
		}),
		offer("birthday", "promo-birthday", {
			subTitle: {
				en: "With the Fidelity Card",
				it: "Con la Fidelity Card",
				es: "Con la Tarjeta Fidelity",
			},
			title: {
				en: "50 points for your birthday",
				it: "50 punti per il compleanno",
				es: "50 puntos por tu cumpleaños",
			},
			description: {
				en: "Shop in your month, and find them on your card.",
				it: "Acquista nel tuo mese e li trovi sulla carta.",
				es: "Compra en tu mes y los tendrás en la tarjeta.",
			},
			buttonText: {
				en: "How the card works",
				it: "Come funziona la carta",
				es: "Cómo funciona la tarjeta",
			},
			actionUrl: "pages/fidelity-card/regolamento",
			infoText: {
				en: "It also counts in our stores.",
				it: "Vale anche in negozio.",
				es: "También vale en tienda.",
			},
			infoLinkText: {
				en: "Find the nearest one",
				it: "Trova il più vicino",
				es: "Encuentra la más cercana",
			},
			infoLinkUrl: "store-locator",
			validityDescription: {
				en: "From the first to the last day of the month in which you were born.",
				it: "Dal primo all'ultimo giorno del mese in cui sei nata.",
				es: "Del primero al último día del mes en que naciste.",
			},
		}),
		{
			type: "banner-product-horizontal-list",
			title: {
				en: "At a special price",
				it: "A prezzo speciale",
				es: "A precio especial",
			},
			products: products(
				["Tarvisio", "burgundy"],
				["Asti", "olive"],
				["Tarvisio", "navy"],
				["Lucca", "sand"],
				["Asti", "grey"],
				["Cefalù", "terracotta"],
			),
			productinfo: true,
		},
	],
};

type Description = Extract<Component, { type: "banner-promo-description" }>;

function offer(
	id: string,
	pictureName: string,
	texts: Omit<Description, "type" | "id">,
): Component {
	return {
		type: "banner-promo-description",
		id,
		backgroundColor: WALL,
		imageUrl: picture(pictureName),
		titleColor: INK,
		buttonTextColor: INK,
		buttonColor: WHITE,
		...texts,
	};
}
