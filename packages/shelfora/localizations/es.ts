/*
 * Holds the Spanish texts under the same keys as the English ones, with the same split between
 * plain strings and functions. The English object is imported as a type only, so it checks this
 * file but isn't loaded with it. Where Spanish needs agreement that English lacks, an entry is a
 * function that uses the count, while its English twin ignores it. The two texts of the home
 * banner return html content, as they do in English, so the banner can treat both languages alike.
 */
import { html } from "paneworks";
import { spanish, type Translation } from "phrasebook";
import type { en } from "./en";

/**
 * The Spanish forms of the helpers, which must not be swapped for the English ones. In Spanish the
 * participle changes along with the noun, so plural often gets the whole phrase instead of the
 * noun alone: "artículo pedido" for 1, "artículos pedidos" for 2. The pending label keeps its
 * fixed words outside the call, and becomes "aún no recibido" for 1 and "aún no recibidos" for 2.
 * A new text should hand over every word that changes with the count, or the sentence mixes
 * singular and plural.
 */
const { number, plural } = spanish;

/**
 * The annotation ties each entry to its English twin and gives the functions the types of their
 * parameters, which is why they name products, quantity or store without a type. A new text
 * therefore starts in the English file. In the wishlist's count, two calls of plural must agree: 1
 * gives "1 artículo" and "está disponible", 3 gives "3 artículos" and "están disponibles". In the
 * welcome, store is content with its own markup, so the sentence around it needs the html tag, and
 * the name can stand before the closing exclamation mark.
 */
export const es: Translation<typeof en> = {
	// Monitor strip
	"WIDJET-MONITOR->PICKING_ID_LABEL": "Tu número es el",
	"WIDJET-MONITOR->BUTTON_OPEN": "Ver",
	"WIDJET-MONITOR->BUTTON_REPEAT_REQUEST_PICKING_ID": "Solicitar",
	"WIDJET-MONITOR->MESSAGE_REPEAT_REQUEST_PICKING_ID":
		"Consigue un número para enviar tu solicitud al Punto de Tallas.",
	"WIDJET-MONITOR->MESSAGE_WAITING_PICKING_ID": "Tu número está en camino.",
	"WIDJET-MONITOR->MESSAGE_EMPTY":
		"Utiliza la función Escanear para solicitar prendas desde el Punto de Tallas.",
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_NOT_FOUND":
		"Lo sentimos, no hemos encontrado los artículos que has pedido.",
	"WIDJET-MONITOR->TOOLTIP_REQUEST_PICKING_TEXT":
		"Recuerda enviar esta solicitud. Te avisaremos cuando el artículo llegue al Punto de Solicitud de Tallas.",
	"WIDJET-MONITOR->TOOLTIP_REQUEST_PICKING_CLOSE": "Entendido",
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_STILL_TO_BE_REQUIRED": ({ products }) =>
		`Tienes ${number(products)} ${plural(products, "artículo", "artículos")} para pedir en el Punto de Solicitud de Tallas.`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_STILL_TO_BE_REQUIRED_SHORT": ({
		products,
	}) =>
		`${number(products)} ${plural(products, "artículo", "artículos")} para pedir`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_REQUEST_PENDING": ({ products }) =>
		`${number(products)} ${plural(products, "artículo pedido", "artículos pedidos")} al Punto de Solicitud de Tallas`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_REQUEST_PENDING_SHORT": ({ products }) =>
		`${number(products)} ${plural(products, "artículo pedido", "artículos pedidos")}`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_READY": ({ products }) =>
		`${number(products)} ${plural(products, "artículo recibido", "artículos recibidos")} en el Punto de Solicitud de Tallas.`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_READY_SHORT": ({ products }) =>
		`${number(products)} ${plural(products, "artículo recibido", "artículos recibidos")}`,

	// Size Request Point screens
	"SIZE-REQUEST-POINT-PAGE->TITLE": "Punto de solicitud de tallas",
	"SIZE-REQUEST-POINT-PAGE->EMPTY_LOCAL_PENDING_LIST":
		"No te queda ningún artículo por pedir",

	"LOCAL_PENDING_LIST_HEADER->TITLE_PRODUCT_REQUESTED": "Artículos pedidos",
	"LOCAL_PENDING_LIST_HEADER->LABEL_DELIVERED": "Artículos probados hoy",
	"LOCAL_PENDING_LIST_HEADER->TITLE_PRODUCT_PENDING_REQUEST":
		"Artículos para pedir",
	"LOCAL_PENDING_LIST_HEADER->LABEL_DONE": ({ products }) =>
		plural(products, "recibido", "recibidos"),
	"LOCAL_PENDING_LIST_HEADER->LABEL_PENDING": ({ products }) =>
		`aún no ${plural(products, "recibido", "recibidos")}`,
	"LOCAL_PENDING_LIST_HEADER->LABEL_FAIL": ({ products }) =>
		`no ${plural(products, "recibido", "recibidos")}`,

	"LOCAL-PENDIG-LIST-ITEM->LABEL_COLOR": "Color",
	"LOCAL-PENDIG-LIST-ITEM->LABEL_SIZE": "Talla",
	"LOCAL-PENDIG-LIST-ITEM->LABEL_NAME": "Nombre",
	"LOCAL-PENDIG-LIST-ITEM->ADD_TO_WISHLIST": "Guardar en favoritos",
	"LOCAL-PENDIG-LIST-ITEM->DELETE": "Eliminar artículo",

	"PRODUCTS-STATE-PAGE->TITLE_PENDING": "Artículos pendientes",
	"PRODUCTS-STATE-PAGE->TITLE_FAIL": "Artículos no encontrados",
	"PRODUCTS-STATE-PAGE->TITLE_DONE": "Artículos recibidos",
	"PRODUCTS-STATE-PAGE->TITLE_DELIVERED": "Artículos probados hoy",
	"PRODUCTS-STATE-PAGE->EMPTY_TEXT": "No hay artículos",

	"LOCAL-PENDIG-LIST-FOOTER->BUTTON_REQUEST": ({ products }) =>
		`pedir ${number(products)} ${plural(products, "artículo", "artículos")}`,
	"LOCAL-PENDIG-LIST-FOOTER->REQUEST_SUCCESS": ({ products }) =>
		`${plural(products, "artículo pedido", "artículos pedidos")} al Punto de Solicitud de Tallas`,

	// Scan tab and numeric barcode pad
	"SCANNER_PAGE->TITLE_OUT_STORE": "Entra en la tienda",
	"SCANNER_PAGE->SCAN_FOR_LOGIN_STORE_LABEL":
		"Busca un tótem y escanea el código QR para disfrutar de los servicios en tienda de la app.",
	"SCANNER_PAGE->SCAN_FOR_LOGIN_STORE": "Escanear el código QR",
	"SCANNER_PAGE->TOOLTIP_OUT_OF_STORE_SCAN":
		"¡Novedad en nuestras tiendas! Si no encuentras la talla o el color que buscas, escanea con la cámara el código de barras de la prenda y envíanos tu solicitud.",
	"SCANNER_PAGE->TOOLTIP_OUT_OF_STORE_PICKING":
		"Sigue comprando con toda tranquilidad. Te avisaremos cuando tu artículo esté listo para recoger en el Punto de Solicitud de Tallas.",
	"SCANNER_PAGE->ERROR_PREPARE_BARCODE": "No hemos podido abrir la cámara",
	"SCANNER_PAGE->ERROR_READ_BARCODE":
		"No hemos podido leer el código de barras",
	"SCANNER_PAGE->title": "Escanear",

	"BARCODE->SCAN_THE_BARCODE": "Escanea el código de barras",
	"BARCODE->MANUAL_BARCODE_LINE_1": "¿No puedes escanear?",
	"BARCODE->MANUAL_BARCODE_LINE_2": "Introduce el código",
	"BARCODE->SCAN": "Escanear",

	"BARCODE_NUMPAD_MODAL->TITLE": "Introducción manual",
	"BARCODE_NUMPAD_MODAL->LABEL":
		"Introduce el número del código de barras que aparece en la etiqueta",
	"BARCODE_NUMPAD_MODAL->BUTTON_CONFIRM": "Confirmar",

	// First-use tooltips
	"SCANNER_PAGE->TOOLTIP_PICKING_ID_TEXT":
		"Este es tu número: lo necesitarás para recoger todos los artículos que has pedido en el Punto de Solicitud de Tallas. Te avisaremos cuando lleguen.",
	"SCANNER_PAGE->TOOLTIP_PICKING_ID_CLOSE": "Entendido",
	"SCANNER_PAGE->TOOLTIP_PICKING_ID_HIDE": "No volver a mostrar",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_SCAN_LABEL":
		"¿No encuentras la talla o el color que buscas? Escanea con la cámara el código de barras del artículo que te interesa.",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_PICKING_LABEL":
		"Con nuestra app puedes ver si la talla o el color están disponibles y enviar la solicitud al momento.",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_NOTIFICATION_LABEL":
		"Sigue comprando con toda tranquilidad. Te avisaremos cuando el artículo esté listo para recoger en el Punto de Solicitud de Tallas.",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_CLOSE": "Entendido",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_HIDE": "No volver a mostrar",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_SAVE_LABEL":
		"¿Sabías que con nuestra app puedes crear tu propia lista de favoritos?",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_STOCK_LABEL":
		"Cuando estés en una tienda, consulta tus favoritos y descubre al momento si están disponibles.",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_PICKING_LABEL":
		"¿Los artículos que has elegido no están expuestos? No te preocupes: pídelos al almacén y te los llevaremos al Punto de Solicitud de Tallas.",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_CLOSE": "Entendido",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_HIDE": "No volver a mostrar",

	// Request records and device lists
	"PICKING_ID->ERROR_STORE_ID":
		"Se ha producido un error al solicitar tu número.",

	"LOCAL_PENDING_PRODUCTS_PICKING->ERROR_ADD_PRODUCT":
		"No hemos podido añadir el artículo. Inténtalo de nuevo.",
	"LOCAL_PENDING_PRODUCTS_PICKING->DUPLICATE_REQUEST_FOR_PRODUCT":
		"Ya has pedido este artículo. Pregunta al personal de la tienda si quieres más información.",

	"PRODUCT->SKU_NOT_FOUND": "Artículo no encontrado",

	"LOCAL-PENDIG-LIST-ITEM->SIZE": "talla",

	"STORE_PICKING->PRODUCT_SUCCESSFULLY_ADDED": "Artículo añadido",

	// Push dialogs
	"STOREPICKING->PUSH_NOTIFICATION_BUTTON_CLOSE": "Cerrar",
	"STOREPICKING->PUSH_NOTIFICATION_BUTTON_VIEW": "Ver",
	"STOREPICKING->PUSH_NOTIFICATION_BUTTON_EXIT": "Salir",
	"STOREPICKING->PUSH_NOTIFICATION_BUTTON_STAY": "Seguir",

	// In-store home banner
	"HOME->INSTORE_WISHLIST_BUTTON": "Ir a favoritos",
	"HOME->INSTORE_EXIT": "Salir de la tienda",
	"HOME->INSTORE_WISHLIST_PRODUCTS_QUANTITY": ({ quantity }) =>
		html`Tienes <b>${number(quantity)} ${plural(quantity, "artículo", "artículos")}</b> en favoritos que ${plural(quantity, "está disponible", "están disponibles")} en esta tienda`,
	"HOME->INSTORE_WISHLIST_WELCOME": ({ store }) =>
		html`¡Bienvenido a la tienda ${store}!`,
};
