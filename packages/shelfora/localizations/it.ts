/*
 * Holds the Italian texts of the interface as one object from message key to message. A fixed
 * message is a plain string, and one that depends on a count or a store is a function that takes
 * an object of named values and builds its text anew at each call. These functions hand the same
 * count to number, for the figure, and to plural, for the words that must agree with it. The two
 * home banner functions build their text with the html tag, as one of them has bold markup inside
 * the sentence. The English messages are imported as a type only, so they aren't loaded from here
 * at run time.
 */
import { html } from "paneworks";
import { italian, type Translation } from "phrasebook";
import type { en } from "./en";

/**
 * Both helpers are called on their own, without the italian object in front. plural takes the
 * count first, then the singular and then the plural wording, so swapped words would still compile
 * but read wrongly. With 1 product the short pending message is "1 prodotto richiesto", with 3 it
 * is "3 prodotti richiesti": the participle changes along with the noun, so both belong inside the
 * call. Some messages, such as the labels of the list header and the success text of the footer,
 * use plural without number. They give only the words, so a figure beside them has to come from
 * the caller.
 */
const { number, plural } = italian;

/**
 * The annotation gives parameters such as products, quantity and store their types, so the
 * functions need none of their own. Keys are plain strings and have to keep their exact spelling,
 * WIDJET and PENDIG included, to stay the same as the keys of the English messages. A sentence can
 * need more than one choice: the wishlist banner calls plural once for the noun and once for the
 * verb, which gives "1 prodotto" with "è disponibile" and "2 prodotti" with "sono disponibili".
 * When such a text is reworded, each word that depends on the count has to stay inside a plural
 * call.
 */
export const it: Translation<typeof en> = {
	// Monitor strip
	"WIDJET-MONITOR->PICKING_ID_LABEL": "Sei il numero",
	"WIDJET-MONITOR->BUTTON_OPEN": "Vedi",
	"WIDJET-MONITOR->BUTTON_REPEAT_REQUEST_PICKING_ID": "Richiedi",
	"WIDJET-MONITOR->MESSAGE_REPEAT_REQUEST_PICKING_ID":
		"Ottieni un codice per inviare la tua richiesta al Punto Taglie.",
	"WIDJET-MONITOR->MESSAGE_WAITING_PICKING_ID": "Il tuo numero sta arrivando.",
	"WIDJET-MONITOR->MESSAGE_EMPTY":
		"Utilizza la funzione Scan per richiedere dei capi al Punto Taglie.",
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_NOT_FOUND":
		"Purtroppo non abbiamo trovato i prodotti che hai richiesto.",
	"WIDJET-MONITOR->TOOLTIP_REQUEST_PICKING_TEXT":
		"Ricordati di inviare la richiesta. Ti avviseremo quando il prodotto arriverà al Punto Richiesta Taglie.",
	"WIDJET-MONITOR->TOOLTIP_REQUEST_PICKING_CLOSE": "Ho capito",
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_STILL_TO_BE_REQUIRED": ({ products }) =>
		`Hai ${number(products)} ${plural(products, "prodotto", "prodotti")} da richiedere al Punto Richiesta Taglie.`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_STILL_TO_BE_REQUIRED_SHORT": ({
		products,
	}) =>
		`${number(products)} ${plural(products, "prodotto", "prodotti")} da richiedere`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_REQUEST_PENDING": ({ products }) =>
		`${number(products)} ${plural(products, "prodotto richiesto", "prodotti richiesti")} al Punto Richiesta Taglie.`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_REQUEST_PENDING_SHORT": ({ products }) =>
		`${number(products)} ${plural(products, "prodotto richiesto", "prodotti richiesti")}`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_READY": ({ products }) =>
		`${number(products)} ${plural(products, "prodotto arrivato", "prodotti arrivati")} al Punto Richiesta Taglie`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_READY_SHORT": ({ products }) =>
		`${number(products)} ${plural(products, "prodotto arrivato", "prodotti arrivati")}`,

	// Size Request Point screens
	"SIZE-REQUEST-POINT-PAGE->TITLE": "Punto richiesta taglie",
	"SIZE-REQUEST-POINT-PAGE->EMPTY_LOCAL_PENDING_LIST":
		"Nessun prodotto da richiedere",

	"LOCAL_PENDING_LIST_HEADER->TITLE_PRODUCT_REQUESTED": "Prodotti richiesti",
	"LOCAL_PENDING_LIST_HEADER->LABEL_DELIVERED": "Prodotti provati oggi",
	"LOCAL_PENDING_LIST_HEADER->TITLE_PRODUCT_PENDING_REQUEST":
		"Prodotti da richiedere",
	"LOCAL_PENDING_LIST_HEADER->LABEL_DONE": ({ products }) =>
		plural(products, "arrivato", "arrivati"),
	"LOCAL_PENDING_LIST_HEADER->LABEL_PENDING": ({ products }) =>
		`non ancora ${plural(products, "arrivato", "arrivati")}`,
	"LOCAL_PENDING_LIST_HEADER->LABEL_FAIL": ({ products }) =>
		`non ${plural(products, "trovato", "trovati")}`,

	"LOCAL-PENDIG-LIST-ITEM->LABEL_COLOR": "Colore",
	"LOCAL-PENDIG-LIST-ITEM->LABEL_SIZE": "Taglia",
	"LOCAL-PENDIG-LIST-ITEM->LABEL_NAME": "Nome",
	"LOCAL-PENDIG-LIST-ITEM->ADD_TO_WISHLIST": "Salva nella wishlist",
	"LOCAL-PENDIG-LIST-ITEM->DELETE": "Rimuovi il prodotto",

	"PRODUCTS-STATE-PAGE->TITLE_PENDING": "Prodotti in attesa",
	"PRODUCTS-STATE-PAGE->TITLE_FAIL": "Prodotti non trovati",
	"PRODUCTS-STATE-PAGE->TITLE_DONE": "Prodotti arrivati",
	"PRODUCTS-STATE-PAGE->TITLE_DELIVERED": "Prodotti provati oggi",
	"PRODUCTS-STATE-PAGE->EMPTY_TEXT": "Non ci sono prodotti",

	"LOCAL-PENDIG-LIST-FOOTER->BUTTON_REQUEST": ({ products }) =>
		`Richiedi ${number(products)} ${plural(products, "prodotto", "prodotti")}`,
	"LOCAL-PENDIG-LIST-FOOTER->REQUEST_SUCCESS": ({ products }) =>
		`${plural(products, "Prodotto richiesto", "Prodotti richiesti")} al Punto Richiesta Taglie`,

	// Scan tab and numeric barcode pad
	"SCANNER_PAGE->TITLE_OUT_STORE": "Entra in negozio",
	"SCANNER_PAGE->SCAN_FOR_LOGIN_STORE_LABEL":
		"Trova un totem e scansiona il QR Code per usare i servizi dell'app in negozio.",
	"SCANNER_PAGE->SCAN_FOR_LOGIN_STORE": "Scansiona il QR Code",
	"SCANNER_PAGE->TOOLTIP_OUT_OF_STORE_SCAN":
		"C'è una novità in negozio! Se non trovi la taglia o il colore che desideri, scansiona con la fotocamera il codice a barre del capo e invia una richiesta di disponibilità.",
	"SCANNER_PAGE->TOOLTIP_OUT_OF_STORE_PICKING":
		"Continua lo shopping in tutta tranquillità. Ti avviseremo quando il prodotto sarà pronto per il ritiro al Punto Richiesta Taglie.",
	"SCANNER_PAGE->ERROR_PREPARE_BARCODE":
		"Non siamo riusciti ad aprire la fotocamera. Riprova.",
	"SCANNER_PAGE->ERROR_READ_BARCODE":
		"Non siamo riusciti a leggere il codice a barre. Riprova.",
	"SCANNER_PAGE->title": "Scan",

	"BARCODE->SCAN_THE_BARCODE": "Scansiona il codice a barre",
	"BARCODE->MANUAL_BARCODE_LINE_1": "Non riesci a scansionarlo?",
	"BARCODE->MANUAL_BARCODE_LINE_2": "Inserisci il codice",
	"BARCODE->SCAN": "Scan",

	"BARCODE_NUMPAD_MODAL->TITLE": "Inserimento manuale",
	"BARCODE_NUMPAD_MODAL->LABEL":
		"Inserisci il numero del codice a barre che trovi sull'etichetta",
	"BARCODE_NUMPAD_MODAL->BUTTON_CONFIRM": "Conferma",

	// First-use tooltips
	"SCANNER_PAGE->TOOLTIP_PICKING_ID_TEXT":
		"Questo è il tuo numero: ti servirà per ritirare al Punto Richiesta Taglie tutti i prodotti che hai richiesto. Ti avviseremo quando arriveranno.",
	"SCANNER_PAGE->TOOLTIP_PICKING_ID_CLOSE": "Ho capito",
	"SCANNER_PAGE->TOOLTIP_PICKING_ID_HIDE": "Non mostrare più",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_SCAN_LABEL":
		"Non trovi la taglia o il colore che desideri? Scansiona con la fotocamera il codice a barre del capo che ti interessa.",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_PICKING_LABEL":
		"Con la nostra app vedi se la taglia o il colore è disponibile e invii subito una richiesta.",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_NOTIFICATION_LABEL":
		"Continua lo shopping in tutta tranquillità. Ti avviseremo quando il prodotto sarà pronto per il ritiro al Punto Richiesta Taglie.",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_CLOSE": "Ho capito",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_HIDE": "Non mostrare più",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_SAVE_LABEL":
		"Lo sai che con la nostra app puoi creare la tua lista di prodotti preferiti?",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_STOCK_LABEL":
		"Quando sei in negozio, apri la wishlist e scopri subito se i tuoi prodotti preferiti sono disponibili.",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_PICKING_LABEL":
		"I prodotti che hai scelto non sono esposti? Nessun problema: invia una richiesta al magazzino e te li portiamo al Punto Richiesta Taglie.",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_CLOSE": "Ho capito",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_HIDE": "Non mostrare più",

	// Request records and device lists
	"PICKING_ID->ERROR_STORE_ID":
		"Non siamo riusciti a richiedere il tuo numero. Riprova.",

	"LOCAL_PENDING_PRODUCTS_PICKING->ERROR_ADD_PRODUCT":
		"Non siamo riusciti ad aggiungere il prodotto. Riprova.",
	"LOCAL_PENDING_PRODUCTS_PICKING->DUPLICATE_REQUEST_FOR_PRODUCT":
		"Hai già richiesto questo prodotto. Per maggiori informazioni, chiedi al nostro personale.",

	"PRODUCT->SKU_NOT_FOUND": "Prodotto non trovato",

	"LOCAL-PENDIG-LIST-ITEM->SIZE": "taglia",

	"STORE_PICKING->PRODUCT_SUCCESSFULLY_ADDED": "Prodotto aggiunto",

	// Push dialogs
	"STOREPICKING->PUSH_NOTIFICATION_BUTTON_CLOSE": "Chiudi",
	"STOREPICKING->PUSH_NOTIFICATION_BUTTON_VIEW": "Vedi",
	"STOREPICKING->PUSH_NOTIFICATION_BUTTON_EXIT": "Esci",
	"STOREPICKING->PUSH_NOTIFICATION_BUTTON_STAY": "Prosegui",

	// In-store home banner
	"HOME->INSTORE_WISHLIST_BUTTON": "Vai alla wishlist",
	"HOME->INSTORE_EXIT": "Esci dal negozio",
	"HOME->INSTORE_WISHLIST_PRODUCTS_QUANTITY": ({ quantity }) =>
		html`Hai <b>${number(quantity)} ${plural(quantity, "prodotto", "prodotti")}</b> nella tua wishlist che ${plural(quantity, "è disponibile", "sono disponibili")} in questo negozio`,
	"HOME->INSTORE_WISHLIST_WELCOME": ({ store }) =>
		html`Benvenuto nel negozio di ${store}!`,
};
