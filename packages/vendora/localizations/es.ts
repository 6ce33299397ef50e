/*
 * Builds the Spanish message table: one flat object whose keys join a screen or feature name to a
 * message name with "->". Most values are fixed strings; where the text depends on runtime data,
 * the value is an arrow function that receives one object of named parameters and returns the
 * finished sentence. Entries that carry markup or embed caller-supplied pieces, such as a button
 * inside the terms sentence, go through the html tag instead of a plain template. The English
 * table is imported only as a type, so it shapes this object at compile time and adds no runtime
 * dependency.
 */
import { html } from "paneworks";
import { spanish, type Translation, ungrouped } from "phrasebook";
import type { en } from "./en";

/**
 * Both helpers are pulled off spanish once and called bare, so they run without spanish as their
 * receiver. The calls below pass plural the count first, then the singular wording, then the
 * plural one, while number only produces the printed count: a length goes through both in "Tienes
 * … artículos en favoritos". The point entries differ: they print the amount as received and give
 * plural the result of ungrouped. In ORDERS->REQUEST_RETURN,
 * ORDERS->REQUEST_RETURN_AND_EXCHANGEABLE and PHOTO_UPLOADER->PHOTO a parameter called number
 * shadows this helper, so inside them the name means the caller's value and cannot be used for
 * formatting.
 */
const { number, plural } = spanish;

/**
 * Shared by USERS->DATA_TREATMENT_DESCRIPTION and USER_PRIVACY->DESCRIPTION, so an edit here
 * changes both messages together. The sign-up consent text under
 * SIGNUP->DATA_TREATMENT_DESCRIPTION is a separate function that takes a brand and is not
 * affected. It must stay above es: the object literal reads it as the module loads, and a const
 * read before its declaration throws a ReferenceError.
 */
const dataTreatmentDescription =
	"Te recordamos que recopilamos tus datos personales para ofrecerte un servicio mejor y, sobre todo, más cercano a tus preferencias y hábitos de compra, y para mantenerte al día de nuevas ofertas, avances de temporada y servicios exclusivos. Puedes modificar los ajustes que aparecen a continuación o retirar tu consentimiento para la elaboración de perfiles en cualquier momento.";

/**
 * Keys are lookup identifiers, so keep their exact spelling, CONTATCTUS included, in step with en;
 * only values are translated. Some values are fragments that need a companion entry, as "He leído
 * la" does "política de privacidad", so check article and gender in both. Branches to preserve: a
 * size of "none" reads "La talla seleccionada", while "38" reads "La talla 38"; an empty order
 * code gives "tu pedido, pero", while "A7" gives "tu pedido A7, pero". The fidelity coupon text
 * appends ",00" itself, so value must be whole: 10 prints "10,00", and the points part is dropped
 * when points is 0.
 */
export const es: Translation<typeof en> = {
	// General, settings and contact
	"BACK_BUTTON->CLOSE_MESSAGE": "Pulsa de nuevo para salir",

	"CDV_PLUGIN_CAMERA->CAMERA_CANCELLED": "",
	"CDV_PLUGIN_CAMERA->NO_IMAGE_SELECTED": "",
	"CDV_PLUGIN_CAMERA->SELECTION_CANCELLED": "",

	"CDV_PLUGIN_GEO->SERVICES_DISABLED": "",

	"COMPANY_AND_LEGAL_AREA->ABOUTUS": "Quiénes somos",
	"COMPANY_AND_LEGAL_AREA->COMPANY_AND_LEGAL_AREA_TITLE":
		"Empresa y Área Legal",
	"COMPANY_AND_LEGAL_AREA->JOIN_US": "Trabaja con nosotros",
	"COMPANY_AND_LEGAL_AREA->LEGAL_NOTES": "Aviso legal",
	"COMPANY_AND_LEGAL_AREA->PRIVACY_POLICY": "Política de privacidad",
	"COMPANY_AND_LEGAL_AREA->TERMS_AND_CONDITIONS": "Condiciones de venta",

	"CONTACTUS->BUTTON_SUBMIT": "Enviar mensaje",
	"CONTACTUS->EMAIL": "Correo electrónico*",
	"CONTACTUS->ERROR_EMAIL_INVALID": "Introduce un correo electrónico válido",
	"CONTACTUS->ERROR_EMAIL_MANDATORY": "Rellena los campos obligatorios",
	"CONTACTUS->ERROR_MESSAGE_MANDATORY": "Rellena los campos obligatorios",
	"CONTACTUS->ERROR_SUBJECT_MANDATORY": "Rellena los campos obligatorios",
	"CONTACTUS->FIRSTNAME_MANDATORY": "Rellena los campos obligatorios",
	"CONTACTUS->FIRST_NAME": "Nombre*",
	"CONTACTUS->FLAG_PRIVACY_MANDATORY": "Campo obligatorio",
	"CONTACTUS->INFO_RETURNS_AND_REFUNDS":
		"Si quieres hacer una devolución, indícanos el número de pedido, los artículos que deseas devolver y el motivo de la devolución.",
	"CONTACTUS->LASTNAME_MANDATORY": "Rellena los campos obligatorios",
	"CONTACTUS->LAST_NAME": "Apellidos*",
	"CONTACTUS->MESSAGE": "Escribe aquí tu mensaje*",
	"CONTACTUS->MESSAGE_SUCCESS": "Gracias por ponerte en contacto con nosotros",
	"CONTACTUS->ORDER_NUMBER": "Número de pedido",
	"CONTACTUS->PRIVACY": "He leído la",
	"CONTACTUS->PRIVACY_POLICY_BUTTON": "política de privacidad",
	"CONTACTUS->SUBJECT": "Elige el motivo de contacto",
	"CONTACTUS->TITLE": "Contacta con nosotros",

	"CONTATCTUS->CALL_TEXT":
		"Nuestro Servicio de Atención al Cliente está disponible de lunes a viernes, de 9:00 a 18:00 (hora peninsular). Para chatear con nosotros, pulsa el icono CUSTOMER SERVICE & LIVE CHAT en www.calvory.example.",
	"CONTATCTUS->CALL_TITLE": "Chatea con nosotros",
	"CONTATCTUS->WRITE_TITLE": "Escríbenos",

	"COUNTRIES->AT": "Austria",
	"COUNTRIES->BE": "Bélgica",
	"COUNTRIES->BG": "Bulgaria",
	"COUNTRIES->HR": "Croacia",
	"COUNTRIES->CY": "Chipre",
	"COUNTRIES->CZ": "República Checa",
	"COUNTRIES->DK": "Dinamarca",
	"COUNTRIES->EE": "Estonia",
	"COUNTRIES->FI": "Finlandia",
	"COUNTRIES->FR": "Francia",
	"COUNTRIES->DE": "Alemania",
	"COUNTRIES->GR": "Grecia",
	"COUNTRIES->HU": "Hungría",
	"COUNTRIES->IE": "Irlanda",
	"COUNTRIES->IT": "Italia",
	"COUNTRIES->JP": "Japón",
	"COUNTRIES->KR": "Corea del Sur",
	"COUNTRIES->LV": "Letonia",
	"COUNTRIES->LT": "Lituania",
	"COUNTRIES->LU": "Luxemburgo",
	"COUNTRIES->MT": "Malta",
	"COUNTRIES->NL": "Países Bajos",
	"COUNTRIES->PL": "Polonia",
	"COUNTRIES->PT": "Portugal",
	"COUNTRIES->RO": "Rumanía",
	"COUNTRIES->SK": "Eslovaquia",
	"COUNTRIES->SI": "Eslovenia",
	"COUNTRIES->ES": "España",
	"COUNTRIES->SE": "Suecia",
	"COUNTRIES->GB": "Reino Unido",
	"COUNTRIES->US": "Estados Unidos",

	"DEVELOPERS_MENU_PAGE->MARKETING_CLOUD_INFO": "",
	"DEVELOPERS_MENU_PAGE->PAGE_TITLE": "",

	"ERRORS->INTERNET_DISCONNECTED": "No tienes conexión a internet",
	"ERRORS->STORAGE_FULL":
		"La memoria del teléfono está llena. Libera espacio e inténtalo de nuevo.",
	"ERRORS->UNKNONWN_ERROR": "Algo ha fallado. Inténtalo de nuevo.",

	"IN_APP_BROWSER->CLOSE_BUTTON": "Cerrar",

	"IN_APP_NOTIFICATION->BUTTON_CLOSE": "Cerrar",
	"IN_APP_NOTIFICATION->BUTTON_CLOSE_AND_OPEN_URL": "Abrir",

	"LANGUAGES->DE": "Deutsch",
	"LANGUAGES->EN": "English",
	"LANGUAGES->ES": "Español",
	"LANGUAGES->FR": "Français",
	"LANGUAGES->IT": "Italiano",
	"LANGUAGES->JA": "日本の",
	"LANGUAGES->KO": "한국의",
	"LANGUAGES->RU": "Pусский",

	"LOADING_SCREEN->LABEL": "Un momento",

	"LOCAL_CACHE_COLLECTION->ENCODING_ERROR": "Error de codificación",
	"LOCAL_CACHE_COLLECTION->FILE_NOT_FOUND": "Archivo no encontrado",
	"LOCAL_CACHE_COLLECTION->INSUFFICIENT_DISK_SPACE": "Insufficient disk space",
	"LOCAL_CACHE_COLLECTION->INVALID_MODIFICATION_ERROR":
		"Invalid modification error",
	"LOCAL_CACHE_COLLECTION->INVALID_STATE_ERROR": "Invalid state error",
	"LOCAL_CACHE_COLLECTION->SECURITY_ERROR": "Security error",

	"MENU->LOGOUT_CONFIRM_CANCEL": "Cancelar",
	"MENU->LOGOUT_CONFIRM_MESSAGE": "¿Seguro que quieres salir?",
	"MENU->LOGOUT_CONFIRM_OK": "Salir",
	"MENU->LOGOUT_CONFIRM_TITLE": "Vas a salir de tu cuenta",

	"MESSAGE_UPGRADE->BUTTON": "Actualizar ahora",
	"MESSAGE_UPGRADE->TEXT":
		"Actualiza ya la app de Calvory para descubrir todas las mejoras y seguir navegando por nuestra tienda.",

	"NAVIGATION_BAR->BACK": "Atrás",
	"NAVIGATION_BAR->CLOSE": "Cerrar",
	"NAVIGATION_BAR->MENU": "Menú",
	"TOOLTIP->NAME": "Consejo",

	"SERVER_ERROR->ABORT": "",
	"SERVER_ERROR->BAD_CREDENTIALS":
		"Comprueba tu correo electrónico y tu contraseña",
	"SERVER_ERROR->BUTTON": "Reintentar",
	"SERVER_ERROR->FACEBOOK_AUTH_FAILED": "",
	"SERVER_ERROR->INSUFFICIENT_STOCK_ERROR": "El artículo ya no está disponible",
	"SERVER_ERROR->INTERNAL_ERROR": "Error interno",
	"SERVER_ERROR->TEXT":
		"Hemos detectado un problema de conexión. Inténtalo de nuevo más tarde.",
	"SERVER_ERROR->TIMEOUT":
		"No podemos conectarnos. Comprueba la conexión e inténtalo de nuevo.",
	"SERVER_ERROR->UNKNOWN_ERROR":
		"Se ha producido un error inesperado. Inténtalo de nuevo.",

	"SETTINGS->ANDROID_FINGERPRINT_ERROR":
		"La huella digital no está disponible o no está configurada en este dispositivo",
	"SETTINGS->ANDROID_FINGERPRINT_INFO":
		"Activa la huella digital para comprar con total seguridad.",
	"SETTINGS->ANDROID_FINGERPRINT_LABEL": "Huella digital",
	"SETTINGS->COUNTRY": "País",
	"SETTINGS->GEOFENCE_INFO":
		"Activa esta función para que la app reconozca automáticamente cuándo entras en la tienda.",
	"SETTINGS->GEOFENCE_LABEL": "Reconocimiento en tienda",
	"SETTINGS->GEOLOCATION_INFO":
		"Activa la ubicación para disfrutar de una app más interactiva.",
	"SETTINGS->GEOLOCATION_LABEL": "Ubicación",
	"SETTINGS->IOS_FINGERPRINT_ERROR":
		"Touch ID no está disponible o no está configurado en este dispositivo",
	"SETTINGS->IOS_FINGERPRINT_INFO":
		"Activa Touch ID para comprar con total seguridad con tu huella digital.",
	"SETTINGS->IOS_FINGERPRINT_LABEL": "Touch ID",
	"SETTINGS->LANGUAGE": "Idioma",
	"SETTINGS->NOTIFICATION_INFO":
		"Activa esta función para recibir ofertas e información sobre el estado de tu pedido.",
	"SETTINGS->NOTIFICATION_LABEL": "Notificaciones",
	"SETTINGS->OPEN_NATIVE_SETTINGS":
		"Comprueba en los ajustes del teléfono que esta función esté activada.",
	"SETTINGS->TITLE": "Ajustes",

	"SETTINGS_PAGE->ASK_DISABLE_UAT": "Salir del entorno UAT",
	"SETTINGS_PAGE->ASK_ENABLE_UAT": "Activar el entorno UAT",
	"SETTINGS_PAGE->ASK_OPEN_DEVELOPERS_MENU": "",
	"SETTINGS_PAGE->ATTENTION": "Atención",
	"SETTINGS_PAGE->BUTTON_UAT_CANCEL": "Cancelar",
	"SETTINGS_PAGE->BUTTON_UAT_CONFIRM": "Confirmar",
	"SETTINGS_PAGE->VERSION": "versión",

	// Products
	"MINI_PRODUCT->ADD_TO_PICKLIST_BUTTON": "Añadir a la solicitud",
	"MINI_PRODUCT->ADD_TO_WISHLIST_BUTTON": "Guardar en favoritos",
	"MINI_PRODUCT->COLORS_LABEL": "Colores disponibles",
	"MINI_PRODUCT->COLOUR": "Color",
	"MINI_PRODUCT->EXCHANGE_BUTTON_NEXT": "Confirmar cambio",
	"MINI_PRODUCT->OPEN_PRODUCT_PAGE": "Ver todos los detalles del artículo",
	"MINI_PRODUCT->SIZE": "Talla",
	"MINI_PRODUCT->SIZES_LABEL": "Tallas disponibles",
	"MINI_PRODUCT->TITLE": "Escanear",

	"NOTIFICATION_ADD_TO_CART->MESSAGE": "El artículo está en tu cesta",

	"NOTIFICATION_ADD_TO_WISHLIST->MESSAGE": "El artículo está en tus favoritos",

	"PRODUCT->SKU_NOT_FOUND": "No hemos encontrado el artículo",

	"PRODUCTS->ADD_TO_CART_BUTTON_IN_STORE_LABEL": "Comprar online",
	"PRODUCTS->ADD_TO_CART_BUTTON_ONLINE_LABEL": "Añadir a la cesta",
	"PRODUCTS->ADD_TO_PICKLIST_BUTTON": "Añadir a la solicitud",
	"PRODUCTS->ADD_TO_WISHLIST_BUTTON": "Guardar en favoritos",
	"PRODUCTS->AVAILABLE_COLORS_DESCRIPTION":
		"En tu talla, el artículo está disponible en estos colores",
	"PRODUCTS->BEST_SELLER": "Más vendido",
	"PRODUCTS->BUTTONS_HEADER": "O bien",
	"PRODUCTS->CANNOT_FETCH_PRODUCT":
		"No hemos podido cargar el artículo. Inténtalo de nuevo.",
	"PRODUCTS->CHECK_SIZE_AVAILABILITY_IN_STORE":
		"Selecciona una talla para saber si está disponible en tienda",
	"PRODUCTS->FIND_STORE_BUTTON": "Buscar la tienda más cercana",
	"PRODUCTS->FIT_FITTED": "Ajustado",
	"PRODUCTS->FIT_SOFT_LOOSE": "Holgado",
	"PRODUCTS->FIT_STRAIGHT": "Normal",
	"PRODUCTS->LOOKBOOK": "Lookbook",
	"PRODUCTS->NEW_ARRIVALS": "Novedad",
	"PRODUCTS->NOTIFY_PRODUCT_AVAILABILITY_BUTTON":
		"Avísame cuando esté disponible",
	"PRODUCTS->PRODUCT_CODE_LABEL": "Referencia:",
	"PRODUCTS->PRODUCT_COMPOSITION_LABEL": "Composición y cuidados",
	"PRODUCTS->PRODUCT_FIT_LABEL": "Corte",
	"PRODUCTS->PRODUCT_FOOD_CARE_LABEL": "Consejos de conservación",
	"PRODUCTS->PRODUCT_HELP_BUTTON_LABEL": "Contacta con nosotros",
	"PRODUCTS->PRODUCT_HELP_BUTTON_LABEL_WHATSAPP": "WhatsApp",
	"PRODUCTS->PRODUCT_HELP_BUTTON_MESSAGE_WHATSAPP": ({ productUrl }) =>
		`Hola, necesito información sobre el artículo ${productUrl}. ¿Podéis ayudarme? Gracias.`,
	"PRODUCTS->PRODUCT_HELP_BUTTON_TAIL_TEXT": "para más información",
	"PRODUCTS->PRODUCT_HELP_BUTTON_TAIL_TEXT_WHATSAPP":
		"Si tienes dudas sobre el artículo, escríbenos por",
	"PRODUCTS->PRODUCT_MODEL_FITTING_LABEL": "Talla y corte",
	"PRODUCTS->PRODUCT_NAME_LABEL": "Artículo:",
	"PRODUCTS->PRODUCT_NOT_AVAILABLE":
		"Lo sentimos, el artículo ya no está disponible.",
	"PRODUCTS->PRODUCT_NOT_AVAILABLE_ONLINE":
		"Este artículo no está a la venta online",
	"PRODUCTS->PRODUCT_NOT_FOUND": "No hemos encontrado el artículo",
	"PRODUCTS->PRODUCT_SELECTED_COLOR_LABEL": "Color:",
	"PRODUCTS->PRODUCT_SELECTED_DETAILS_HEADER":
		"Detalles del artículo seleccionado",
	"PRODUCTS->PRODUCT_SELECTED_SIZE_LABEL": "Talla:",
	"PRODUCTS->PRODUCT_SELECTOR_COLOR_LABEL": "Color:",
	"PRODUCTS->PRODUCT_SELECTOR_SIZE_GUIDE_LABEL": "Guía de tallas",
	"PRODUCTS->PRODUCT_SELECTOR_SIZE_LABEL": "Talla:",
	"PRODUCTS->SALES": ({ discount }) => `Rebajas ${discount}`,
	"PRODUCTS->SELECT_SIZE_CART_BUTTON_ONLINE_LABEL": "Seleccionar talla",
	"PRODUCTS->SIMILAR_PRODUCT_LABEL": "También te puede gustar",
	"PRODUCTS->SIZE": "talla",
	"PRODUCTS->SIZE_AVAILABLE_FOR_PICKING_IN_STORE_NOTES":
		"Te avisaremos cuando el artículo esté listo para recoger",
	"PRODUCTS->SIZE_AVAILABLE_FOR_PICKING_IN_STORE_STATUS":
		"Tenemos esta talla en el almacén. Pídela y recógela en el Punto de Solicitud de Tallas.",
	"PRODUCTS->SIZE_AVAILABLE_IN_STORE_NOTES":
		"Si necesitas ayuda, pregunta al personal de la tienda.",
	"PRODUCTS->SIZE_AVAILABLE_IN_STORE_STATUS":
		"Encontrarás esta talla en la tienda.",
	"PRODUCTS->SIZE_AVAILABLE_IN_STORE_STATUS_2": ({ size }) =>
		`La talla ${size === "none" ? "seleccionada" : size} ya está disponible en tienda`,
	"PRODUCTS->SIZE_GUIDE_CLIENT_SERVICE_BUTTON":
		"Servicio de Atención al Cliente",
	"PRODUCTS->SIZE_GUIDE_CLIENT_SERVICE_BUTTON_EXT": "siempre que lo necesites.",
	"PRODUCTS->SIZE_GUIDE_DESCRIPTION":
		"La tabla muestra la equivalencia orientativa entre las tallas que aparecen en las etiquetas de las prendas de Calvory y las tallas de otros países. Si quieres saber más sobre las tallas de nuestros artículos, consulta nuestro",
	"PRODUCTS->SIZE_GUIDE_FIRST_ACCORDION_SUBTITLE":
		"Incluye vestidos, prendas de punto, tops, camisas, pantalones y faldas.",
	"PRODUCTS->SIZE_NOT_AVAILABLE_FOR_COLOR": ({ size }) =>
		`La talla ${size} no está disponible en el color seleccionado`,
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE": ({ size }) =>
		`La talla ${size === "none" ? "seleccionada" : size} no está actualmente disponible en esta tienda`,
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_NOTES":
		"Esta talla no está disponible en tienda. Pregunta al personal cómo comprar el artículo.",
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_STATUS":
		"La talla seleccionada no está disponible en esta tienda.",
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_STATUS_2": "",
	"PRODUCTS->SIZE_NOT_AVAILABLE_ONLINE": ({ size }) =>
		`La talla ${size === "none" ? "seleccionada" : size} no está actualmente disponible online`,
	"PRODUCTS->SIZE_NOT_AVAILABLE_ONLINE_2": "No disponible online",
	"PRODUCTS->SPECIAL_PRICE": "Precio especial",
	"PRODUCTS->STOCK_NOTIFICATION_CONTINUE_SHOPPING_BUTTON": "Seguir comprando",
	"PRODUCTS->STOCK_NOTIFICATION_DESCRIPTION_AUTHENTICATED": ({ email }) =>
		`Te enviaremos un correo electrónico cuando el artículo vuelva a estar disponible a: ${email}`,
	"PRODUCTS->STOCK_NOTIFICATION_DESCRIPTION_GUEST":
		"Déjanos tu correo electrónico y te avisaremos en cuanto el artículo vuelva a estar disponible",
	"PRODUCTS->STOCK_NOTIFICATION_EMAIL": "Correo electrónico",
	"PRODUCTS->STOCK_NOTIFICATION_EMAIL_SUBSCRIPTION_BUTTON": "Enviar",
	"PRODUCTS->STOCK_NOTIFICATION_SUBTITLE":
		"Lo sentimos, este artículo ya no está disponible en tu talla.",
	"PRODUCTS->STOCK_NOTIFICATION_SUCCESS":
		"Te escribiremos cuando el artículo vuelva a estar disponible",
	"PRODUCTS->STOCK_NOTIFICATION_TITLE": "Talla no disponible",
	"PRODUCTS->STRUCK_PRICE_BEFORE": "antes",
	"PRODUCTS->STRUCK_PRICE_NOW": "ahora",

	"PRODUCT_EXCHANGE->LEAD": "Elige otra talla u otro color",
	"PRODUCT_EXCHANGE->TITLE": "Cambio",

	"SHARE->LABEL": "Compartir",
	"SHARE->LINK_COPIED": "¡Enlace copiado!",

	"SHARE_ACTION->MESSAGE": ({ name, price, description }) =>
		`${name} - ${price} (precio italiano). ${description}. ¡Entrega rápida, devoluciones online y en tienda!`,
	"SHARE_ACTION->SUBJECT": ({ name }) => `${name} - Calvory`,

	// Cart
	"CART->COUPON_ADDED_NOTIFICATION": ({ coupon }) =>
		`Código promocional ${coupon} aplicado`,
	"CART->COUPON_NOTIFICATION_DESCRIPTION": "Hemos actualizado tu cesta",
	"CART->COUPON_REMOVED_NOTIFICATION": "Código promocional eliminado",
	"CART->DELETE_PRODUCT_BUTTON": "Eliminar artículo",
	"CART->EMPTY_CART": "Tu cesta está vacía",
	"CART->ERROR_REMOVE_ENTRY":
		"No hemos podido eliminar el artículo. Inténtalo de nuevo.",
	"CART->FIDELITY_ADDED_NOTIFICATION": "Cupón de Descuento aplicado",
	"CART->FIDELITY_ADDED_NOTIFICATION_DESCRIPTION": ({
		currency,
		value,
		points,
	}) =>
		`Estás utilizando un cupón de descuento de ${currency} ${value},00 ${points === 0 ? "" : `- ${points} puntos`}`,
	"CART->FIDELITY_REMOVED_NOTIFICATION": "Cupón de Descuento eliminado",
	"CART->FIDELITY_REMOVED_NOTIFICATION_DESCRIPTION":
		"Hemos actualizado tu cesta",
	"CART->GUEST_SIGN_IN_BUTTON": "Continuar sin registrarte",
	"CART->MERGE_SUCCESS":
		"¡Atención! En tu cesta hay artículos que añadiste con tu cuenta y otros que añadiste sin iniciar sesión.",
	"CART->MIGRATE_SIGIN_ERROR": "Inicia sesión para continuar",
	"CART->MOVE_TO_WISHLIST_BUTTON": "Mover a favoritos",
	"CART->MOVE_TO_WISHLIST_MESSAGE":
		"Lo encontrarás allí y podrás volver a añadirlo a la cesta cuando quieras.",
	"CART->MOVE_TO_WISHLIST_TITLE": "¿Mover el artículo a favoritos?",
	"CART->PRODUCT_ADDED": "Artículo añadido a la cesta",
	"CART->PROMO_ENGINE_TIMEOUT_ERROR":
		"No hemos podido comprobar si hay ofertas aplicables a tu cesta. Inténtalo de nuevo en unos minutos.",
	"CART->REMOVE_PRODUCT_CANCEL": "Cancelar",
	"CART->REMOVE_PRODUCT_MESSAGE":
		"¿Seguro que quieres eliminar el artículo de la cesta?",
	"CART->REMOVE_PRODUCT_OK": "Eliminar",
	"CART->REMOVE_PRODUCT_TITLE": "¿Eliminar el artículo?",
	"CART->SET_STORE_NEW_ADDRESS_INVALID":
		"No hemos podido guardar la dirección. Inténtalo de nuevo más tarde.",
	"CART->TITLE": "Cesta",

	"CART_COUPON->ACTIVATE": "Aplicar",
	"CART_COUPON->ENTER_CODE": "Introduce tu código",
	"CART_COUPON->INFO_ACTIVE_FIDELITY":
		"Si eliminas el código promocional, podrás utilizar el Cupón de Descuento de tu Tarjeta Fidelity y disfrutar de las ofertas activas.",
	"CART_COUPON->INFO_ACTIVE_NO_FIDELITY":
		"Si eliminas el código promocional, podrás disfrutar de las ofertas activas.",
	"CART_COUPON->INFO_INACTIVE_NO_PROMO_FIDELITY_AVAILABLE":
		"Si introduces un código promocional, no podrás utilizar el Cupón de Descuento de tu Tarjeta Fidelity.",
	"CART_COUPON->INFO_INACTIVE_NO_PROMO_FIDELITY_USED":
		"Si introduces un código promocional, se eliminará el Cupón de Descuento de tu Tarjeta Fidelity.",
	"CART_COUPON->INFO_INACTIVE_NO_PROMO_NO_FIDELITY":
		'Introduce tu código promocional y pulsa "Aplicar" para actualizar la cesta.',
	"CART_COUPON->INFO_INACTIVE_PROMO_FIDELITY_AVAILABLE":
		"Si introduces un código promocional, se eliminarán las ofertas aplicadas y no podrás utilizar el Cupón de Descuento de tu Tarjeta Fidelity.",
	"CART_COUPON->INFO_INACTIVE_PROMO_FIDELITY_USED":
		"Si introduces un código promocional, se eliminarán las ofertas aplicadas y el Cupón de Descuento de tu Tarjeta Fidelity.",
	"CART_COUPON->INFO_INACTIVE_PROMO_NO_FIDELITY":
		"Si introduces un código promocional, se eliminarán las ofertas aplicadas.",
	"CART_COUPON->REMOVE": "Eliminar código",
	"CART_COUPON->TITLE": "¿Tienes un código promocional?",
	"CART_COUPON->TITLE_ACTIVE": "Código promocional",

	"CART_DELIVERY->TITLE": "Opciones de envío",

	"CART_EMPTY->BUTTON": "Seguir comprando",
	"CART_EMPTY->CUSTOMER_SERVICE_HELP": "¿Necesitas ayuda?",
	"CART_EMPTY->CUSTOMER_SERVICE_TEXT": "Contacta con Atención al Cliente",
	"CART_EMPTY->TEXT": "Todavía no has añadido ningún artículo a la cesta",
	"CART_EMPTY->TITLE": "Tu cesta está vacía",

	"CART_GIFT_CARD->MESSAGE":
		"El saldo de tu Tarjeta Regalo no es suficiente para completar el pedido. Puedes pagar el resto con otro de los métodos de pago que acepta Calvory o añadir otra Tarjeta Regalo.",
	"CART_GIFT_CARD->REMOVE": "Eliminar Tarjeta Regalo",
	"CART_GIFT_CARD->REMOVE_CANCEL": "Cancelar",
	"CART_GIFT_CARD->REMOVE_MESSAGE":
		"¿Seguro que quieres eliminar la Tarjeta Regalo?",
	"CART_GIFT_CARD->REMOVE_OK": "Eliminar",
	"CART_GIFT_CARD->REMOVE_TITLE": "¿Eliminar la Tarjeta Regalo?",
	"CART_GIFT_CARD->TITLE": "Tarjetas Regalo utilizadas",

	"CART_HEADER->AUTHENTICATION_DESCRIPTION":
		"Así podrás consultar todas tus compras",
	"CART_HEADER->AUTHENTICATION_TITLE": "Regístrate o inicia sesión",
	"CART_HEADER->PROMOTIONS_TITLE": ({ amount }) =>
		`¡${plural(amount, "Hay una oferta", `Hay ${amount} ofertas`)} para ti!`,
	"CART_HEADER->TITLE": "Artículos en la cesta",

	"CART_ITEM->ADD_TO_WISHLIST": "Guardar en favoritos",
	"CART_ITEM->COLOUR": "Color",
	"CART_ITEM->EMAIL": "Correo electrónico",
	"CART_ITEM->FIDELITY_POINTS_EARNED": "puntos obtenidos",
	"CART_ITEM->FROM": "De",
	"CART_ITEM->HEADER_TITLE_PROMO_DISCOUNTS": "Detalle del precio",
	"CART_ITEM->LOOKBOOK_LABEL": "Lookbook",
	"CART_ITEM->NEW_ARRIVAL_LABEL": "Novedad",
	"CART_ITEM->OUT_OF_STOCK": "Agotado",
	"CART_ITEM->PROMOTIONAL_CODE": "Código promocional",
	"CART_ITEM->QUANTITY": "Cantidad",
	"CART_ITEM->REMOVE_FROM_CART": "Eliminar",
	"CART_ITEM->SALE_PRICE_LABEL": ({ discount }) => `Rebajas ${discount}`,
	"CART_ITEM->SIZE": "Talla",
	"CART_ITEM->SPECIAL_PRICE_LABEL": "Precio especial",
	"CART_ITEM->TITLE_FIDELITY_POINTS_LABEL": "puntos",
	"CART_ITEM->TITLE_FIDELITY_POINTS_LABEL_WITH_POINTS": ({
		fidelitySpentPoints,
	}) => fidelitySpentPoints,
	"CART_ITEM->TITLE_FIDELITY_POINTS_ND": "Actualizando",
	"CART_ITEM->TITLE_FIDELITY_POINTS_SPEND": "Puntos utilizados:",
	"CART_ITEM->TITLE_FIDELITY_POINTS_SPEND_VALUE": "Cupón de Descuento",
	"CART_ITEM->TO": "Para",

	"CART_SUMMARY->COUPON_DISCOUNTS": "Código promocional",
	"CART_SUMMARY->DELIVERY_COST": "Envío",
	"CART_SUMMARY->FIDELITY_DISCOUNT": "Cupón de Descuento",
	"CART_SUMMARY->FREE_DELIVERY": "Gratis",
	"CART_SUMMARY->GIFT_CARD": "Tarjeta Regalo",
	"CART_SUMMARY->LOGIN": "Tramitar pedido",
	"CART_SUMMARY->NEXT": "Siguiente",
	"CART_SUMMARY->PAYMENT_INFO": "Método de pago",
	"CART_SUMMARY->PAYMENT_INFO_CREDIT_CARD": "Tarjeta de crédito",
	"CART_SUMMARY->PAYMENT_INFO_GIFT_CARD": "Tarjeta Regalo",
	"CART_SUMMARY->PAYMENT_INFO_PAYPAL": "PayPal",
	"CART_SUMMARY->PROCEED_WITH_CHECKOUT": "Tramitar pedido",
	"CART_SUMMARY->REMAINING_TO_PAY": "Importe pendiente",
	"CART_SUMMARY->RESERVE": "Reservar",
	"CART_SUMMARY->SUBTOTAL": "Subtotal",
	"CART_SUMMARY->SUBTOTAL_WITH_TOTAL_PRODUCT": ({ total }) =>
		`Subtotal (${total} artículos)`,
	"CART_SUMMARY->TITLE_THANKYOU": "Resumen del pedido",
	"CART_SUMMARY->TOTAL": "Total",

	// Checkout and payment
	"CHECKOUT->BRAINTREE_COMPLETE_PAYMENT_DESCRIPTION":
		"Completa tu compra con PayPal:",
	"CHECKOUT->BRAINTREE_ERROR":
		"Se ha producido un error en el pago. Inténtalo de nuevo.",
	"CHECKOUT->BROWSER_OPT_CLOSE_BUTTON_CAPTIONS": "Cancelar",
	"CHECKOUT->CREDIT_CART_FAILURE":
		"No hemos podido completar tu pedido porque se ha producido un error en el pago.",
	"CHECKOUT->CYBERSOURCE_ERROR_FORBIDDEN":
		"Se ha producido un error al verificar la tarjeta de crédito. Inténtalo de nuevo.",
	"CHECKOUT->DELIVERY_CHANGED":
		"La entrega de tu pedido ha cambiado. Compruébala antes de pagar.",
	"CHECKOUT->EMPTY_CART":
		"Tu cesta está vacía: añade algún artículo para tramitar el pedido",
	"CHECKOUT->GIFT_CARD_AMOUNT_NOT_ENOUGH":
		"El saldo de la Tarjeta Regalo no cubre el importe total de tu pedido. Selecciona otro método de pago para pagar el resto.",
	"CHECKOUT->GOODS_CHANGED":
		"Los artículos de tu cesta han cambiado. Compruébalos antes de pagar.",
	"CHECKOUT->IN_APP_BROWSER_EXIT_PAYMENT": "Pago cancelado",
	"CHECKOUT->ORDER_TAKEN_CUSTOMER": ({ code }: { code: string }) =>
		`Hemos recibido tu pedido${code && ` ${code}`}, pero ahora no podemos mostrarlo. Lo encontrarás en tu cuenta, entre tus pedidos, y en tu correo.`,
	"CHECKOUT->ORDER_TAKEN_GUEST": ({ code }: { code: string }) =>
		`Hemos recibido tu pedido${code && ` ${code}`}, pero ahora no podemos mostrarlo. Lo encontrarás en el correo que te estamos enviando.`,
	"CHECKOUT->PAYMENT_UNCLEAR":
		"Todavía no sabemos si tu pago se ha realizado. Seguimos comprobándolo y te lo diremos aquí: espera un momento antes de volver a pagar.",
	"CHECKOUT->PRICE_CHANGED":
		"El total de tu pedido ha cambiado. Compruébalo y vuelve a confirmar la compra.",
	"CHECKOUT->TITLE": "Compra",

	"CHECKOUT_ANONYMOUS->ADD_BILLING_ADDRESS_TITLE":
		"Introduce tus datos de facturación",
	"CHECKOUT_ANONYMOUS->ADD_SHIPPING_ADDRESS_TITLE": "Introduce tus datos",
	"CHECKOUT_ANONYMOUS->BILLING_TOGGLE_TITLE": "¿Necesitas factura?",
	"CHECKOUT_ANONYMOUS->CONTACT_ADDRESS_TITLE":
		"Introduce tus datos de contacto",
	"CHECKOUT_ANONYMOUS->CONTACT_TITLE": "Datos de contacto",
	"CHECKOUT_ANONYMOUS->SHIPPING_ADDRESS_STORE_TITLE": "Dirección de envío",
	"CHECKOUT_ANONYMOUS->SHIPPING_ADDRESS_TITLE": "Introduce tus datos de envío",
	"CHECKOUT_ANONYMOUS->STORE_NOT_SELECTED":
		"Elige en la cesta la tienda en la que quieres recoger el pedido",
	"CHECKOUT_ANONYMOUS->TITLE": "Envío",
	"CHECKOUT_ANONYMOUS->TOGGLE_BILLING_ADDRESS":
		"La dirección de facturación es distinta de la de envío",

	"CHECKOUT_PAYMENT->NO_PAYMENT_METHOD_SELECTED":
		"Para continuar, selecciona un método de pago",
	"CHECKOUT_PAYMENT->PRIVACY_NOT_CHECKED":
		"Para continuar, confirma que has leído la política de privacidad",
	"CHECKOUT_PAYMENT->SELECT_PAYMENT_METHOD": "Selecciona un método de pago",
	"CHECKOUT_PAYMENT->TERMS_AND_CONDITIONS_NOT_CHECKED":
		"Para continuar, acepta las condiciones de venta",
	"CHECKOUT_PAYMENT->TITLE": "Pago",

	"CHECKOUT_SHIPPING->BILLING_ADDRESS_NOT_SELECTED":
		"Selecciona una dirección de facturación",
	"CHECKOUT_SHIPPING->BILLING_TOGGLE_LABEL": "Quiero recibir la factura",
	"CHECKOUT_SHIPPING->BILLING_TOGGLE_TITLE": "¿Necesitas factura?",
	"CHECKOUT_SHIPPING->CONTACT_INCOMPLETE": "Faltan algunos datos",
	"CHECKOUT_SHIPPING->CONTACT_TITLE": "Datos de contacto",
	"CHECKOUT_SHIPPING->SELECT_BILLING_ADDRESS_TITLE":
		"Selecciona la dirección de facturación",
	"CHECKOUT_SHIPPING->SELECT_CONTACT_ADDRESS_TITLE":
		"Selecciona los datos de contacto",
	"CHECKOUT_SHIPPING->SELECT_SHIPPING_ADDRESS_TITLE":
		"Selecciona la dirección de envío",
	"CHECKOUT_SHIPPING->SHIPPING_ADDRESS_NOT_SELECTED":
		"Selecciona una dirección de envío",
	"CHECKOUT_SHIPPING->SHIPPING_ADDRESS_TITLE": "Dirección de envío",
	"CHECKOUT_SHIPPING->TITLE": "Envío",

	"CHECKOUT_STEPS->CONFIRM": "Confirmación",
	"CHECKOUT_STEPS->CONTACT": "Datos de contacto",
	"CHECKOUT_STEPS->PAYMENT": "Pago",
	"CHECKOUT_STEPS->SHIPPING": "Envío",

	"CHECKOUT_THANK_YOU->BILLING_ADDRESS_TITLE": "Dirección de facturación",
	"CHECKOUT_THANK_YOU->CUSTOMER_SERVICE_TEXT":
		"¿Necesitas ayuda? Contacta con Atención al Cliente",
	"CHECKOUT_THANK_YOU->EMAIL_SENT": "Hemos enviado un correo de confirmación a",
	"CHECKOUT_THANK_YOU->FIDELITY_DETAILS": "Con esta compra has acumulado hasta",
	"CHECKOUT_THANK_YOU->FIDELITY_DISCOVER_BUTTON":
		"Descubre la Tarjeta Fidelity",
	"CHECKOUT_THANK_YOU->FIDELITY_TITLE": "Tarjeta Fidelity",
	"CHECKOUT_THANK_YOU->ORDER_NUMBER": "Pedido núm.",
	"CHECKOUT_THANK_YOU->PROCEED_BUTTON": "Seguir comprando",
	"CHECKOUT_THANK_YOU->PRODUCT_LIST_BUTTON": "Artículos pedidos",
	"CHECKOUT_THANK_YOU->REWARD_POINTS": ({ points }) => `${points} puntos`,
	"CHECKOUT_THANK_YOU->SHIPPING_ADDRESS_TITLE": "Dirección de envío",
	"CHECKOUT_THANK_YOU->TITLE": "Pedido confirmado",

	"CREDIT_CARD->CARD_CVC": "CVV,CVC,CVV2",
	"CREDIT_CARD->CARD_NUMBER": "Número de tarjeta",
	"CREDIT_CARD->CART_FORENAME": "Nombre",
	"CREDIT_CARD->CART_SURNAME": "Apellidos",
	"CREDIT_CARD->EXPIRATION_DATE": "Fecha de caducidad",
	"CREDIT_CARD->INVALID_CARD_NUMBER": "Comprueba el número de la tarjeta",
	"CREDIT_CARD->INVALID_EXPIRATION_DATE":
		"Introduce una fecha de caducidad válida (p. ej., 01-2010)",
	"CREDIT_CARD->MISSING_CARD_HOLDER_FORENAME": "Introduce el nombre",
	"CREDIT_CARD->MISSING_CARD_HOLDER_SURNAME": "Introduce los apellidos",
	"CREDIT_CARD->MISSING_CARD_NUMBER": "Introduce el número de la tarjeta",
	"CREDIT_CARD->MISSING_CARD_NUMBER_NOT_AVAILABLE":
		"La tarjeta de crédito no está habilitada",
	"CREDIT_CARD->MISSING_CVC": "Introduce el código CVV",
	"CREDIT_CARD->MISSING_EXPIRATION_DATE": "Introduce la fecha de caducidad",
	"CREDIT_CARD->PAY_BUTTON": ({ price }) => `Paga ${price}`,
	"CREDIT_CARD->SAVE_BUTTON": "Guardar",
	"CREDIT_CARD->TITLE": "Tarjeta de crédito",

	"FAST_CHECKOUT->CHANGE_CARD": "Cambiar la forma de pago",
	"FAST_CHECKOUT->CVV_ERROR": "ERROR DE CVV",
	"FAST_CHECKOUT->CVV_HELP": "¿Qué es?",
	"FAST_CHECKOUT->CVV_LABEL": "Código de seguridad",
	"FAST_CHECKOUT->CVV_MISSING":
		"Introduce las 3 o 4 cifras del código de seguridad",
	"FAST_CHECKOUT->CVV_REASON":
		"Has elegido una dirección de envío distinta de la asociada a esta tarjeta. Por tu seguridad, introduce el código CVV.",
	"FAST_CHECKOUT->INVOICE_LOST":
		"La dirección para tu factura ya no está entre tus direcciones. Si continúas, no recibirás la factura.",
	"FAST_CHECKOUT->PAYMENT_TITLE": "DATOS DEL PAGO",
	"FAST_CHECKOUT->TITLE": "Compra rápida",

	"PAYMENT_CHECKOUT->GIFTCARDS_RULES_BUTTON": "reglamento de la Tarjeta Regalo",
	"PAYMENT_CHECKOUT->PRIVACY_POLICY": "He leído la",
	"PAYMENT_CHECKOUT->PRIVACY_POLICY_BUTTON": "política de privacidad",
	"PAYMENT_CHECKOUT->TERMS_AND_CONDITIONS": "Acepto las",
	"PAYMENT_CHECKOUT->TERMS_AND_CONDITIONS_BUTTON": "condiciones de venta",
	"PAYMENT_CHECKOUT->TERMS_AND_CONDITIONS_PLUS_GIFTCARD": ({
		termsAndConditionsButton,
		giftCardsRulesButton,
	}) =>
		html`Acepto las ${termsAndConditionsButton} y el ${giftCardsRulesButton}`,

	"PAYMENT_METHOD->CC_TITLE": "Tarjeta de crédito",
	"PAYMENT_METHOD->GIFTCARD_DESCRIPTION":
		"Pagar con una Tarjeta Regalo es muy fácil: te basta con el código que aparece en el reverso o con el que recibiste por correo electrónico si la compraste online.",
	"PAYMENT_METHOD->GIFTCARD_TITLE": "Tarjeta Regalo",
	"PAYMENT_METHOD->GRATIS": "Gratis",
	"PAYMENT_METHOD->PAYPAL_DESCRIPTION": "También puedes pagar en tres plazos.",
	"PAYMENT_METHOD->PAYPAL_TITLE": "PayPal",

	"PAYMENT_SELECTOR->SECURITY_MESSAGE":
		"Garantizamos la máxima seguridad en la protección de tus pagos y de tus datos personales.",
	"PAYMENT_SELECTOR->SECURITY_TITLE": "Compra segura garantizada",

	"USERS_CREDIT_CARDS->ADD_CREDIT_CARD": "Añadir tarjeta de crédito",
	"USERS_CREDIT_CARDS->DELETE_CREDIT_CARD": "Eliminar tarjeta de crédito",
	"USERS_CREDIT_CARDS->DELETE_DIALOG_MESSAGE":
		"¿Quieres eliminar la tarjeta de crédito seleccionada?",
	"USERS_CREDIT_CARDS->DELETE_DIALOG_TITLE": "¿Eliminar la tarjeta?",
	"USERS_CREDIT_CARDS->EXPIRE_DATE": ({ date }) => `Fecha de caducidad ${date}`,
	"USERS_CREDIT_CARDS->FAST_CHECKOUT_ACTIVE": "Activada",
	"USERS_CREDIT_CARDS->FAST_CHECKOUT_DEACTIVE": "Desactivada",
	"USERS_CREDIT_CARDS->HEADER_DESCRIPTION": html`Con la compra rápida haces tu pedido en solo dos clics: añade los artículos a la cesta y confirma los datos.<br>Para utilizarla, necesitas tener guardadas al menos una tarjeta de crédito y una dirección de envío. Puedes cambiar tus tarjetas y direcciones cuando quieras.`,
	"USERS_CREDIT_CARDS->HEADER_TITLE": "Compra rápida",
	"USERS_CREDIT_CARDS->NO_CREDIT_CARDS": "No hay ninguna tarjeta de crédito.",
	"USERS_CREDIT_CARDS->SELECT_FAVORITE_LABEL":
		"Selecciona tu método de pago preferido:",
	"USERS_CREDIT_CARDS->TITLE": "Tarjetas de crédito",

	"USER_PAYMENT_OPTIONS->ACTIVE": "Activada",
	"USER_PAYMENT_OPTIONS->CREDIT_CARD": "Tarjetas de crédito",
	"USER_PAYMENT_OPTIONS->DEACTIVE": "Desactivada",
	"USER_PAYMENT_OPTIONS->PAYPAL": "PayPal",
	"USER_PAYMENT_OPTIONS->PAYPAL_DESCRIPTION":
		"Activa esta opción de PayPal para que tus pagos y reembolsos sean más fáciles y rápidos. Guardaremos un código de identificación seguro vinculado a tu cuenta de PayPal y ya no tendrás que introducir tu contraseña para acceder a la web. Puedes desactivar esta opción cuando quieras.",
	"USER_PAYMENT_OPTIONS->PAYPAL_MANDATORY":
		"Elige si quieres activar la opción de pago con PayPal",
	"USER_PAYMENT_OPTIONS->PAYPAL_TITLE": "PayPal",
	"USER_PAYMENT_OPTIONS->SAVE": "Guardar",
	"USER_PAYMENT_OPTIONS->TITLE": "Opciones de pago",

	"USER_PAYPAL_OPTIONS->TITLE": "PayPal",

	// Sign-in, registration and password
	"LOGIN->EMAIL_INVALID": "Introduce tu correo electrónico",
	"LOGIN->PASSWORD_VALID": "Introduce tu contraseña",

	"PASSWORD->CURRENT_MANDATORY": "Introduce tu contraseña actual",
	"PASSWORD->NEW_MANDATORY": "Introduce la nueva contraseña",
	"PASSWORD->PASSWORD_CONFIRMATION_INVALID": "Las contraseñas no coinciden",
	"PASSWORD->PASSWORD_CONFIRMATION_MANDATORY": "Repite la nueva contraseña",

	"PASSWORD_FORGOTTEN->EMAIL_LABEL": "Correo electrónico",
	"PASSWORD_FORGOTTEN->ERROR_EMAIL_INVALID":
		"Introduce un correo electrónico válido",
	"PASSWORD_FORGOTTEN->HEADER_TEXT":
		"Introduce el correo electrónico con el que te registraste.",
	"PASSWORD_FORGOTTEN->HEADER_TILTE": "¿Has olvidado tu contraseña?",
	"PASSWORD_FORGOTTEN->SUBMIT_BUTTON": "Solicitar nueva contraseña",
	"PASSWORD_FORGOTTEN->SUBMIT_ERROR_MESSAGE": "Comprueba el correo electrónico",
	"PASSWORD_FORGOTTEN->SUCCESS_MESSAGE":
		"¡Gracias! Te hemos enviado un enlace para cambiar tu contraseña.",
	"PASSWORD_FORGOTTEN->TITLE": "Recuperar contraseña",

	"SIGNIN->BUTTON_ACCESS": "Iniciar sesión",
	"SIGNIN->BUTTON_GUEST": "Continuar sin registrarte",
	"SIGNIN->BUTTON_REGISTER": "Registrarse",
	"SIGNIN->EMAIL": "Correo electrónico",
	"SIGNIN->FORGOTTEN-PASSWORD": "¿Has olvidado tu contraseña?",
	"SIGNIN->GUEST_HEADER": "O bien",
	"SIGNIN->PAGE_HEADER": "Iniciar sesión",
	"SIGNIN->PASSWORD": "Contraseña",
	"SIGNIN->SESSION_ENDED": "Tu sesión ha caducado. Inicia sesión de nuevo.",
	"SIGNIN->SIGNUP-HEADER": "¿Aún no tienes cuenta?",
	"SIGNIN->SUBTITLE": "",
	"SIGNIN->TITLE": "Iniciar sesión",

	"SIGNUP->BRAND_QZ": "Calvory",
	"SIGNUP->BRAND_WELCOME": ({ brand }) => `Bienvenido a ${brand}`,
	"SIGNUP->CREATE_ACCOUNT": "Crear cuenta",
	"SIGNUP->DATA_TREATMENT_DESCRIPTION": ({ brand }) =>
		`Autorizo a ${brand} a utilizar mis datos, incluidos los que obtenga en futuras compras y contactos (por ejemplo, cuando participe en eventos, utilice el servicio de atención al cliente o responda a encuestas), directamente o con la ayuda de sociedades vinculadas y/o de colaboradores que actúen siguiendo sus instrucciones, con los siguientes fines:`,
	"SIGNUP->DATA_TREATMENT_NEWSLETTER":
		"b) enviarme las comunicaciones descritas en el punto a) por los mismos canales, sin personalizarlas.",
	"SIGNUP->DATA_TREATMENT_NEWSLETTER_INVALID":
		'Para registrarte, responde "Sí" o "No" a esta solicitud',
	"SIGNUP->DATA_TREATMENT_NO": "No",
	"SIGNUP->DATA_TREATMENT_PROFILING":
		"a) enviarme, por correo postal, correo electrónico, SMS, MMS, teléfono y otros canales digitales, boletines, invitaciones a eventos, encuestas y estudios de mercado, comunicaciones comerciales y publicitarias, promociones, descuentos y novedades sobre otras iniciativas relacionadas con sus productos y servicios que puedan interesarme, según las preferencias que muestren mis compras o mis visitas a sus sitios web;",
	"SIGNUP->DATA_TREATMENT_PROFILING_INVALID":
		'Para registrarte, responde "Sí" o "No" a esta solicitud',
	"SIGNUP->DATA_TREATMENT_YES": "Sí",
	"SIGNUP->DATE_OF_BIRTH": "Fecha de nacimiento",
	"SIGNUP->EMAIL": "Correo electrónico",
	"SIGNUP->EMAIL_CONFIRMATION": "Repite el correo electrónico",
	"SIGNUP->ERROR_EMAIL_INVALID": "Introduce un correo electrónico válido",
	"SIGNUP->ERROR_EMAIL_MANDATORY": "Introduce tu correo electrónico",
	"SIGNUP->ERROR_FIRSTNAME_MANDATORY": "Introduce tu nombre",
	"SIGNUP->ERROR_LASTNAME_MANDATORY": "Introduce tus apellidos",
	"SIGNUP->FIDELITY_ASK_DESCRIPTION":
		"Las Tarjetas Fidelity activadas en tienda antes del 01/01/2018 ya no son válidas. Para empezar a acumular puntos, tienes que crear una tarjeta nueva.",
	"SIGNUP->FIDELITY_ASK_MISMATCH_DESCRIPTION":
		"Comprueba tus datos. Si son correctos, continúa con la verificación introduciendo tu número de teléfono o tu correo electrónico. De lo contrario, continúa sin Tarjeta Fidelity: te asignaremos una nueva cuando completes el registro. Para más información, visita una de nuestras tiendas o contacta con nosotros.",
	"SIGNUP->FIDELITY_ASK_MISMATCH_LABEL": "o",
	"SIGNUP->FIDELITY_ASK_MISMATCH_TITLE":
		"Los datos introducidos no coinciden con los vinculados a ese número de Tarjeta Fidelity.",
	"SIGNUP->FIDELITY_ASK_NO": "No",
	"SIGNUP->FIDELITY_ASK_TITLE": "¿Ya tienes una Tarjeta Fidelity de Calvory?",
	"SIGNUP->FIDELITY_ASK_YES": "Sí",
	"SIGNUP->FIDELITY_CARD": "Número de Tarjeta Fidelity",
	"SIGNUP->FIDELITY_SERIVCE_SUBSCRIPTION":
		"Quiero acumular puntos y conseguir Cupones de Descuento con la Tarjeta Fidelity",
	"SIGNUP->FIDELITY_SERVICE_DESCRIPTION": html``,
	"SIGNUP->FIDELITY_SERVICE_TITLE": "",
	"SIGNUP->FIRST_NAME": "Nombre",
	"SIGNUP->FISCAL_CODE_ALPHANUMERIC":
		"El código fiscal debe contener únicamente letras y números",
	"SIGNUP->FISCAL_CODE_INVALID": "El código fiscal debe tener 16 caracteres",
	"SIGNUP->FISCAL_CODE_MANDATORY":
		"Introduce el código fiscal o el número de IVA",
	"SIGNUP->LAST_NAME": "Apellidos",
	"SIGNUP->LAST_NAME_FIDELITY_ALERT": "",
	"SIGNUP->MOBILE_PHONE": "Teléfono móvil",
	"SIGNUP->MOBILE_PHONE_MANDATORY": "Introduce tu teléfono móvil",
	"SIGNUP->NEWSLETTER": ({ brand }) => `Quiero recibir el catálogo ${brand}`,
	"SIGNUP->NEWSLETTER_COMFORT_SIZE":
		"También quiero recibir el catálogo de tallas grandes",
	"SIGNUP->NEWSLETTER_NORMAL_SIZE":
		"También quiero recibir el catálogo de tallas 34-52",
	"SIGNUP->NEWSLETTER_SMS": "Quiero recibir vuestros SMS",
	"SIGNUP->OPTIONAL_FIELD": "(opcional)",
	"SIGNUP->PAGE_HEADER": "Registrarse",
	"SIGNUP->PAGE_HEADER_DESCRIPTION":
		"Regístrate y descubre las ventajas de tu nueva cuenta: compra más rápido, sigue tus pedidos en tiempo real y solicita devoluciones directamente desde tu perfil.",
	"SIGNUP->PAGE_HEADER_TEXT": "¡Bienvenida!",
	"SIGNUP->PASSWORD": "Contraseña",
	"SIGNUP->PASSWORD_CONFIRMATION": "Repite la contraseña",
	"SIGNUP->PASSWORD_CONFIRMATION_INVALID": "Las contraseñas no coinciden",
	"SIGNUP->PASSWORD_CONFIRMATION_MANDATORY": "Repite la contraseña",
	"SIGNUP->PASSWORD_EMPTY":
		"Introduce una contraseña de al menos 8 caracteres que incluya una mayúscula, una minúscula y un número.",
	"SIGNUP->PASSWORD_NO_DIGIT": "Añade al menos un número a la contraseña.",
	"SIGNUP->PASSWORD_NO_LOWERCASE":
		"Añade al menos una letra minúscula a la contraseña.",
	"SIGNUP->PASSWORD_NO_SPECIAL_CHARS":
		"Para mayor seguridad, añade al menos un carácter especial",
	"SIGNUP->PASSWORD_NO_UPPERCASE":
		"Añade al menos una letra mayúscula a la contraseña.",
	"SIGNUP->PASSWORD_SHORT":
		"Introduce una contraseña de al menos 8 caracteres que incluya una mayúscula, una minúscula y un número.",
	"SIGNUP->PASSWORD_VALID": "La contraseña es segura",
	"SIGNUP->PREVIOUS_ORDERS_DESCRIPTION":
		"¿Hiciste un pedido antes de registrarte? Guárdalo en tu nueva cuenta: podrás ver todos los detalles de la compra y de la devolución.",
	"SIGNUP->PREVIOUS_ORDERS_LABEL": "Número de pedido",
	"SIGNUP->PREVIOUS_ORDERS_TITLE": "",
	"SIGNUP->PRIVACY_POLICY": "He leído la",
	"SIGNUP->PRIVACY_POLICY_BUTTON": "política de privacidad",
	"SIGNUP->PRIVACY_POLICY_INFO": "Información sobre privacidad",
	"SIGNUP->PRIVACY_POLICY_INVALID":
		"Confirma que has leído la política de privacidad",
	"SIGNUP->PROCEED_BUTTON": "Seguir",
	"SIGNUP->SUCCESS_MESSAGE":
		"¡Gracias por registrarte! Recibirás un correo electrónico con un enlace para confirmar tu cuenta.",
	"SIGNUP->TAX_CODE": "Código fiscal",
	"SIGNUP->TAX_CODE_INVALID": "Introduce un código fiscal válido",
	"SIGNUP->TITLE": "Registrarse",
	"SIGNUP->VAT_NUMBER_INVALID": "Introduce un número de IVA válido",

	"USER_CHANGE_PASSWORD->CHECK_NEW_PASSWORD": "Repite la nueva contraseña",
	"USER_CHANGE_PASSWORD->CONFIRM": "Confirmar",
	"USER_CHANGE_PASSWORD->CURRENT_PASSWORD": "Contraseña actual",
	"USER_CHANGE_PASSWORD->NEW_PASSWORD": "Nueva contraseña",
	"USER_CHANGE_PASSWORD->PAGE_HEADER": "Cambiar contraseña",
	"USER_CHANGE_PASSWORD->PASSWORD_EMPTY":
		"La contraseña debe tener al menos 8 caracteres, una mayúscula, una minúscula y un número",
	"USER_CHANGE_PASSWORD->PASSWORD_NO_DIGIT":
		"La contraseña debe tener al menos un número",
	"USER_CHANGE_PASSWORD->PASSWORD_NO_LOWERCASE":
		"La contraseña debe tener al menos una letra minúscula",
	"USER_CHANGE_PASSWORD->PASSWORD_NO_SPECIAL_CHARS":
		"Para mayor seguridad, añade al menos un carácter especial",
	"USER_CHANGE_PASSWORD->PASSWORD_NO_UPPERCASE":
		"La contraseña debe tener al menos una letra mayúscula",
	"USER_CHANGE_PASSWORD->PASSWORD_SHORT":
		"La contraseña debe tener al menos 8 caracteres, una mayúscula, una minúscula y un número",
	"USER_CHANGE_PASSWORD->PASSWORD_VALID": "La contraseña es segura",
	"USER_CHANGE_PASSWORD->TITLE": "Cambiar contraseña",

	// Profile, newsletter, privacy and account deletion
	"DELETEACCOUNT->INFO_DELETION_TIMING":
		"Cuando envíes la solicitud, se cerrará tu sesión de inmediato y recibirás un correo electrónico para confirmarte que la estamos tramitando. Tu cuenta se eliminará definitivamente en un plazo máximo de 6 días laborables desde la fecha de la solicitud. Al terminar el proceso, recibirás un correo electrónico para confirmarte que tu cuenta se ha eliminado.",
	"DELETEACCOUNT->INFO_TEXT": ({
		privacyPreferencesLink,
		newsletterPreferencesLink,
	}) => html`Vas a eliminar tu cuenta y no podrás recuperarla. Con ella se eliminarán también:
<ul>
<li>tu nombre, apellidos, correo electrónico, fecha de nacimiento y números de teléfono guardados;</li>
<li>tus intereses, tu profesión y tus tiendas Calvory favoritas;</li>
<li>tus direcciones de envío, direcciones de facturación y métodos de pago guardados;</li>
<li>tus suscripciones al catálogo de Calvory;</li>
<li>todos los datos personales vinculados a los pedidos realizados con tu cuenta.</li>
</ul>
Si sólo deseas modificar tus ${privacyPreferencesLink} o tus inscripciones al ${newsletterPreferencesLink}, puedes hacerlo en las secciones correspondientes de tu cuenta.`,

	"DELETE_ACCOUNT->BUTTON_SUBMIT": "Enviar solicitud",
	"DELETE_ACCOUNT->EMAIL": "Correo electrónico*",
	"DELETE_ACCOUNT->ERROR_EMAIL_INVALID": "Correo electrónico no válido*",
	"DELETE_ACCOUNT->FIELD_MANDATORY": "Rellena los campos obligatorios",
	"DELETE_ACCOUNT->FIRST_NAME": "Nombre*",
	"DELETE_ACCOUNT->INIT_MESSAGE": "Eliminación de la cuenta:",
	"DELETE_ACCOUNT->LAST_NAME": "Apellidos*",
	"DELETE_ACCOUNT->MESSAGE": "Escribe aquí tu mensaje*",
	"DELETE_ACCOUNT->MESSAGE_SUCCESS": "Hemos recibido tu solicitud",
	"DELETE_ACCOUNT->NEWSLETTER_PREFERENCES_BUTTON": "Catálogo",
	"DELETE_ACCOUNT->PRIVACY": "He leído la",
	"DELETE_ACCOUNT->PRIVACY_POLICY_BUTTON": "política de privacidad",
	"DELETE_ACCOUNT->PRIVACY_PREFERENCES_BUTTON": "Preferencias de privacidad",
	"DELETE_ACCOUNT->SUBJECT": "Eliminación de la cuenta:",
	"DELETE_ACCOUNT->TITLE": "Eliminación de la cuenta:",

	"USER->DATE_INVALID": "Introduce una fecha válida",
	"USER->DISTRICT_MANDATORY": "Indica la provincia",
	"USER->FIRSTNAME_MANDATORY": "Introduce tu nombre",
	"USER->GENDER_INVALID": "Indica el género: mujer u hombre",
	"USER->LASTNAME_MANDATORY": "Introduce tus apellidos",
	"USER->MOBILE_PHONE_MANDATORY": "Introduce tu teléfono móvil",
	"USER->PHONE_MANDATORY": "Introduce tu teléfono",
	"USER->STREET_NAME_MANDATORY": "Introduce tu dirección",
	"USER->STREET_NUMBER_MANDATORY": "Introduce el número de la calle",
	"USER->TOWN_MANDATORY": "Introduce la ciudad",
	"USER->ZIP_CODE_ALPHANUMERIC":
		"El código postal debe contener únicamente letras y números",
	"USER->ZIP_CODE_MANDATORY": "Introduce el código postal",

	"USERS->DATA_TREATMENT_DESCRIPTION": dataTreatmentDescription,
	"USERS->DATA_TREATMENT_MODAL_TITLE": "Preferencias de privacidad",
	"USERS->DATA_TREATMENT_SAVE_BUTTON": "Aplicar",
	"USERS->FIDELITY_DATA_TREATMENT_NEWSLETTER_INVALID":
		"Para solicitar la Tarjeta Fidelity, responde a esta solicitud",
	"USERS->FIDELITY_DATA_TREATMENT_PROFILING_INVALID":
		'Para solicitar la Tarjeta Fidelity, debes responder "Sí" a ambas solicitudes.',
	"USERS->PRIVACY_POLICY": "He leído la",
	"USERS->PRIVACY_POLICY_BUTTON": "política de privacidad",
	"USERS->PRIVACY_POLICY_INVALID":
		"Confirma que has leído la política de privacidad",

	"USER_INTERESTS->TITLE": "Intereses",

	"USER_NEWSLETTER->DESCRIPTION":
		'Recibirás las últimas novedades de nuestros artículos, noticias de nuestras tiendas, invitaciones a eventos especiales y el "look de la semana" de nuestros estilistas.',
	"USER_NEWSLETTER->ERROR_EMAIL_INVALID":
		"Introduce un correo electrónico válido",
	"USER_NEWSLETTER->ERROR_EMAIL_MANDATORY": "Introduce tu correo electrónico",
	"USER_NEWSLETTER->FLAG_PRIVACY_MANDATORY":
		"Para suscribirte al catálogo, confirma que has leído la política de privacidad",
	"USER_NEWSLETTER->NEWSLETTER": "Quiero recibir el catálogo",
	"USER_NEWSLETTER->NEWSLETTER_COMFORT":
		"Quiero recibir el catálogo de tallas grandes",
	"USER_NEWSLETTER->PAGE_HEADER": "Catálogo",
	"USER_NEWSLETTER->PRIVACY_POLICY":
		"Al suscribirte al catálogo, declaras haber leído nuestra",
	"USER_NEWSLETTER->PRIVACY_POLICY_BUTTON": "política de privacidad",
	"USER_NEWSLETTER->SUCCESS_MESSAGE":
		"Hemos actualizado tu suscripción al catálogo",
	"USER_NEWSLETTER->TITLE": "Catálogo",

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
	"USER_PRIVACY->HEADER_HELP": "¿Tienes dudas? Contacta con nosotros",
	"USER_PRIVACY->PRIVACY_POLICY":
		"Al modificar estos ajustes, declaras haber leído la",
	"USER_PRIVACY->PRIVACY_POLICY_BUTTON": "política de privacidad",
	"USER_PRIVACY->SAVE": "Aplicar",
	"USER_PRIVACY->TITLE": "Preferencias de privacidad",

	"USER_PROFILE->BILLING_ADDRESSES_LABEL": "Direcciones de facturación",
	"USER_PROFILE->BILLING_ADDRESSES_TITLE": "Direcciones de facturación",
	"USER_PROFILE->CHANGE_PASSWORD_LABEL": "Cambiar contraseña",
	"USER_PROFILE->DELETE_ACCOUNT": "Eliminar cuenta",
	"USER_PROFILE->EDIT_PROFILE_LABEL": "Mi perfil",
	"USER_PROFILE->EDIT_PROFILE_TITLE": "Mi cuenta",
	"USER_PROFILE->FIDELITY_CARD_LABEL": "Mi Tarjeta Fidelity",
	"USER_PROFILE->MANAGE_PRIVACY_LABEL": "Preferencias de privacidad",
	"USER_PROFILE->NEWSLETTER_INFO_LABEL": "Catálogo",
	"USER_PROFILE->ORDERS_INFO_LABEL": "Mis pedidos",
	"USER_PROFILE->PAYMENT_OPTIONS_LABEL": "Opciones de pago",
	"USER_PROFILE->SHIPPING_ADDRESSES_LABEL": "Direcciones de envío",
	"USER_PROFILE->SHIPPING_ADDRESSES_TITLE": "Direcciones de envío",

	"USER_PROFILE_INFO->BIRTH_DATE": "Fecha de nacimiento",
	"USER_PROFILE_INFO->CELLPHONE": "Teléfono móvil",
	"USER_PROFILE_INFO->EMAIL": "Correo electrónico",
	"USER_PROFILE_INFO->FIRST_NAME": "Nombre",
	"USER_PROFILE_INFO->LAST_NAME": "Apellidos",
	"USER_PROFILE_INFO->OCCUPATION": "Profesión",
	"USER_PROFILE_INFO->OPTIONAL_FIELD": "(opcional)",
	"USER_PROFILE_INFO->PHONE": "Teléfono",
	"USER_PROFILE_INFO->PREFERRED_STORES": "Tus tiendas favoritas",
	"USER_PROFILE_INFO->REMOVE_STORE": ({ store }) => `Quitar ${store}`,
	"USER_PROFILE_INFO->SAVE": "Guardar",
	"USER_PROFILE_INFO->TITLE": "Mi perfil",

	// Addresses
	"ADDRESS->BIRTH_DATE_MANDATORY": "Introduce la fecha de nacimiento",
	"ADDRESS->COMPANY_NAME_MANDATORY":
		"Introduce el nombre completo o la razón social",
	"ADDRESS->COUNTRY_ISO_MANDATORY": "Selecciona el país",
	"ADDRESS->CUSTOMER_BILLING_TYPE_COMPANY": "Empresa",
	"ADDRESS->CUSTOMER_BILLING_TYPE_MANDATORY": "Selecciona el tipo de cliente",
	"ADDRESS->CUSTOMER_BILLING_TYPE_PRIVATE": "Particular",
	"ADDRESS->CUSTOMER_BILLING_TYPE_VATNUMBER": "Profesional con número de IVA",
	"ADDRESS->DISTRICT_MANDATORY": "Indica la provincia",
	"ADDRESS->EMAIL_MANDATORY": "Introduce el correo electrónico",
	"ADDRESS->FIRSTNAME_MANDATORY": "Introduce el nombre",
	"ADDRESS->FISCAL_CODE_ALPHANUMERIC":
		"El código fiscal o número de IVA debe contener únicamente letras y números",
	"ADDRESS->FISCAL_CODE_INVALID":
		"Introduce un código fiscal o un número de IVA válido",
	"ADDRESS->FISCAL_CODE_LENGTH_16": "El código fiscal debe tener 16 caracteres",
	"ADDRESS->FISCAL_CODE_MANDATORY":
		"Introduce el código fiscal o el número de IVA",
	"ADDRESS->GENDER_MANDATORY": "Selecciona el género",
	"ADDRESS->LASTNAME_MANDATORY": "Introduce los apellidos",
	"ADDRESS->PEC_VALIDITY": "Introduce una dirección PEC válida",
	"ADDRESS->PHONE_LENGTH": "El teléfono no puede tener más de 15 cifras",
	"ADDRESS->PHONE_MANDATORY": "Introduce el teléfono",
	"ADDRESS->SDI_MANDATORY": "Introduce el código SDI",
	"ADDRESS->STREET_NAME_MANDATORY": "Introduce la dirección",
	"ADDRESS->TOWN_MANDATORY": "Introduce la ciudad",
	"ADDRESS->VAT_NUMBER_ALPHANUMERIC":
		"El número de IVA debe contener únicamente letras y números",
	"ADDRESS->VAT_NUMBER_INVALID": "Introduce un número de IVA válido",
	"ADDRESS->VAT_NUMBER_LENGTH_11": "El número de IVA debe tener 11 caracteres",
	"ADDRESS->VAT_NUMBER_MANDATORY": "Introduce el número de IVA",
	"ADDRESS->ZIP_CODE_ALPHANUMERIC":
		"El código postal debe contener únicamente letras y números",
	"ADDRESS->ZIP_CODE_MANDATORY": "Introduce el código postal",

	"ADDRESSES->ADDRESS_LABEL": "Nombre de la dirección",
	"ADDRESSES->ADDRESS_LINE_1": "Dirección*",
	"ADDRESSES->ADDRESS_LINE_1_DESCRIPTION": "número, piso y puerta",
	"ADDRESSES->ADDRESS_LINE_2": "Otros datos",
	"ADDRESSES->ADDRESS_LINE_2_DESCRIPTION": "c/o, buzón, empresa",
	"ADDRESSES->ADD_NEW_ADDRESS": "Añadir nueva dirección",
	"ADDRESSES->BIRTH_DATE": "Fecha de nacimiento",
	"ADDRESSES->CHANGE_STORE": "Cambiar tienda",
	"ADDRESSES->CLICK_AND_COLLECT_LABEL": "Recogida en tienda",
	"ADDRESSES->COMPANY_NAME": "Nombre completo o razón social",
	"ADDRESSES->COUNTRY_ISO": "País",
	"ADDRESSES->CUSTOMER_BILLING_TYPE": "Tipo de cliente",
	"ADDRESSES->DELETE_BUTTON": "Eliminar dirección",
	"ADDRESSES->DELETE_DIALOG_CANCEL": "Cancelar",
	"ADDRESSES->DELETE_DIALOG_CONFIRM": "Eliminar",
	"ADDRESSES->DELETE_DIALOG_MESSAGE":
		"¿Seguro que quieres eliminar la dirección seleccionada?",
	"ADDRESSES->DELETE_DIALOG_TITLE": "¿Eliminar la dirección?",
	"ADDRESSES->EDIT_BILLING_ADDRESS_TITLE": "Facturación",
	"ADDRESSES->EDIT_BUTTON": "Modificar dirección",
	"ADDRESSES->EDIT_SHIPPING_ADDRESS_TITLE": "Envío",
	"ADDRESSES->EMAIL": "Correo electrónico",
	"ADDRESSES->FIRST_NAME": "Nombre*",
	"ADDRESSES->FISCAL_CODE": "Código fiscal",
	"ADDRESSES->GENDER": "Género",
	"ADDRESSES->GENDER_FEMALE": "Mujer",
	"ADDRESSES->GENDER_MALE": "Hombre",
	"ADDRESSES->LAST_NAME": "Apellidos*",
	"ADDRESSES->NO_ADDRESSES": "Todavía no has añadido ninguna dirección",
	"ADDRESSES->PEC": "Correo certificado (PEC)",
	"ADDRESSES->PHONE": "Teléfono*",
	"ADDRESSES->POSTAL_CODE": "Código postal*",
	"ADDRESSES->PROVINCE": "Provincia",
	"ADDRESSES->SAVE": "Guardar",
	"ADDRESSES->SDI": "Código SDI",
	"ADDRESSES->SELECT_BUTTON": "Modificar o añadir dirección",
	"ADDRESSES->STATE": "Estado",
	"ADDRESSES->TOWN": "Ciudad*",
	"ADDRESSES->VAT_CODE": "Número de IVA",

	"ADDRESSES_SELECTOR->ADD_NEW_ADDRESS": "Añadir nueva dirección",

	// Orders and returns
	"ORDERS->BILLING_ADDRESS": "Facturación",
	"ORDERS->CANCELLED_PRODUCTS": "Artículos cancelados",
	"ORDERS->CANCEL_REQUEST": "Cancelar solicitud",
	"ORDERS->CLAIM_ORDER": "Buscar un pedido anterior",
	"ORDERS->CLAIM_ORDER_BUTTON": "Recuperar pedido",
	"ORDERS->CLAIM_ORDER_CODE_PLACEHOLDER": "Número de pedido",
	"ORDERS->CLAIM_ORDER_DESCRIPTION":
		"Introduce el número de pedido que te enviamos por correo electrónico y podrás ver los detalles de las compras recientes que hiciste antes de registrarte.",
	"ORDERS->CLAIM_ORDER_SUCCESS_MESSAGE":
		"Hemos vinculado el pedido a tu perfil: podrás consultarlo en breve",
	"ORDERS->CLAIM_ORDER_TITLE": "Busca un pedido anterior",
	"ORDERS->CODE_MANDATORY": "Introduce el número de pedido",
	"ORDERS->CONFIRM_RETURN_REQUEST": ({ products }) =>
		`Confirma la devolución (${number(products)} ${plural(products, "artículo", "artículos")})`,
	"ORDERS->COUPON": "Código promocional",
	"ORDERS->EMPTY_LABEL": "Todavía no has hecho ningún pedido",
	"ORDERS->ENTRY_BUTTON_EXCHANGEABLE": "Cambiar",
	"ORDERS->ENTRY_BUTTON_RETURN": "Devolver",
	"ORDERS->ENTRY_BUTTON_STOCK_NOT_AVAILABLE": "Cerrar",
	"ORDERS->ENTRY_COLOR": "Color",
	"ORDERS->ENTRY_CONFIRM_BUTTON_CHANGE_OR_RETURN_EXCHANGE":
		"Cambiar el artículo",
	"ORDERS->ENTRY_CONFIRM_BUTTON_CHANGE_OR_RETURN_RETURN":
		"Continuar con la devolución",
	"ORDERS->ENTRY_CONFIRM_MESSAGE_CHANGE_OR_RETURN": "Sentimos las molestias",
	"ORDERS->ENTRY_CONFIRM_TITLE_CHANGE_OR_RETURN":
		"¿Quieres devolver el artículo o cambiarlo por otro igual?",
	"ORDERS->ENTRY_FIDELITY_POINTS": "puntos obtenidos",
	"ORDERS->ENTRY_LABEL_EXCHANGE": "Cambio",
	"ORDERS->ENTRY_LABEL_RETURNABLE": "Devolución",
	"ORDERS->ENTRY_MESSAGE_STOCK_NOT_AVAILABLE":
		"Lo sentimos, el artículo ya no está disponible.",
	"ORDERS->ENTRY_QUANTITY": "Cantidad",
	"ORDERS->ENTRY_REQUEST_LABEL_EXCHANGE": "Artículo para cambiar",
	"ORDERS->ENTRY_REQUEST_LABEL_RETURN": "Artículo para devolver",
	"ORDERS->ENTRY_RETURN_REQUESTED": "Devolución solicitada",
	"ORDERS->ENTRY_SIZE": "Talla",
	"ORDERS->ENTRY_TITLE_STOCK_NOT_AVAILABLE": "Atención",
	"ORDERS->FREE_DELIVERY": "Gratis",
	"ORDERS->MODIFY_REQUEST": "Modificar",
	"ORDERS->ORDER_ADDRESSEE": "Destinatario",
	"ORDERS->ORDER_DATE": "Fecha",
	"ORDERS->ORDER_FIDELITY_POINTS": "Puntos Fidelity obtenidos",
	"ORDERS->ORDER_FIDELITY_POINTS_SPENT": "Puntos Fidelity utilizados",
	"ORDERS->ORDER_NUBER": "Pedido núm.",
	"ORDERS->ORDER_PRICE": "Total",
	"ORDERS->ORDER_STATUS": "Estado",
	"ORDERS->REMOVE_PHOTO_BUTTON": "Eliminar",
	"ORDERS->REQUEST_RETURN": ({ number }) =>
		`Confirmar la devolución (${number})`,
	"ORDERS->REQUEST_RETURN_AND_EXCHANGEABLE": ({ number }) =>
		`Confirmar la devolución o cambio (${number})`,
	"ORDERS->RETURNABLE_DATE": ({ returnable }) =>
		`devolución hasta ${returnable}`,
	"ORDERS->RETURNABLE_LABEL": "Plazo",
	"ORDERS->RETURN_AND_EXCHANGEABLE_MOTIVATION_TITLE": "Selecciona el motivo",
	"ORDERS->RETURN_CONFIRMATION_AND_NEXT_BUTTON": "Confirmar y continuar",
	"ORDERS->RETURN_CONFIRMATION_BUTTON": "Confirmar",
	"ORDERS->RETURN_CONFIRM_CANCEL": "Cancelar",
	"ORDERS->RETURN_CONFIRM_CONFIRM": "Confirmar",
	"ORDERS->RETURN_CONFIRM_MESSAGE":
		"¿Seguro que quieres devolver los artículos seleccionados?",
	"ORDERS->RETURN_CONFIRM_TITLE": "Confirmar devolución",
	"ORDERS->RETURN_DATE": "Solicitada el",
	"ORDERS->RETURN_DESCRIPTION_LINE_1":
		"Recibirás el reembolso por el mismo método de pago que utilizaste en el pedido.",
	"ORDERS->RETURN_DESCRIPTION_LINE_2": "¿Tienes dudas?",
	"ORDERS->RETURN_EDIT_ADDRESS_HOME":
		"El cambio se entregará en esta dirección. Compruébala o introduce otra.",
	"ORDERS->RETURN_EDIT_ADDRESS_INFORMATION":
		"Elegiste la recogida en tienda para este pedido. Introduce una nueva dirección para tu solicitud.",
	"ORDERS->RETURN_EDIT_ADDRESS_NAVIGATION_TITLE": "Nueva dirección",
	"ORDERS->RETURN_EDIT_ADDRESS_TITLE": "Nueva dirección",
	"ORDERS->RETURN_FAQ_IMPORTANT_TEXT":
		"preguntas frecuentes sobre devoluciones",
	"ORDERS->RETURN_FAQ_LABEL": "Consulta nuestras",
	"ORDERS->RETURN_MOTIVATION_DESCRIPTION_PLACEHOLDER": "Describe el problema",
	"ORDERS->RETURN_NUMBER": "Devolución núm.",
	"ORDERS->RETURN_PAGE_TITLE": "Devolución",
	"ORDERS->RETURN_PHONE_LABEL": "O llámanos al",
	"ORDERS->RETURN_SUCCESS_MESSAGE": "Hemos aceptado la devolución de tu pedido",
	"ORDERS->RETURN_SUMMARY_PAGE_CONFIRM_BUTTON": "Confirmar",
	"ORDERS->RETURN_SUMMARY_PAGE_TITLE": "Resumen",
	"ORDERS->RETURN_SUMMARY_SUBTITLE": "Resumen de tus solicitudes",
	"ORDERS->RETURN_SUMMARY_TITLE": "Dirección de envío",
	"ORDERS->SHIPMENT_NUMBER": "Envío núm.",
	"ORDERS->SUBTOTAL_PRICE": "Subtotal",
	"ORDERS->TITLE": "Pedidos",
	"ORDERS->TOTAL_DELIVERY_PRICE": "Envío",
	"ORDERS->TOTAL_DISCOUNTS": "Descuentos",
	"ORDERS->TOTAL_FIDELITY_DISCOUNT": "Cupón de Descuento",
	"ORDERS->TOTAL_PRICE": "Total",
	"ORDERS->TOTAL_TAX_PRICE": "Impuestos",
	"ORDERS->TRACK_SHIPMENT_BUTTON": "Localizar",
	"ORDERS->UNSHIPPED_PRODUCTS": "Artículos pendientes de envío",

	"ORDER_RETURN->DESCRIPTION_MANDATORY": "Describe el problema",
	"ORDER_RETURN->MOTIVATION_MANDATORY": "Selecciona un motivo",
	"ORDER_RETURN->PHOTOS_MANDATORY": "Añade fotos del problema",

	"ORDER_RETURN_THANKYOU_PAGE->BUTTON": "Volver a mis pedidos",
	"ORDER_RETURN_THANKYOU_PAGE->MESSAGE":
		"En breve recibirás un correo electrónico con el resumen de tus solicitudes",
	"ORDER_RETURN_THANKYOU_PAGE->TITLE": "Hemos recibido tu solicitud",

	"PHOTO_UPLOADER->ADD": "Añadir una foto",
	"PHOTO_UPLOADER->PHOTO": ({ number }) => `Foto ${number}`,
	"PHOTO_UPLOADER->REMOVE": "Quitar la última foto",

	"ORDET-ITEM->FINAL_PRICE": "Precio final",

	// Loyalty card
	"FIDELITY->ERROR_EMAIL_INVALID": "Introduce un correo electrónico válido",
	"FIDELITY->ERROR_EMAIL_OR_PHONE_MANDATORY":
		"Introduce tu correo electrónico o tu teléfono",
	"FIDELITY->ERROR_FIDELITY_CARD_NUMBER_MANDATORY":
		"Introduce el número de tu Tarjeta Fidelity",
	"FIDELITY->ERROR_FIRSTNAME_MANDATORY": "Introduce tu nombre",
	"FIDELITY->ERROR_LASTNAME_MANDATORY": "Introduce tus apellidos",
	"FIDELITY->TITLE": "Tarjeta Fidelity",

	"FIDELITY_CARD->ANONYMOUS_FIND_STORE_BUTTON": "Solicitar en tienda",
	"FIDELITY_CARD->CANCEL_BUTTON": "Cancelar",
	"FIDELITY_CARD->CARD_STATUS_ACTIVE": "Activa",
	"FIDELITY_CARD->CARD_STATUS_NOT_ACTIVE": "No activa",
	"FIDELITY_CARD->CARD_STATUS_REGISTER_FOR_ACTIVE":
		"Inicia sesión y gana puntos",
	"FIDELITY_CARD->CART_DISCOUNT_AVAILABLE_DESCRIPTION":
		"Elige uno de tus cupones disponibles y pulsa sobre el importe para aplicarlo.",
	"FIDELITY_CARD->CART_DISCOUNT_AVAILABLE_PROMO_DESCRIPTION":
		"Elige uno de tus cupones disponibles y pulsa sobre el importe para aplicarlo. Tu cesta se actualizará y las ofertas aplicadas podrían cambiar.",
	"FIDELITY_CARD->CART_DISCOUNT_NOT_AVAILABLE_POINTS_DESCRIPTION":
		"Acumula puntos y consigue un Cupón de Descuento.",
	"FIDELITY_CARD->CART_DISCOUNT_NOT_AVAILABLE_TOTAL_DESCRIPTION":
		"Para aplicar el Cupón de Descuento de 10,00 €, tu cesta debe contener artículos no rebajados (Tarjeta Regalo excluida) por un valor mínimo de 11,00 €. ¡Sigue comprando y utiliza tu cupón!",
	"FIDELITY_CARD->CART_DISCOUNT_SELECTED_DESCRIPTION":
		"Si eliminas o modificas el descuento, tu cesta se actualizará.",
	"FIDELITY_CARD->CART_DISCOUNT_SELECTED_PROMO_DESCRIPTION":
		"Si eliminas o modificas el descuento, tu cesta se actualizará y las ofertas aplicadas podrían cambiar.",
	"FIDELITY_CARD->CART_FIDELITY_DISCOUNT": "Cupón de Descuento aplicable",
	"FIDELITY_CARD->CART_FIDELITY_DISCOUNT_SELECTED":
		"Cupón de Descuento aplicado",
	"FIDELITY_CARD->CART_FIDELITY_TITLE": "Tarjeta Fidelity",
	"FIDELITY_CARD->CART_FIDELITY_VIEW_MORE": "Descubre más",
	"FIDELITY_CARD->CART_POINTS_BUTTON": "Saldo de puntos",
	"FIDELITY_CARD->CART_REWARD_POINTS": "Puntos por esta compra",
	"FIDELITY_CARD->CART_REWARD_POINTS_ERROR":
		"Lo sentimos, no hemos podido calcular los puntos que conseguirás con tu compra. Los recibirás igualmente cuando se complete el pedido.",
	"FIDELITY_CARD->CONTINUE_SHOPPING_BUTTON": "Seguir comprando",
	"FIDELITY_CARD->CREATE_FIDELITY_DESCRIPTION": html``,
	"FIDELITY_CARD->CREATE_FIDELITY_MODAL_TITLE": "",
	"FIDELITY_CARD->CREATE_FIDELITY_SAVE_BUTTON": "",
	"FIDELITY_CARD->EXPIRY_DATE": "Fecha de caducidad",
	"FIDELITY_CARD->FAQ_BUTTON": "preguntas frecuentes",
	"FIDELITY_CARD->FIDELITY_CARD": "Tarjeta Fidelity",
	"FIDELITY_CARD->FIDELITY_CARD_MENU_LABEL": "Tarjeta Fidelity",
	"FIDELITY_CARD->FIDELITY_CARD_NUMBER": "",
	"FIDELITY_CARD->FIDELITY_CARD_TOOLTIP":
		"La Tarjeta Fidelity convierte el importe de tus pedidos en puntos con los que consigues Cupones de Descuento.",
	"FIDELITY_CARD->FIDELITY_DISCOUNT_TOOLTIP":
		"Para aplicar un Cupón de Descuento que hayas conseguido, los artículos no rebajados de tu cesta (Tarjeta Regalo excluida) deben sumar, como mínimo, el valor del cupón +1€.",
	"FIDELITY_CARD->FIDELITY_FAQ_MENU_LABEL": "Preguntas frecuentes",
	"FIDELITY_CARD->FIDELITY_HELP": "¿Tienes dudas? Consulta las",
	"FIDELITY_CARD->FIDELITY_HELP_AND_LABEL": "y el",
	"FIDELITY_CARD->FIDELITY_IMPORTANT_MESSAGE_CONTENT":
		"Con los puntos de tu Tarjeta Fidelity tienes un saldo de",
	"FIDELITY_CARD->FIDELITY_INFORMATIVE_MENU_LABEL": "",
	"FIDELITY_CARD->FIDELITY_POINTS": "",
	"FIDELITY_CARD->FIDELITY_RULES_MENU_LABEL":
		"Reglamento de la Tarjeta Fidelity",
	"FIDELITY_CARD->FIDELITY_TITLE": "Tarjeta Fidelity",
	"FIDELITY_CARD->FIND_STORE_BUTTON": "Buscar tienda",
	"FIDELITY_CARD->FIND_STORE_BUTTON_HEADER":
		"¿Prefieres solicitarla en tienda?",
	"FIDELITY_CARD->FLIP_CARD_LABEL":
		"Pulsa la imagen para ver el código de barras",
	"FIDELITY_CARD->FOOTER_HEADER": "Utiliza tus puntos online y en tienda",
	"FIDELITY_CARD->HEADER_DESCRIPTION":
		"La Tarjeta Fidelity convierte el importe de tus pedidos en puntos para conseguir Cupones de Descuento. Es muy fácil de usar: acumulas puntos online y en tienda.",
	"FIDELITY_CARD->HEADER_DESCRIPTION_LOGIN_TO_ACTIVATE":
		"Si ya tienes una Tarjeta Fidelity activada en tienda, inicia sesión o regístrate para vincularla a tu cuenta.",
	"FIDELITY_CARD->HEADER_HELP":
		"¿Tienes dudas? Chatea con nosotros pulsando el icono CUSTOMER SERVICE & LIVE CHAT en www.calvory.example o escríbenos a customerservice@calvory.example.",
	"FIDELITY_CARD->HEADER_TITLE": "¡Descubre la tarjeta que premia tus compras!",
	"FIDELITY_CARD->IMPORTANT_MESSAGE_DESCRIPTION":
		"Puedes utilizarlo en tu próxima compra, online o en tienda, o seguir acumulando puntos para conseguir un cupón de mayor importe.",
	"FIDELITY_CARD->IMPORTANT_MESSAGE_TITLE": "¡Enhorabuena!",
	"FIDELITY_CARD->NEW_FIDELITY_BUTTON": "Nueva Tarjeta Fidelity",
	"FIDELITY_CARD->NEW_FIDELITY_IMAGE_RIBBON_LABEL": "Online y en tienda",
	"FIDELITY_CARD->NEW_FIDELITY_IMPORTANT_MESSAGE_CONTENT":
		"Cada cuenta puede tener vinculada una única Tarjeta Fidelity.",
	"FIDELITY_CARD->NEW_FIDELITY_SUCCESS_MESSAGE":
		"¡Tu Tarjeta Fidelity ya está creada!",
	"FIDELITY_CARD->NEXT_STEP_POINTS": "Puntos para el próximo cupón",
	"FIDELITY_CARD->POINTS_AMOUNT": ({ amount }) =>
		`${amount} ${plural(ungrouped(amount), "Punto", "Puntos")}`,
	"FIDELITY_CARD->RENEW_BUTTON": "Desactivar y crear una nueva",
	"FIDELITY_CARD->RENEW_DESCRIPTION":
		"No te preocupes: la Tarjeta Fidelity es personal y puedes bloquearla para activar una nueva. Los puntos que has acumulado hasta ahora pasarán a tu nueva Tarjeta Fidelity.",
	"FIDELITY_CARD->RENEW_SUCCESS_MESSAGE":
		"Hemos desactivado tu Tarjeta Fidelity y creado una nueva",
	"FIDELITY_CARD->RENEW_TITLE": "¿Has perdido tu Tarjeta Fidelity?",
	"FIDELITY_CARD->REWARD_POINTS_AMOUNT": ({ points }) =>
		`Vale ${points} ${plural(ungrouped(points), "Punto", "Puntos")} en la`,
	"FIDELITY_CARD->RULES_BUTTON": "reglamento",
	"FIDELITY_CARD->SIGNIN_FIDELITY_BUTTON":
		"Inicia sesión y activa la Tarjeta Fidelity",
	"FIDELITY_CARD->SIGNUP_FIDELITY_BUTTON":
		"Regístrate y activa la Tarjeta Fidelity",
	"FIDELITY_CARD->STATE": "Estado",
	"FIDELITY_CARD->TOTAL_POINTS": "Puntos acumulados",
	"FIDELITY_CARD->WAITING_POINTS": "Puntos pendientes de confirmar",

	// Gift cards
	"GIFCARD->FAQ_BUTTON": "reglamento",
	"GIFCARD->HELP_CONTACT_LABEL":
		"o contacta con Atención al Cliente por el chat en directo, pulsando el icono CUSTOMER SERVICE & LIVE CHAT en es.calvory.example, o por correo electrónico en customerservice@calvory.example.",
	"GIFCARD->HELP_LABEL": "¿Tienes dudas? Consulta el",

	"GIFTCARD->ADDED_DATE": "Fecha de emisión",
	"GIFTCARD->ADD_TO_CART": "Añadir a la cesta",
	"GIFTCARD->AGREE_TO_ADD_TO_CART": ({ agreeToAddToCartButton }) =>
		html`He leído el ${agreeToAddToCartButton} de la Tarjeta Regalo`,
	"GIFTCARD->AGREE_TO_ADD_TO_CART_BUTTON": "reglamento",
	"GIFTCARD->AMOUNT": "Importe total",
	"GIFTCARD->CHECK": "Consultar saldo",
	"GIFTCARD->CUSTOM_AMOUNT": "Introduce otro importe",
	"GIFTCARD->CUSTOM_AMOUNT_HEADER": ({ min, max }) =>
		`O elige una cantidad entre ${min} y ${max}`,
	"GIFTCARD->DELIVERY_DATE": "Fecha de entrega",
	"GIFTCARD->DELIVERY_DATE_NOW": "Inmediata",
	"GIFTCARD->EMAIL": "Correo electrónico del destinatario",
	"GIFTCARD->EMAIL_CONFIRMATION": "Repite el correo electrónico",
	"GIFTCARD->ERROR_AMOUNT_INVALID": ({ min, max }) =>
		`El importe introducido debe estar comprendido entre ${min} y ${max}`,
	"GIFTCARD->ERROR_AMOUNT_MANDATORY": "Elige o introduce un importe",
	"GIFTCARD->ERROR_AMOUNT_NO_DECIMAL": "Introduce un importe sin decimales",
	"GIFTCARD->ERROR_CODE_MANDATORY": "Introduce el código de la Tarjeta Regalo",
	"GIFTCARD->ERROR_EMAIL_CONFIRMATION_INVALID":
		"Los correos electrónicos no coinciden",
	"GIFTCARD->ERROR_EMAIL_CONFIRMATION_MANDATORY":
		"Repite el correo electrónico del destinatario",
	"GIFTCARD->ERROR_EMAIL_INVALID": "Introduce un correo electrónico válido",
	"GIFTCARD->ERROR_EMAIL_MANDATORY":
		"Introduce el correo electrónico del destinatario",
	"GIFTCARD->ERROR_FROM_MANDATORY":
		"Introduce el nombre de quien regala la tarjeta",
	"GIFTCARD->ERROR_TO_MANDATORY": "Introduce el nombre del destinatario",
	"GIFTCARD->EXPIRY_DATE": "Fecha de caducidad",
	"GIFTCARD->FROM": "De",
	"GIFTCARD->GIFTCARD_ADDED_TO_CART":
		"Hemos añadido la Tarjeta Regalo a tu cesta",
	"GIFTCARD->GIFTCARD_BUY": "Comprar",
	"GIFTCARD->GIFTCARD_BUY_TITLE": "Tarjeta Regalo",
	"GIFTCARD->GIFTCARD_CHECK": "Consultar saldo",
	"GIFTCARD->GIFTCARD_CHECK_DESCRIPTION":
		"Introduce el código que aparece en el reverso de la Tarjeta Regalo o el que recibiste por correo electrónico si la compraste online.",
	"GIFTCARD->GIFTCARD_CHECK_TITLE": "Tarjeta Regalo",
	"GIFTCARD->GIFTCARD_CODE": "Código de la Tarjeta Regalo",
	"GIFTCARD->GIFTCARD_TITLE": "Tarjeta Regalo",
	"GIFTCARD->LOCKED": "Bloqueada",
	"GIFTCARD->MESSAGE": "Mensaje",
	"GIFTCARD->OPTIONAL_FIELD": "(opcional)",
	"GIFTCARD->SELECT_AMOUNT": "Elige uno de los importes disponibles",
	"GIFTCARD->SHIPPING_NOTES":
		"Si compras únicamente una Tarjeta Regalo, no pagarás gastos de envío",
	"GIFTCARD->TO": "Para",
	"GIFTCARD->TOTAL_AVAILABLE": "Saldo disponible",

	"GIFT_CARD->CODE_PLACEHOLDER": "Código de la Tarjeta Regalo",
	"GIFT_CARD->PAY_BUTTON": ({ price }) => `Usa la Tarjeta Regalo ${price}`,
	"GIFT_CARD->TITLE": "Tarjeta Regalo",

	// Search, filters, banners and widgets
	"ALGOLIA_FACET->CATEGORY": "Categoría",
	"ALGOLIA_FACET->COLOR": "Color",
	"ALGOLIA_FACET->MATERIAL": "Material",
	"ALGOLIA_FACET->SIZE": "Talla",

	"ALGOLIA_SEARCH_PRODUCTS->SORT_BY_PRICE_ASC": "Precio (más bajo)",
	"ALGOLIA_SEARCH_PRODUCTS->SORT_BY_PRICE_DESC": "Precio (más alto)",
	"ALGOLIA_SEARCH_PRODUCTS->SORT_BY_RELEVANCE": "Recomendado por nosotros",

	"BANNER_NEWSLETTER->CURVY_CHECK":
		"También quiero recibir el catálogo de tallas grandes",
	"BANNER_NEWSLETTER->EMAIL": "Correo electrónico",
	"BANNER_NEWSLETTER->PRIVACY_CHECK": "He leído la",
	"BANNER_NEWSLETTER->PRIVACY_POLICY_BUTTON": "política de privacidad",

	"BANNER_PROMO_DESCRIPTION->READ_LESS": "Leer menos",
	"BANNER_PROMO_DESCRIPTION->READ_MORE": "Leer más",

	"BANNER_STORE->ALL_STORES": "Elige tu tienda",
	"BANNER_STORE->FIND_NEAREST": "Buscar la tienda más cercana",
	"BANNER_STORE->GO_TO_STORE": "Ir a la tienda",
	"BANNER_STORE->OUR_STORES": "Nuestras tiendas",
	"BANNER_STORE->QUANTITY": ({ quantity }) =>
		`${number(quantity)} ${plural(quantity, "tienda", "tiendas")}:`,

	"BARCODE_SCANNER->BUTTON_CANCEL": "Cancelar",
	"BARCODE_SCANNER->TITLE": "Escanea el código",

	"CURVY_SWITCH->CURVY_BUTTON": "Tallas grandes",
	"CURVY_SWITCH->REGULAR_BUTTON": "Tallas 34-52",

	"FACETS->APPLY_FILTER": "Aplicar filtro",
	"FACETS->APPLY_FILTERS_BUTTON": "Aplicar filtros",
	"FACETS->FILTER_BY": "Filtrar por",
	"FACETS->HIGHEST_PRICE": "Precio máximo",
	"FACETS->LOWEST_PRICE": "Precio mínimo",
	"FACETS->PRICE": "Precio",
	"FACETS->REMOVE_FILTERS_BUTTON": "Borrar filtros",
	"FACETS->SEARCH_PLACEHOLDER": "Buscar…",
	"FACETS->SIZE": "Talla",
	"FACETS->SORT_TITLE": "Ordenar por",
	"FACETS->TITLE": "Filtros",

	"PROMOBOX->PROMOBOX_BUTTON_INFO_PAGE": "Más información",

	"QUANTITY_PICKER->ADD": "Añadir",
	"QUANTITY_PICKER->CUSTOM_QUANTITY_PLACEHOLDER": "10",
	"QUANTITY_PICKER->DELETE": "Eliminar",
	"QUANTITY_PICKER->QUANTITY": "Cantidad",

	"QUICK_SEARCH->CANCEL_TEXT": "Cancelar",
	"QUICK_SEARCH->CLEAR_LABEL": "Borrar",
	"QUICK_SEARCH->PLACEHOLDER": "¿Qué buscas?",
	"QUICK_SEARCH->SPECIAL_CHARS": "Elimina los caracteres especiales",

	"SCANNER_PAGE->ERROR_PREPARE_BARCODE":
		"Hay un problema con el lector de códigos de barras.",
	"SCANNER_PAGE->ERROR_READ_BARCODE":
		"No hemos podido leer el código de barras. Inténtalo de nuevo.",

	"SEARCH->DEFAULT_TITLE": "Ofertas",
	"SEARCH->EMPTY_TEXT": ({ title }) =>
		`No hemos encontrado ningún artículo por "${title}"`,
	"SEARCH->RESULTS_COUNT": ({ numberOfHits }) =>
		`${plural(numberOfHits, "resultado", "resultados")} para tu búsqueda`,

	// Wishlist and stores
	"STORE-LOCATOR-SELECT-LIST-ITEM->BUTTON_CHANGE_LABEL": "Cambiar",
	"STORE-LOCATOR-SELECT-LIST-ITEM->BUTTON_SELECT_LABEL": "Seleccionar",

	"STORES->CLOSED": "Cerrado",
	"STORES->FAVOURITE": "Tienda favorita",
	"STORES->GO_TO": "Cómo llegar",
	"STORES->SEARCH_EMPTY":
		"No hemos encontrado ninguna tienda que coincida con tu búsqueda",
	"STORES->SEARCH_STORE": "Buscar tienda",
	"STORES->STORE_LOCATOR": "Buscar tiendas",
	"STORES->TAB_LIST_NAME": "Lista",
	"STORES->TAB_MAP_NAME": "Mapa",

	"STORE_LOCATOR_PAGE->ERROR_RETRIVE_POSITION":
		"No hemos podido obtener tu ubicación.",
	"STORE_LOCATOR_PAGE->GPS_OFF": "Activa la ubicación en tu teléfono",
	"STORE_LOCATOR_PAGE->LOCATE": "Mostrar mi ubicación",
	"STORE_LOCATOR_PAGE->PERMISSION NOT GRANTED":
		"Activa el permiso de “Ubicación” en los ajustes de la app",

	"WISHLIST->ADDED_AT": "Añadido en",
	"WISHLIST->ADD_TO_CART": "Añadir a la cesta",
	"WISHLIST->ADD_TO_PICKING_LIST": "Añadir a la solicitud",
	"WISHLIST->EMPTY_TEXT": "Todavía no has añadido ningún artículo a favoritos",
	"WISHLIST->EMPTY_TITLE": "Tu lista de favoritos está vacía",
	"WISHLIST->GROUP_LENGTH": ({ length }) =>
		`Tienes ${number(length)} ${plural(length, "artículo", "artículos")} en esta categoría`,
	"WISHLIST->IN_STORE_LENGTH": ({ length }) =>
		`Mostrar sólo ${number(length)} ${plural(length, "presente", "presentes")} en tienda`,
	"WISHLIST->LENGTH": ({ length }) =>
		`Tienes ${number(length)} ${plural(length, "artículo", "artículos")} en favoritos`,
	"WISHLIST->MISSING_SIZE_PRODUCT_ADD": "Selecciona una talla.",
	"WISHLIST->PRODUCT_ADDED": "Artículo añadido a favoritos",
	"WISHLIST->PRODUCT_COLOR": "Color",
	"WISHLIST->PRODUCT_IN_STORE":
		"El artículo está expuesto en tienda. Si necesitas ayuda, pregunta al personal.",
	"WISHLIST->PRODUCT_IN_WAREHOUSE":
		"El artículo está disponible en tienda: pídelo y recógelo en el Punto de Tallas",
	"WISHLIST->PRODUCT_NOT_AVAILABLE":
		"No disponible en tienda. Pregunta al personal cómo comprar el artículo.",
	"WISHLIST->PRODUCT_SIZE_VARIANT": "Talla",
	"WISHLIST->REFRESH_STOCK": "Actualizar la disponibilidad en tienda",
	"WISHLIST->REMOVE_PRODUCT_CANCEL": "Cancelar",
	"WISHLIST->REMOVE_PRODUCT_MESSAGE":
		"¿Seguro que quieres eliminar el artículo de tus favoritos?",
	"WISHLIST->REMOVE_PRODUCT_OK": "Eliminar",
	"WISHLIST->REMOVE_PRODUCT_TITLE": "¿Eliminar el artículo?",
	"WISHLIST->SELECT_VARIANT_SIZE": "Seleccionar talla",
	"WISHLIST->TITLE": "Favoritos",
	"WISHLIST->TOOLTIP_INFO_CLOSE": "Entendido",
	"WISHLIST->TOOLTIP_INFO_HIDE": "No volver a mostrar",
	"WISHLIST->TOOLTIP_OUT_OF_STORE_STOCK":
		"Cuando estés en una tienda, consulta tus favoritos y descubre al momento si están disponibles.",
	"WISHLIST->TOOLTIP_OUT_OF_STORE_WISH":
		"¿Sabías que con nuestra app puedes crear tu propia lista de favoritos?",
	"WISHLIST->UNKNOWN_WISHLIST": "Otros",
};
