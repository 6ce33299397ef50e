/*
 * Puts the pages of a signed-in customer through the accessibility check, first outside a store
 * and then in one. The sign-in happens once, ahead of both tables, so the rows share a session,
 * and a row that ended it would spoil those after it.
 */
import { beforeAll, test } from "vitest";
import { expectOpen, type Screen, signIn, useScreens } from "./support/screens";

useScreens();
beforeAll(signIn);

test.each<Screen>([
	["my-account", "Giulia Ferri"],
	["my-account", "Interessi", "Il mio profilo"],
	["my-account", "La password deve contenere", "Cambia password"],
	["my-account", "Carte di credito", "Opzioni di pagamento"],
	["my-account", "Via Santo Stefano", "Indirizzi di spedizione"],
	["my-account", "I miei ordini", "I miei ordini"],
	["my-account", "Iscrivimi alla newsletter", "Newsletter"],
	["my-account", "Hai dubbi?", "Preferenze privacy", "Calvory"],
	["my-account", "non potrai più recuperarlo", "Elimina account"],
	["my-account/orders", "Ordine n."],
	["my-account/orders", "via email", "Cerca un ordine precedente"],
	["orders/10480952", "Dettaglio prezzo"],
	["orders/10480952", "Seleziona il motivo", "Cambia"],
	["cart", "Accetto le", "Procedi all'acquisto"],
	["cart", "Ufficio", "Procedi all'acquisto", "Modifica o aggiungi"],
	["my-account", "Inserisci il tuo cognome", "Il mio", "Cognome=", "Salva"],
	["my-account", "non coincidono", "Cambia", "Conferma la=a", "Conferma"],
	[
		"my-account",
		"Inserisci il CAP",
		"di spedizione",
		"Agg",
		"Città=Roma",
		"Salva",
	],
	["my-account", "CVV", "Opzioni", "Carte di credito", "Aggiungi", "Salva"],
])(
	'for a signed-in customer, the page %s with "%s" has no barriers',
	expectOpen,
);

// The order of the rows matters. Only the first names a store, 1001, which takes requests for
// sizes. A later row adds size 42 to the requests before the next one looks for them in the cart,
// and the row that leaves the store has to stay last.
test.each<Screen>([
	["storepicking/login?storeId=1001", "Benvenuto nel negozio"],
	["scan", "Che bello vederti!"],
	["scan", "Scansiona il codice a barre"],
	["scan", "codice a barre che trovi", "Inserisci il codice"],
	["scan", "Hai 1 prodotto", "OK", "42", "Aggiungi alle richieste"],
	["cart", "Prodotti da richiedere", "Vedi"],
	["home", "Esci dal negozio", "Esci dal negozio"],
])('in a store, the page %s with "%s" has no barriers', expectOpen);
