/*
 * Holds the English texts under the keys that the screens hand to l(). A plain entry is the
 * finished text; an entry that depends on a count or a store is a function, which takes its values
 * as one object and builds the sentence. Most functions return a string, but the two of the home
 * banner return html content, because they hold markup. The type of this object is also the
 * pattern for the Spanish texts, so a key or a parameter that changes here has to change there and
 * at the calls of l(). The tests of the tips and the banner look for some of these sentences word
 * for word.
 */
import { type Content, html } from "paneworks";
import { type Count, english } from "phrasebook";

/**
 * The values for the texts that count products. Callers must use the name products; the banner's
 * count of the wishlist has its own name, quantity. The three labels LABEL_DONE, LABEL_PENDING and
 * LABEL_FAIL take this object, too, although English ignores it and writes "arrived" for 1 as for
 * 5. They need the parameter because Spanish changes its word with the count, "recibido" or
 * "recibidos", and takes the type of its functions from here. Turning them into plain strings
 * would look harmless in English but break the Spanish labels.
 */
interface Products {
	products: Count;
}

/**
 * The two helpers that the counting texts share. The singular comes before the plural in a call of
 * plural, and the count isn't part of its result, so number writes it separately. With 1 product,
 * the short reminder becomes "1 product to be requested", and with 3 it becomes "3 products to be
 * requested". REQUEST_SUCCESS leaves number out on purpose of its wording: it says "products
 * requested at the Size Request Point" without telling how many.
 */
const { number, plural } = english;

/**
 * The texts of the requests made inside a store, by screen. The other languages have the same
 * keys, misspelt ones included. The shop's texts in vendora have some of these keys, too, with
 * other texts.
 */
export const en = {
	// Monitor strip
	"WIDJET-MONITOR->PICKING_ID_LABEL": "You are number",
	"WIDJET-MONITOR->BUTTON_OPEN": "View",
	"WIDJET-MONITOR->BUTTON_REPEAT_REQUEST_PICKING_ID": "Request",
	"WIDJET-MONITOR->MESSAGE_REPEAT_REQUEST_PICKING_ID":
		"Get a code to send your request to the Size Point.",
	"WIDJET-MONITOR->MESSAGE_WAITING_PICKING_ID": "Your number is on its way.",
	"WIDJET-MONITOR->MESSAGE_EMPTY":
		"Use the Scan function to request garments from the Size Point.",
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_NOT_FOUND":
		"Unfortunately, we could not find the products you requested.",
	"WIDJET-MONITOR->TOOLTIP_REQUEST_PICKING_TEXT":
		"Remember to send this request. You will be notified when the product arrives at the Size Request Point.",
	"WIDJET-MONITOR->TOOLTIP_REQUEST_PICKING_CLOSE": "I understand",
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_STILL_TO_BE_REQUIRED": ({
		products,
	}: Products) =>
		`You have ${number(products)} ${plural(products, "product", "products")} to request at the Size Request Point.`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_STILL_TO_BE_REQUIRED_SHORT": ({
		products,
	}: Products) =>
		`${number(products)} ${plural(products, "product", "products")} to be requested`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_REQUEST_PENDING": ({
		products,
	}: Products) =>
		`${number(products)} ${plural(products, "product", "products")} requested at the Size Request Point`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_REQUEST_PENDING_SHORT": ({
		products,
	}: Products) =>
		`${number(products)} ${plural(products, "product", "products")} requested`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_READY": ({ products }: Products) =>
		`${number(products)} ${plural(products, "product", "products")} arrived at the Size Request Point`,
	"WIDJET-MONITOR->MESSAGE_PRODUCTS_READY_SHORT": ({ products }: Products) =>
		`${number(products)} ${plural(products, "product", "products")} arrived`,

	// Size Request Point screens
	"SIZE-REQUEST-POINT-PAGE->TITLE": "Size request point",
	"SIZE-REQUEST-POINT-PAGE->EMPTY_LOCAL_PENDING_LIST":
		"No products still to be requested",

	"LOCAL_PENDING_LIST_HEADER->TITLE_PRODUCT_REQUESTED": "Products requested",
	"LOCAL_PENDING_LIST_HEADER->LABEL_DELIVERED": "Products tried today",
	"LOCAL_PENDING_LIST_HEADER->TITLE_PRODUCT_PENDING_REQUEST":
		"Products to be requested",
	"LOCAL_PENDING_LIST_HEADER->LABEL_DONE": (_: Products) => "arrived",
	"LOCAL_PENDING_LIST_HEADER->LABEL_PENDING": (_: Products) =>
		"not yet arrived",
	"LOCAL_PENDING_LIST_HEADER->LABEL_FAIL": (_: Products) => "not found",

	"LOCAL-PENDIG-LIST-ITEM->LABEL_COLOR": "Colour",
	"LOCAL-PENDIG-LIST-ITEM->LABEL_SIZE": "Size",
	"LOCAL-PENDIG-LIST-ITEM->LABEL_NAME": "Name",
	"LOCAL-PENDIG-LIST-ITEM->ADD_TO_WISHLIST": "Save to Wishlist",
	"LOCAL-PENDIG-LIST-ITEM->DELETE": "Remove product",

	"PRODUCTS-STATE-PAGE->TITLE_PENDING": "Pending products",
	"PRODUCTS-STATE-PAGE->TITLE_FAIL": "Products not found",
	"PRODUCTS-STATE-PAGE->TITLE_DONE": "Products arrived",
	"PRODUCTS-STATE-PAGE->TITLE_DELIVERED": "Products tried today",
	"PRODUCTS-STATE-PAGE->EMPTY_TEXT": "There are no products",

	"LOCAL-PENDIG-LIST-FOOTER->BUTTON_REQUEST": ({ products }: Products) =>
		`Request ${number(products)} ${plural(products, "product", "products")}`,
	"LOCAL-PENDIG-LIST-FOOTER->REQUEST_SUCCESS": ({ products }: Products) =>
		`${plural(products, "product", "products")} requested at the Size Request Point`,

	// Scan tab and numeric barcode pad
	"SCANNER_PAGE->TITLE_OUT_STORE": "Enter store",
	"SCANNER_PAGE->SCAN_FOR_LOGIN_STORE_LABEL":
		"Find a kiosk and scan the QR Code to take advantage of the app's in-store services.",
	"SCANNER_PAGE->SCAN_FOR_LOGIN_STORE": "Scan the QR Code",
	"SCANNER_PAGE->TOOLTIP_OUT_OF_STORE_SCAN":
		"There's something new in store! If you don't find the size or colour you want, you can use your camera and scan the garment's barcode to send an availability request.",
	"SCANNER_PAGE->TOOLTIP_OUT_OF_STORE_PICKING":
		"Continue shopping with full peace of mind. We will notify you when your product is ready for collection at the Size Request Point.",
	"SCANNER_PAGE->ERROR_PREPARE_BARCODE":
		"An error occurred while opening the camera",
	"SCANNER_PAGE->ERROR_READ_BARCODE":
		"An error occurred while reading the barcode",
	"SCANNER_PAGE->title": "Scan",

	"BARCODE->SCAN_THE_BARCODE": "Scan the barcode",
	"BARCODE->MANUAL_BARCODE_LINE_1": "Can't scan?",
	"BARCODE->MANUAL_BARCODE_LINE_2": "Enter the code",
	"BARCODE->SCAN": "Scan",

	"BARCODE_NUMPAD_MODAL->TITLE": "Manual input",
	"BARCODE_NUMPAD_MODAL->LABEL": "Enter the barcode number found on the label",
	"BARCODE_NUMPAD_MODAL->BUTTON_CONFIRM": "Confirm",

	// First-use tooltips
	"SCANNER_PAGE->TOOLTIP_PICKING_ID_TEXT":
		"This is your number, you will need it to collect all the products you requested at the Size Request Point. You will be notified when they arrive.",
	"SCANNER_PAGE->TOOLTIP_PICKING_ID_CLOSE": "I understand",
	"SCANNER_PAGE->TOOLTIP_PICKING_ID_HIDE": "Hide",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_SCAN_LABEL":
		"Can't find the size or colour you want? Use the camera and scan the barcode of the item you are interested in.",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_PICKING_LABEL":
		"Our app allows you to see whether the size/colour is available and to send an availability request straight away.",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_NOTIFICATION_LABEL":
		"Continue shopping with full peace of mind. We will notify you when the item is ready for collection at the Size Request Point.",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_CLOSE": "I understand",
	"SCANNER_PAGE->TOOLTIP_PAGE_INFO_HIDE": "Hide",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_SAVE_LABEL":
		"Did you know that with our app, you can create your own list of favourite products?",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_STOCK_LABEL":
		"When you are in store, you can view your wishlist and find out there and then if your favourite items are available.",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_PICKING_LABEL":
		"Are the products you selected not on display? No problem, you can send a request to the warehouse to have them delivered to the Size Request Point.",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_CLOSE": "I understand",
	"SCANNER_PAGE->TOOLTIP_WISHLIST_HIDE": "Hide",

	// Request records and device lists
	"PICKING_ID->ERROR_STORE_ID":
		"An error occurred while requesting your number.",

	"LOCAL_PENDING_PRODUCTS_PICKING->ERROR_ADD_PRODUCT":
		"An error occurred while adding the product. Please try again.",
	"LOCAL_PENDING_PRODUCTS_PICKING->DUPLICATE_REQUEST_FOR_PRODUCT":
		"You have already requested this product. Please talk to a member of staff in store for more information.",

	"PRODUCT->SKU_NOT_FOUND": "Product not found",

	"LOCAL-PENDIG-LIST-ITEM->SIZE": "size",

	"STORE_PICKING->PRODUCT_SUCCESSFULLY_ADDED": "Product added",

	// Push dialogs
	"STOREPICKING->PUSH_NOTIFICATION_BUTTON_CLOSE": "Close",
	"STOREPICKING->PUSH_NOTIFICATION_BUTTON_VIEW": "View",
	"STOREPICKING->PUSH_NOTIFICATION_BUTTON_EXIT": "Log out",
	"STOREPICKING->PUSH_NOTIFICATION_BUTTON_STAY": "Continue",

	// In-store home banner
	"HOME->INSTORE_WISHLIST_BUTTON": "Go to your wishlist",
	"HOME->INSTORE_EXIT": "Leave store",
	"HOME->INSTORE_WISHLIST_PRODUCTS_QUANTITY": ({
		quantity,
	}: {
		/**
		 * How many products of the wishlist the store has. The banner asks for this text only when
		 * the count is above 0, and hides the line otherwise, so there is no wording for none.
		 * Both the noun and the verb follow the count: 1 gives "1 product" and "is available", 3
		 * gives "3 products" and "are available". The html tag is needed for the bold count, and
		 * the banner writes the result as content.
		 */
		quantity: Count;
	}) =>
		html`You have <b>${number(quantity)} ${plural(quantity, "product", "products")}</b> in your wishlist which ${plural(quantity, "is", "are")} available in this store`,
	"HOME->INSTORE_WISHLIST_WELCOME": ({ store }: { store: Content }) =>
		html`Welcome to the ${store} store!`,
};
