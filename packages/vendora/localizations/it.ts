/*
 * Supplies the Italian wording for a shopping app as one object keyed by "AREA->NAME" strings,
 * from sign-in and cart to orders, gift cards and store search. An entry is either finished text
 * or a function that receives named values and builds the sentence when called. Entries needing
 * markup or embedded buttons and links go through the html tag, while the rest yield ordinary
 * strings. Count-dependent wording is delegated to the Italian phrasebook helpers. The English
 * catalogue is imported as a type only, so it shapes this object at compile time and adds no
 * runtime dependency on that module.
 */
import { html } from "paneworks";
import { italian, type Translation, ungrouped } from "phrasebook";
import type { en } from "./en";

/**
 * Entries pass a raw count to number for display and the same count to plural to pick the wording:
 * a return of 1 product selects "prodotto", 3 selects "prodotti". The two Fidelity points entries
 * instead print the amount exactly as received and pass it through ungrouped before plural, so the
 * displayed text and the value used for agreement are separate. Beware of shadowing: the
 * ORDERS->REQUEST_RETURN, ORDERS->REQUEST_RETURN_AND_EXCHANGEABLE and PHOTO_UPLOADER->PHOTO
 * entries destructure a parameter also called number, so inside them the name means the caller's
 * value and this formatter is out of reach.
 */
const { number, plural } = italian;

/**
 * Shared by USERS->DATA_TREATMENT_DESCRIPTION and USER_PRIVACY->DESCRIPTION, so an edit here
 * changes both texts together. It has to stay above the catalogue, because the object literal
 * reads it while being built and a const cannot be read before its declaration has run. The \n is
 * a real newline character in a plain string, not a <br> as in the html entries, so whether it
 * shows as a line break depends on how the text is rendered.
 */
const dataTreatmentDescription =
	"Ti ricordiamo che raccogliamo i tuoi dati personali per offrirti un servizio migliore e soprattutto più in linea con le tue preferenze e abitudini d'acquisto, e per tenerti aggiornata su nuove offerte, anteprime e servizi esclusivi.\nPuoi modificare le impostazioni qui sotto o revocare il consenso alla profilazione in qualsiasi momento.";

/**
 * The annotation ties the entries to the English catalogue's type and gives the destructured
 * parameters their types. Keys are lookup identifiers, so keep their exact spelling, even
 * CONTATCTUS or ORDET-ITEM. Some functions handle special values: size "none" reads "La taglia
 * selezionata", whereas "42" reads "La taglia 42"; an empty order code drops its leading space
 * too, giving "ordine, ma" instead of "ordine A12, ma". The Buono Sconto notice appends ",00" to
 * the value, so it expects whole amounts: "€", 10 and 200 points give "€ 10,00 - 200 punti", and 0
 * points omits the points part.
 */
export const it: Translation<typeof en> = {
	// General, settings and contact
	"BACK_BUTTON->CLOSE_MESSAGE": "Premi di nuovo per uscire",

	"CDV_PLUGIN_CAMERA->CAMERA_CANCELLED": "",
	"CDV_PLUGIN_CAMERA->NO_IMAGE_SELECTED": "",
	"CDV_PLUGIN_CAMERA->SELECTION_CANCELLED": "",

	"CDV_PLUGIN_GEO->SERVICES_DISABLED": "",

	"COMPANY_AND_LEGAL_AREA->ABOUTUS": "Chi siamo",
	"COMPANY_AND_LEGAL_AREA->COMPANY_AND_LEGAL_AREA_TITLE": "Azienda e Legal",
	"COMPANY_AND_LEGAL_AREA->JOIN_US": "Lavora con noi",
	"COMPANY_AND_LEGAL_AREA->LEGAL_NOTES": "Note legali",
	"COMPANY_AND_LEGAL_AREA->PRIVACY_POLICY": "Informativa sulla privacy",
	"COMPANY_AND_LEGAL_AREA->TERMS_AND_CONDITIONS": "Condizioni di vendita",

	"CONTACTUS->BUTTON_SUBMIT": "Invia messaggio",
	"CONTACTUS->EMAIL": "Email*",
	"CONTACTUS->ERROR_EMAIL_INVALID": "Inserisci un indirizzo email valido",
	"CONTACTUS->ERROR_EMAIL_MANDATORY": "Compila i campi obbligatori",
	"CONTACTUS->ERROR_MESSAGE_MANDATORY": "Compila i campi obbligatori",
	"CONTACTUS->ERROR_SUBJECT_MANDATORY": "Compila i campi obbligatori",
	"CONTACTUS->FIRSTNAME_MANDATORY": "Compila i campi obbligatori",
	"CONTACTUS->FIRST_NAME": "Nome*",
	"CONTACTUS->FLAG_PRIVACY_MANDATORY": "Campo obbligatorio",
	"CONTACTUS->INFO_RETURNS_AND_REFUNDS":
		"Se vuoi fare un reso, indicaci il numero d'ordine, i prodotti che desideri restituire e il motivo della richiesta.",
	"CONTACTUS->LASTNAME_MANDATORY": "Compila i campi obbligatori",
	"CONTACTUS->LAST_NAME": "Cognome*",
	"CONTACTUS->MESSAGE": "Scrivi qui il tuo messaggio*",
	"CONTACTUS->MESSAGE_SUCCESS": "Grazie per averci scritto",
	"CONTACTUS->ORDER_NUMBER": "Numero d'ordine",
	"CONTACTUS->PRIVACY": " Ho letto la vostra ",
	"CONTACTUS->PRIVACY_POLICY_BUTTON": "informativa sulla privacy",
	"CONTACTUS->SUBJECT": "Scegli il motivo del contatto",
	"CONTACTUS->TITLE": "Contattaci",

	"CONTATCTUS->CALL_TEXT":
		"Il nostro Servizio Clienti è a tua disposizione dal lunedì al venerdì, dalle 9:00 alle 18:00 (ora italiana). Per chattare con noi, tocca l'icona CUSTOMER SERVICE & LIVE CHAT su www.calvory.example.",
	"CONTATCTUS->CALL_TITLE": "Chatta con noi",
	"CONTATCTUS->WRITE_TITLE": "Scrivici",

	"COUNTRIES->AT": "Austria",
	"COUNTRIES->BE": "Belgio",
	"COUNTRIES->BG": "Bulgaria",
	"COUNTRIES->HR": "Croazia",
	"COUNTRIES->CY": "Cipro",
	"COUNTRIES->CZ": "Repubblica Ceca",
	"COUNTRIES->DK": "Danimarca",
	"COUNTRIES->EE": "Estonia",
	"COUNTRIES->FI": "Finlandia",
	"COUNTRIES->FR": "Francia",
	"COUNTRIES->DE": "Germania",
	"COUNTRIES->GR": "Grecia",
	"COUNTRIES->HU": "Ungheria",
	"COUNTRIES->IE": "Irlanda",
	"COUNTRIES->IT": "Italia",
	"COUNTRIES->JP": "Giappone",
	"COUNTRIES->KR": "Corea del Sud",
	"COUNTRIES->LV": "Lettonia",
	"COUNTRIES->LT": "Lituania",
	"COUNTRIES->LU": "Lussemburgo",
	"COUNTRIES->MT": "Malta",
	"COUNTRIES->NL": "Paesi Bassi",
	"COUNTRIES->PL": "Polonia",
	"COUNTRIES->PT": "Portogallo",
	"COUNTRIES->RO": "Romania",
	"COUNTRIES->SK": "Slovacchia",
	"COUNTRIES->SI": "Slovenia",
	"COUNTRIES->ES": "Spagna",
	"COUNTRIES->SE": "Svezia",
	"COUNTRIES->GB": "Regno Unito",
	"COUNTRIES->US": "Stati Uniti",

	"DEVELOPERS_MENU_PAGE->MARKETING_CLOUD_INFO": "Informazioni Marketing Cloud",
	"DEVELOPERS_MENU_PAGE->PAGE_TITLE": "Menù test",

	"ERRORS->INTERNET_DISCONNECTED":
		"Sei offline: controlla la connessione a Internet",
	"ERRORS->STORAGE_FULL":
		"La memoria del telefono è piena. Libera un po' di spazio e riprova.",
	"ERRORS->UNKNONWN_ERROR": "Si è verificato un errore. Riprova.",

	"IN_APP_BROWSER->CLOSE_BUTTON": "Chiudi",

	"IN_APP_NOTIFICATION->BUTTON_CLOSE": "Chiudi",
	"IN_APP_NOTIFICATION->BUTTON_CLOSE_AND_OPEN_URL": "Apri",

	"LANGUAGES->DE": "Deutsch",
	"LANGUAGES->EN": "English",
	"LANGUAGES->ES": "Español",
	"LANGUAGES->FR": "Français",
	"LANGUAGES->IT": "Italiano",
	"LANGUAGES->JA": "日本の",
	"LANGUAGES->KO": "한국의",
	"LANGUAGES->RU": "Pусский",

	"LOADING_SCREEN->LABEL": "Un attimo",

	"LOCAL_CACHE_COLLECTION->ENCODING_ERROR": "Encoding error",
	"LOCAL_CACHE_COLLECTION->FILE_NOT_FOUND": "File not found",
	"LOCAL_CACHE_COLLECTION->INSUFFICIENT_DISK_SPACE": "Insufficient disk space",
	"LOCAL_CACHE_COLLECTION->INVALID_MODIFICATION_ERROR":
		"Invalid modification error",
	"LOCAL_CACHE_COLLECTION->INVALID_STATE_ERROR": "Invalid state error",
	"LOCAL_CACHE_COLLECTION->SECURITY_ERROR": "Security error",

	"MENU->LOGOUT_CONFIRM_CANCEL": "Annulla",
	"MENU->LOGOUT_CONFIRM_MESSAGE": "Vuoi davvero uscire?",
	"MENU->LOGOUT_CONFIRM_OK": "Esci",
	"MENU->LOGOUT_CONFIRM_TITLE": "Stai per uscire dal tuo account",

	"MESSAGE_UPGRADE->BUTTON": "AGGIORNA ORA",
	"MESSAGE_UPGRADE->TEXT":
		"Aggiorna subito l'app Calvory: scopri tutte le novità e continua a fare shopping con noi.",

	"NAVIGATION_BAR->BACK": "Indietro",
	"NAVIGATION_BAR->CLOSE": "Chiudi",
	"NAVIGATION_BAR->MENU": "Menu",
	"TOOLTIP->NAME": "Suggerimento",

	"SERVER_ERROR->ABORT": "",
	"SERVER_ERROR->BAD_CREDENTIALS": "Controlla l'email e la password",
	"SERVER_ERROR->BUTTON": "Riprova",
	"SERVER_ERROR->FACEBOOK_AUTH_FAILED": "",
	"SERVER_ERROR->INSUFFICIENT_STOCK_ERROR": "Il prodotto non è più disponibile",
	"SERVER_ERROR->INTERNAL_ERROR": "Errore interno",
	"SERVER_ERROR->TEXT":
		"Abbiamo riscontrato un problema di connessione. Riprova più tardi.",
	"SERVER_ERROR->TIMEOUT":
		"Non riusciamo a collegarci. Controlla la connessione e riprova.",
	"SERVER_ERROR->UNKNOWN_ERROR":
		"Si è verificato un errore imprevisto. Riprova.",

	"SETTINGS->ANDROID_FINGERPRINT_ERROR":
		"L'impronta digitale non è disponibile o non è configurata su questo dispositivo",
	"SETTINGS->ANDROID_FINGERPRINT_INFO":
		"Attiva l'impronta digitale per acquistare in sicurezza.",
	"SETTINGS->ANDROID_FINGERPRINT_LABEL": "Impronta digitale",
	"SETTINGS->COUNTRY": "Paese",
	"SETTINGS->GEOFENCE_INFO":
		"Attiva questa funzione e l'app riconoscerà in automatico quando entri in negozio.",
	"SETTINGS->GEOFENCE_LABEL": "Riconoscimento in negozio",
	"SETTINGS->GEOLOCATION_INFO":
		"Attiva la posizione per un'esperienza più interattiva.",
	"SETTINGS->GEOLOCATION_LABEL": "Posizione",
	"SETTINGS->IOS_FINGERPRINT_ERROR":
		"Touch ID non è disponibile o non è configurato su questo dispositivo",
	"SETTINGS->IOS_FINGERPRINT_INFO":
		"Attiva Touch ID per acquistare in sicurezza con la tua impronta digitale.",
	"SETTINGS->IOS_FINGERPRINT_LABEL": "Touch ID",
	"SETTINGS->LANGUAGE": "Lingua",
	"SETTINGS->NOTIFICATION_INFO":
		"Attiva questa funzione per ricevere promozioni e aggiornamenti sui tuoi ordini.",
	"SETTINGS->NOTIFICATION_LABEL": "Notifiche",
	"SETTINGS->OPEN_NATIVE_SETTINGS":
		"Verifica nelle impostazioni del telefono che la funzione sia attiva.",
	"SETTINGS->TITLE": "Impostazioni",

	"SETTINGS_PAGE->ASK_DISABLE_UAT": "Abilita PROD",
	"SETTINGS_PAGE->ASK_ENABLE_UAT": "Abilita UAT",
	"SETTINGS_PAGE->ASK_OPEN_DEVELOPERS_MENU":
		"Inserisci la password per visualizzare il menù di test",
	"SETTINGS_PAGE->ATTENTION": "Attenzione",
	"SETTINGS_PAGE->BUTTON_UAT_CANCEL": "Annulla",
	"SETTINGS_PAGE->BUTTON_UAT_CONFIRM": "Conferma",
	"SETTINGS_PAGE->VERSION": "versione",

	// Products
	"MINI_PRODUCT->ADD_TO_PICKLIST_BUTTON": "Aggiungi alle richieste",
	"MINI_PRODUCT->ADD_TO_WISHLIST_BUTTON": "Salva nella wishlist",
	"MINI_PRODUCT->COLORS_LABEL": "Colori disponibili",
	"MINI_PRODUCT->COLOUR": "Colore",
	"MINI_PRODUCT->EXCHANGE_BUTTON_NEXT": "Conferma il cambio",
	"MINI_PRODUCT->OPEN_PRODUCT_PAGE": "Vedi tutti i dettagli del prodotto",
	"MINI_PRODUCT->SIZE": "Taglia",
	"MINI_PRODUCT->SIZES_LABEL": "Taglie disponibili",
	"MINI_PRODUCT->TITLE": "Scan",

	"NOTIFICATION_ADD_TO_CART->MESSAGE": "Il prodotto è nel tuo carrello",

	"NOTIFICATION_ADD_TO_WISHLIST->MESSAGE": "Il prodotto è nella tua wishlist",

	"PRODUCT->SKU_NOT_FOUND": "Non abbiamo trovato il prodotto",

	"PRODUCTS->ADD_TO_CART_BUTTON_IN_STORE_LABEL": "Acquista online",
	"PRODUCTS->ADD_TO_CART_BUTTON_ONLINE_LABEL": "Aggiungi al carrello",
	"PRODUCTS->ADD_TO_PICKLIST_BUTTON": "Aggiungi alle richieste",
	"PRODUCTS->ADD_TO_WISHLIST_BUTTON": "Salva nella wishlist",
	"PRODUCTS->AVAILABLE_COLORS_DESCRIPTION":
		"Nella tua taglia il prodotto è disponibile in questi colori",
	"PRODUCTS->BEST_SELLER": "Bestseller",
	"PRODUCTS->BUTTONS_HEADER": "Oppure",
	"PRODUCTS->CANNOT_FETCH_PRODUCT":
		"Non riusciamo a caricare il prodotto. Riprova.",
	"PRODUCTS->CHECK_SIZE_AVAILABILITY_IN_STORE":
		"Seleziona una taglia per sapere se è disponibile in negozio",
	"PRODUCTS->FIND_STORE_BUTTON": "Trova il negozio più vicino",
	"PRODUCTS->FIT_FITTED": "Aderente",
	"PRODUCTS->FIT_SOFT_LOOSE": "Morbida",
	"PRODUCTS->FIT_STRAIGHT": "Regolare",
	"PRODUCTS->LOOKBOOK": "Lookbook",
	"PRODUCTS->NEW_ARRIVALS": "Novità",
	"PRODUCTS->NOTIFY_PRODUCT_AVAILABILITY_BUTTON":
		"Avvisami quando è disponibile",
	"PRODUCTS->PRODUCT_CODE_LABEL": "Codice prodotto:",
	"PRODUCTS->PRODUCT_COMPOSITION_LABEL": "Composizione e cura",
	"PRODUCTS->PRODUCT_FIT_LABEL": "Vestibilità",
	"PRODUCTS->PRODUCT_FOOD_CARE_LABEL": "Consigli di conservazione",
	"PRODUCTS->PRODUCT_HELP_BUTTON_LABEL": "Contattaci",
	"PRODUCTS->PRODUCT_HELP_BUTTON_LABEL_WHATSAPP": "WhatsApp",
	"PRODUCTS->PRODUCT_HELP_BUTTON_MESSAGE_WHATSAPP": ({ productUrl }) =>
		`Buongiorno, avrei bisogno di alcune informazioni sul prodotto ${productUrl}. Riuscite ad aiutarmi? Grazie.`,
	"PRODUCTS->PRODUCT_HELP_BUTTON_TAIL_TEXT": "per maggiori informazioni",
	"PRODUCTS->PRODUCT_HELP_BUTTON_TAIL_TEXT_WHATSAPP":
		"Hai dubbi o domande sul prodotto? Scrivici su",
	"PRODUCTS->PRODUCT_MODEL_FITTING_LABEL": "Taglia e vestibilità",
	"PRODUCTS->PRODUCT_NAME_LABEL": "Nome prodotto:",
	"PRODUCTS->PRODUCT_NOT_AVAILABLE":
		"Ci dispiace, il prodotto non è più disponibile.",
	"PRODUCTS->PRODUCT_NOT_AVAILABLE_ONLINE":
		"Questo prodotto non è in vendita online",
	"PRODUCTS->PRODUCT_NOT_FOUND": "Non abbiamo trovato il prodotto",
	"PRODUCTS->PRODUCT_SELECTED_COLOR_LABEL": "Colore:",
	"PRODUCTS->PRODUCT_SELECTED_DETAILS_HEADER":
		"Dettagli del prodotto selezionato",
	"PRODUCTS->PRODUCT_SELECTED_SIZE_LABEL": "Taglia:",
	"PRODUCTS->PRODUCT_SELECTOR_COLOR_LABEL": "Colore:",
	"PRODUCTS->PRODUCT_SELECTOR_SIZE_GUIDE_LABEL": "Guida alle taglie",
	"PRODUCTS->PRODUCT_SELECTOR_SIZE_LABEL": "Taglia:",
	"PRODUCTS->SALES": ({ discount }) => `Saldi ${discount}`,
	"PRODUCTS->SELECT_SIZE_CART_BUTTON_ONLINE_LABEL": "Seleziona la taglia",
	"PRODUCTS->SIMILAR_PRODUCT_LABEL": "Potrebbero piacerti anche",
	"PRODUCTS->SIZE": "taglia",
	"PRODUCTS->SIZE_AVAILABLE_FOR_PICKING_IN_STORE_NOTES":
		"Ti avviseremo quando il prodotto sarà pronto per il ritiro",
	"PRODUCTS->SIZE_AVAILABLE_FOR_PICKING_IN_STORE_STATUS":
		"Taglia disponibile in magazzino. Richiedila e ritirala al Punto Richiesta Taglie.",
	"PRODUCTS->SIZE_AVAILABLE_IN_STORE_NOTES":
		"Se hai bisogno di aiuto, chiedi al nostro personale.",
	"PRODUCTS->SIZE_AVAILABLE_IN_STORE_STATUS": "Trovi questa taglia in negozio.",
	"PRODUCTS->SIZE_AVAILABLE_IN_STORE_STATUS_2": ({ size }) =>
		`La taglia ${size === "none" ? "selezionata" : size} è già esposta in negozio`,
	"PRODUCTS->SIZE_GUIDE_CLIENT_SERVICE_BUTTON": "Servizio Clienti",
	"PRODUCTS->SIZE_GUIDE_CLIENT_SERVICE_BUTTON_EXT":
		"è sempre a tua disposizione.",
	"PRODUCTS->SIZE_GUIDE_DESCRIPTION":
		"La tabella mostra, a titolo indicativo, a quali taglie estere corrispondono quelle riportate sulle etichette dei capi Calvory. Per saperne di più sulle taglie dei prodotti, il nostro",
	"PRODUCTS->SIZE_GUIDE_FIRST_ACCORDION_SUBTITLE":
		"Per abiti, maglieria, top, camicie, pantaloni e gonne.",
	"PRODUCTS->SIZE_NOT_AVAILABLE_FOR_COLOR": ({ size }) =>
		`La taglia ${size} non è disponibile per il colore scelto`,
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE": ({ size }) =>
		`La taglia ${size === "none" ? "selezionata" : size} non è al momento disponibile in questo negozio`,
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_NOTES":
		"Chiedi al nostro personale come acquistare il prodotto.",
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_STATUS":
		"La taglia selezionata non è disponibile in questo negozio.",
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_STATUS_2": ({ size }) =>
		`La taglia ${size === "none" ? "selezionata" : size} non è disponibile in negozio\n`,
	"PRODUCTS->SIZE_NOT_AVAILABLE_ONLINE": ({ size }) =>
		`La taglia ${size === "none" ? "selezionata" : size} non è al momento disponibile online`,
	"PRODUCTS->SIZE_NOT_AVAILABLE_ONLINE_2": "Non disponibile online",
	"PRODUCTS->SPECIAL_PRICE": "Prezzo speciale",
	"PRODUCTS->STOCK_NOTIFICATION_CONTINUE_SHOPPING_BUTTON":
		"Continua lo shopping",
	"PRODUCTS->STOCK_NOTIFICATION_DESCRIPTION_AUTHENTICATED": ({ email }) =>
		`Ti invieremo un'email non appena il prodotto tornerà disponibile all'indirizzo: ${email}`,
	"PRODUCTS->STOCK_NOTIFICATION_DESCRIPTION_GUEST":
		"Lasciaci la tua email: ti avviseremo non appena il prodotto tornerà disponibile",
	"PRODUCTS->STOCK_NOTIFICATION_EMAIL": "Email",
	"PRODUCTS->STOCK_NOTIFICATION_EMAIL_SUBSCRIPTION_BUTTON": "Invia",
	"PRODUCTS->STOCK_NOTIFICATION_SUBTITLE":
		"Ci dispiace, questo prodotto non è più disponibile nella tua taglia.",
	"PRODUCTS->STOCK_NOTIFICATION_SUCCESS":
		"Ti avviseremo via email quando il prodotto tornerà disponibile",
	"PRODUCTS->STOCK_NOTIFICATION_TITLE": "Taglia non disponibile",
	"PRODUCTS->STRUCK_PRICE_BEFORE": "prima",
	"PRODUCTS->STRUCK_PRICE_NOW": "ora",

	"PRODUCT_EXCHANGE->LEAD":
		"Seleziona una taglia diversa oppure un altro colore",
	"PRODUCT_EXCHANGE->TITLE": "Cambio",

	"SHARE->LABEL": "Condividi",
	"SHARE->LINK_COPIED": "Link copiato!",

	"SHARE_ACTION->MESSAGE": ({ name, price, description }) =>
		`${name} - ${price} (prezzo italiano). ${description}. Consegna rapida, resi online e in negozio!`,
	"SHARE_ACTION->SUBJECT": ({ name }) => `${name} - Calvory`,

	// Cart
	"CART->COUPON_ADDED_NOTIFICATION": ({ coupon }) =>
		`Codice promozionale ${coupon} applicato`,
	"CART->COUPON_NOTIFICATION_DESCRIPTION": "Il tuo carrello è stato aggiornato",
	"CART->COUPON_REMOVED_NOTIFICATION": "Codice promozionale rimosso",
	"CART->DELETE_PRODUCT_BUTTON": "Rimuovi il prodotto",
	"CART->EMPTY_CART": "Il carrello è vuoto",
	"CART->ERROR_REMOVE_ENTRY":
		"Non siamo riusciti a rimuovere il prodotto. Riprova.",
	"CART->FIDELITY_ADDED_NOTIFICATION": "Buono Sconto applicato",
	"CART->FIDELITY_ADDED_NOTIFICATION_DESCRIPTION": ({
		currency,
		value,
		points,
	}) =>
		`Stai utilizzando un buono sconto di ${currency} ${value},00 ${points === 0 ? "" : `- ${points} punti`}`,
	"CART->FIDELITY_REMOVED_NOTIFICATION": "Buono Sconto rimosso",
	"CART->FIDELITY_REMOVED_NOTIFICATION_DESCRIPTION":
		"Il tuo carrello è stato aggiornato",
	"CART->GUEST_SIGN_IN_BUTTON": "Continua senza registrarti",
	"CART->MERGE_SUCCESS":
		"Attenzione! Nel tuo carrello ci sono prodotti che hai aggiunto sia dal tuo account sia come ospite.",
	"CART->MIGRATE_SIGIN_ERROR": "Per continuare, accedi al tuo account",
	"CART->MOVE_TO_WISHLIST_BUTTON": "Sposta nella wishlist",
	"CART->MOVE_TO_WISHLIST_MESSAGE":
		"Lo ritroverai lì e potrai rimetterlo nel carrello quando vuoi.",
	"CART->MOVE_TO_WISHLIST_TITLE": "Vuoi spostare il prodotto nella wishlist?",
	"CART->PRODUCT_ADDED": "Prodotto aggiunto al carrello",
	"CART->PROMO_ENGINE_TIMEOUT_ERROR":
		"Non siamo riusciti a calcolare le promozioni attive per il tuo carrello. Riprova tra qualche minuto.",
	"CART->REMOVE_PRODUCT_CANCEL": "Annulla",
	"CART->REMOVE_PRODUCT_MESSAGE":
		"Vuoi davvero rimuovere il prodotto dal carrello?",
	"CART->REMOVE_PRODUCT_OK": "Rimuovi",
	"CART->REMOVE_PRODUCT_TITLE": "Rimuovere il prodotto?",
	"CART->SET_STORE_NEW_ADDRESS_INVALID":
		"Non siamo riusciti a salvare l'indirizzo. Riprova più tardi.",
	"CART->TITLE": "Carrello",

	"CART_COUPON->ACTIVATE": "Applica",
	"CART_COUPON->ENTER_CODE": "Inserisci il codice",
	"CART_COUPON->INFO_ACTIVE_FIDELITY":
		"Se rimuovi il codice promozionale, puoi usare il Buono Sconto e approfittare delle promozioni attive.",
	"CART_COUPON->INFO_ACTIVE_NO_FIDELITY":
		"Se rimuovi il codice promozionale, puoi approfittare delle promozioni attive.",
	"CART_COUPON->INFO_INACTIVE_NO_PROMO_FIDELITY_AVAILABLE":
		"Se inserisci un codice promozionale, non potrai usare il Buono Sconto.",
	"CART_COUPON->INFO_INACTIVE_NO_PROMO_FIDELITY_USED":
		"Se inserisci un codice promozionale, il Buono Sconto applicato verrà rimosso.",
	"CART_COUPON->INFO_INACTIVE_NO_PROMO_NO_FIDELITY":
		'Inserisci il codice promozionale e tocca "Applica" per aggiornare il carrello.',
	"CART_COUPON->INFO_INACTIVE_PROMO_FIDELITY_AVAILABLE":
		"Se inserisci un codice promozionale, le promozioni applicate verranno rimosse e non potrai usare il Buono Sconto.",
	"CART_COUPON->INFO_INACTIVE_PROMO_FIDELITY_USED":
		"Se inserisci un codice promozionale, le promozioni e il Buono Sconto applicati verranno rimossi.",
	"CART_COUPON->INFO_INACTIVE_PROMO_NO_FIDELITY":
		"Se inserisci un codice promozionale, le promozioni applicate verranno rimosse.",
	"CART_COUPON->REMOVE": "Rimuovi il codice",
	"CART_COUPON->TITLE": "Hai un codice promozionale?",
	"CART_COUPON->TITLE_ACTIVE": "Codice promozionale",

	"CART_DELIVERY->TITLE": "Opzioni di spedizione",

	"CART_EMPTY->BUTTON": "Continua lo shopping",
	"CART_EMPTY->CUSTOMER_SERVICE_HELP": "Hai bisogno di aiuto?",
	"CART_EMPTY->CUSTOMER_SERVICE_TEXT": "Contatta il Servizio Clienti",
	"CART_EMPTY->TEXT": "Non hai ancora aggiunto prodotti al carrello",
	"CART_EMPTY->TITLE": "Il tuo carrello è vuoto",

	"CART_GIFT_CARD->MESSAGE":
		"L'importo della tua Carta Regalo non basta per completare l'ordine. Puoi pagare la differenza con un altro metodo di pagamento accettato da Calvory o aggiungere un'altra Carta Regalo.",
	"CART_GIFT_CARD->REMOVE": "Rimuovi la Carta Regalo",
	"CART_GIFT_CARD->REMOVE_CANCEL": "Annulla",
	"CART_GIFT_CARD->REMOVE_MESSAGE": "Vuoi davvero rimuovere la Carta Regalo?",
	"CART_GIFT_CARD->REMOVE_OK": "Rimuovi",
	"CART_GIFT_CARD->REMOVE_TITLE": "Rimuovere la Carta Regalo?",
	"CART_GIFT_CARD->TITLE": "Carte Regalo utilizzate",

	"CART_HEADER->AUTHENTICATION_DESCRIPTION":
		"Così tieni traccia di tutti i tuoi acquisti",
	"CART_HEADER->AUTHENTICATION_TITLE": "Registrati o accedi",
	"CART_HEADER->PROMOTIONS_TITLE": ({ amount }) =>
		`${plural(amount, "C'è una promozione", `Ci sono ${amount} promozioni`)} per te!`,
	"CART_HEADER->TITLE": "Prodotti nel carrello",

	"CART_ITEM->ADD_TO_WISHLIST": "Salva nella wishlist",
	"CART_ITEM->COLOUR": "Colore",
	"CART_ITEM->EMAIL": "Email",
	"CART_ITEM->FIDELITY_POINTS_EARNED": "punti ottenuti",
	"CART_ITEM->FROM": "Da",
	"CART_ITEM->HEADER_TITLE_PROMO_DISCOUNTS": "Dettaglio prezzo",
	"CART_ITEM->LOOKBOOK_LABEL": "Lookbook",
	"CART_ITEM->NEW_ARRIVAL_LABEL": "Novità",
	"CART_ITEM->OUT_OF_STOCK": "Non disponibile",
	"CART_ITEM->PROMOTIONAL_CODE": "Codice promozionale",
	"CART_ITEM->QUANTITY": "Quantità",
	"CART_ITEM->REMOVE_FROM_CART": "Rimuovi",
	"CART_ITEM->SALE_PRICE_LABEL": ({ discount }) => `Saldi ${discount}`,
	"CART_ITEM->SIZE": "Taglia",
	"CART_ITEM->SPECIAL_PRICE_LABEL": "Prezzo speciale",
	"CART_ITEM->TITLE_FIDELITY_POINTS_LABEL": "punti",
	"CART_ITEM->TITLE_FIDELITY_POINTS_LABEL_WITH_POINTS": ({
		fidelitySpentPoints,
	}) => fidelitySpentPoints,
	"CART_ITEM->TITLE_FIDELITY_POINTS_ND": "In aggiornamento",
	"CART_ITEM->TITLE_FIDELITY_POINTS_SPEND": "Punti utilizzati: ",
	"CART_ITEM->TITLE_FIDELITY_POINTS_SPEND_VALUE": "Buono Sconto Fidelity",
	"CART_ITEM->TO": "Per",

	"CART_SUMMARY->COUPON_DISCOUNTS": "Codice promozionale",
	"CART_SUMMARY->DELIVERY_COST": "Spedizione",
	"CART_SUMMARY->FIDELITY_DISCOUNT": "Buono Sconto Fidelity",
	"CART_SUMMARY->FREE_DELIVERY": "Gratis",
	"CART_SUMMARY->GIFT_CARD": "Carta Regalo",
	"CART_SUMMARY->LOGIN": "Procedi all'acquisto",
	"CART_SUMMARY->NEXT": "Avanti",
	"CART_SUMMARY->PAYMENT_INFO": "Metodo di pagamento ",
	"CART_SUMMARY->PAYMENT_INFO_CREDIT_CARD": "Carta di credito",
	"CART_SUMMARY->PAYMENT_INFO_GIFT_CARD": "Carta Regalo",
	"CART_SUMMARY->PAYMENT_INFO_PAYPAL": "PayPal",
	"CART_SUMMARY->PROCEED_WITH_CHECKOUT": "Procedi all'acquisto",
	"CART_SUMMARY->REMAINING_TO_PAY": "Importo ancora da pagare",
	"CART_SUMMARY->RESERVE": "Prenota",
	"CART_SUMMARY->SUBTOTAL": "Subtotale",
	"CART_SUMMARY->SUBTOTAL_WITH_TOTAL_PRODUCT": ({ total }) =>
		`Subtotale (${total} prodotti)`,
	"CART_SUMMARY->TITLE_THANKYOU": "Riepilogo dell'ordine",
	"CART_SUMMARY->TOTAL": "Totale",

	// Checkout and payment
	"CHECKOUT->BRAINTREE_COMPLETE_PAYMENT_DESCRIPTION":
		"Completa il tuo acquisto con PayPal:",
	"CHECKOUT->BRAINTREE_ERROR":
		"Si è verificato un errore durante il pagamento. Riprova.",
	"CHECKOUT->BROWSER_OPT_CLOSE_BUTTON_CAPTIONS": "Annulla",
	"CHECKOUT->CREDIT_CART_FAILURE":
		"Non siamo riusciti a completare il tuo ordine: si è verificato un errore durante il pagamento.",
	"CHECKOUT->CYBERSOURCE_ERROR_FORBIDDEN":
		"Si è verificato un errore durante la verifica della carta di credito. Riprova.",
	"CHECKOUT->DELIVERY_CHANGED":
		"La consegna del tuo ordine è cambiata. Controllala prima di pagare.",
	"CHECKOUT->EMPTY_CART":
		"Il tuo carrello è vuoto: aggiungi un prodotto per procedere all'acquisto",
	"CHECKOUT->GIFT_CARD_AMOUNT_NOT_ENOUGH":
		"L'importo disponibile sulla Carta Regalo non copre il totale dell'ordine: seleziona un altro metodo di pagamento",
	"CHECKOUT->GOODS_CHANGED":
		"I prodotti nel tuo carrello sono cambiati. Controllali prima di pagare.",
	"CHECKOUT->IN_APP_BROWSER_EXIT_PAYMENT": "Pagamento annullato",
	"CHECKOUT->ORDER_TAKEN_CUSTOMER": ({ code }: { code: string }) =>
		`Abbiamo ricevuto il tuo ordine${code && ` ${code}`}, ma al momento non possiamo mostrarlo. Lo trovi nel tuo account, tra i tuoi ordini, e nella tua email.`,
	"CHECKOUT->ORDER_TAKEN_GUEST": ({ code }: { code: string }) =>
		`Abbiamo ricevuto il tuo ordine${code && ` ${code}`}, ma al momento non possiamo mostrarlo. Lo trovi nell'email che ti stiamo inviando.`,
	"CHECKOUT->PAYMENT_UNCLEAR":
		"Non sappiamo ancora se il pagamento è andato a buon fine. Continuiamo a verificarlo e te lo diremo qui: attendi un momento prima di pagare di nuovo.",
	"CHECKOUT->PRICE_CHANGED":
		"Il totale del tuo ordine è cambiato. Controllalo e conferma di nuovo l'acquisto.",
	"CHECKOUT->TITLE": "Acquisto",

	"CHECKOUT_ANONYMOUS->ADD_BILLING_ADDRESS_TITLE":
		"Inserisci i dati di fatturazione",
	"CHECKOUT_ANONYMOUS->ADD_SHIPPING_ADDRESS_TITLE": "Inserisci i tuoi dati",
	"CHECKOUT_ANONYMOUS->BILLING_TOGGLE_TITLE": "Hai bisogno della fattura?",
	"CHECKOUT_ANONYMOUS->CONTACT_ADDRESS_TITLE":
		"Inserisci i tuoi dati di contatto",
	"CHECKOUT_ANONYMOUS->CONTACT_TITLE": "Dati di contatto",
	"CHECKOUT_ANONYMOUS->SHIPPING_ADDRESS_STORE_TITLE": "Indirizzo di spedizione",
	"CHECKOUT_ANONYMOUS->SHIPPING_ADDRESS_TITLE":
		"Inserisci i dati di spedizione",
	"CHECKOUT_ANONYMOUS->STORE_NOT_SELECTED":
		"Scegli nel carrello il negozio in cui ritirare l'ordine",
	"CHECKOUT_ANONYMOUS->TITLE": "Spedizione",
	"CHECKOUT_ANONYMOUS->TOGGLE_BILLING_ADDRESS":
		"L'indirizzo di fatturazione è diverso da quello di spedizione",

	"CHECKOUT_PAYMENT->NO_PAYMENT_METHOD_SELECTED":
		"Per proseguire, seleziona un metodo di pagamento",
	"CHECKOUT_PAYMENT->PRIVACY_NOT_CHECKED":
		"Per proseguire, conferma di aver letto l'informativa sulla privacy",
	"CHECKOUT_PAYMENT->SELECT_PAYMENT_METHOD": "Seleziona il metodo di pagamento",
	"CHECKOUT_PAYMENT->TERMS_AND_CONDITIONS_NOT_CHECKED":
		"Per proseguire, accetta le condizioni di vendita",
	"CHECKOUT_PAYMENT->TITLE": "Pagamento",

	"CHECKOUT_SHIPPING->BILLING_ADDRESS_NOT_SELECTED":
		"Seleziona un indirizzo di fatturazione",
	"CHECKOUT_SHIPPING->BILLING_TOGGLE_LABEL": "Desidero ricevere la fattura",
	"CHECKOUT_SHIPPING->BILLING_TOGGLE_TITLE": "Hai bisogno della fattura?",
	"CHECKOUT_SHIPPING->CONTACT_INCOMPLETE": "I campi sono obbligatori",
	"CHECKOUT_SHIPPING->CONTACT_TITLE": "Dati di contatto",
	"CHECKOUT_SHIPPING->SELECT_BILLING_ADDRESS_TITLE":
		"Seleziona l'indirizzo di fatturazione",
	"CHECKOUT_SHIPPING->SELECT_CONTACT_ADDRESS_TITLE":
		"Seleziona i dati di contatto",
	"CHECKOUT_SHIPPING->SELECT_SHIPPING_ADDRESS_TITLE":
		"Seleziona l'indirizzo di spedizione",
	"CHECKOUT_SHIPPING->SHIPPING_ADDRESS_NOT_SELECTED":
		"Seleziona un indirizzo di spedizione",
	"CHECKOUT_SHIPPING->SHIPPING_ADDRESS_TITLE": "Indirizzo di spedizione",
	"CHECKOUT_SHIPPING->TITLE": "Spedizione",

	"CHECKOUT_STEPS->CONFIRM": "Conferma",
	"CHECKOUT_STEPS->CONTACT": "Dati di contatto",
	"CHECKOUT_STEPS->PAYMENT": "Pagamento",
	"CHECKOUT_STEPS->SHIPPING": "Spedizione",

	"CHECKOUT_THANK_YOU->BILLING_ADDRESS_TITLE": "Indirizzo di fatturazione",
	"CHECKOUT_THANK_YOU->CUSTOMER_SERVICE_TEXT":
		"Hai bisogno di aiuto? Contatta il Servizio Clienti",
	"CHECKOUT_THANK_YOU->EMAIL_SENT": "Abbiamo inviato un'email di conferma a",
	"CHECKOUT_THANK_YOU->FIDELITY_DETAILS":
		"Con questo acquisto hai accumulato fino a",
	"CHECKOUT_THANK_YOU->FIDELITY_DISCOVER_BUTTON": "Scopri la Fidelity Card",
	"CHECKOUT_THANK_YOU->FIDELITY_TITLE": "Fidelity Card",
	"CHECKOUT_THANK_YOU->ORDER_NUMBER": "Ordine n.",
	"CHECKOUT_THANK_YOU->PROCEED_BUTTON": "Continua lo shopping",
	"CHECKOUT_THANK_YOU->PRODUCT_LIST_BUTTON": "Prodotti ordinati",
	"CHECKOUT_THANK_YOU->REWARD_POINTS": ({ points }) => `${points} punti`,
	"CHECKOUT_THANK_YOU->SHIPPING_ADDRESS_TITLE": "Indirizzo di spedizione",
	"CHECKOUT_THANK_YOU->TITLE": "Ordine confermato",

	"CREDIT_CARD->CARD_CVC": "CVV,CVC,CVV2",
	"CREDIT_CARD->CARD_NUMBER": "Numero della carta di credito",
	"CREDIT_CARD->CART_FORENAME": "Nome",
	"CREDIT_CARD->CART_SURNAME": "Cognome",
	"CREDIT_CARD->EXPIRATION_DATE": "Data di scadenza",
	"CREDIT_CARD->INVALID_CARD_NUMBER": "Controlla il numero della carta",
	"CREDIT_CARD->INVALID_EXPIRATION_DATE":
		"Data di scadenza non valida (es. 01-2010)",
	"CREDIT_CARD->MISSING_CARD_HOLDER_FORENAME": "Inserisci il nome",
	"CREDIT_CARD->MISSING_CARD_HOLDER_SURNAME": "Inserisci il cognome",
	"CREDIT_CARD->MISSING_CARD_NUMBER": "Inserisci il numero della carta",
	"CREDIT_CARD->MISSING_CARD_NUMBER_NOT_AVAILABLE":
		"La carta di credito non è abilitata: prova con un'altra",
	"CREDIT_CARD->MISSING_CVC": "Inserisci il codice CVV",
	"CREDIT_CARD->MISSING_EXPIRATION_DATE": "Inserisci la data di scadenza",
	"CREDIT_CARD->PAY_BUTTON": ({ price }) => `Paga ${price}`,
	"CREDIT_CARD->SAVE_BUTTON": "Salva",
	"CREDIT_CARD->TITLE": "Carta di credito",

	"FAST_CHECKOUT->CHANGE_CARD": "Modifica il metodo di pagamento",
	"FAST_CHECKOUT->CVV_ERROR": "ERRORE CVV",
	"FAST_CHECKOUT->CVV_HELP": "Che cos'è",
	"FAST_CHECKOUT->CVV_LABEL": "Codice di sicurezza",
	"FAST_CHECKOUT->CVV_MISSING":
		"Inserisci le 3 o 4 cifre del codice di sicurezza",
	"FAST_CHECKOUT->CVV_REASON":
		"Hai selezionato un indirizzo di spedizione diverso da quello associato a questa carta di credito. Per garantire la tua sicurezza ti chiediamo di inserire il codice CVV.",
	"FAST_CHECKOUT->INVOICE_LOST":
		"L'indirizzo per la fattura non è più tra i tuoi indirizzi. Se procedi, non riceverai la fattura.",
	"FAST_CHECKOUT->PAYMENT_TITLE": "DETTAGLI PAGAMENTO",
	"FAST_CHECKOUT->TITLE": "Acquisto rapido",

	"PAYMENT_CHECKOUT->GIFTCARDS_RULES_BUTTON": "regolamento della Carta Regalo",
	"PAYMENT_CHECKOUT->PRIVACY_POLICY": "Ho letto la vostra",
	"PAYMENT_CHECKOUT->PRIVACY_POLICY_BUTTON": "informativa sulla privacy",
	"PAYMENT_CHECKOUT->TERMS_AND_CONDITIONS": "Accetto le",
	"PAYMENT_CHECKOUT->TERMS_AND_CONDITIONS_BUTTON": "condizioni di vendita",
	"PAYMENT_CHECKOUT->TERMS_AND_CONDITIONS_PLUS_GIFTCARD": ({
		termsAndConditionsButton,
		giftCardsRulesButton,
	}) =>
		html`Accetto le ${termsAndConditionsButton} e il ${giftCardsRulesButton}`,

	"PAYMENT_METHOD->CC_TITLE": "Carta di credito",
	"PAYMENT_METHOD->GIFTCARD_DESCRIPTION":
		"Usare la Carta Regalo è semplicissimo: ti basta il codice che trovi sul retro della carta o quello ricevuto via email se l'hai acquistata online.",
	"PAYMENT_METHOD->GIFTCARD_TITLE": "Carta Regalo",
	"PAYMENT_METHOD->GRATIS": "Gratis",
	"PAYMENT_METHOD->PAYPAL_DESCRIPTION": "Anche in tre rate.",
	"PAYMENT_METHOD->PAYPAL_TITLE": "PayPal",

	"PAYMENT_SELECTOR->SECURITY_MESSAGE":
		"Ti garantiamo la massima sicurezza nella protezione dei pagamenti e dei dati personali.",
	"PAYMENT_SELECTOR->SECURITY_TITLE": "Acquisti sicuri e garantiti",

	"USERS_CREDIT_CARDS->ADD_CREDIT_CARD": "Aggiungi una carta di credito",
	"USERS_CREDIT_CARDS->DELETE_CREDIT_CARD": "Rimuovi la carta di credito",
	"USERS_CREDIT_CARDS->DELETE_DIALOG_MESSAGE":
		"Vuoi rimuovere la carta di credito selezionata?",
	"USERS_CREDIT_CARDS->DELETE_DIALOG_TITLE": "Rimuovere la carta?",
	"USERS_CREDIT_CARDS->EXPIRE_DATE": ({ date }) => `Data di scadenza ${date}`,
	"USERS_CREDIT_CARDS->FAST_CHECKOUT_ACTIVE": "Attivo",
	"USERS_CREDIT_CARDS->FAST_CHECKOUT_DEACTIVE": "Non attivo",
	"USERS_CREDIT_CARDS->HEADER_DESCRIPTION": html`Con l'acquisto rapido fai shopping in soli due clic: aggiungi i prodotti al carrello e conferma i dati.<br>\nPer usarlo devi aver salvato almeno una carta di credito e un indirizzo di spedizione.<br>\nPuoi modificare carte e indirizzi in qualsiasi momento.`,
	"USERS_CREDIT_CARDS->HEADER_TITLE": "Acquisto rapido",
	"USERS_CREDIT_CARDS->NO_CREDIT_CARDS": "Nessuna carta di credito presente.",
	"USERS_CREDIT_CARDS->SELECT_FAVORITE_LABEL":
		"Seleziona il metodo di pagamento preferito:",
	"USERS_CREDIT_CARDS->TITLE": "Carte di credito",

	"USER_PAYMENT_OPTIONS->ACTIVE": "Attivo",
	"USER_PAYMENT_OPTIONS->CREDIT_CARD": "Carte di credito",
	"USER_PAYMENT_OPTIONS->DEACTIVE": "Non attivo",
	"USER_PAYMENT_OPTIONS->PAYPAL": "PayPal",
	"USER_PAYMENT_OPTIONS->PAYPAL_DESCRIPTION":
		"Attiva questa opzione PayPal per rendere più facili e veloci i pagamenti e i rimborsi. Salveremo un codice identificativo sicuro collegato al tuo conto PayPal, così non dovrai più inserire la password per accedere al sito. Puoi disattivare l'opzione in qualsiasi momento.",
	"USER_PAYMENT_OPTIONS->PAYPAL_MANDATORY":
		"Scegli se attivare l'opzione di pagamento PayPal",
	"USER_PAYMENT_OPTIONS->PAYPAL_TITLE": "PayPal",
	"USER_PAYMENT_OPTIONS->SAVE": "Salva",
	"USER_PAYMENT_OPTIONS->TITLE": "Opzioni di pagamento",

	"USER_PAYPAL_OPTIONS->TITLE": "PayPal",

	// Sign-in, registration and password
	"LOGIN->EMAIL_INVALID": "Inserisci il tuo indirizzo email",
	"LOGIN->PASSWORD_VALID": "Inserisci la password",

	"PASSWORD->CURRENT_MANDATORY": "Inserisci la password attuale",
	"PASSWORD->NEW_MANDATORY": "Inserisci la nuova password",
	"PASSWORD->PASSWORD_CONFIRMATION_INVALID": "Le due password non coincidono",
	"PASSWORD->PASSWORD_CONFIRMATION_MANDATORY": "Conferma la nuova password",

	"PASSWORD_FORGOTTEN->EMAIL_LABEL": "Email",
	"PASSWORD_FORGOTTEN->ERROR_EMAIL_INVALID":
		"Inserisci un indirizzo email valido",
	"PASSWORD_FORGOTTEN->HEADER_TEXT":
		"Inserisci l'indirizzo email con cui ti sei registrata. Ti invieremo un link per cambiare la password.",
	"PASSWORD_FORGOTTEN->HEADER_TILTE": "Hai dimenticato la password?",
	"PASSWORD_FORGOTTEN->SUBMIT_BUTTON": "Richiedi una nuova password",
	"PASSWORD_FORGOTTEN->SUBMIT_ERROR_MESSAGE": "Verifica l'indirizzo email",
	"PASSWORD_FORGOTTEN->SUCCESS_MESSAGE":
		"Grazie! Ti abbiamo inviato un link per cambiare la password.",
	"PASSWORD_FORGOTTEN->TITLE": "Recupero password",

	"SIGNIN->BUTTON_ACCESS": "Accedi",
	"SIGNIN->BUTTON_GUEST": "Continua senza registrarti",
	"SIGNIN->BUTTON_REGISTER": "Registrati",
	"SIGNIN->EMAIL": "Email",
	"SIGNIN->FORGOTTEN-PASSWORD": "Hai dimenticato la password?",
	"SIGNIN->GUEST_HEADER": "Oppure",
	"SIGNIN->PAGE_HEADER": "Accedi",
	"SIGNIN->PASSWORD": "Password",
	"SIGNIN->SESSION_ENDED": "La sessione è scaduta. Accedi di nuovo.",
	"SIGNIN->SIGNUP-HEADER": "Non hai ancora un account?",
	"SIGNIN->SUBTITLE": "",
	"SIGNIN->TITLE": "Accesso",

	"SIGNUP->BRAND_QZ": "Calvory",
	"SIGNUP->BRAND_WELCOME": ({ brand }) => `Benvenuto in ${brand}`,
	"SIGNUP->CREATE_ACCOUNT": "Crea il tuo account",
	"SIGNUP->DATA_TREATMENT_DESCRIPTION": ({ brand }) =>
		`${brand} potrà utilizzare i miei dati, compresi quelli acquisiti in occasione di futuri acquisti e contatti (ad esempio la partecipazione a eventi, l'utilizzo del servizio clienti o le risposte a sondaggi), direttamente o con l'ausilio di società affiliate e/o di suoi partner che agiscono secondo le sue istruzioni, per le seguenti finalità:`,
	"SIGNUP->DATA_TREATMENT_NEWSLETTER":
		"b) inviarmi le comunicazioni indicate al punto a) attraverso gli stessi canali, senza personalizzarle.",
	"SIGNUP->DATA_TREATMENT_NEWSLETTER_INVALID":
		'Per registrarti, rispondi "Sì" o "No" a questa richiesta',
	"SIGNUP->DATA_TREATMENT_NO": "No",
	"SIGNUP->DATA_TREATMENT_PROFILING":
		"a) inviarmi, tramite posta, email, SMS, MMS, telefono e altri canali digitali, le sue newsletter, inviti a eventi, sondaggi e ricerche di mercato, comunicazioni commerciali e pubblicitarie, promozioni, sconti e notizie su altre iniziative relative ai suoi prodotti e servizi che potrebbero interessarmi, in base alle preferenze espresse nei miei acquisti o nelle visite ai suoi siti web;",
	"SIGNUP->DATA_TREATMENT_PROFILING_INVALID":
		'Per registrarti, rispondi "Sì" o "No" a questa richiesta',
	"SIGNUP->DATA_TREATMENT_YES": "Sì",
	"SIGNUP->DATE_OF_BIRTH": "Data di nascita",
	"SIGNUP->EMAIL": "Email",
	"SIGNUP->EMAIL_CONFIRMATION": "Conferma email",
	"SIGNUP->ERROR_EMAIL_INVALID": "Inserisci un indirizzo email valido",
	"SIGNUP->ERROR_EMAIL_MANDATORY": "Inserisci il tuo indirizzo email",
	"SIGNUP->ERROR_FIRSTNAME_MANDATORY": "Inserisci il tuo nome",
	"SIGNUP->ERROR_LASTNAME_MANDATORY": "Inserisci il tuo cognome",
	"SIGNUP->FIDELITY_ASK_DESCRIPTION":
		"Se hai attivato la Fidelity Card in negozio, registrala per collegarla al tuo account e accumulare punti online e in negozio. Se non ce l'hai ancora, puoi richiederla nel prossimo passaggio.",
	"SIGNUP->FIDELITY_ASK_MISMATCH_DESCRIPTION":
		"Controlla i tuoi dati. Se sono corretti, prosegui con la verifica inserendo il numero di telefono o l'indirizzo email. Altrimenti continua senza Fidelity Card: te ne assegneremo una nuova a registrazione completata. Per maggiori informazioni vieni a trovarci in negozio o contattaci.",
	"SIGNUP->FIDELITY_ASK_MISMATCH_LABEL": "oppure",
	"SIGNUP->FIDELITY_ASK_MISMATCH_TITLE":
		"I dati inseriti non corrispondono a quelli collegati al numero di Fidelity Card indicato.",
	"SIGNUP->FIDELITY_ASK_NO": "No",
	"SIGNUP->FIDELITY_ASK_TITLE": "Hai già una Fidelity Card Calvory?",
	"SIGNUP->FIDELITY_ASK_YES": "Sì",
	"SIGNUP->FIDELITY_CARD": "Numero Fidelity Card",
	"SIGNUP->FIDELITY_SERIVCE_SUBSCRIPTION":
		"Desidero aderire al programma Fidelity Card per accumulare punti e ottenere Buoni Sconto",
	"SIGNUP->FIDELITY_SERVICE_DESCRIPTION": html`Riceverai una Fidelity Card online con cui accumulare punti a ogni acquisto e ottenere Buoni Sconto per gli acquisti successivi. Aderendo al programma confermi di aver letto l'informativa sul <a href="/legal/informativa-fidelity">trattamento</a> dei dati personali e il <a href="/fidelity-card/regolamento">regolamento</a>.`,
	"SIGNUP->FIDELITY_SERVICE_TITLE": "Fidelity Card",
	"SIGNUP->FIRST_NAME": "Nome",
	"SIGNUP->FISCAL_CODE_ALPHANUMERIC":
		"Il codice fiscale può contenere solo lettere e numeri",
	"SIGNUP->FISCAL_CODE_INVALID": "Il codice fiscale deve avere 16 caratteri",
	"SIGNUP->FISCAL_CODE_MANDATORY":
		"Inserisci il codice fiscale o la partita IVA",
	"SIGNUP->LAST_NAME": "Cognome",
	"SIGNUP->LAST_NAME_FIDELITY_ALERT":
		"Se hai una Fidelity Card attiva, assicurati che nome e cognome siano gli stessi indicati al momento dell'attivazione: così vedrai sempre aggiornati i punti accumulati.",
	"SIGNUP->MOBILE_PHONE": "Numero di cellulare",
	"SIGNUP->MOBILE_PHONE_MANDATORY": "Inserisci il tuo numero di cellulare",
	"SIGNUP->NEWSLETTER": ({ brand }) =>
		`Desidero ricevere la newsletter ${brand}`,
	"SIGNUP->NEWSLETTER_COMFORT_SIZE":
		"Desidero ricevere anche la newsletter Taglie comode",
	"SIGNUP->NEWSLETTER_NORMAL_SIZE":
		"Desidero ricevere anche la newsletter Taglie 34-52",
	"SIGNUP->NEWSLETTER_SMS": "Desidero ricevere i vostri SMS",
	"SIGNUP->OPTIONAL_FIELD": "(opzionale)",
	"SIGNUP->PAGE_HEADER": "Registrati",
	"SIGNUP->PAGE_HEADER_DESCRIPTION":
		"Registrati e scopri i vantaggi del tuo nuovo account: acquisti più in fretta, segui gli ordini in tempo reale e richiedi i resi direttamente dal tuo profilo.",
	"SIGNUP->PAGE_HEADER_TEXT": "Benvenuta!",
	"SIGNUP->PASSWORD": "Password",
	"SIGNUP->PASSWORD_CONFIRMATION": "Ripeti la password",
	"SIGNUP->PASSWORD_CONFIRMATION_INVALID": "Le due password non coincidono",
	"SIGNUP->PASSWORD_CONFIRMATION_MANDATORY":
		"Ripeti la password per confermarla",
	"SIGNUP->PASSWORD_EMPTY":
		"Inserisci una password di almeno 8 caratteri, con almeno una lettera maiuscola, una minuscola e un numero.",
	"SIGNUP->PASSWORD_NO_DIGIT": "Inserisci una password con almeno un numero.",
	"SIGNUP->PASSWORD_NO_LOWERCASE":
		"Inserisci una password con almeno una lettera minuscola.",
	"SIGNUP->PASSWORD_NO_SPECIAL_CHARS":
		"Per una maggiore sicurezza, aggiungi almeno un carattere speciale",
	"SIGNUP->PASSWORD_NO_UPPERCASE":
		"Inserisci una password con almeno una lettera maiuscola.",
	"SIGNUP->PASSWORD_SHORT":
		"Inserisci una password di almeno 8 caratteri, con una lettera maiuscola, una minuscola e un numero.",
	"SIGNUP->PASSWORD_VALID": "La password è sicura.",
	"SIGNUP->PREVIOUS_ORDERS_DESCRIPTION":
		"Salvalo nel tuo nuovo account: potrai vedere tutti i dettagli dell'acquisto e del reso.",
	"SIGNUP->PREVIOUS_ORDERS_LABEL": "Numero d'ordine",
	"SIGNUP->PREVIOUS_ORDERS_TITLE": "Hai fatto un ordine prima di registrarti?",
	"SIGNUP->PRIVACY_POLICY": "Ho letto la vostra",
	"SIGNUP->PRIVACY_POLICY_BUTTON": "informativa sulla privacy",
	"SIGNUP->PRIVACY_POLICY_INFO": "Informazioni sulla privacy",
	"SIGNUP->PRIVACY_POLICY_INVALID":
		"Conferma di aver letto l'informativa sulla privacy",
	"SIGNUP->PROCEED_BUTTON": "Prosegui",
	"SIGNUP->SUCCESS_MESSAGE":
		"Grazie per esserti registrata! Riceverai un'email con un link per confermare il tuo account.",
	"SIGNUP->TAX_CODE": "Codice fiscale",
	"SIGNUP->TAX_CODE_INVALID": "Il codice fiscale non è valido",
	"SIGNUP->TITLE": "Registrati",
	"SIGNUP->VAT_NUMBER_INVALID": "La partita IVA non è valida",

	"USER_CHANGE_PASSWORD->CHECK_NEW_PASSWORD": "Conferma la password",
	"USER_CHANGE_PASSWORD->CONFIRM": "Conferma",
	"USER_CHANGE_PASSWORD->CURRENT_PASSWORD": "Password attuale",
	"USER_CHANGE_PASSWORD->NEW_PASSWORD": "Nuova password",
	"USER_CHANGE_PASSWORD->PAGE_HEADER": "Cambia password",
	"USER_CHANGE_PASSWORD->PASSWORD_EMPTY":
		"La password deve contenere almeno 8 caratteri, una lettera maiuscola, una minuscola e un numero",
	"USER_CHANGE_PASSWORD->PASSWORD_NO_DIGIT":
		"La password deve contenere almeno un numero",
	"USER_CHANGE_PASSWORD->PASSWORD_NO_LOWERCASE":
		"La password deve contenere almeno una lettera minuscola",
	"USER_CHANGE_PASSWORD->PASSWORD_NO_SPECIAL_CHARS":
		"Per una maggiore sicurezza, aggiungi almeno un carattere speciale",
	"USER_CHANGE_PASSWORD->PASSWORD_NO_UPPERCASE":
		"La password deve contenere almeno una lettera maiuscola",
	"USER_CHANGE_PASSWORD->PASSWORD_SHORT":
		"La password deve contenere almeno 8 caratteri, una lettera maiuscola, una minuscola e un numero",
	"USER_CHANGE_PASSWORD->PASSWORD_VALID": "La password è sicura",
	"USER_CHANGE_PASSWORD->TITLE": "Cambia password",

	// Profile, newsletter, privacy and account deletion
	"DELETEACCOUNT->INFO_DELETION_TIMING":
		"Dopo l'invio della richiesta uscirai subito dal tuo account e riceverai un'email di conferma della presa in carico. L'account verrà eliminato definitivamente entro 6 giorni lavorativi dalla data della richiesta: al termine ti invieremo un'email per confermarti l'eliminazione.",
	"DELETEACCOUNT->INFO_TEXT": ({
		privacyPreferencesLink,
		newsletterPreferencesLink,
	}) => html`Stai per eliminare il tuo account: non potrai più recuperarlo. Insieme all'account verranno eliminati:
<ul>
<li>nome, cognome, email, data di nascita e numeri di telefono salvati;</li>
<li>interessi, professione e negozi Calvory preferiti che hai salvato;</li>
<li>indirizzi di spedizione, indirizzi di fatturazione e metodi di pagamento salvati;</li>
<li>iscrizioni alle newsletter Calvory;</li>
<li>eventuali dati personali collegati agli ordini effettuati con il tuo account.</li>
</ul>
Se invece desideri solamente modificare le tue ${privacyPreferencesLink} o le tue iscrizioni alle ${newsletterPreferencesLink}, puoi farlo nelle apposite sezioni del tuo account.`,

	"DELETE_ACCOUNT->BUTTON_SUBMIT": "Invia richiesta",
	"DELETE_ACCOUNT->EMAIL": "Email*",
	"DELETE_ACCOUNT->ERROR_EMAIL_INVALID": "Email non valida*",
	"DELETE_ACCOUNT->FIELD_MANDATORY": "Compila i campi obbligatori",
	"DELETE_ACCOUNT->FIRST_NAME": "Nome*",
	"DELETE_ACCOUNT->INIT_MESSAGE": "Eliminazione account:",
	"DELETE_ACCOUNT->LAST_NAME": "Cognome*",
	"DELETE_ACCOUNT->MESSAGE": "Scrivi qui il tuo messaggio*",
	"DELETE_ACCOUNT->MESSAGE_SUCCESS": "Abbiamo ricevuto la tua richiesta",
	"DELETE_ACCOUNT->NEWSLETTER_PREFERENCES_BUTTON": "newsletter",
	"DELETE_ACCOUNT->PRIVACY": "Ho letto la vostra",
	"DELETE_ACCOUNT->PRIVACY_POLICY_BUTTON": "informativa sulla privacy",
	"DELETE_ACCOUNT->PRIVACY_PREFERENCES_BUTTON": "preferenze privacy",
	"DELETE_ACCOUNT->SUBJECT": "Eliminazione account",
	"DELETE_ACCOUNT->TITLE": "Eliminazione account",

	"USER->DATE_INVALID": "Inserisci una data valida",
	"USER->DISTRICT_MANDATORY": "Inserisci la provincia",
	"USER->FIRSTNAME_MANDATORY": "Inserisci il tuo nome",
	"USER->GENDER_INVALID": "Indica il genere: donna o uomo",
	"USER->LASTNAME_MANDATORY": "Inserisci il tuo cognome",
	"USER->MOBILE_PHONE_MANDATORY": "Inserisci il tuo numero di cellulare",
	"USER->PHONE_MANDATORY": "Inserisci il tuo numero di telefono",
	"USER->STREET_NAME_MANDATORY": "Inserisci il tuo indirizzo",
	"USER->STREET_NUMBER_MANDATORY": "Inserisci il numero civico",
	"USER->TOWN_MANDATORY": "Inserisci la città",
	"USER->ZIP_CODE_ALPHANUMERIC": "Il CAP può contenere solo lettere e numeri",
	"USER->ZIP_CODE_MANDATORY": "Inserisci il CAP",

	"USERS->DATA_TREATMENT_DESCRIPTION": dataTreatmentDescription,
	"USERS->DATA_TREATMENT_MODAL_TITLE": "Preferenze privacy",
	"USERS->DATA_TREATMENT_SAVE_BUTTON": "Applica",
	"USERS->FIDELITY_DATA_TREATMENT_NEWSLETTER_INVALID":
		"Per richiedere la Fidelity Card, rispondi a questa richiesta",
	"USERS->FIDELITY_DATA_TREATMENT_PROFILING_INVALID":
		'Per richiedere la Fidelity Card, rispondi "Sì" a entrambe le richieste.',
	"USERS->PRIVACY_POLICY": "Ho letto la vostra",
	"USERS->PRIVACY_POLICY_BUTTON": "informativa sulla privacy",
	"USERS->PRIVACY_POLICY_INVALID":
		"Conferma di aver letto l'informativa sulla privacy",

	"USER_INTERESTS->TITLE": "Interessi",

	"USER_NEWSLETTER->DESCRIPTION":
		'Riceverai aggiornamenti sui prodotti, novità dai nostri negozi, inviti a eventi speciali e il "look della settimana" dei nostri stylist!',
	"USER_NEWSLETTER->ERROR_EMAIL_INVALID": "Inserisci un indirizzo email valido",
	"USER_NEWSLETTER->ERROR_EMAIL_MANDATORY": "Inserisci il tuo indirizzo email",
	"USER_NEWSLETTER->FLAG_PRIVACY_MANDATORY":
		"Per iscriverti alla newsletter, conferma di aver letto l'informativa sulla privacy",
	"USER_NEWSLETTER->NEWSLETTER": "Iscrivimi alla newsletter",
	"USER_NEWSLETTER->NEWSLETTER_COMFORT":
		"Iscrivimi alla newsletter Taglie comode",
	"USER_NEWSLETTER->PAGE_HEADER": "Newsletter",
	"USER_NEWSLETTER->PRIVACY_POLICY":
		"Iscrivendoti alla newsletter dichiari di aver letto la nostra",
	"USER_NEWSLETTER->PRIVACY_POLICY_BUTTON": "informativa sulla privacy",
	"USER_NEWSLETTER->SUCCESS_MESSAGE":
		"Abbiamo aggiornato la tua iscrizione alla newsletter",
	"USER_NEWSLETTER->TITLE": "Newsletter",

	"USER_PRIVACY->BRAND_AR": "Arvenza",
	"USER_PRIVACY->BRAND_BR": "Brivella",
	"USER_PRIVACY->BRAND_CD": "Cordena",
	"USER_PRIVACY->BRAND_EV": "Evlora",
	"USER_PRIVACY->BRAND_FL": "Florisse",
	"USER_PRIVACY->BRAND_LS": "Lisandre",
	"USER_PRIVACY->BRAND_MN": "Mirenna",
	"USER_PRIVACY->BRAND_OR": "Orsilia",
	"USER_PRIVACY->BRAND_QZ": "Calvory",
	"USER_PRIVACY->BRAND_SV": "Savenne",
	"USER_PRIVACY->BRAND_TV": "Torvani",
	"USER_PRIVACY->BRAND_VL": "Valdoria",
	"USER_PRIVACY->DESCRIPTION": dataTreatmentDescription,
	"USER_PRIVACY->GROUP_BRAND": "Torvani",
	"USER_PRIVACY->HEADER_HELP": "Hai dubbi? Contattaci",
	"USER_PRIVACY->PRIVACY_POLICY":
		"Modificando queste impostazioni dichiari di aver letto la nostra",
	"USER_PRIVACY->PRIVACY_POLICY_BUTTON": "informativa sulla privacy",
	"USER_PRIVACY->SAVE": "Applica",
	"USER_PRIVACY->TITLE": "Preferenze privacy",

	"USER_PROFILE->BILLING_ADDRESSES_LABEL": "Indirizzi di fatturazione",
	"USER_PROFILE->BILLING_ADDRESSES_TITLE": "Indirizzi di fatturazione",
	"USER_PROFILE->CHANGE_PASSWORD_LABEL": "Cambia password",
	"USER_PROFILE->DELETE_ACCOUNT": "Elimina account",
	"USER_PROFILE->EDIT_PROFILE_LABEL": "Il mio profilo",
	"USER_PROFILE->EDIT_PROFILE_TITLE": "Il mio account",
	"USER_PROFILE->FIDELITY_CARD_LABEL": "La mia Fidelity Card",
	"USER_PROFILE->MANAGE_PRIVACY_LABEL": "Preferenze privacy",
	"USER_PROFILE->NEWSLETTER_INFO_LABEL": "Newsletter",
	"USER_PROFILE->ORDERS_INFO_LABEL": "I miei ordini",
	"USER_PROFILE->PAYMENT_OPTIONS_LABEL": "Opzioni di pagamento",
	"USER_PROFILE->SHIPPING_ADDRESSES_LABEL": "Indirizzi di spedizione",
	"USER_PROFILE->SHIPPING_ADDRESSES_TITLE": "Indirizzi di spedizione",

	"USER_PROFILE_INFO->BIRTH_DATE": "Data di nascita",
	"USER_PROFILE_INFO->CELLPHONE": "Numero di cellulare",
	"USER_PROFILE_INFO->EMAIL": "Email",
	"USER_PROFILE_INFO->FIRST_NAME": "Nome",
	"USER_PROFILE_INFO->LAST_NAME": "Cognome",
	"USER_PROFILE_INFO->OCCUPATION": "Professione",
	"USER_PROFILE_INFO->OPTIONAL_FIELD": "(opzionale)",
	"USER_PROFILE_INFO->PHONE": "Numero di telefono",
	"USER_PROFILE_INFO->PREFERRED_STORES": "I tuoi negozi preferiti",
	"USER_PROFILE_INFO->REMOVE_STORE": ({ store }) => `Rimuovi ${store}`,
	"USER_PROFILE_INFO->SAVE": "Salva",
	"USER_PROFILE_INFO->TITLE": "Il mio profilo",

	// Addresses
	"ADDRESS->BIRTH_DATE_MANDATORY": "Inserisci la data di nascita",
	"ADDRESS->COMPANY_NAME_MANDATORY":
		"Inserisci il nome completo o la ragione sociale",
	"ADDRESS->COUNTRY_ISO_MANDATORY": "Seleziona il paese",
	"ADDRESS->CUSTOMER_BILLING_TYPE_COMPANY": "Azienda",
	"ADDRESS->CUSTOMER_BILLING_TYPE_MANDATORY":
		"Seleziona il tipo di intestatario",
	"ADDRESS->CUSTOMER_BILLING_TYPE_PRIVATE": "Privato",
	"ADDRESS->CUSTOMER_BILLING_TYPE_VATNUMBER": "Professionista con partita IVA",
	"ADDRESS->DISTRICT_MANDATORY": "Inserisci la provincia",
	"ADDRESS->EMAIL_MANDATORY": "Inserisci l'indirizzo email",
	"ADDRESS->FIRSTNAME_MANDATORY": "Inserisci il nome",
	"ADDRESS->FISCAL_CODE_ALPHANUMERIC":
		"Codice fiscale e partita IVA possono contenere solo lettere e numeri",
	"ADDRESS->FISCAL_CODE_INVALID": "Codice fiscale o partita IVA non validi",
	"ADDRESS->FISCAL_CODE_LENGTH_16": "Il codice fiscale deve avere 16 caratteri",
	"ADDRESS->FISCAL_CODE_MANDATORY":
		"Inserisci il codice fiscale o la partita IVA",
	"ADDRESS->GENDER_MANDATORY": "Seleziona il genere",
	"ADDRESS->LASTNAME_MANDATORY": "Inserisci il cognome",
	"ADDRESS->PEC_VALIDITY": "Inserisci un indirizzo PEC valido",
	"ADDRESS->PHONE_LENGTH": "Il numero di telefono ha troppe cifre",
	"ADDRESS->PHONE_MANDATORY": "Inserisci il numero di telefono",
	"ADDRESS->SDI_MANDATORY": "Inserisci il codice SDI",
	"ADDRESS->STREET_NAME_MANDATORY": "Inserisci l'indirizzo",
	"ADDRESS->TOWN_MANDATORY": "Inserisci la città",
	"ADDRESS->VAT_NUMBER_ALPHANUMERIC":
		"La partita IVA può contenere solo lettere e numeri",
	"ADDRESS->VAT_NUMBER_INVALID": "La partita IVA non è valida",
	"ADDRESS->VAT_NUMBER_LENGTH_11": "La partita IVA deve avere 11 caratteri",
	"ADDRESS->VAT_NUMBER_MANDATORY": "Inserisci la partita IVA",
	"ADDRESS->ZIP_CODE_ALPHANUMERIC":
		"Il CAP può contenere solo lettere e numeri",
	"ADDRESS->ZIP_CODE_MANDATORY": "Inserisci il CAP",

	"ADDRESSES->ADDRESS_LABEL": "Nome dell'indirizzo",
	"ADDRESSES->ADDRESS_LINE_1": "Indirizzo*",
	"ADDRESSES->ADDRESS_LINE_1_DESCRIPTION": "numero civico e interno",
	"ADDRESSES->ADDRESS_LINE_2": "Altri dati",
	"ADDRESSES->ADDRESS_LINE_2_DESCRIPTION": "c/o, citofono, azienda",
	"ADDRESSES->ADD_NEW_ADDRESS": "Aggiungi un nuovo indirizzo",
	"ADDRESSES->BIRTH_DATE": "Data di nascita*",
	"ADDRESSES->CHANGE_STORE": "Cambia negozio",
	"ADDRESSES->CLICK_AND_COLLECT_LABEL": "Ritiro in negozio",
	"ADDRESSES->COMPANY_NAME": "Nome completo o ragione sociale*",
	"ADDRESSES->COUNTRY_ISO": "Paese",
	"ADDRESSES->CUSTOMER_BILLING_TYPE": "Tipo di intestatario",
	"ADDRESSES->DELETE_BUTTON": "Rimuovi indirizzo",
	"ADDRESSES->DELETE_DIALOG_CANCEL": "Annulla",
	"ADDRESSES->DELETE_DIALOG_CONFIRM": "Rimuovi",
	"ADDRESSES->DELETE_DIALOG_MESSAGE": "Vuoi rimuovere l'indirizzo selezionato?",
	"ADDRESSES->DELETE_DIALOG_TITLE": "Rimuovere l'indirizzo?",
	"ADDRESSES->EDIT_BILLING_ADDRESS_TITLE": "Fatturazione",
	"ADDRESSES->EDIT_BUTTON": "Modifica indirizzo",
	"ADDRESSES->EDIT_SHIPPING_ADDRESS_TITLE": "Spedizione",
	"ADDRESSES->EMAIL": "Email",
	"ADDRESSES->FIRST_NAME": "Nome*",
	"ADDRESSES->FISCAL_CODE": "Codice fiscale*",
	"ADDRESSES->GENDER": "Genere",
	"ADDRESSES->GENDER_FEMALE": "Donna",
	"ADDRESSES->GENDER_MALE": "Uomo",
	"ADDRESSES->LAST_NAME": "Cognome*",
	"ADDRESSES->NO_ADDRESSES": "Non hai ancora aggiunto nessun indirizzo",
	"ADDRESSES->PEC": "Indirizzo PEC",
	"ADDRESSES->PHONE": "Numero di telefono*",
	"ADDRESSES->POSTAL_CODE": "CAP*",
	"ADDRESSES->PROVINCE": "Provincia*",
	"ADDRESSES->SAVE": "Salva",
	"ADDRESSES->SDI": "Codice SDI*",
	"ADDRESSES->SELECT_BUTTON": "Modifica o aggiungi indirizzo",
	"ADDRESSES->STATE": "Stato",
	"ADDRESSES->TOWN": "Città*",
	"ADDRESSES->VAT_CODE": "Partita IVA*",

	"ADDRESSES_SELECTOR->ADD_NEW_ADDRESS": "Aggiungi un nuovo indirizzo",

	// Orders and returns
	"ORDERS->BILLING_ADDRESS": "Fatturazione",
	"ORDERS->CANCELLED_PRODUCTS": "Prodotti annullati",
	"ORDERS->CANCEL_REQUEST": "Annulla richiesta",
	"ORDERS->CLAIM_ORDER": "Cerca un ordine precedente",
	"ORDERS->CLAIM_ORDER_BUTTON": "Recupera l'ordine",
	"ORDERS->CLAIM_ORDER_CODE_PLACEHOLDER": "Numero d'ordine",
	"ORDERS->CLAIM_ORDER_DESCRIPTION":
		"Inserisci il numero d'ordine che hai ricevuto via email: potrai vedere i dettagli degli acquisti recenti fatti prima di registrarti.",
	"ORDERS->CLAIM_ORDER_SUCCESS_MESSAGE":
		"L'ordine è stato collegato al tuo profilo e sarà disponibile a breve",
	"ORDERS->CLAIM_ORDER_TITLE": "Cerca un ordine precedente",
	"ORDERS->CODE_MANDATORY": "Inserisci il numero d'ordine",
	"ORDERS->CONFIRM_RETURN_REQUEST": ({ products }) =>
		`Conferma il reso (${number(products)} ${plural(products, "prodotto", "prodotti")})`,
	"ORDERS->COUPON": "Codice promozionale",
	"ORDERS->EMPTY_LABEL": "Non hai ancora fatto ordini",
	"ORDERS->ENTRY_BUTTON_EXCHANGEABLE": "Cambia",
	"ORDERS->ENTRY_BUTTON_RETURN": "Restituisci",
	"ORDERS->ENTRY_BUTTON_STOCK_NOT_AVAILABLE": "Chiudi",
	"ORDERS->ENTRY_COLOR": "Colore",
	"ORDERS->ENTRY_CONFIRM_BUTTON_CHANGE_OR_RETURN_EXCHANGE":
		"Cambia il prodotto",
	"ORDERS->ENTRY_CONFIRM_BUTTON_CHANGE_OR_RETURN_RETURN":
		"Prosegui con il reso",
	"ORDERS->ENTRY_CONFIRM_MESSAGE_CHANGE_OR_RETURN":
		"Ci scusiamo per il disagio",
	"ORDERS->ENTRY_CONFIRM_TITLE_CHANGE_OR_RETURN":
		"Vuoi restituire il prodotto o preferisci cambiarlo?",
	"ORDERS->ENTRY_FIDELITY_POINTS": "punti ottenuti",
	"ORDERS->ENTRY_LABEL_EXCHANGE": "Cambio",
	"ORDERS->ENTRY_LABEL_RETURNABLE": "Reso",
	"ORDERS->ENTRY_MESSAGE_STOCK_NOT_AVAILABLE":
		"Ci dispiace, il prodotto non è più disponibile.",
	"ORDERS->ENTRY_QUANTITY": "Quantità",
	"ORDERS->ENTRY_REQUEST_LABEL_EXCHANGE": "Prodotto da cambiare",
	"ORDERS->ENTRY_REQUEST_LABEL_RETURN": "Prodotto da restituire",
	"ORDERS->ENTRY_RETURN_REQUESTED": "Reso richiesto",
	"ORDERS->ENTRY_SIZE": "Taglia",
	"ORDERS->ENTRY_TITLE_STOCK_NOT_AVAILABLE": "Attenzione",
	"ORDERS->FREE_DELIVERY": "Gratis",
	"ORDERS->MODIFY_REQUEST": "Modifica",
	"ORDERS->ORDER_ADDRESSEE": "Destinatario",
	"ORDERS->ORDER_DATE": "Data",
	"ORDERS->ORDER_FIDELITY_POINTS": "Punti Fidelity ottenuti",
	"ORDERS->ORDER_FIDELITY_POINTS_SPENT": "Punti Fidelity utilizzati",
	"ORDERS->ORDER_NUBER": "Ordine n.",
	"ORDERS->ORDER_PRICE": "Totale",
	"ORDERS->ORDER_STATUS": "Stato",
	"ORDERS->REMOVE_PHOTO_BUTTON": "Rimuovi",
	"ORDERS->REQUEST_RETURN": ({ number }) => `Conferma il reso (${number})`,
	"ORDERS->REQUEST_RETURN_AND_EXCHANGEABLE": ({ number }) =>
		`Conferma il cambio o reso (${number})`,
	"ORDERS->RETURNABLE_DATE": ({ returnable }) => `reso fino al ${returnable}`,
	"ORDERS->RETURNABLE_LABEL": "Termini per il reso",
	"ORDERS->RETURN_AND_EXCHANGEABLE_MOTIVATION_TITLE": "Seleziona il motivo",
	"ORDERS->RETURN_CONFIRMATION_AND_NEXT_BUTTON": "Conferma e prosegui",
	"ORDERS->RETURN_CONFIRMATION_BUTTON": "Conferma",
	"ORDERS->RETURN_CONFIRM_CANCEL": "Annulla",
	"ORDERS->RETURN_CONFIRM_CONFIRM": "Conferma",
	"ORDERS->RETURN_CONFIRM_MESSAGE":
		"Vuoi davvero restituire i prodotti selezionati?",
	"ORDERS->RETURN_CONFIRM_TITLE": "Conferma del reso",
	"ORDERS->RETURN_DATE": "Richiesto il",
	"ORDERS->RETURN_DESCRIPTION_LINE_1":
		"Riceverai il rimborso con lo stesso metodo di pagamento usato per l'ordine.",
	"ORDERS->RETURN_DESCRIPTION_LINE_2": "Hai dubbi?",
	"ORDERS->RETURN_EDIT_ADDRESS_HOME":
		"Il cambio verrà consegnato a questo indirizzo. Controllalo o inseriscine un altro.",
	"ORDERS->RETURN_EDIT_ADDRESS_INFORMATION":
		"Per questo ordine avevi scelto il ritiro in negozio. Inserisci un nuovo indirizzo per la tua richiesta.",
	"ORDERS->RETURN_EDIT_ADDRESS_NAVIGATION_TITLE": "Nuovo indirizzo",
	"ORDERS->RETURN_EDIT_ADDRESS_TITLE": "Nuovo indirizzo",
	"ORDERS->RETURN_FAQ_IMPORTANT_TEXT": "FAQ sui resi",
	"ORDERS->RETURN_FAQ_LABEL": "Leggi le nostre",
	"ORDERS->RETURN_MOTIVATION_DESCRIPTION_PLACEHOLDER": "Descrivi il problema",
	"ORDERS->RETURN_NUMBER": "Reso n.",
	"ORDERS->RETURN_PAGE_TITLE": "Reso",
	"ORDERS->RETURN_PHONE_LABEL": "Oppure chiamaci al numero",
	"ORDERS->RETURN_SUCCESS_MESSAGE": "La richiesta di reso è stata accettata",
	"ORDERS->RETURN_SUMMARY_PAGE_CONFIRM_BUTTON": "Conferma",
	"ORDERS->RETURN_SUMMARY_PAGE_TITLE": "Riepilogo",
	"ORDERS->RETURN_SUMMARY_SUBTITLE": "Riepilogo delle richieste",
	"ORDERS->RETURN_SUMMARY_TITLE": "Indirizzo di spedizione",
	"ORDERS->SHIPMENT_NUMBER": "Spedizione n.",
	"ORDERS->SUBTOTAL_PRICE": "Subtotale",
	"ORDERS->TITLE": "Ordini",
	"ORDERS->TOTAL_DELIVERY_PRICE": "Spedizione",
	"ORDERS->TOTAL_DISCOUNTS": "Sconti",
	"ORDERS->TOTAL_FIDELITY_DISCOUNT": "Buono Sconto Fidelity",
	"ORDERS->TOTAL_PRICE": "Totale",
	"ORDERS->TOTAL_TAX_PRICE": "Imposte",
	"ORDERS->TRACK_SHIPMENT_BUTTON": "Traccia",
	"ORDERS->UNSHIPPED_PRODUCTS": "Prodotti non ancora spediti",

	"ORDER_RETURN->DESCRIPTION_MANDATORY": "Descrivi il problema",
	"ORDER_RETURN->MOTIVATION_MANDATORY": "Seleziona il motivo",
	"ORDER_RETURN->PHOTOS_MANDATORY": "Aggiungi le foto del problema",

	"ORDER_RETURN_THANKYOU_PAGE->BUTTON": "Torna ai tuoi ordini",
	"ORDER_RETURN_THANKYOU_PAGE->MESSAGE":
		"A breve riceverai un'email con il riepilogo delle tue richieste",
	"ORDER_RETURN_THANKYOU_PAGE->TITLE": "Abbiamo ricevuto la tua richiesta",

	"PHOTO_UPLOADER->ADD": "Aggiungi una foto",
	"PHOTO_UPLOADER->PHOTO": ({ number }) => `Foto ${number}`,
	"PHOTO_UPLOADER->REMOVE": "Rimuovi l'ultima foto",

	"ORDET-ITEM->FINAL_PRICE": "Prezzo finale",

	// Loyalty card
	"FIDELITY->ERROR_EMAIL_INVALID": "Inserisci un indirizzo email valido",
	"FIDELITY->ERROR_EMAIL_OR_PHONE_MANDATORY":
		"Inserisci l'email o il numero di telefono",
	"FIDELITY->ERROR_FIDELITY_CARD_NUMBER_MANDATORY":
		"Inserisci il numero della Fidelity Card",
	"FIDELITY->ERROR_FIRSTNAME_MANDATORY": "Inserisci il tuo nome",
	"FIDELITY->ERROR_LASTNAME_MANDATORY": "Inserisci il tuo cognome",
	"FIDELITY->TITLE": "Fidelity Card",

	"FIDELITY_CARD->ANONYMOUS_FIND_STORE_BUTTON": "Richiedila in negozio",
	"FIDELITY_CARD->CANCEL_BUTTON": "Annulla",
	"FIDELITY_CARD->CARD_STATUS_ACTIVE": "Attiva",
	"FIDELITY_CARD->CARD_STATUS_NOT_ACTIVE": "Non attiva",
	"FIDELITY_CARD->CARD_STATUS_REGISTER_FOR_ACTIVE": "Accedi e accumula punti",
	"FIDELITY_CARD->CART_DISCOUNT_AVAILABLE_DESCRIPTION":
		"Scegli uno dei tuoi Buoni Sconto: tocca l'importo per applicarlo.",
	"FIDELITY_CARD->CART_DISCOUNT_AVAILABLE_PROMO_DESCRIPTION":
		"Scegli uno dei tuoi Buoni Sconto: tocca l'importo per applicarlo. Il carrello verrà aggiornato e le promozioni applicate potrebbero cambiare.",
	"FIDELITY_CARD->CART_DISCOUNT_NOT_AVAILABLE_POINTS_DESCRIPTION":
		"Accumula punti e ottieni un Buono Sconto.",
	"FIDELITY_CARD->CART_DISCOUNT_NOT_AVAILABLE_TOTAL_DESCRIPTION":
		"Per applicare il Buono Sconto da € 10,00, il carrello deve contenere prodotti non in saldo (Carta Regalo esclusa) per almeno € 11,00. Continua lo shopping e usa il tuo buono!",
	"FIDELITY_CARD->CART_DISCOUNT_SELECTED_DESCRIPTION":
		"Se rimuovi il buono o ne cambi l'importo, il carrello verrà aggiornato.",
	"FIDELITY_CARD->CART_DISCOUNT_SELECTED_PROMO_DESCRIPTION":
		"Se rimuovi il buono o ne cambi l'importo, il carrello verrà aggiornato e le promozioni applicate potrebbero cambiare.",
	"FIDELITY_CARD->CART_FIDELITY_DISCOUNT": "Buono Sconto applicabile",
	"FIDELITY_CARD->CART_FIDELITY_DISCOUNT_SELECTED": "Buono Sconto applicato",
	"FIDELITY_CARD->CART_FIDELITY_TITLE": "Fidelity Card",
	"FIDELITY_CARD->CART_FIDELITY_VIEW_MORE": "Scopri di più",
	"FIDELITY_CARD->CART_POINTS_BUTTON": "Saldo punti",
	"FIDELITY_CARD->CART_REWARD_POINTS": "Punti che otterrai",
	"FIDELITY_CARD->CART_REWARD_POINTS_ERROR":
		"Ci dispiace, non riusciamo a mostrarti i punti che otterrai con questo acquisto. Te li accrediteremo comunque a ordine completato.",
	"FIDELITY_CARD->CONTINUE_SHOPPING_BUTTON": "Continua lo shopping",
	"FIDELITY_CARD->CREATE_FIDELITY_DESCRIPTION": html`Riceverai una Fidelity Card online con cui accumulare punti a ogni acquisto e ottenere Buoni Sconto per gli acquisti successivi.<br>Aderendo al programma confermi di aver letto l'<a href="/legal/informativa-fidelity/">informativa</a> sul trattamento dei dati personali e il <a href="/fidelity-card/regolamento">regolamento</a>.`,
	"FIDELITY_CARD->CREATE_FIDELITY_MODAL_TITLE": "Nuova Fidelity Card",
	"FIDELITY_CARD->CREATE_FIDELITY_SAVE_BUTTON": "Crea Fidelity Card",
	"FIDELITY_CARD->EXPIRY_DATE": "Data di scadenza",
	"FIDELITY_CARD->FAQ_BUTTON": "Fidelity Card FAQ",
	"FIDELITY_CARD->FIDELITY_CARD": "Fidelity Card",
	"FIDELITY_CARD->FIDELITY_CARD_MENU_LABEL": "Fidelity Card",
	"FIDELITY_CARD->FIDELITY_CARD_NUMBER": "Numero Fidelity Card",
	"FIDELITY_CARD->FIDELITY_CARD_TOOLTIP":
		"La Fidelity Card trasforma l'importo dei tuoi ordini in punti che ti danno diritto a Buoni Sconto.",
	"FIDELITY_CARD->FIDELITY_DISCOUNT_TOOLTIP":
		"Per applicare un Buono Sconto Fidelity che hai ottenuto, il carrello deve contenere prodotti non in saldo (Carta Regalo esclusa) per un importo minimo pari al valore del buono +1€.",
	"FIDELITY_CARD->FIDELITY_FAQ_MENU_LABEL": "FAQ Fidelity Card",
	"FIDELITY_CARD->FIDELITY_HELP": "Hai dubbi? Leggi le",
	"FIDELITY_CARD->FIDELITY_HELP_AND_LABEL": "e il",
	"FIDELITY_CARD->FIDELITY_IMPORTANT_MESSAGE_CONTENT":
		"Con i punti della tua Fidelity Card hai un credito di",
	"FIDELITY_CARD->FIDELITY_INFORMATIVE_MENU_LABEL": "Informativa Fidelity Card",
	"FIDELITY_CARD->FIDELITY_POINTS": "Punti Fidelity",
	"FIDELITY_CARD->FIDELITY_RULES_MENU_LABEL": "Regolamento Fidelity Card",
	"FIDELITY_CARD->FIDELITY_TITLE": "Fidelity Card",
	"FIDELITY_CARD->FIND_STORE_BUTTON": "Trova un negozio",
	"FIDELITY_CARD->FIND_STORE_BUTTON_HEADER":
		"Preferisci richiederla in negozio?",
	"FIDELITY_CARD->FLIP_CARD_LABEL":
		"Tocca l'immagine per vedere il codice a barre",
	"FIDELITY_CARD->FOOTER_HEADER": "Usa i tuoi punti online e in negozio",
	"FIDELITY_CARD->HEADER_DESCRIPTION":
		"La Fidelity Card Calvory trasforma l'importo dei tuoi ordini in punti per ottenere Buoni Sconto. Usarla è semplicissimo: accumuli punti online e in negozio.",
	"FIDELITY_CARD->HEADER_DESCRIPTION_LOGIN_TO_ACTIVATE":
		"Se hai già una Fidelity Card attivata in negozio, accedi o registrati per collegarla al tuo account.",
	"FIDELITY_CARD->HEADER_HELP":
		"Domande? Chatta con noi toccando l'icona CUSTOMER SERVICE & LIVE CHAT su www.calvory.example o scrivi a customerservice@calvory.example.",
	"FIDELITY_CARD->HEADER_TITLE":
		"Scopri la carta fedeltà che premia il tuo shopping!",
	"FIDELITY_CARD->IMPORTANT_MESSAGE_DESCRIPTION":
		"Puoi usarlo per il prossimo acquisto, online o in negozio, oppure continuare ad accumulare punti fino alla prossima soglia.",
	"FIDELITY_CARD->IMPORTANT_MESSAGE_TITLE": "Congratulazioni!",
	"FIDELITY_CARD->NEW_FIDELITY_BUTTON": "Nuova Fidelity Card",
	"FIDELITY_CARD->NEW_FIDELITY_IMAGE_RIBBON_LABEL": "Online e in negozio",
	"FIDELITY_CARD->NEW_FIDELITY_IMPORTANT_MESSAGE_CONTENT":
		"La tua Fidelity Card è pronta. Inizia ad accumulare punti!",
	"FIDELITY_CARD->NEW_FIDELITY_SUCCESS_MESSAGE":
		"La tua Fidelity Card è stata creata",
	"FIDELITY_CARD->NEXT_STEP_POINTS": "Punti mancanti al prossimo Buono Sconto",
	"FIDELITY_CARD->POINTS_AMOUNT": ({ amount }) =>
		`${amount} ${plural(ungrouped(amount), "punto", "punti")}`,
	"FIDELITY_CARD->RENEW_BUTTON": "Disattivala e creane una nuova",
	"FIDELITY_CARD->RENEW_DESCRIPTION":
		"Nessun problema: la Fidelity Card è personale e puoi bloccarla per attivarne una nuova. I punti accumulati finora verranno accreditati sulla nuova Fidelity Card.",
	"FIDELITY_CARD->RENEW_SUCCESS_MESSAGE":
		"La tua Fidelity Card è stata disattivata e sostituita con una nuova",
	"FIDELITY_CARD->RENEW_TITLE": "Hai perso la Fidelity Card?",
	"FIDELITY_CARD->REWARD_POINTS_AMOUNT": ({ points }) =>
		`Vale ${points} ${plural(ungrouped(points), "punto", "punti")} sulla`,
	"FIDELITY_CARD->RULES_BUTTON": "regolamento",
	"FIDELITY_CARD->SIGNIN_FIDELITY_BUTTON": "Accedi e attiva la Fidelity Card",
	"FIDELITY_CARD->SIGNUP_FIDELITY_BUTTON":
		"Registrati e attiva la Fidelity Card",
	"FIDELITY_CARD->STATE": "Stato",
	"FIDELITY_CARD->TOTAL_POINTS": "Punti accumulati",
	"FIDELITY_CARD->WAITING_POINTS": "Punti in attesa di conferma",

	// Gift cards
	"GIFCARD->FAQ_BUTTON": "regolamento",
	"GIFCARD->HELP_CONTACT_LABEL":
		"oppure contatta il Servizio Clienti via live chat, toccando l'icona CUSTOMER SERVICE & LIVE CHAT su www.calvory.example, o via email all'indirizzo customerservice@calvory.example.",
	"GIFCARD->HELP_LABEL": "Hai dubbi? Leggi il",

	"GIFTCARD->ADDED_DATE": "Data di emissione",
	"GIFTCARD->ADD_TO_CART": "Aggiungi al carrello",
	"GIFTCARD->AGREE_TO_ADD_TO_CART": ({ agreeToAddToCartButton }) =>
		html`Ho letto il ${agreeToAddToCartButton} della Carta Regalo`,
	"GIFTCARD->AGREE_TO_ADD_TO_CART_BUTTON": "regolamento",
	"GIFTCARD->AMOUNT": "Importo totale",
	"GIFTCARD->CHECK": "Verifica il saldo",
	"GIFTCARD->CUSTOM_AMOUNT": "Inserisci un altro importo",
	"GIFTCARD->CUSTOM_AMOUNT_HEADER": ({ min, max }) =>
		`Oppure scegli un importo compreso tra ${min} e ${max}`,
	"GIFTCARD->DELIVERY_DATE": "Data di consegna",
	"GIFTCARD->DELIVERY_DATE_NOW": "Subito",
	"GIFTCARD->EMAIL": "Email del destinatario",
	"GIFTCARD->EMAIL_CONFIRMATION": "Conferma l'email del destinatario",
	"GIFTCARD->ERROR_AMOUNT_INVALID": ({ min, max }) =>
		`L'importo inserito deve essere tra ${min} e ${max}`,
	"GIFTCARD->ERROR_AMOUNT_MANDATORY": "Scegli un importo",
	"GIFTCARD->ERROR_AMOUNT_NO_DECIMAL": "Inserisci un importo senza decimali",
	"GIFTCARD->ERROR_CODE_MANDATORY": "Inserisci il codice della Carta Regalo",
	"GIFTCARD->ERROR_EMAIL_CONFIRMATION_INVALID":
		"I due indirizzi email non coincidono",
	"GIFTCARD->ERROR_EMAIL_CONFIRMATION_MANDATORY":
		"Conferma l'email del destinatario",
	"GIFTCARD->ERROR_EMAIL_INVALID": "Inserisci un indirizzo email valido",
	"GIFTCARD->ERROR_EMAIL_MANDATORY": "Inserisci l'email del destinatario",
	"GIFTCARD->ERROR_FROM_MANDATORY": "Inserisci il nome di chi regala la carta",
	"GIFTCARD->ERROR_TO_MANDATORY": "Inserisci il nome di chi riceve la carta",
	"GIFTCARD->EXPIRY_DATE": "Data di scadenza",
	"GIFTCARD->FROM": "Da",
	"GIFTCARD->GIFTCARD_ADDED_TO_CART": "La Carta Regalo è nel tuo carrello",
	"GIFTCARD->GIFTCARD_BUY": "Acquista",
	"GIFTCARD->GIFTCARD_BUY_TITLE": "Carta Regalo",
	"GIFTCARD->GIFTCARD_CHECK": "Verifica il saldo",
	"GIFTCARD->GIFTCARD_CHECK_DESCRIPTION":
		"Inserisci il codice che trovi sul retro della Carta Regalo o quello ricevuto via email se l'hai acquistata online.",
	"GIFTCARD->GIFTCARD_CHECK_TITLE": "Carta Regalo",
	"GIFTCARD->GIFTCARD_CODE": "Codice della Carta Regalo",
	"GIFTCARD->GIFTCARD_TITLE": "Carta Regalo",
	"GIFTCARD->LOCKED": "Bloccata",
	"GIFTCARD->MESSAGE": "Messaggio",
	"GIFTCARD->OPTIONAL_FIELD": "(opzionale)",
	"GIFTCARD->SELECT_AMOUNT": "Seleziona uno dei tagli disponibili",
	"GIFTCARD->SHIPPING_NOTES":
		"Se acquisti solo una Carta Regalo, non paghi le spese di spedizione",
	"GIFTCARD->TO": "Per",
	"GIFTCARD->TOTAL_AVAILABLE": "Importo disponibile",

	"GIFT_CARD->CODE_PLACEHOLDER": "Codice della Carta Regalo",
	"GIFT_CARD->PAY_BUTTON": ({ price }) => `Usa Carta Regalo ${price}`,
	"GIFT_CARD->TITLE": "Carta Regalo",

	// Search, filters, banners and widgets
	"ALGOLIA_FACET->CATEGORY": "Categoria",
	"ALGOLIA_FACET->COLOR": "Colore",
	"ALGOLIA_FACET->MATERIAL": "Materiale",
	"ALGOLIA_FACET->SIZE": "Taglia",

	"ALGOLIA_SEARCH_PRODUCTS->SORT_BY_PRICE_ASC": "Prezzo (dal più basso)",
	"ALGOLIA_SEARCH_PRODUCTS->SORT_BY_PRICE_DESC": "Prezzo (dal più alto)",
	"ALGOLIA_SEARCH_PRODUCTS->SORT_BY_RELEVANCE": "Consigliati da noi",

	"BANNER_NEWSLETTER->CURVY_CHECK":
		"Desidero ricevere anche la newsletter Taglie comode",
	"BANNER_NEWSLETTER->EMAIL": "Email",
	"BANNER_NEWSLETTER->PRIVACY_CHECK": "Ho letto la vostra",
	"BANNER_NEWSLETTER->PRIVACY_POLICY_BUTTON": "informativa sulla privacy",

	"BANNER_PROMO_DESCRIPTION->READ_LESS": "Leggi meno",
	"BANNER_PROMO_DESCRIPTION->READ_MORE": "Leggi di più",

	"BANNER_STORE->ALL_STORES": "Scegli il negozio",
	"BANNER_STORE->FIND_NEAREST": "Trova il negozio più vicino",
	"BANNER_STORE->GO_TO_STORE": "Vai al negozio",
	"BANNER_STORE->OUR_STORES": "I nostri negozi",
	"BANNER_STORE->QUANTITY": ({ quantity }) =>
		`${number(quantity)} ${plural(quantity, "negozio", "negozi")}:`,

	"BARCODE_SCANNER->BUTTON_CANCEL": "Annulla",
	"BARCODE_SCANNER->TITLE": "Inquadra il codice",

	"CURVY_SWITCH->CURVY_BUTTON": "Taglie comode",
	"CURVY_SWITCH->REGULAR_BUTTON": "Taglie 34-52",

	"FACETS->APPLY_FILTER": "Applica filtro",
	"FACETS->APPLY_FILTERS_BUTTON": "Applica filtri",
	"FACETS->FILTER_BY": "Filtra per",
	"FACETS->HIGHEST_PRICE": "Prezzo massimo",
	"FACETS->LOWEST_PRICE": "Prezzo minimo",
	"FACETS->PRICE": "Prezzo",
	"FACETS->REMOVE_FILTERS_BUTTON": "Azzera filtri",
	"FACETS->SEARCH_PLACEHOLDER": "Cerca...",
	"FACETS->SIZE": "Taglia",
	"FACETS->SORT_TITLE": "Ordina per",
	"FACETS->TITLE": "Filtri",

	"PROMOBOX->PROMOBOX_BUTTON_INFO_PAGE": "Scopri di più",

	"QUANTITY_PICKER->ADD": "Aggiungi",
	"QUANTITY_PICKER->CUSTOM_QUANTITY_PLACEHOLDER": "10+",
	"QUANTITY_PICKER->DELETE": "Rimuovi",
	"QUANTITY_PICKER->QUANTITY": "Quantità",

	"QUICK_SEARCH->CANCEL_TEXT": "Annulla",
	"QUICK_SEARCH->CLEAR_LABEL": "Cancella",
	"QUICK_SEARCH->PLACEHOLDER": "Cosa stai cercando?",
	"QUICK_SEARCH->SPECIAL_CHARS": "Togli i caratteri speciali dalla ricerca",

	"SCANNER_PAGE->ERROR_PREPARE_BARCODE":
		"C'è un problema con il lettore di codici a barre.",
	"SCANNER_PAGE->ERROR_READ_BARCODE":
		"Non siamo riusciti a leggere il codice a barre. Riprova.",

	"SEARCH->DEFAULT_TITLE": "Offerte",
	"SEARCH->EMPTY_TEXT": ({ title }) =>
		`Non abbiamo trovato nessun prodotto per "${title}"`,
	"SEARCH->RESULTS_COUNT": ({ numberOfHits }) =>
		`${plural(numberOfHits, "risultato", "risultati")} per la tua ricerca`,

	// Wishlist and stores
	"STORE-LOCATOR-SELECT-LIST-ITEM->BUTTON_CHANGE_LABEL": "Cambia",
	"STORE-LOCATOR-SELECT-LIST-ITEM->BUTTON_SELECT_LABEL": "Seleziona",

	"STORES->CLOSED": "Chiuso",
	"STORES->FAVOURITE": "Negozio preferito",
	"STORES->GO_TO": "Indicazioni stradali",
	"STORES->SEARCH_EMPTY": "Non abbiamo trovato negozi per la tua ricerca",
	"STORES->SEARCH_STORE": "Cerca un negozio",
	"STORES->STORE_LOCATOR": "Trova negozi",
	"STORES->TAB_LIST_NAME": "Elenco",
	"STORES->TAB_MAP_NAME": "Mappa",

	"STORE_LOCATOR_PAGE->ERROR_RETRIVE_POSITION":
		"Non siamo riusciti a rilevare la tua posizione.",
	"STORE_LOCATOR_PAGE->GPS_OFF":
		"La posizione non è attiva: attivala nelle impostazioni del telefono",
	"STORE_LOCATOR_PAGE->LOCATE": "Mostra la mia posizione",
	"STORE_LOCATOR_PAGE->PERMISSION NOT GRANTED":
		"Attiva l'autorizzazione “Posizione” nelle impostazioni dell'app",

	"WISHLIST->ADDED_AT": "Salvato nel negozio",
	"WISHLIST->ADD_TO_CART": "Aggiungi al carrello",
	"WISHLIST->ADD_TO_PICKING_LIST": "Aggiungi alle richieste",
	"WISHLIST->EMPTY_TEXT": "Non hai ancora salvato prodotti nella wishlist",
	"WISHLIST->EMPTY_TITLE": "La tua wishlist è vuota",
	"WISHLIST->GROUP_LENGTH": ({ length }) =>
		`Hai ${number(length)} ${plural(length, "prodotto", "prodotti")} in questa categoria`,
	"WISHLIST->IN_STORE_LENGTH": ({ length }) =>
		`Mostra solo ${number(length)} ${plural(length, "presente", "presenti")}  in negozio`,
	"WISHLIST->LENGTH": ({ length }) =>
		`Hai ${number(length)} ${plural(length, "prodotto", "prodotti")} nella wishlist`,
	"WISHLIST->MISSING_SIZE_PRODUCT_ADD": "Seleziona una taglia.",
	"WISHLIST->PRODUCT_ADDED": "Prodotto aggiunto alla wishlist",
	"WISHLIST->PRODUCT_COLOR": "Colore",
	"WISHLIST->PRODUCT_IN_STORE":
		"Il prodotto è esposto in negozio. Se hai bisogno di aiuto, chiedi al nostro personale.",
	"WISHLIST->PRODUCT_IN_WAREHOUSE":
		"Il prodotto è disponibile in negozio: richiedilo e ritiralo al Punto Taglie",
	"WISHLIST->PRODUCT_NOT_AVAILABLE":
		"Non disponibile in negozio. Chiedi al nostro personale come acquistare il prodotto.",
	"WISHLIST->PRODUCT_SIZE_VARIANT": "Taglia",
	"WISHLIST->REFRESH_STOCK": "Aggiorna la disponibilità in negozio",
	"WISHLIST->REMOVE_PRODUCT_CANCEL": "Annulla",
	"WISHLIST->REMOVE_PRODUCT_MESSAGE":
		"Vuoi davvero rimuovere il prodotto dalla wishlist?",
	"WISHLIST->REMOVE_PRODUCT_OK": "Rimuovi",
	"WISHLIST->REMOVE_PRODUCT_TITLE": "Rimuovere il prodotto?",
	"WISHLIST->SELECT_VARIANT_SIZE": "Seleziona una taglia",
	"WISHLIST->TITLE": "Wishlist",
	"WISHLIST->TOOLTIP_INFO_CLOSE": "Ho capito",
	"WISHLIST->TOOLTIP_INFO_HIDE": "Non mostrare più",
	"WISHLIST->TOOLTIP_OUT_OF_STORE_STOCK":
		"Quando sei in negozio, apri la wishlist e scopri subito se i tuoi prodotti preferiti sono disponibili.",
	"WISHLIST->TOOLTIP_OUT_OF_STORE_WISH":
		"Lo sai che con la nostra app puoi creare la tua lista di prodotti preferiti?",
	"WISHLIST->UNKNOWN_WISHLIST": "Altro",
};
