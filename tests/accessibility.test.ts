/*
 * Puts pages through one accessibility check as a visitor who hasn't signed in, so the wishlist is
 * empty and the checkout asks for an address. The table holds all that differs between the tests,
 * and expectOpen does the work for each row.
 */
import { test } from "vitest";
import { expectOpen, type Screen, useScreens } from "./support/screens";

const DRESSES = "categories/101";
const DRESS = "products/6221303000041";

useScreens();

// Vitest spreads a row over the arguments of expectOpen, but the title takes just the first two
// strings. The row "cart", "Quantità", "Quantità: 2" is thus called: the page cart with "Quantità"
// has no barriers. As many rows share a path, the second string has to tell them apart.
test.each<Screen>([
	["home", "Taglie 34-52"],
	["home", "Annulla", "Cosa stai cercando?"],
	[DRESSES, "risultati"],
	[DRESSES, "Ordina per", "Filtri"],
	[DRESS, "Composizione e cura"],
	[DRESS, "Guida alle taglie", "Seleziona la taglia"],
	[DRESS, "Seno (cm)", "Seleziona la taglia", "Guida alle", "Abbigliamento"],
	["cart", "Opzioni di spedizione"],
	["scan", "Entra in negozio"],
	["scan", "Annulla", "Scansiona il QR Code"],
	["wishlist", "La tua wishlist è vuota", "Ho capito"],
	["pages/lookbook", "Lookbook"],
	["store-locator", "Milano Duomo"],
	["fidelitycard", "Come funziona"],
	["menu", "Trova negozi"],
	["menu", "Riconoscimento in negozio", "Impostazioni"],
	["menu", "Scrivici", "Contattaci"],
	["login", "Hai dimenticato la password?"],
	["register", "Hai già una Fidelity Card"],
	["giftcard/buy", "Sempre della taglia giusta"],
	["cart", "Inserisci i tuoi dati", "Procedi all'acquisto", "Continua senza"],
	["cart", "Inserisci il CAP", "Procedi", "Continua", "Nome=", "Procedi"],
	["cart", "Non conosciamo questo", "Inserisci il codice=NIENTE", "Applica"],
	["cart", "Rimuovi il prodotto", "Rimuovi"],
	["cart", "Quantità", "Quantità: 2"],
	["cart", "in punti che ti danno", "Fidelity Card"],
	["login", "Non hai ancora un account?", "Accedi"],
	["login", "non sono corretti", "Email=anna", "Password=a", "Accedi"],
	["giftcard/check", "Non conosciamo", "Codice della Carta=1", "Verifica"],
	[DRESS, "Colore: Blu navy", "Colore"],
])('the page %s with "%s" has no barriers', expectOpen);
