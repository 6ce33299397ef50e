import type { Page } from "../Component";

export const giftCardRules: Page = {
	title: {
		en: "Gift card: rules",
		it: "Regolamento Carta Regalo",
		es: "Tarjeta Regalo: condiciones",
	},
	components: [
		{
			type: "banner-accordion",
			title: {
				en: "How much can it hold?",
				it: "Quanto può valere?",
				es: "¿Cuánto puede valer?",
			},
			text: {
				en: "<p>From € 25 to € 1,000. You choose the amount, the words that go with it, and the day on which it arrives.</p>",
				it: "<p>Da 25 a 1.000 €. Scegli tu l'importo, le parole che lo accompagnano e il giorno in cui arriva.</p>",
				es: "<p>De 25 a 1.000 €. Tú eliges el importe, las palabras que lo acompañan y el día en que llega.</p>",
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "How do I pay with it?",
				it: "Come si usa?",
				es: "¿Cómo se usa?",
			},
			text: {
				en: "<p>Type its code in the last step of your order, or show it in one of our stores in Italy. What it doesn't cover you pay in another way; what is left stays on it.</p>",
				it: "<p>Scrivi il codice nell'ultimo passo dell'ordine, o mostralo in uno dei nostri negozi in Italia. Quello che non copre lo paghi in un altro modo; quello che avanza resta sulla carta.</p>",
				es: "<p>Escribe el código en el último paso del pedido o muéstralo en una de nuestras tiendas en Italia. Lo que no cubra lo pagas de otra forma; lo que sobre se queda en la tarjeta.</p>",
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "How long is it good for?",
				it: "Quanto dura?",
				es: "¿Cuánto dura?",
			},
			text: {
				en: `<p>Two years from the day on which you buy it. <a href="/carta-regalo/verifica-saldo">Check what is left on a card</a>.</p>`,
				it: `<p>Due anni dal giorno dell'acquisto. <a href="/carta-regalo/verifica-saldo">Verifica il saldo di una carta</a>.</p>`,
				es: `<p>Dos años desde el día de la compra. <a href="/carta-regalo/verifica-saldo">Consulta el saldo de una tarjeta</a>.</p>`,
			},
		},
		{
			type: "banner-accordion",
			title: {
				en: "What can't it do?",
				it: "Che cosa non può fare?",
				es: "¿Qué no puede hacer?",
			},
			text: {
				en: "<ul><li>Buy another gift card.</li><li>Turn into cash.</li><li>Come back when it is lost: its code is as good as money.</li></ul>",
				it: "<ul><li>Comprare un'altra Carta Regalo.</li><li>Diventare contanti.</li><li>Tornare se la perdi: il codice vale come il denaro.</li></ul>",
				es: "<ul><li>Comprar otra Tarjeta Regalo.</li><li>Convertirse en efectivo.</li><li>Volver si la pierdes: su código vale como el dinero.</li></ul>",
			},
		},
	],
};
