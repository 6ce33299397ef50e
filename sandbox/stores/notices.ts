/*
 * Looks up a store's notice by its id and gives the text in three languages. storeRecordOf takes
 * the customer's language from it and puts the text into the record as it stands, without the
 * escaping that names get, so the markup here reaches the app intact. A key must equal the id in
 * the first column of a country's store table, or the notice never shows up.
 */
import type { Texts } from "../catalogue/languages";

/** Notices on the pages of some stores, with the editors' markup. */
const notices: Record<string, Texts> = {
	"1001": {
		en: "<p>We are open on 8 December, too.</p>",
		it: "<p>Siamo aperti anche l'8 dicembre.</p>",
		es: "<p>También abrimos el 8 de diciembre.</p>",
	},
	"1005": {
		en: 'The first two hours of parking are free.<br>Our stylists have time for you: <a href="https://www.calvory.example/stylist">book a visit</a>.',
		it: 'Le prime due ore di parcheggio sono gratuite.<br>Le nostre stylist hanno tempo per te: <a href="https://www.calvory.example/stylist">prenota una visita</a>.',
		es: 'Las dos primeras horas de aparcamiento son gratuitas.<br>Nuestras estilistas tienen tiempo para ti: <a href="https://www.calvory.example/stylist">reserva una visita</a>.',
	},
	"1012": {
		en: "<strong>Opening soon.</strong> We are still painting the walls.",
		it: "<strong>Apriamo presto.</strong> Stiamo ancora dipingendo le pareti.",
		es: "<strong>Abrimos pronto.</strong> Aún estamos pintando las paredes.",
	},
	"1037": {
		en: "Behind security, next to gate A12.",
		it: "Dopo i controlli di sicurezza, accanto al gate A12.",
		es: "Después del control de seguridad, junto a la puerta A12.",
	},
	"2001": {
		en: 'Alterations are ready on the same day.<br><a href="https://www.calvory.example/alterations">How it works</a>',
		it: 'Le riparazioni sono pronte in giornata.<br><a href="https://www.calvory.example/alterations">Come funziona</a>',
		es: 'Los arreglos están listos en el mismo día.<br><a href="https://www.calvory.example/alterations">Cómo funciona</a>',
	},
};

/**
 * "1012" gives its three texts, while "1002" has no entry and gives undefined, which storeRecordOf
 * turns into an empty string.
 */
export function noticeOf(id: string): Texts | undefined {
	return notices[id];
}
