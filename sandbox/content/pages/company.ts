/*
 * Two fixed pages, the story of the shop and its legal notes, are each served by findPage under an
 * English and a Spanish path. They depend on neither the country nor the visit, so one object
 * answers all requests. Their rich texts are HTML strings, written out in full for each language,
 * and a change of fact has to be made in all three.
 */
import type { Page } from "../Component";
import { film } from "../home/services";
import { icon, picture, products, toCategory } from "../links";

/**
 * The text says that the shop began with three coats, and the list of products below it shows
 * three and links to Coats, so keep the two in step. The products are looked up when the module
 * loads.
 */
export const aboutUs: Page = {
	title: { en: "About us", it: "Chi siamo", es: "Sobre nosotros" },
	components: [
		{ type: "banner", imageUrl: picture("shop-front"), text: "" },
		{
			type: "banner-text",
			title: {
				en: "Clothes with a place",
				it: "Vestiti che hanno un posto",
				es: "Ropa con un lugar",
			},
			text: {
				en: "<p>Each of our pieces bears the name of an Italian town: the one whose weather, streets or sea we had in mind when we drew it.</p><p>We began with one shop and three coats. The coats are still here.</p>",
				it: "<p>Ogni nostro capo porta il nome di una città italiana: quella di cui avevamo in mente il tempo, le strade o il mare mentre lo disegnavamo.</p><p>Abbiamo cominciato con un negozio e tre cappotti. I cappotti ci sono ancora.</p>",
				es: "<p>Cada prenda lleva el nombre de una ciudad italiana: aquella en cuyo tiempo, calles o mar pensábamos al dibujarla.</p><p>Empezamos con una tienda y tres abrigos. Los abrigos siguen aquí.</p>",
			},
		},
		film,
		{
			type: "banner-product-horizontal-list",
			title: {
				en: "Here since the first day",
				it: "Qui dal primo giorno",
				es: "Aquí desde el primer día",
			},
			products: products(
				["Arona", "camel"],
				["Trieste", "sand"],
				["Bormio", "camel"],
			),
			productinfo: true,
			actionUrl: toCategory("Coats"),
		},
		{
			type: "navigation-item",
			iconUrl: icon("storefront"),
			text: {
				en: "Come and see us",
				it: "Vieni a trovarci",
				es: "Ven a vernos",
			},
			actionUrl: "store-locator",
		},
	],
};

/**
 * The table repeats its values in each language, in the number format of that language: the share
 * capital is €1,000,000 in English but 1.000.000 € in Italian and Spanish. The first title is a
 * plain string instead of a text for each language, because a name isn't translated.
 */
export const company: Page = {
	title: { en: "Legal notes", it: "Note legali", es: "Aviso legal" },
	components: [
		{
			type: "banner-text",
			title: "Calvory S.p.A.",
			text: {
				en: "<table><tr><th>Registered office</th><td>Via dell'Orso 0, Milano</td></tr><tr><th>VAT number</th><td>IT00000000000</td></tr><tr><th>Share capital</th><td>€1,000,000 fully paid</td></tr></table>",
				it: "<table><tr><th>Sede legale</th><td>Via dell'Orso 0, Milano</td></tr><tr><th>Partita IVA</th><td>IT00000000000</td></tr><tr><th>Capitale sociale</th><td>1.000.000 € i.v.</td></tr></table>",
				es: "<table><tr><th>Domicilio social</th><td>Via dell'Orso 0, Milano</td></tr><tr><th>NIF-IVA</th><td>IT00000000000</td></tr><tr><th>Capital social</th><td>1.000.000 € desembolsados</td></tr></table>",
			},
		},
		{
			type: "banner-text",
			title: {
				en: "What belongs to whom",
				it: "Che cosa è di chi",
				es: "Qué es de quién",
			},
			text: {
				en: "<p>The drawings, pictures and texts in this app are ours. Share them as you like; please don't sell them.</p>",
				it: "<p>Disegni, immagini e testi di questa app sono nostri. Condividili pure; non venderli, per favore.</p>",
				es: "<p>Los dibujos, imágenes y textos de esta app son nuestros. Compártelos cuando quieras; por favor, no los vendas.</p>",
			},
		},
	],
};
