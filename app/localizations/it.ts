import type { Translation } from "phrasebook";
import type { en } from "./en";

/** Addresses the customer in the feminine where the language needs a gender. */
export const it: Translation<typeof en> = {
	// Tab bar
	"TABBAR->HOME": "Home",
	"TABBAR->WISHLIST": "Wishlist",
	"TABBAR->STORE": "In negozio",
	"TABBAR->SCAN": "Scan",
	"TABBAR->CART": "Carrello",
	"TABBAR->MENU": "Più",

	// Menu
	"MENU->LOGIN": "Log In | Registrati",
	"MENU->MY_ACCOUNT": "My account",
	"MENU->FIDELITY_CARD": "Fidelity Card",
	"MENU->GIFT_CARD": "Carta regalo",
	"MENU->PROMOTIONS": "Promozioni",
	"MENU->FIND_STORE": "Trova negozi",
	"MENU->HELP": "Aiuto",
	"MENU->CONTACTUS": "Contattaci",
	"MENU->SETTINGS": "Impostazioni",
	"MENU->COMPANY_AND_LEGAL_AREA": "Azienda e Legal",
	"MENU->LOGOUT": "Esci",
	"MENU->HOME": "Home",
	"MENU->CART_MERGE_SUCCESS":
		"Attenzione! Nel tuo carrello ci sono prodotti che hai aggiunto sia dal tuo account sia come ospite.",

	// Sign-in and settings
	"SIGNIN->SUBTITLE": "Utilizza le credenziali di www.calvory.example",
	"SETTINGS->TITLE": "",
	"SETTINGS->NOTIFICATION_INFO":
		"Attiva questa funzione per ricevere le promozioni Calvory riservate a te.",
	"SETTINGS->NOTIFICATION_INFO_IN_STORE":
		"Inoltre, quando sei in uno dei nostri negozi, puoi ricevere una notifica non appena il tuo prodotto è pronto al Punto Richiesta Taglie.",

	// First run
	"COUNTRY_LANGUAGE_SELECTOR->MAIN_TITLE": "Benvenuta!",
	"COUNTRY_LANGUAGE_SELECTOR->MAIN_DESCRIPTION":
		"Ti diamo il benvenuto nell’App Calvory.",
	"COUNTRY_LANGUAGE_SELECTOR->CALL_TO_ACTION": "Seleziona paese e lingua",
	"COUNTRY_LANGUAGE_SELECTOR->COUNTRY": "Paese",
	"COUNTRY_LANGUAGE_SELECTOR->LANGUAGE": "Lingua",
	"COUNTRY_LANGUAGE_SELECTOR->DESCRIPTION":
		"Per migliorare la tua esperienza nella nostra app, seleziona il paese e la lingua di navigazione.",
	START: "PROSEGUI",
	"ONBOARDING->SLIDE_WELCOME_TITLE": "Benvenuta!",
	"ONBOARDING->SLIDE_WELCOME_TEXT":
		"Scopri subito tutti i vantaggi pensati per te!",
	"ONBOARDING->SLIDE_GEOLOCATION_TITLE": "Geolocalizzazione",
	"ONBOARDING->SLIDE_GEOLOCATION_FOREGROUND_TEXT":
		'Attiva la posizione mentre usi l\'app: nella sezione "Trova Negozi" vedrai i negozi più vicini a te.',
	"ONBOARDING->SLIDE_IOS_GEOLOCATION_BACKGROUND_TEXT":
		'Attiva la posizione anche quando l\'app è chiusa: nel prossimo passaggio scegli "Consenti sempre". Quando passi vicino a un nostro negozio, ti diciamo subito se i prodotti della tua wishlist sono disponibili.',
	"ONBOARDING->SLIDE_ANDROID_GEOLOCATION_BACKGROUND_TEXT":
		"Attiva la posizione anche quando l'app è chiusa: nel prossimo passaggio scegli \"Consenti sempre\". Quando passi vicino a un nostro negozio, ti diciamo subito se i prodotti della tua wishlist sono disponibili. Quando hai finito, premi la freccia in alto a sinistra per tornare all'app.",
	"ONBOARDING->SLIDE_CATALOGUE_TITLE": "Catalogo App",
	"ONBOARDING->SLIDE_CATALOGUE_TEXT":
		"Sfoglia il catalogo nell'app e acquista ciò che ami: te lo consegniamo a casa. Oppure salvalo nella wishlist: mentre fai shopping in negozio, ti avvisiamo se è disponibile.",
	"ONBOARDING->SLIDE_FIDELITY_TITLE": "Fidelity Card",
	"ONBOARDING->SLIDE_FIDELITY_TEXT":
		"La Fidelity Card trasforma l'importo dei tuoi acquisti in punti che ti danno diritto a Buoni Sconto di diverso valore. Usala online e in negozio.",
	"ONBOARDING->SLIDE_PUSH_NOTIFICATION_TITLE": "Notifiche",
	"ONBOARDING->SLIDE_PUSH_NOTIFICATION_TEXT":
		"Con le notifiche ti daremo tutte le informazioni utili per il tuo shopping.",
	"ONBOARDING->MANAGE": "GESTISCI",

	// Test environment
	"UAT->REBOOT_TITLE": "Riavvia l'app",
	"UAT->REBOOT_BUTTON": "Ho capito",
	"UAT->REBOOT_MESSAGE":
		"Per passare all'ambiente UAT devi chiudere e riaprire l'app. Prima di riaprirla, assicurati di averla chiusa anche dal multitasking del telefono.",

	// Push messages
	"PUSH_NOTIFICATION->STORE_PICKING_ALERT_QRCODE_CHECKOUT_TITLE": "Attenzione",
	"PUSH_NOTIFICATION->STORE_PICKING_ALERT_QRCODE_CHECKOUT":
		"Le funzioni dell'app Calvory saranno presto disattivate. Vuoi continuare a usare i servizi in negozio?",
	"PUSH_NOTIFICATION->STORE_PICKING_ALERT_QRCODE_CHECKOUT_OUT_OF_TIME":
		"I servizi in negozio dell'app Calvory sono stati disattivati. Torna a trovarci!",
	"PUSHNOTIFICATION->ERROR_ON_ACTIVATION_NATIVE_PERMISSION":
		"Per ricevere le notifiche, devi prima attivarle nelle impostazioni del telefono.",

	// Screenshot sharing
	"SHARE_PAGE->TITLE": "Condividi",
	"SCREENSHOT_SHARER_MODAL->BUTTON_COPY": "Copia il link",
	"SCREENSHOT_SHARER_MODAL->BUTTON_OPTIONS": "Altre opzioni",
	"SCREENSHOT_SHARER_MODAL->NOTIFY_COPIED": "Link copiato!",
};
