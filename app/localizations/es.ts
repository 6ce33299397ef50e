import type { Translation } from "phrasebook";
import type { en } from "./en";

/** Addresses the customer in the feminine where the language needs a gender. */
export const es: Translation<typeof en> = {
	// Tab bar
	"TABBAR->HOME": "Inicio",
	"TABBAR->WISHLIST": "Favoritos",
	"TABBAR->STORE": "En tienda",
	"TABBAR->SCAN": "Escanear",
	"TABBAR->CART": "Cesta",
	"TABBAR->MENU": "Más",

	// Menu
	"MENU->LOGIN": "Iniciar sesión | Registrarse",
	"MENU->MY_ACCOUNT": "Mi cuenta",
	"MENU->FIDELITY_CARD": "Tarjeta Fidelity",
	"MENU->GIFT_CARD": "Tarjeta regalo",
	"MENU->PROMOTIONS": "Ofertas",
	"MENU->FIND_STORE": "Buscar tiendas",
	"MENU->HELP": "Ayuda",
	"MENU->CONTACTUS": "Contacta con nosotros",
	"MENU->SETTINGS": "Ajustes",
	"MENU->COMPANY_AND_LEGAL_AREA": "Empresa y Área Legal",
	"MENU->LOGOUT": "Salir",
	"MENU->HOME": "Inicio",
	"MENU->CART_MERGE_SUCCESS":
		"¡Atención! En tu cesta hay artículos que añadiste con tu cuenta y otros que añadiste sin iniciar sesión.",

	// Sign-in and settings
	"SIGNIN->SUBTITLE": "Utiliza las credenciales de www.calvory.example",
	"SETTINGS->TITLE": "",
	"SETTINGS->NOTIFICATION_INFO":
		"Activa esta función para recibir las ofertas que Calvory reserva para ti.",
	"SETTINGS->NOTIFICATION_INFO_IN_STORE":
		"Además, si estás en una de nuestras tiendas, te avisaremos cuando tu artículo esté listo en el Punto de Solicitud de Tallas.",

	// First run
	"COUNTRY_LANGUAGE_SELECTOR->MAIN_TITLE": "¡Bienvenida!",
	"COUNTRY_LANGUAGE_SELECTOR->MAIN_DESCRIPTION":
		"Te damos la bienvenida a la app de Calvory.",
	"COUNTRY_LANGUAGE_SELECTOR->CALL_TO_ACTION": "Selecciona país e idioma",
	"COUNTRY_LANGUAGE_SELECTOR->COUNTRY": "País",
	"COUNTRY_LANGUAGE_SELECTOR->LANGUAGE": "Idioma",
	"COUNTRY_LANGUAGE_SELECTOR->DESCRIPTION":
		"Para disfrutar de la mejor experiencia en nuestra app, selecciona tu país y tu idioma.",
	START: "SEGUIR",
	"ONBOARDING->SLIDE_WELCOME_TITLE": "¡Bienvenida!",
	"ONBOARDING->SLIDE_WELCOME_TEXT":
		"¡Descubre ya todas las ventajas que tenemos para ti!",
	"ONBOARDING->SLIDE_GEOLOCATION_TITLE": "Geolocalización",
	"ONBOARDING->SLIDE_GEOLOCATION_FOREGROUND_TEXT":
		'Activa la ubicación mientras usas la app: en la sección "Buscar tiendas" verás las que tienes más cerca.',
	"ONBOARDING->SLIDE_IOS_GEOLOCATION_BACKGROUND_TEXT":
		'Activa la ubicación también con la app cerrada: en el siguiente paso, elige "Permitir siempre". Cuando estés cerca de una de nuestras tiendas, te avisaremos al momento si tus favoritos están disponibles.',
	"ONBOARDING->SLIDE_ANDROID_GEOLOCATION_BACKGROUND_TEXT":
		'Activa la ubicación también con la app cerrada: en el siguiente paso, elige "Permitir siempre". Cuando estés cerca de una de nuestras tiendas, te avisaremos al momento si tus favoritos están disponibles. Cuando termines, pulsa la flecha de arriba a la izquierda para volver a la app.',
	"ONBOARDING->SLIDE_CATALOGUE_TITLE": "Catálogo de la App",
	"ONBOARDING->SLIDE_CATALOGUE_TEXT":
		"Descubre el catálogo en la app y compra lo que más te guste: te lo llevamos a casa. O guárdalo en favoritos: cuando estés de compras en una de nuestras tiendas, te avisaremos si está disponible.",
	"ONBOARDING->SLIDE_FIDELITY_TITLE": "Tarjeta Fidelity",
	"ONBOARDING->SLIDE_FIDELITY_TEXT":
		"La Tarjeta Fidelity convierte el importe de tus compras en puntos, y tus puntos en cupones de descuento de distinto valor. Úsala online y en tienda.",
	"ONBOARDING->SLIDE_PUSH_NOTIFICATION_TITLE": "Notificaciones",
	"ONBOARDING->SLIDE_PUSH_NOTIFICATION_TEXT":
		"Te enviaremos notificaciones con toda la información que necesitas para tus compras.",
	"ONBOARDING->MANAGE": "Gestionar",

	// Test environment
	"UAT->REBOOT_TITLE": "Reiniciar la app.",
	"UAT->REBOOT_BUTTON": "Entendido",
	"UAT->REBOOT_MESSAGE":
		"Para pasar al entorno UAT tendrás que cerrar la app y volver a abrirla. Antes de abrirla de nuevo, asegúrate de haberla cerrado también en la vista multitarea del teléfono.",

	// Push messages
	"PUSH_NOTIFICATION->STORE_PICKING_ALERT_QRCODE_CHECKOUT_TITLE": "Atención",
	"PUSH_NOTIFICATION->STORE_PICKING_ALERT_QRCODE_CHECKOUT":
		"Las funciones de la app de Calvory se desactivarán en breve. ¿Quieres seguir utilizando los servicios en tienda?",
	"PUSH_NOTIFICATION->STORE_PICKING_ALERT_QRCODE_CHECKOUT_OUT_OF_TIME":
		"Los servicios en tienda de la app de Calvory se han desactivado. ¡Vuelve pronto a visitarnos!",
	"PUSHNOTIFICATION->ERROR_ON_ACTIVATION_NATIVE_PERMISSION":
		"Para recibir notificaciones, primero debes activarlas en los ajustes del teléfono.",

	// Screenshot sharing
	"SHARE_PAGE->TITLE": "Compartir",
	"SCREENSHOT_SHARER_MODAL->BUTTON_COPY": "Copia el enlace.",
	"SCREENSHOT_SHARER_MODAL->BUTTON_OPTIONS": "Otras opciones",
	"SCREENSHOT_SHARER_MODAL->NOTIFY_COPIED": "¡Enlace copiado!",
};
