/*
 * Maps text keys to their English wording. A fixed text is stored as its value; a text with gaps
 * is a function that takes one object of named values and sets them into a template when it is
 * called. Names, prices and dates arrive as finished strings and go in as they are, while `number`
 * and `plural` help to word many of the counts. Interfaces describe arguments that messages share,
 * and other shapes stand beside their message. Loading the module evaluates the fixed values at
 * once, so a constant used as one must be set above the object.
 */
import { html, type Markup } from "paneworks";
import { type Count, english, ungrouped } from "phrasebook";

/**
 * Argument of the `PRODUCTS->` messages that name a size. The in-store and online messages treat
 * the value "none" as a marker instead of a name, and then speak of the selected size. For "42",
 * `PRODUCTS->SIZE_NOT_AVAILABLE_ONLINE` gives "The size 42 is currently unavailable online"; for
 * "none" it gives "The size selected is currently unavailable online".
 * `PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_STATUS_2` swaps the whole sentence, as its wording starts
 * differently: "Size 42 is not available in store" against "The size selected is not available in
 * store".
 */
interface Size {
	/**
	 * The size as the customer should read it, or the marker "none". The messages that know the
	 * marker compare with strict equality, so the spelling counts: "None" would be shown as if it
	 * were the name of a size, and an empty string would leave a gap in the sentence. Each message
	 * makes this comparison itself, because no shared helper does it; a new message that can
	 * receive the marker needs its own test. The type is a string because sizes are only displayed
	 * here, never compared by value or counted, so a numeric size has to be turned into text
	 * first.
	 */
	size: string;
}

/**
 * Argument of the two sale labels, `PRODUCTS->SALES` and `CART_ITEM->SALE_PRICE_LABEL`. They are
 * separate keys that build the same text, "Sales " followed by the discount, so a change of
 * wording for both the product and the cart has to be made twice. Sharing the interface keeps
 * their arguments alike: renaming its field is reported by the compiler at both messages, which
 * take the field out by name. `CART_SUMMARY->FIDELITY_DISCOUNT` and the other discount headings
 * are fixed texts and don't use this shape.
 */
interface Discount {
	/**
	 * The discount ready for display, with its sign and unit. The labels add neither, nor do they
	 * round or calculate: "-30%" gives "Sales -30%", while "30" gives just "Sales 30". An empty
	 * string leaves the word "Sales" with a space behind it, so whether there is a discount to
	 * show must be settled before the message is called. Since the type is a string, a bare number
	 * is refused by the compiler, which makes the caller decide on the format.
	 */
	discount: string;
}

/**
 * Argument of the registration texts that speak in the name of a brand: `SIGNUP->BRAND_WELCOME`,
 * `SIGNUP->DATA_TREATMENT_DESCRIPTION` and `SIGNUP->NEWSLETTER`. One name passed to all three
 * keeps the welcome, the consent text and the newsletter choice in agreement. Other texts in the
 * same area have a brand name written into them, for example the question about an existing
 * Fidelity Card, so passing another brand here changes these three messages and leaves the rest as
 * they are.
 */
interface Brand {
	/**
	 * The display name of the brand, not a code such as the endings of the `USER_PRIVACY->BRAND_`
	 * keys; nothing here looks a name up. It goes in unchanged at three different places: at the
	 * end of the welcome, in the middle of the newsletter line, and as the first word of the
	 * consent text. The last of these means that its own capital letter opens the sentence. No
	 * article or possessive is added, so the name has to read well directly before "newsletter"
	 * and before "may use my data".
	 */
	brand: string;
}

/**
 * Argument of the two buttons that send off a return, `ORDERS->REQUEST_RETURN` and
 * `ORDERS->REQUEST_RETURN_AND_EXCHANGEABLE`. With 2 they read "Confirm return (2)" and "Confirm
 * exchange or return (2)". The figure stands alone in brackets without a noun, so neither message
 * needs `plural`, and 0 is simply shown as "(0)". Both messages unpack the field under its own
 * name, which hides the module's `number` function inside them: there, `number` is the value
 * itself and can't be called. `ORDERS->CONFIRM_RETURN_REQUEST` avoids this by naming its count
 * `products`, as it needs the function.
 */
interface ReturnLines {
	/** The number of lines that are returned. */
	number: number;
}

/**
 * Argument of the two gift card texts that name the limits of a free amount: the heading above the
 * input, `GIFTCARD->CUSTOM_AMOUNT_HEADER`, and the message for an amount outside them,
 * `GIFTCARD->ERROR_AMOUNT_INVALID`. With "€10" and "€500" they read "Or choose an amount between
 * €10 and €500" and "The amount entered must be between €10 and €500". The messages only display
 * the limits. The check of the amount happens elsewhere, and it must use the same two values, or
 * the customer is told a range that isn't the one applied.
 */
interface AmountRange {
	/**
	 * The lower limit, formatted for display with its currency, because the messages add no symbol
	 * or code. Both limits are strings, so the compiler can't notice when they are swapped, and
	 * the messages don't compare them: "€500" as `min` and "€10" as `max` would read "between €500
	 * and €10". Passing them by name in an object, rather than by position, is what keeps them
	 * apart.
	 */
	min: string;
	/**
	 * The upper limit, in the same format as `min`, since both stand in one sentence and a
	 * currency on just one of them would read oddly. It closes the sentence in both messages, with
	 * no full stop after it. The field is required: a gift card without an upper limit can't be
	 * described by these messages and would need a wording of its own, because an empty string
	 * would leave the sentence ending in "and".
	 */
	max: string;
}

/**
 * Argument of the wishlist's counters: `WISHLIST->GROUP_LENGTH` for one category,
 * `WISHLIST->LENGTH` for the whole list and `WISHLIST->IN_STORE_LENGTH` for the choice of products
 * present in the store. The first two need the count twice, once as a figure and once to choose
 * between "product" and "products". The third has no noun beside its figure, "Show only … present
 * in store", and so does without `plural`. The three messages can't tell which set was counted;
 * the caller has to pair each key with the count that belongs to it.
 */
interface Length {
	/**
	 * The raw count. It must not be formatted beforehand, because the messages hand it to `number`
	 * for the figure and, where a noun follows, the same value to `plural` for the word. With 1
	 * the noun meant is "product", the first form given; with 3 it is "products", the second. None
	 * of the messages has a wording of its own for 0: they would still speak of a number of
	 * products. An empty wishlist has separate texts, `WISHLIST->EMPTY_TITLE` and
	 * `WISHLIST->EMPTY_TEXT`, which take no argument.
	 */
	length: Count;
}

/**
 * The English rules for counts, taken out of `english` so that messages can call them by their
 * bare names; they are therefore called without `english` as `this`. `plural` takes the count,
 * then the singular, then the plural wording. A wording can be more than a noun:
 * `CART_HEADER->PROMOTIONS_TITLE` passes "There's a promotion" and "There are 3 promotions" for a
 * count of 3. Both wordings are built before the choice, so neither may depend on having been
 * chosen. The points texts of the Fidelity Card show their count as received, and pass it through
 * `ungrouped` before `plural` sees it.
 */
const { number, plural } = english;

/**
 * The text about personal data that two keys share, `USERS->DATA_TREATMENT_DESCRIPTION` and
 * `USER_PRIVACY->DESCRIPTION`, so an edit here changes both. The registration has a different text
 * under `SIGNUP->DATA_TREATMENT_DESCRIPTION`, which names a brand and is not affected. The
 * constant has to stand above `en`: its value is read while the object is being built, and a
 * `const` read before its declaration has run throws a ReferenceError. The wording speaks of "the
 * settings below", so it only makes sense above the controls for those settings. It is plain text,
 * and takes no argument.
 */
const dataTreatmentDescription =
	"We remind you that we collect your personal data to offer you a better service, above all one that is closer to your preferences and buying habits, and to keep in touch with you about new offers, previews and exclusive services. You can change the settings below or withdraw your consent to profiling at any time.";

/**
 * The texts of the shop in English, by area of the app. The other languages have the same
 * keys, which are also misspelt on purpose, with the same arguments. A message made with `html`
 * is markup; all others are plain text.
 */
export const en = {
	// General, settings and contact
	"BACK_BUTTON->CLOSE_MESSAGE": "Press again to exit",

	"CDV_PLUGIN_CAMERA->CAMERA_CANCELLED": "",
	"CDV_PLUGIN_CAMERA->NO_IMAGE_SELECTED": "",
	"CDV_PLUGIN_CAMERA->SELECTION_CANCELLED": "",

	"CDV_PLUGIN_GEO->SERVICES_DISABLED": "",

	"COMPANY_AND_LEGAL_AREA->ABOUTUS": "About Us",
	"COMPANY_AND_LEGAL_AREA->COMPANY_AND_LEGAL_AREA_TITLE":
		"Company and Legal Area",
	"COMPANY_AND_LEGAL_AREA->JOIN_US": "Join Us",
	"COMPANY_AND_LEGAL_AREA->LEGAL_NOTES": "Legal notes",
	"COMPANY_AND_LEGAL_AREA->PRIVACY_POLICY": "Privacy Policy",
	"COMPANY_AND_LEGAL_AREA->TERMS_AND_CONDITIONS": "Terms and Conditions",

	"CONTACTUS->BUTTON_SUBMIT": "Send message",
	"CONTACTUS->EMAIL": "Email*",
	"CONTACTUS->ERROR_EMAIL_INVALID": "Invalid email",
	"CONTACTUS->ERROR_EMAIL_MANDATORY": "Mandatory fields",
	"CONTACTUS->ERROR_MESSAGE_MANDATORY": "Mandatory fields",
	"CONTACTUS->ERROR_SUBJECT_MANDATORY": "Mandatory fields",
	"CONTACTUS->FIRSTNAME_MANDATORY": "Mandatory fields",
	"CONTACTUS->FIRST_NAME": "Name*",
	"CONTACTUS->FLAG_PRIVACY_MANDATORY": "Mandatory field",
	"CONTACTUS->INFO_RETURNS_AND_REFUNDS":
		"If you need to make a return, please provide the following information: Order number, the products you wish to return and the reason for your return request",
	"CONTACTUS->LASTNAME_MANDATORY": "Mandatory fields",
	"CONTACTUS->LAST_NAME": "Surname*",
	"CONTACTUS->MESSAGE": "Write your message here*",
	"CONTACTUS->MESSAGE_SUCCESS": "Thank you for getting in touch",
	"CONTACTUS->ORDER_NUMBER": "Order number",
	"CONTACTUS->PRIVACY": "I have read the",
	"CONTACTUS->PRIVACY_POLICY_BUTTON": "Privacy Policy",
	"CONTACTUS->SUBJECT": "Choose reason for contact",
	"CONTACTUS->TITLE": "Contact us",

	"CONTATCTUS->CALL_TEXT":
		"Our customer service is available Monday to Friday from 9:00 a.m. to 6:00 p.m. CET. To chat with us, tap the CUSTOMER SERVICE & LIVE CHAT icon on www.calvory.example.",
	"CONTATCTUS->CALL_TITLE": "Chat with us",
	"CONTATCTUS->WRITE_TITLE": "Write to us",

	"COUNTRIES->AT": "Austria",
	"COUNTRIES->BE": "Belgium",
	"COUNTRIES->BG": "Bulgaria",
	"COUNTRIES->HR": "Croatia",
	"COUNTRIES->CY": "Cyprus",
	"COUNTRIES->CZ": "Czech Republic",
	"COUNTRIES->DK": "Denmark",
	"COUNTRIES->EE": "Estonia",
	"COUNTRIES->FI": "Finland",
	"COUNTRIES->FR": "France",
	"COUNTRIES->DE": "Germany",
	"COUNTRIES->GR": "Greece",
	"COUNTRIES->HU": "Hungary",
	"COUNTRIES->IE": "Ireland",
	"COUNTRIES->IT": "Italy",
	"COUNTRIES->JP": "Japan",
	"COUNTRIES->KR": "Korea",
	"COUNTRIES->LV": "Latvia",
	"COUNTRIES->LT": "Lithuania",
	"COUNTRIES->LU": "Luxembourg",
	"COUNTRIES->MT": "Malta",
	"COUNTRIES->NL": "The Netherlands",
	"COUNTRIES->PL": "Poland",
	"COUNTRIES->PT": "Portugal",
	"COUNTRIES->RO": "Romania",
	"COUNTRIES->SK": "Slovakia",
	"COUNTRIES->SI": "Slovenia",
	"COUNTRIES->ES": "Spain",
	"COUNTRIES->SE": "Sweden",
	"COUNTRIES->GB": "United Kingdom",
	"COUNTRIES->US": "United States",

	"DEVELOPERS_MENU_PAGE->MARKETING_CLOUD_INFO": "",
	"DEVELOPERS_MENU_PAGE->PAGE_TITLE": "",

	"ERRORS->INTERNET_DISCONNECTED": "Internet disconnected",
	"ERRORS->STORAGE_FULL":
		"Your phone's storage is full. Free some space, then try again.",
	"ERRORS->UNKNONWN_ERROR": "Unknown error",

	"IN_APP_BROWSER->CLOSE_BUTTON": "Close",

	"IN_APP_NOTIFICATION->BUTTON_CLOSE": "Close",
	"IN_APP_NOTIFICATION->BUTTON_CLOSE_AND_OPEN_URL": "Open",

	"LANGUAGES->DE": "Deutsch",
	"LANGUAGES->EN": "English",
	"LANGUAGES->ES": "Español",
	"LANGUAGES->FR": "Français",
	"LANGUAGES->IT": "Italiano",
	"LANGUAGES->JA": "日本の",
	"LANGUAGES->KO": "한국의",
	"LANGUAGES->RU": "Pусский",

	"LOADING_SCREEN->LABEL": "Please wait",

	"LOCAL_CACHE_COLLECTION->ENCODING_ERROR": "Encoding error",
	"LOCAL_CACHE_COLLECTION->FILE_NOT_FOUND": "File not found",
	"LOCAL_CACHE_COLLECTION->INSUFFICIENT_DISK_SPACE": "Insufficient disk space",
	"LOCAL_CACHE_COLLECTION->INVALID_MODIFICATION_ERROR":
		"Invalid modification error",
	"LOCAL_CACHE_COLLECTION->INVALID_STATE_ERROR": "Invalid state error",
	"LOCAL_CACHE_COLLECTION->SECURITY_ERROR": "Security error",

	"MENU->LOGOUT_CONFIRM_CANCEL": "Cancel",
	"MENU->LOGOUT_CONFIRM_MESSAGE": "Do you wish to log out?",
	"MENU->LOGOUT_CONFIRM_OK": "Log out",
	"MENU->LOGOUT_CONFIRM_TITLE":
		"You are about to log out of your account. Are you sure?",

	"MESSAGE_UPGRADE->BUTTON": "UPDATE NOW",
	"MESSAGE_UPGRADE->TEXT":
		"Update the Calvory app now to discover all the improvements we have made and to continue browsing our store.",

	"NAVIGATION_BAR->BACK": "Back",
	"NAVIGATION_BAR->CLOSE": "Close",
	"NAVIGATION_BAR->MENU": "Menu",
	"TOOLTIP->NAME": "Tip",

	"SERVER_ERROR->ABORT": "",
	"SERVER_ERROR->BAD_CREDENTIALS": "Check email and password",
	"SERVER_ERROR->BUTTON": "Try again",
	"SERVER_ERROR->FACEBOOK_AUTH_FAILED": "",
	"SERVER_ERROR->INSUFFICIENT_STOCK_ERROR":
		"The product is no longer available",
	"SERVER_ERROR->INTERNAL_ERROR": "Internal error",
	"SERVER_ERROR->TEXT":
		"We detected an issue with the connection. Please try again later.",
	"SERVER_ERROR->TIMEOUT": "Unable to contact server",
	"SERVER_ERROR->UNKNOWN_ERROR":
		"An unexpected error has occurred, please try again",

	"SETTINGS->ANDROID_FINGERPRINT_ERROR":
		"Fingerprint is unavailable or not configured for this device",
	"SETTINGS->ANDROID_FINGERPRINT_INFO":
		"Activate fingerprint for secure shopping.",
	"SETTINGS->ANDROID_FINGERPRINT_LABEL": "Fingerprint",
	"SETTINGS->COUNTRY": "Country",
	"SETTINGS->GEOFENCE_INFO":
		"Enabling this feature will allow the app to automatically recognise when you enter the store.",
	"SETTINGS->GEOFENCE_LABEL": "In-store recognition",
	"SETTINGS->GEOLOCATION_INFO":
		"Enable location tracking to make the app more interactive.",
	"SETTINGS->GEOLOCATION_LABEL": "Location",
	"SETTINGS->IOS_FINGERPRINT_ERROR":
		"Touch ID is unavailable or not configured for this device",
	"SETTINGS->IOS_FINGERPRINT_INFO":
		"Activate Touch ID for secure shopping with your fingerprint.",
	"SETTINGS->IOS_FINGERPRINT_LABEL": "Touch ID",
	"SETTINGS->LANGUAGE": "Language",
	"SETTINGS->NOTIFICATION_INFO":
		"By enabling this feature, you can receive promotions and information about the progress of your order.",
	"SETTINGS->NOTIFICATION_LABEL": "Notifications",
	"SETTINGS->OPEN_NATIVE_SETTINGS":
		"Check your phone's settings to ensure that this feature is enabled.",
	"SETTINGS->TITLE": "Settings",

	"SETTINGS_PAGE->ASK_DISABLE_UAT": "Do you wish to leave the UAT environment?",
	"SETTINGS_PAGE->ASK_ENABLE_UAT":
		"Enter password to enable the UAT environment",
	"SETTINGS_PAGE->ASK_OPEN_DEVELOPERS_MENU": "",
	"SETTINGS_PAGE->ATTENTION": "Please note",
	"SETTINGS_PAGE->BUTTON_UAT_CANCEL": "Cancel",
	"SETTINGS_PAGE->BUTTON_UAT_CONFIRM": "Confirm",
	"SETTINGS_PAGE->VERSION": "version",

	// Products
	"MINI_PRODUCT->ADD_TO_PICKLIST_BUTTON": "Add to picklist",
	"MINI_PRODUCT->ADD_TO_WISHLIST_BUTTON": "Save to wishlist",
	"MINI_PRODUCT->COLORS_LABEL": "Available colours",
	"MINI_PRODUCT->COLOUR": "Colour",
	"MINI_PRODUCT->EXCHANGE_BUTTON_NEXT": "Confirm exchange",
	"MINI_PRODUCT->OPEN_PRODUCT_PAGE": "See all product details",
	"MINI_PRODUCT->SIZE": "Size",
	"MINI_PRODUCT->SIZES_LABEL": "Available sizes",
	"MINI_PRODUCT->TITLE": "Scan",

	"NOTIFICATION_ADD_TO_CART->MESSAGE": "The product is in your shopping cart",

	"NOTIFICATION_ADD_TO_WISHLIST->MESSAGE": "The product is on your wishlist",

	"PRODUCT->SKU_NOT_FOUND": "The product was not found",

	"PRODUCTS->ADD_TO_CART_BUTTON_IN_STORE_LABEL": "Purchase online",
	"PRODUCTS->ADD_TO_CART_BUTTON_ONLINE_LABEL": "Add to shopping cart",
	"PRODUCTS->ADD_TO_PICKLIST_BUTTON": "Add to picklist",
	"PRODUCTS->ADD_TO_WISHLIST_BUTTON": "Save to wishlist",
	"PRODUCTS->AVAILABLE_COLORS_DESCRIPTION":
		"The product is available in these colours in your size",
	"PRODUCTS->BEST_SELLER": "Best seller",
	"PRODUCTS->BUTTONS_HEADER": "Or",
	"PRODUCTS->CANNOT_FETCH_PRODUCT": "Unable to retrieve product",
	"PRODUCTS->CHECK_SIZE_AVAILABILITY_IN_STORE":
		"Select a size to see if it is available in store",
	"PRODUCTS->FIND_STORE_BUTTON": "Find your nearest store",
	"PRODUCTS->FIT_FITTED": "Fitted",
	"PRODUCTS->FIT_SOFT_LOOSE": "Loose",
	"PRODUCTS->FIT_STRAIGHT": "Normal",
	"PRODUCTS->LOOKBOOK": "Lookbook",
	"PRODUCTS->NEW_ARRIVALS": "New arrivals",
	"PRODUCTS->NOTIFY_PRODUCT_AVAILABILITY_BUTTON": "Notify me when available",
	"PRODUCTS->PRODUCT_CODE_LABEL": "Product code:",
	"PRODUCTS->PRODUCT_COMPOSITION_LABEL": "Composition",
	"PRODUCTS->PRODUCT_FIT_LABEL": "Fit",
	"PRODUCTS->PRODUCT_FOOD_CARE_LABEL": "Storage suggestions",
	"PRODUCTS->PRODUCT_HELP_BUTTON_LABEL": "Contact us",
	"PRODUCTS->PRODUCT_HELP_BUTTON_LABEL_WHATSAPP": "WhatsApp",
	"PRODUCTS->PRODUCT_HELP_BUTTON_MESSAGE_WHATSAPP": ({
		productUrl,
	}: {
		/**
		 * The address of the product, set into the sentence as it comes: the message doesn't
		 * shorten, complete or encode it. It should be a full address, since the reader gets the
		 * text in a chat, outside the app, where a relative path leads nowhere. The result is
		 * readable text with spaces, commas and a question mark. When it becomes a parameter of a
		 * link that opens the chat, the whole message has to be encoded, not just this address, or
		 * the text can be cut off or misread.
		 */
		productUrl: string;
	}) =>
		`Hello, I need some information on the product ${productUrl}. Can you help me? Thank you.`,
	"PRODUCTS->PRODUCT_HELP_BUTTON_TAIL_TEXT": "for more information",
	"PRODUCTS->PRODUCT_HELP_BUTTON_TAIL_TEXT_WHATSAPP":
		"For any doubts or queries about the product, please contact us on",
	"PRODUCTS->PRODUCT_MODEL_FITTING_LABEL": "Size and fit",
	"PRODUCTS->PRODUCT_NAME_LABEL": "Product name:",
	"PRODUCTS->PRODUCT_NOT_AVAILABLE":
		"Sorry, the product is no longer available.",
	"PRODUCTS->PRODUCT_NOT_AVAILABLE_ONLINE":
		"This product is not available for online purchase",
	"PRODUCTS->PRODUCT_NOT_FOUND": "Product not found",
	"PRODUCTS->PRODUCT_SELECTED_COLOR_LABEL": "Colour:",
	"PRODUCTS->PRODUCT_SELECTED_DETAILS_HEADER": "Details of product selected",
	"PRODUCTS->PRODUCT_SELECTED_SIZE_LABEL": "Size:",
	"PRODUCTS->PRODUCT_SELECTOR_COLOR_LABEL": "Colour:",
	"PRODUCTS->PRODUCT_SELECTOR_SIZE_GUIDE_LABEL": "Size guide",
	"PRODUCTS->PRODUCT_SELECTOR_SIZE_LABEL": "Size:",
	"PRODUCTS->SALES": ({ discount }: Discount) => `Sales ${discount}`,
	"PRODUCTS->SELECT_SIZE_CART_BUTTON_ONLINE_LABEL": "Select size",
	"PRODUCTS->SIMILAR_PRODUCT_LABEL": "You may also like",
	"PRODUCTS->SIZE": "size",
	"PRODUCTS->SIZE_AVAILABLE_FOR_PICKING_IN_STORE_NOTES":
		"You will be notified when the product is ready for collection",
	"PRODUCTS->SIZE_AVAILABLE_FOR_PICKING_IN_STORE_STATUS":
		"Size available in stock. Request a size and collect it from the Size Request Point.",
	"PRODUCTS->SIZE_AVAILABLE_IN_STORE_NOTES":
		"If you need help, ask the sales staff.",
	"PRODUCTS->SIZE_AVAILABLE_IN_STORE_STATUS":
		"You can find this size in store.",
	"PRODUCTS->SIZE_AVAILABLE_IN_STORE_STATUS_2": ({ size }: Size) =>
		`The size ${size === "none" ? "selected" : size} is already on display in store`,
	"PRODUCTS->SIZE_GUIDE_CLIENT_SERVICE_BUTTON": "Customer Services",
	"PRODUCTS->SIZE_GUIDE_CLIENT_SERVICE_BUTTON_EXT":
		"is always available to help",
	"PRODUCTS->SIZE_GUIDE_DESCRIPTION":
		"The table gives an indicative conversion of the sizes on the labels of Calvory garments into the corresponding foreign sizes. For more information about the sizes of our products, our",
	"PRODUCTS->SIZE_GUIDE_FIRST_ACCORDION_SUBTITLE":
		"Including dresses, knitwear, tops, shirts, trousers and skirts.",
	"PRODUCTS->SIZE_NOT_AVAILABLE_FOR_COLOR": ({ size }: Size) =>
		`The size ${size} is unavailable for the colour chosen`,
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE": ({ size }: Size) =>
		`The size ${size === "none" ? "selected" : size} is currently unavailable in this store`,
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_NOTES":
		"Ask the sales staff how to purchase the item.",
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_STATUS":
		"The size selected is not available in this store.",
	"PRODUCTS->SIZE_NOT_AVAILABLE_IN_STORE_STATUS_2": ({ size }: Size) =>
		size === "none"
			? "The size selected is not available in store"
			: `Size ${size} is not available in store`,
	"PRODUCTS->SIZE_NOT_AVAILABLE_ONLINE": ({ size }: Size) =>
		`The size ${size === "none" ? "selected" : size} is currently unavailable online`,
	"PRODUCTS->SIZE_NOT_AVAILABLE_ONLINE_2": "Not available online",
	"PRODUCTS->SPECIAL_PRICE": "Special price",
	"PRODUCTS->STOCK_NOTIFICATION_CONTINUE_SHOPPING_BUTTON": "Continue shopping",
	"PRODUCTS->STOCK_NOTIFICATION_DESCRIPTION_AUTHENTICATED": ({
		email,
	}: {
		/**
		 * The address that the notice will go to, shown so that the customer can notice a wrong
		 * one. It closes the sentence, and no full stop follows that could be taken for a part of
		 * it. The message neither checks the address nor copes with a missing one: an empty string
		 * would leave the sentence ending in a colon. For a customer whose address isn't known
		 * there is `PRODUCTS->STOCK_NOTIFICATION_DESCRIPTION_GUEST`, which takes no argument and
		 * asks for the address instead. The result is plain text and belongs in the page as text,
		 * not as markup.
		 */
		email: string;
	}) =>
		`As soon as the product is back in stock, we will send an email to:  ${email}`,
	"PRODUCTS->STOCK_NOTIFICATION_DESCRIPTION_GUEST":
		"Please enter your email address and we will notify you as soon as the product becomes available again",
	"PRODUCTS->STOCK_NOTIFICATION_EMAIL": "Email",
	"PRODUCTS->STOCK_NOTIFICATION_EMAIL_SUBSCRIPTION_BUTTON": "Send",
	"PRODUCTS->STOCK_NOTIFICATION_SUBTITLE":
		"Sorry, this product is no longer available in your size.",
	"PRODUCTS->STOCK_NOTIFICATION_SUCCESS":
		"Email address registered for availability notifications",
	"PRODUCTS->STOCK_NOTIFICATION_TITLE": "Size not available",
	"PRODUCTS->STRUCK_PRICE_BEFORE": "before",
	"PRODUCTS->STRUCK_PRICE_NOW": "now",

	"PRODUCT_EXCHANGE->LEAD": "Choose a different size or another colour",
	"PRODUCT_EXCHANGE->TITLE": "Exchange",

	"SHARE->LABEL": "Share",
	"SHARE->LINK_COPIED": "Link copied!",

	"SHARE_ACTION->MESSAGE": ({
		name,
		price,
		description,
	}: {
		/**
		 * The product's name, which opens the shared message. `SHARE_ACTION->SUBJECT` takes a
		 * `name` too, through a shape of its own, so the caller has to pass the same name to both
		 * for the subject and the message to agree. Together the three values read, for "Wool
		 * coat", "€120" and "Warm and light": "Wool coat - €120 (Italian price). Warm and light.
		 * Fast delivery, and you can return online and in store!"
		 */
		name: string;
		/**
		 * The price with its currency, formatted by the caller. The message puts "(Italian price)"
		 * right behind it, whatever the value, so it has to be the price for Italy even when the
		 * customer who shares the product shops in another country; a local price would be
		 * labelled wrongly. A string is needed because the message does no formatting: a bare
		 * "120" would appear without any currency. There is no wording for a product without a
		 * price, as the dash before it and the label after it are fixed.
		 */
		price: string;
		/**
		 * A short description that becomes a sentence of its own. The message adds the full stop,
		 * so the text should come without one: "Warm and light" gives "Warm and light. Fast
		 * delivery", while "Warm and light." would show two stops. It should not be empty either,
		 * because the full stop and the spaces around it are fixed and would remain. The message
		 * is plain text, in which tags are not interpreted, so a description kept as markup has to
		 * be turned into text before it is passed.
		 */
		description: string;
	}) =>
		`${name} - ${price} (Italian price). ${description}. Fast delivery, and you can return online and in store!`,
	"SHARE_ACTION->SUBJECT": ({ name }: { name: string }) => `${name} - Calvory`,

	// Cart
	"CART->COUPON_ADDED_NOTIFICATION": ({ coupon }: { coupon: string }) =>
		`Promocode ${coupon} applied`,
	"CART->COUPON_NOTIFICATION_DESCRIPTION": "Your cart has been updated",
	"CART->COUPON_REMOVED_NOTIFICATION": "Promocode removed",
	"CART->DELETE_PRODUCT_BUTTON": "Remove product",
	"CART->EMPTY_CART": "Cart empty",
	"CART->ERROR_REMOVE_ENTRY": "An error occurred when removing the product",
	"CART->FIDELITY_ADDED_NOTIFICATION": "Fidelity coupon applied",
	"CART->FIDELITY_ADDED_NOTIFICATION_DESCRIPTION": ({
		currency,
		value,
		points,
	}: {
		/**
		 * The currency, as a symbol or a code, which the message puts before the amount with a
		 * space between them. It comes apart from the amount because this message writes the
		 * decimals itself; most messages with a price, such as `CREDIT_CARD->PAY_BUTTON`, receive
		 * one finished string instead. With "€", a value of 10 and 500 points the customer reads
		 * "You are using a discount of € 10,00 - 500 points". The order of currency and amount is
		 * a part of the wording here, and does not follow the format of the country.
		 */
		currency: string;
		/**
		 * The discount in whole units of the currency. The message appends ",00" as fixed text,
		 * without any calculation, so the value must have no decimals: 10 gives "10,00", but 10.5
		 * would give "10.5,00". An amount in cents would be shown a hundred times too high, as
		 * nothing is divided either. The value doesn't go through `number`, so it appears as
		 * JavaScript turns it into text.
		 */
		value: Count;
		/**
		 * The points spent on the discount. Exactly 0 leaves out the whole part with the dash, so
		 * that the text ends after the amount: "You are using a discount of € 10,00 ". The space
		 * before the part is outside the condition and stays. The comparison is strict, so a zero
		 * in the form of text would not count as zero and would show "- 0 points". As with the
		 * amount, the figure is put in directly, without `number`. The caller can thus pass 0 when
		 * there are no points to mention, rather than leave the field out, which the type doesn't
		 * allow.
		 */
		points: Count;
	}) =>
		`You are using a discount of ${currency} ${value},00 ${points === 0 ? "" : `- ${points} points`}`,
	"CART->FIDELITY_REMOVED_NOTIFICATION": "Fidelity coupon removed",
	"CART->FIDELITY_REMOVED_NOTIFICATION_DESCRIPTION":
		"Your cart has been updated",
	"CART->GUEST_SIGN_IN_BUTTON": "Continue without registering",
	"CART->MERGE_SUCCESS":
		"Attention! Your shopping cart contains products added by you both as a logged-in user and as a guest user.",
	"CART->MIGRATE_SIGIN_ERROR": "You must be logged in",
	"CART->MOVE_TO_WISHLIST_BUTTON": "Move to wishlist",
	"CART->MOVE_TO_WISHLIST_MESSAGE":
		"You can move the selected garment to your wishlist and bring it back to the cart later.",
	"CART->MOVE_TO_WISHLIST_TITLE": "Move the product to your wishlist",
	"CART->PRODUCT_ADDED": "Product added to cart",
	"CART->PROMO_ENGINE_TIMEOUT_ERROR":
		"It was not possible to calculate any active promotions that may be applicable to your cart. Please retry in a few minutes.",
	"CART->REMOVE_PRODUCT_CANCEL": "Cancel",
	"CART->REMOVE_PRODUCT_MESSAGE":
		"Are you sure you wish to remove the product from the cart?",
	"CART->REMOVE_PRODUCT_OK": "OK",
	"CART->REMOVE_PRODUCT_TITLE": "Remove the product?",
	"CART->SET_STORE_NEW_ADDRESS_INVALID":
		"We were unable to save the address, please try again later.",
	"CART->TITLE": "Shopping cart",

	"CART_COUPON->ACTIVATE": "Apply",
	"CART_COUPON->ENTER_CODE": "Enter your code",
	"CART_COUPON->INFO_ACTIVE_FIDELITY":
		"If you remove the promo code inserted, you can use the Fidelity coupon and take advantage of any active promotions. ",
	"CART_COUPON->INFO_ACTIVE_NO_FIDELITY":
		"If you remove the promo code inserted, you can take advantage of any active promotions. ",
	"CART_COUPON->INFO_INACTIVE_NO_PROMO_FIDELITY_AVAILABLE":
		"If you insert a promo code, you cannot use the Fidelity coupon.",
	"CART_COUPON->INFO_INACTIVE_NO_PROMO_FIDELITY_USED":
		"If you insert a promo code, the Fidelity coupon currently in place will be removed.",
	"CART_COUPON->INFO_INACTIVE_NO_PROMO_NO_FIDELITY":
		"Enter your promocode and tap on Apply to update your cart.",
	"CART_COUPON->INFO_INACTIVE_PROMO_FIDELITY_AVAILABLE":
		"If you insert a promocode, the promotions currently applied will be removed and you will not be able to use the Fidelity coupon.",
	"CART_COUPON->INFO_INACTIVE_PROMO_FIDELITY_USED":
		"If you insert a promocode, the promotions and Fidelity coupon currently applied will be removed.",
	"CART_COUPON->INFO_INACTIVE_PROMO_NO_FIDELITY":
		"If you insert a promocode, the promotions currently applied will be removed.",
	"CART_COUPON->REMOVE": "Remove code",
	"CART_COUPON->TITLE": "Got a promocode?",
	"CART_COUPON->TITLE_ACTIVE": "Promocode",

	"CART_DELIVERY->TITLE": "Shipping options",

	"CART_EMPTY->BUTTON": "Continue shopping",
	"CART_EMPTY->CUSTOMER_SERVICE_HELP": "Need help?",
	"CART_EMPTY->CUSTOMER_SERVICE_TEXT": "Contact customer services",
	"CART_EMPTY->TEXT":
		"You have not yet added any products to your shopping cart",
	"CART_EMPTY->TITLE": "Your shopping cart is empty",

	"CART_GIFT_CARD->MESSAGE":
		"The amount on your gift card is not enough to complete the order. You can supplement the amount with another payment method accepted by Calvory or add another gift card.",
	"CART_GIFT_CARD->REMOVE": "Remove gift card",
	"CART_GIFT_CARD->REMOVE_CANCEL": "Cancel",
	"CART_GIFT_CARD->REMOVE_MESSAGE":
		"Are you sure you wish to remove the gift card?",
	"CART_GIFT_CARD->REMOVE_OK": "Remove",
	"CART_GIFT_CARD->REMOVE_TITLE": "Remove gift card?",
	"CART_GIFT_CARD->TITLE": "Gift cards used",

	"CART_HEADER->AUTHENTICATION_DESCRIPTION":
		"This way, you can keep track of all your purchases",
	"CART_HEADER->AUTHENTICATION_TITLE": "Register or log in",
	"CART_HEADER->PROMOTIONS_TITLE": ({ amount }: { amount: Count }) =>
		`${plural(amount, "There's a promotion", `There are ${amount} promotions`)} for you!`,
	"CART_HEADER->TITLE": "Products in shopping cart",

	"CART_ITEM->ADD_TO_WISHLIST": "Save to wishlist",
	"CART_ITEM->COLOUR": "Colour",
	"CART_ITEM->EMAIL": "Email",
	"CART_ITEM->FIDELITY_POINTS_EARNED": "Points earned",
	"CART_ITEM->FROM": "From",
	"CART_ITEM->HEADER_TITLE_PROMO_DISCOUNTS": "Price detail",
	"CART_ITEM->LOOKBOOK_LABEL": "Lookbook",
	"CART_ITEM->NEW_ARRIVAL_LABEL": "New arrivals",
	"CART_ITEM->OUT_OF_STOCK": "Not available",
	"CART_ITEM->PROMOTIONAL_CODE": "Promocode",
	"CART_ITEM->QUANTITY": "Quantity",
	"CART_ITEM->REMOVE_FROM_CART": "Remove",
	"CART_ITEM->SALE_PRICE_LABEL": ({ discount }: Discount) =>
		`Sales ${discount}`,
	"CART_ITEM->SIZE": "Size",
	"CART_ITEM->SPECIAL_PRICE_LABEL": "Special price",
	"CART_ITEM->TITLE_FIDELITY_POINTS_LABEL": "points",
	"CART_ITEM->TITLE_FIDELITY_POINTS_LABEL_WITH_POINTS": ({
		fidelitySpentPoints,
	}: {
		/**
		 * The points spent, as finished text. English adds nothing to it, so "500" gives "500",
		 * and any grouping of digits has to be done by the caller. The entry must remain a
		 * function all the same: callers pass an object with this field, and other languages have
		 * the same key with the same argument, where words can stand around the figure. The word
		 * "points" is a text of its own in English, `CART_ITEM->TITLE_FIDELITY_POINTS_LABEL`, and
		 * an empty value here shows nothing at all.
		 */
		fidelitySpentPoints: string;
	}) => fidelitySpentPoints,
	"CART_ITEM->TITLE_FIDELITY_POINTS_ND": "Updating",
	"CART_ITEM->TITLE_FIDELITY_POINTS_SPEND": "Used points:",
	"CART_ITEM->TITLE_FIDELITY_POINTS_SPEND_VALUE": "Fidelity Discount Coupon",
	"CART_ITEM->TO": "To",

	"CART_SUMMARY->COUPON_DISCOUNTS": "Promocode",
	"CART_SUMMARY->DELIVERY_COST": "Shipping",
	"CART_SUMMARY->FIDELITY_DISCOUNT": "Fidelity Discount Coupon",
	"CART_SUMMARY->FREE_DELIVERY": "Free",
	"CART_SUMMARY->GIFT_CARD": "Gift card",
	"CART_SUMMARY->LOGIN": "Proceed to purchase",
	"CART_SUMMARY->NEXT": "Next",
	"CART_SUMMARY->PAYMENT_INFO": "Payment method",
	"CART_SUMMARY->PAYMENT_INFO_CREDIT_CARD": "Credit card",
	"CART_SUMMARY->PAYMENT_INFO_GIFT_CARD": "Gift card",
	"CART_SUMMARY->PAYMENT_INFO_PAYPAL": "PayPal",
	"CART_SUMMARY->PROCEED_WITH_CHECKOUT": "Proceed to purchase",
	"CART_SUMMARY->REMAINING_TO_PAY": "Amount left to pay",
	"CART_SUMMARY->RESERVE": "Reserve",
	"CART_SUMMARY->SUBTOTAL": "Subtotal",
	"CART_SUMMARY->SUBTOTAL_WITH_TOTAL_PRODUCT": ({ total }: { total: number }) =>
		`Subtotal (${total} products)`,
	"CART_SUMMARY->TITLE_THANKYOU": "Cart",
	"CART_SUMMARY->TOTAL": "Total",

	// Checkout and payment
	"CHECKOUT->BRAINTREE_COMPLETE_PAYMENT_DESCRIPTION":
		"Complete your purchase with PayPal:",
	"CHECKOUT->BRAINTREE_ERROR":
		"An error occurred during payment. Please try again.",
	"CHECKOUT->BROWSER_OPT_CLOSE_BUTTON_CAPTIONS": "Cancel",
	"CHECKOUT->CREDIT_CART_FAILURE":
		"Your order could not be completed because an error occurred during payment.",
	"CHECKOUT->CYBERSOURCE_ERROR_FORBIDDEN":
		"An error occurred during credit card verification. Please try again.",
	"CHECKOUT->DELIVERY_CHANGED":
		"The delivery of your order has changed. Check it before you pay.",
	"CHECKOUT->EMPTY_CART":
		"You cannot proceed to purchase as your shopping cart is empty",
	"CHECKOUT->GIFT_CARD_AMOUNT_NOT_ENOUGH":
		"The amount available on the gift card does not cover the total amount of your order, please select an additional payment method",
	"CHECKOUT->GOODS_CHANGED":
		"The products in your cart have changed. Check them before you pay.",
	"CHECKOUT->IN_APP_BROWSER_EXIT_PAYMENT": "Payment cancelled",
	"CHECKOUT->ORDER_TAKEN_CUSTOMER": ({ code }: { code: string }) =>
		`We have your order${code && ` ${code}`}, but can't show it right now. You will find it in your account, among your orders, and in your e-mail.`,
	"CHECKOUT->ORDER_TAKEN_GUEST": ({ code }: { code: string }) =>
		`We have your order${code && ` ${code}`}, but can't show it right now. You will find it in the e-mail that we are sending you.`,
	"CHECKOUT->PAYMENT_UNCLEAR":
		"We don't know yet whether your payment went through. We keep checking, and will tell you here. Please wait a moment before you pay again.",
	"CHECKOUT->PRICE_CHANGED":
		"The total of your order has changed. Check it, then pay again.",
	"CHECKOUT->TITLE": "Checkout",

	"CHECKOUT_ANONYMOUS->ADD_BILLING_ADDRESS_TITLE":
		"Enter your billing information",
	"CHECKOUT_ANONYMOUS->ADD_SHIPPING_ADDRESS_TITLE": "Enter your details",
	"CHECKOUT_ANONYMOUS->BILLING_TOGGLE_TITLE": "Do you need an invoice?",
	"CHECKOUT_ANONYMOUS->CONTACT_ADDRESS_TITLE":
		"Please enter your contact details",
	"CHECKOUT_ANONYMOUS->CONTACT_TITLE": "Contact details",
	"CHECKOUT_ANONYMOUS->SHIPPING_ADDRESS_STORE_TITLE": "Shipping address",
	"CHECKOUT_ANONYMOUS->SHIPPING_ADDRESS_TITLE":
		"Please enter your shipping information",
	"CHECKOUT_ANONYMOUS->STORE_NOT_SELECTED":
		"In your cart, choose the store where you want to collect your order",
	"CHECKOUT_ANONYMOUS->TITLE": "Shipping",
	"CHECKOUT_ANONYMOUS->TOGGLE_BILLING_ADDRESS":
		"Billing address is different from delivery address",

	"CHECKOUT_PAYMENT->NO_PAYMENT_METHOD_SELECTED":
		"Please select a payment method before proceeding",
	"CHECKOUT_PAYMENT->PRIVACY_NOT_CHECKED":
		"Read the privacy policy before proceeding",
	"CHECKOUT_PAYMENT->SELECT_PAYMENT_METHOD": "Select payment method",
	"CHECKOUT_PAYMENT->TERMS_AND_CONDITIONS_NOT_CHECKED":
		"Accept the terms of sale before proceeding",
	"CHECKOUT_PAYMENT->TITLE": "Payment",

	"CHECKOUT_SHIPPING->BILLING_ADDRESS_NOT_SELECTED": "Select a billing address",
	"CHECKOUT_SHIPPING->BILLING_TOGGLE_LABEL":
		"I would like to be sent an invoice",
	"CHECKOUT_SHIPPING->BILLING_TOGGLE_TITLE": "Do you need an invoice?",
	"CHECKOUT_SHIPPING->CONTACT_INCOMPLETE": "Some details are missing",
	"CHECKOUT_SHIPPING->CONTACT_TITLE": "Contact details",
	"CHECKOUT_SHIPPING->SELECT_BILLING_ADDRESS_TITLE": "Select billing address",
	"CHECKOUT_SHIPPING->SELECT_CONTACT_ADDRESS_TITLE": "Select contact address",
	"CHECKOUT_SHIPPING->SELECT_SHIPPING_ADDRESS_TITLE": "Select shipping address",
	"CHECKOUT_SHIPPING->SHIPPING_ADDRESS_NOT_SELECTED":
		"Select a shipping address",
	"CHECKOUT_SHIPPING->SHIPPING_ADDRESS_TITLE": "Shipping address",
	"CHECKOUT_SHIPPING->TITLE": "Shipping",

	"CHECKOUT_STEPS->CONFIRM": "Confirm",
	"CHECKOUT_STEPS->CONTACT": "Contact details",
	"CHECKOUT_STEPS->PAYMENT": "Payment",
	"CHECKOUT_STEPS->SHIPPING": "Shipping",

	"CHECKOUT_THANK_YOU->BILLING_ADDRESS_TITLE": "Billing address",
	"CHECKOUT_THANK_YOU->CUSTOMER_SERVICE_TEXT":
		"Need help? Contact customer services",
	"CHECKOUT_THANK_YOU->EMAIL_SENT": "We have sent a confirmation email to",
	"CHECKOUT_THANK_YOU->FIDELITY_DETAILS":
		"With this purchase, you have accumulated up to",
	"CHECKOUT_THANK_YOU->FIDELITY_DISCOVER_BUTTON":
		"Learn more about the Fidelity Card",
	"CHECKOUT_THANK_YOU->FIDELITY_TITLE": "Fidelity Card",
	"CHECKOUT_THANK_YOU->ORDER_NUMBER": "Order no.",
	"CHECKOUT_THANK_YOU->PROCEED_BUTTON": "Continue shopping",
	"CHECKOUT_THANK_YOU->PRODUCT_LIST_BUTTON": "Products ordered",
	"CHECKOUT_THANK_YOU->REWARD_POINTS": ({ points }: { points: string }) =>
		`${points} points`,
	"CHECKOUT_THANK_YOU->SHIPPING_ADDRESS_TITLE": "Shipping address",
	"CHECKOUT_THANK_YOU->TITLE": "Order confirmed",

	"CREDIT_CARD->CARD_CVC": "CVV, CVC, CVV2",
	"CREDIT_CARD->CARD_NUMBER": "Credit card number",
	"CREDIT_CARD->CART_FORENAME": "Name",
	"CREDIT_CARD->CART_SURNAME": "Surname",
	"CREDIT_CARD->EXPIRATION_DATE": "Expiry date",
	"CREDIT_CARD->INVALID_CARD_NUMBER": "Check the card number",
	"CREDIT_CARD->INVALID_EXPIRATION_DATE": "Invalid expiry date (e.g. 01-2010)",
	"CREDIT_CARD->MISSING_CARD_HOLDER_FORENAME": "Enter name",
	"CREDIT_CARD->MISSING_CARD_HOLDER_SURNAME": "Enter surname",
	"CREDIT_CARD->MISSING_CARD_NUMBER": "Enter card number",
	"CREDIT_CARD->MISSING_CARD_NUMBER_NOT_AVAILABLE":
		"The credit card is not enabled",
	"CREDIT_CARD->MISSING_CVC": "Enter CVV number",
	"CREDIT_CARD->MISSING_EXPIRATION_DATE": "Enter the expiry date",
	"CREDIT_CARD->PAY_BUTTON": ({ price }: { price: string }) => `Pay ${price}`,
	"CREDIT_CARD->SAVE_BUTTON": "Save",
	"CREDIT_CARD->TITLE": "Credit card",

	"FAST_CHECKOUT->CHANGE_CARD": "Change payment method",
	"FAST_CHECKOUT->CVV_ERROR": "CVV ERROR",
	"FAST_CHECKOUT->CVV_HELP": "What's this?",
	"FAST_CHECKOUT->CVV_LABEL": "Security code",
	"FAST_CHECKOUT->CVV_MISSING": "Enter the 3 or 4 digits of the security code",
	"FAST_CHECKOUT->CVV_REASON":
		"You have selected a shipping address other than the one linked to this credit card. For your security, please enter the CVV.",
	"FAST_CHECKOUT->INVOICE_LOST":
		"The address for your invoice is no longer among your addresses. If you go on, you won't receive an invoice.",
	"FAST_CHECKOUT->PAYMENT_TITLE": "PAYMENT DETAILS",
	"FAST_CHECKOUT->TITLE": "Fast checkout",

	"PAYMENT_CHECKOUT->GIFTCARDS_RULES_BUTTON": "Gift card rules and regulations",
	"PAYMENT_CHECKOUT->PRIVACY_POLICY": "I have read the",
	"PAYMENT_CHECKOUT->PRIVACY_POLICY_BUTTON": "Privacy Policy",
	"PAYMENT_CHECKOUT->TERMS_AND_CONDITIONS": "I accept the",
	"PAYMENT_CHECKOUT->TERMS_AND_CONDITIONS_BUTTON": "Terms of sale",
	"PAYMENT_CHECKOUT->TERMS_AND_CONDITIONS_PLUS_GIFTCARD": ({
		termsAndConditionsButton,
		giftCardsRulesButton,
	}: {
		termsAndConditionsButton: Markup;
		giftCardsRulesButton: Markup;
	}) =>
		html`I accept the ${termsAndConditionsButton} and the ${giftCardsRulesButton}`,

	"PAYMENT_METHOD->CC_TITLE": "Credit card",
	"PAYMENT_METHOD->GIFTCARD_DESCRIPTION":
		"Using a gift card is very easy: all you need is the code on the back of the card or the one provided by email if purchased online.",
	"PAYMENT_METHOD->GIFTCARD_TITLE": "Gift card",
	"PAYMENT_METHOD->GRATIS": "Free",
	"PAYMENT_METHOD->PAYPAL_DESCRIPTION": "Also available in three instalments.",
	"PAYMENT_METHOD->PAYPAL_TITLE": "PayPal",

	"PAYMENT_SELECTOR->SECURITY_MESSAGE":
		"We guarantee maximum security for the protection of your payments and personal data.",
	"PAYMENT_SELECTOR->SECURITY_TITLE": "Safe shopping guarantee",

	"USERS_CREDIT_CARDS->ADD_CREDIT_CARD": "Add new credit card",
	"USERS_CREDIT_CARDS->DELETE_CREDIT_CARD": "Remove credit card",
	"USERS_CREDIT_CARDS->DELETE_DIALOG_MESSAGE":
		"Do you want to remove the selected credit card?",
	"USERS_CREDIT_CARDS->DELETE_DIALOG_TITLE": "Remove credit card?",
	"USERS_CREDIT_CARDS->EXPIRE_DATE": ({ date }: { date: string }) =>
		`Expiry date ${date}`,
	"USERS_CREDIT_CARDS->FAST_CHECKOUT_ACTIVE": "Active",
	"USERS_CREDIT_CARDS->FAST_CHECKOUT_DEACTIVE": "Not active",
	"USERS_CREDIT_CARDS->HEADER_DESCRIPTION": html`With the fast checkout option, you can buy in just two clicks: add the items to your shopping cart and confirm the details.<br>To use fast checkout, you need to have saved at least one credit card and one shipping address.<br>You can change your cards and addresses at any time.`,
	"USERS_CREDIT_CARDS->HEADER_TITLE": "Fast checkout",
	"USERS_CREDIT_CARDS->NO_CREDIT_CARDS": "No saved credit cards.",
	"USERS_CREDIT_CARDS->SELECT_FAVORITE_LABEL":
		"Select a preferred payment method:",
	"USERS_CREDIT_CARDS->TITLE": "Credit cards",

	"USER_PAYMENT_OPTIONS->ACTIVE": "Active",
	"USER_PAYMENT_OPTIONS->CREDIT_CARD": "Credit cards",
	"USER_PAYMENT_OPTIONS->DEACTIVE": "Not active",
	"USER_PAYMENT_OPTIONS->PAYPAL": "PayPal",
	"USER_PAYMENT_OPTIONS->PAYPAL_DESCRIPTION":
		"Activate this PayPal option to make payments and refunds easier and faster. We will save a secure identification code linked to your PayPal account, so you no longer have to enter your password to access the site. You can disable this option at any time.",
	"USER_PAYMENT_OPTIONS->PAYPAL_MANDATORY":
		"The PayPal payment option is mandatory",
	"USER_PAYMENT_OPTIONS->PAYPAL_TITLE": "PayPal",
	"USER_PAYMENT_OPTIONS->SAVE": "Save",
	"USER_PAYMENT_OPTIONS->TITLE": "Payment options",

	"USER_PAYPAL_OPTIONS->TITLE": "PayPal",

	// Sign-in, registration and password
	"LOGIN->EMAIL_INVALID": "Email address is mandatory",
	"LOGIN->PASSWORD_VALID": "Password is mandatory",

	"PASSWORD->CURRENT_MANDATORY": "The current password must be provided!",
	"PASSWORD->NEW_MANDATORY": "The new password must be provided!",
	"PASSWORD->PASSWORD_CONFIRMATION_INVALID":
		"The confirmation password is not valid",
	"PASSWORD->PASSWORD_CONFIRMATION_MANDATORY":
		"The confirmation password is mandatory",

	"PASSWORD_FORGOTTEN->EMAIL_LABEL": "Email",
	"PASSWORD_FORGOTTEN->ERROR_EMAIL_INVALID": "Email is not valid",
	"PASSWORD_FORGOTTEN->HEADER_TEXT":
		"Please enter the email address you used to register. We will send you a link to change your password.",
	"PASSWORD_FORGOTTEN->HEADER_TILTE": "Forgotten your password?",
	"PASSWORD_FORGOTTEN->SUBMIT_BUTTON": "Request a new password",
	"PASSWORD_FORGOTTEN->SUBMIT_ERROR_MESSAGE": "Verify email address",
	"PASSWORD_FORGOTTEN->SUCCESS_MESSAGE":
		"Thank you. We have sent you a link to change your password",
	"PASSWORD_FORGOTTEN->TITLE": "Password recovery",

	"SIGNIN->BUTTON_ACCESS": "Log in",
	"SIGNIN->BUTTON_GUEST": "Continue without registering",
	"SIGNIN->BUTTON_REGISTER": "Register",
	"SIGNIN->EMAIL": "Email",
	"SIGNIN->FORGOTTEN-PASSWORD": "Forgotten your password?",
	"SIGNIN->GUEST_HEADER": "Or",
	"SIGNIN->PAGE_HEADER": "Log in",
	"SIGNIN->PASSWORD": "Password",
	"SIGNIN->SESSION_ENDED": "Your session has expired. Please log in again.",
	"SIGNIN->SIGNUP-HEADER": "New user?",
	"SIGNIN->SUBTITLE": "",
	"SIGNIN->TITLE": "Login",

	"SIGNUP->BRAND_QZ": "Calvory",
	"SIGNUP->BRAND_WELCOME": ({ brand }: Brand) => `Welcome to ${brand}`,
	"SIGNUP->CREATE_ACCOUNT": "Create your account",
	"SIGNUP->DATA_TREATMENT_DESCRIPTION": ({ brand }: Brand) =>
		`${brand} may use my data, including data acquired during future purchases and contacts (for example when I take part in events, use customer services or answer surveys), directly or with the help of affiliated companies and/or its partners acting on its instructions, for the following purposes:`,
	"SIGNUP->DATA_TREATMENT_NEWSLETTER":
		"b) to send me the communications described in point a) through the same channels, without personalising them.",
	"SIGNUP->DATA_TREATMENT_NEWSLETTER_INVALID":
		"To register you must answer this request",
	"SIGNUP->DATA_TREATMENT_NO": "No",
	"SIGNUP->DATA_TREATMENT_PROFILING":
		"a) to send me, by post, email, SMS, MMS, telephone and other digital channels, newsletters, event invitations, surveys and market research, commercial and advertising communications, promotions, discounts and news of other initiatives about its products and services that may interest me, based on the preferences shown in my purchases or visits to its websites;",
	"SIGNUP->DATA_TREATMENT_PROFILING_INVALID":
		"To register you must answer this request",
	"SIGNUP->DATA_TREATMENT_YES": "Yes",
	"SIGNUP->DATE_OF_BIRTH": "Birth date",
	"SIGNUP->EMAIL": "Email",
	"SIGNUP->EMAIL_CONFIRMATION": "Confirm email",
	"SIGNUP->ERROR_EMAIL_INVALID": "Email is not valid",
	"SIGNUP->ERROR_EMAIL_MANDATORY": "Email is mandatory",
	"SIGNUP->ERROR_FIRSTNAME_MANDATORY": "Name is mandatory",
	"SIGNUP->ERROR_LASTNAME_MANDATORY": "Surname is mandatory",
	"SIGNUP->FIDELITY_ASK_DESCRIPTION":
		"Fidelity Cards activated in store before 01/01/2018 are no longer valid. To start collecting points, you need to create a new card.",
	"SIGNUP->FIDELITY_ASK_MISMATCH_DESCRIPTION":
		"Check the information. If correct, proceed with verification by entering your phone number or email address. Alternatively, proceed without a Fidelity Card and we will assign you a new one when registration is complete. For more information, visit one of our stores or contact us.",
	"SIGNUP->FIDELITY_ASK_MISMATCH_LABEL": "or",
	"SIGNUP->FIDELITY_ASK_MISMATCH_TITLE":
		"The information provided does not match that linked to the Fidelity Card number entered.",
	"SIGNUP->FIDELITY_ASK_NO": "No",
	"SIGNUP->FIDELITY_ASK_TITLE": "Do you already have a Calvory Fidelity Card?",
	"SIGNUP->FIDELITY_ASK_YES": "Yes",
	"SIGNUP->FIDELITY_CARD": "Fidelity Card number",
	"SIGNUP->FIDELITY_SERIVCE_SUBSCRIPTION":
		"I want to accumulate points and get Fidelity Card coupons",
	"SIGNUP->FIDELITY_SERVICE_DESCRIPTION": html``,
	"SIGNUP->FIDELITY_SERVICE_TITLE": "",
	"SIGNUP->FIRST_NAME": "Name",
	"SIGNUP->FISCAL_CODE_ALPHANUMERIC":
		"The tax code must contain alphanumeric characters only",
	"SIGNUP->FISCAL_CODE_INVALID": "The tax code must have 16 characters",
	"SIGNUP->FISCAL_CODE_MANDATORY":
		"The tax code or VAT number must be provided",
	"SIGNUP->LAST_NAME": "Surname",
	"SIGNUP->LAST_NAME_FIDELITY_ALERT": "",
	"SIGNUP->MOBILE_PHONE": "Mobile phone number",
	"SIGNUP->MOBILE_PHONE_MANDATORY": "Phone number is mandatory",
	"SIGNUP->NEWSLETTER": ({ brand }: Brand) =>
		`I would like to receive the ${brand} newsletter`,
	"SIGNUP->NEWSLETTER_COMFORT_SIZE":
		"I would also like to receive the Plus Size newsletter",
	"SIGNUP->NEWSLETTER_NORMAL_SIZE":
		"I would also like to receive the Size 34-52 newsletter",
	"SIGNUP->NEWSLETTER_SMS": "Receive our texts",
	"SIGNUP->OPTIONAL_FIELD": "(optional)",
	"SIGNUP->PAGE_HEADER": "Register",
	"SIGNUP->PAGE_HEADER_DESCRIPTION":
		"Register and discover the benefits of your new account: buy faster, follow your orders in real time and request returns directly from your account.",
	"SIGNUP->PAGE_HEADER_TEXT": "Welcome!",
	"SIGNUP->PASSWORD": "Password",
	"SIGNUP->PASSWORD_CONFIRMATION": "Repeat password",
	"SIGNUP->PASSWORD_CONFIRMATION_INVALID":
		"The password confirmation is not valid",
	"SIGNUP->PASSWORD_CONFIRMATION_MANDATORY":
		"Password confirmation is mandatory",
	"SIGNUP->PASSWORD_EMPTY":
		"Enter a password of at least 8 characters and containing at least one uppercase letter, one lowercase letter and one number.",
	"SIGNUP->PASSWORD_NO_DIGIT":
		"Enter a password containing at least one number.",
	"SIGNUP->PASSWORD_NO_LOWERCASE":
		"Enter a password containing at least one lowercase letter.",
	"SIGNUP->PASSWORD_NO_SPECIAL_CHARS":
		"To improve security, include at least one special character",
	"SIGNUP->PASSWORD_NO_UPPERCASE":
		"Enter a password containing at least one uppercase letter.",
	"SIGNUP->PASSWORD_SHORT":
		"Enter a password of at least eight characters and containing one uppercase letter, one lowercase letter and one number.",
	"SIGNUP->PASSWORD_VALID": "Password is secure.",
	"SIGNUP->PREVIOUS_ORDERS_DESCRIPTION":
		"Save it in your new account. You will be able to see all the details of the purchase and the return.",
	"SIGNUP->PREVIOUS_ORDERS_LABEL": "Please enter the order number",
	"SIGNUP->PREVIOUS_ORDERS_TITLE": "Did you place an order before registering?",
	"SIGNUP->PRIVACY_POLICY": "I have read the",
	"SIGNUP->PRIVACY_POLICY_BUTTON": "Privacy Policy",
	"SIGNUP->PRIVACY_POLICY_INFO": "Privacy information",
	"SIGNUP->PRIVACY_POLICY_INVALID": "You must accept the Privacy Policy",
	"SIGNUP->PROCEED_BUTTON": "Continue",
	"SIGNUP->SUCCESS_MESSAGE":
		"Thank you for registering! You will receive an email with a link to confirm your account",
	"SIGNUP->TAX_CODE": "Tax code",
	"SIGNUP->TAX_CODE_INVALID": "The tax code is not valid",
	"SIGNUP->TITLE": "Register",
	"SIGNUP->VAT_NUMBER_INVALID": "The VAT number is not valid",

	"USER_CHANGE_PASSWORD->CHECK_NEW_PASSWORD": "Confirm password",
	"USER_CHANGE_PASSWORD->CONFIRM": "Confirm",
	"USER_CHANGE_PASSWORD->CURRENT_PASSWORD": "Current password",
	"USER_CHANGE_PASSWORD->NEW_PASSWORD": "New password",
	"USER_CHANGE_PASSWORD->PAGE_HEADER": "Change password",
	"USER_CHANGE_PASSWORD->PASSWORD_EMPTY":
		"The password must contain eight characters, one uppercase letter, one lowercase letter and one number",
	"USER_CHANGE_PASSWORD->PASSWORD_NO_DIGIT":
		"The password must contain at least one number",
	"USER_CHANGE_PASSWORD->PASSWORD_NO_LOWERCASE":
		"The password must contain at least one lowercase letter",
	"USER_CHANGE_PASSWORD->PASSWORD_NO_SPECIAL_CHARS":
		"To improve security, include at least one special character",
	"USER_CHANGE_PASSWORD->PASSWORD_NO_UPPERCASE":
		"The password must contain at least one uppercase letter",
	"USER_CHANGE_PASSWORD->PASSWORD_SHORT":
		"The password must contain eight characters, one uppercase letter, one lowercase letter and one number",
	"USER_CHANGE_PASSWORD->PASSWORD_VALID": "Password is secure",
	"USER_CHANGE_PASSWORD->TITLE": "Change password",

	// Profile, newsletter, privacy and account deletion
	"DELETEACCOUNT->INFO_DELETION_TIMING":
		"Once you have sent the deletion request, you will be logged out immediately and will then receive an email confirming that we are processing your request. Your account will be permanently deleted within six working days of the date of the request. When the process is complete, you will receive an email confirming that your account has been deleted.",
	"DELETEACCOUNT->INFO_TEXT": ({
		privacyPreferencesLink,
		newsletterPreferencesLink,
	}: {
		/**
		 * A link to the privacy preferences, made by the caller, for customers who want to change
		 * a setting rather than lose their account. It stands in the closing sentence after the
		 * list, following "change your", so its label should be a noun without an article;
		 * "Privacy preferences", the text of `DELETE_ACCOUNT->PRIVACY_PREFERENCES_BUTTON`, fits.
		 * The message as a whole is block content with a `ul` in it. It needs a container such as
		 * a `div`: when a browser parses a list inside a `p`, it closes the paragraph before the
		 * list, and the rest falls outside it.
		 */
		privacyPreferencesLink: Markup;
		/**
		 * A link to the newsletter settings, placed between "or your" and "subscriptions". Since
		 * the message supplies that last word, the label should be the bare "Newsletter", as in
		 * `DELETE_ACCOUNT->NEWSLETTER_PREFERENCES_BUTTON`; a label such as "Newsletter
		 * subscriptions" would say it twice. Both links are elements inside the returned markup,
		 * so the view has to handle taps on them wherever the language puts them, and can't rely
		 * on their order or on their position after the list. Neither link can be left out,
		 * because the words around them are fixed and would point at nothing.
		 */
		newsletterPreferencesLink: Markup;
	}) =>
		html`You are about to delete your account, which will then be lost for good. Deleting it also deletes:
<ul>
<li>your name, surname, email, date of birth and saved phone numbers;</li>
<li>your saved interests, occupation and favourite Calvory stores;</li>
<li>your saved shipping addresses, billing addresses and payment methods;</li>
<li>your subscriptions to the Calvory newsletters;</li>
<li>any personal data linked to orders placed through your account.</li>
</ul>
If instead you only wish to change your ${privacyPreferencesLink} or your ${newsletterPreferencesLink} subscriptions, you can do so in the appropriate sections of your account.`,

	"DELETE_ACCOUNT->BUTTON_SUBMIT": "Send request",
	"DELETE_ACCOUNT->EMAIL": "Email*",
	"DELETE_ACCOUNT->ERROR_EMAIL_INVALID": "Invalid email*",
	"DELETE_ACCOUNT->FIELD_MANDATORY": "Mandatory fields",
	"DELETE_ACCOUNT->FIRST_NAME": "Name*",
	"DELETE_ACCOUNT->INIT_MESSAGE": "Account Deletion:",
	"DELETE_ACCOUNT->LAST_NAME": "Surname*",
	"DELETE_ACCOUNT->MESSAGE": "Write your message here*",
	"DELETE_ACCOUNT->MESSAGE_SUCCESS": "We have received your request",
	"DELETE_ACCOUNT->NEWSLETTER_PREFERENCES_BUTTON": "Newsletter",
	"DELETE_ACCOUNT->PRIVACY": "I have read the",
	"DELETE_ACCOUNT->PRIVACY_POLICY_BUTTON": "Privacy Policy",
	"DELETE_ACCOUNT->PRIVACY_PREFERENCES_BUTTON": "Privacy preferences",
	"DELETE_ACCOUNT->SUBJECT": "Account deletion",
	"DELETE_ACCOUNT->TITLE": "Account deletion",

	"USER->DATE_INVALID": "The date given must be valid",
	"USER->DISTRICT_MANDATORY": "The province must be provided",
	"USER->FIRSTNAME_MANDATORY": "The name must be provided",
	"USER->GENDER_INVALID": "Gender - Male or Female - must be specified",
	"USER->LASTNAME_MANDATORY": "The surname must be provided",
	"USER->MOBILE_PHONE_MANDATORY": "The mobile phone number must be provided",
	"USER->PHONE_MANDATORY": "The telephone number must be provided",
	"USER->STREET_NAME_MANDATORY": "The home address must be provided",
	"USER->STREET_NUMBER_MANDATORY": "The house number must be provided",
	"USER->TOWN_MANDATORY": "The city must be provided",
	"USER->ZIP_CODE_ALPHANUMERIC":
		"The postcode must contain only alphanumeric characters",
	"USER->ZIP_CODE_MANDATORY": "The postcode must be provided",

	"USERS->DATA_TREATMENT_DESCRIPTION": dataTreatmentDescription,
	"USERS->DATA_TREATMENT_MODAL_TITLE": "Privacy preferences",
	"USERS->DATA_TREATMENT_SAVE_BUTTON": "Apply",
	"USERS->FIDELITY_DATA_TREATMENT_NEWSLETTER_INVALID":
		"To apply for a Fidelity Card, you must select this request",
	"USERS->FIDELITY_DATA_TREATMENT_PROFILING_INVALID":
		'To apply for a Fidelity Card, you must select "Yes" in response to both requests.',
	"USERS->PRIVACY_POLICY": "I have read the",
	"USERS->PRIVACY_POLICY_BUTTON": "Privacy Policy",
	"USERS->PRIVACY_POLICY_INVALID": "You must accept the Privacy Policy",

	"USER_INTERESTS->TITLE": "Interests",

	"USER_NEWSLETTER->DESCRIPTION":
		"You will receive product updates, news from our stores, invitations to special events and our stylists' 'look of the week'!",
	"USER_NEWSLETTER->ERROR_EMAIL_INVALID": "Email is not valid",
	"USER_NEWSLETTER->ERROR_EMAIL_MANDATORY": "Email is mandatory",
	"USER_NEWSLETTER->FLAG_PRIVACY_MANDATORY":
		"You must accept the Privacy Policy to sign up for the newsletter",
	"USER_NEWSLETTER->NEWSLETTER": "Sign me up for the newsletter",
	"USER_NEWSLETTER->NEWSLETTER_COMFORT":
		"Sign me up for the Plus Size newsletter",
	"USER_NEWSLETTER->PAGE_HEADER": "Newsletter",
	"USER_NEWSLETTER->PRIVACY_POLICY":
		"By signing up for the newsletter, you declare that you have read our",
	"USER_NEWSLETTER->PRIVACY_POLICY_BUTTON": "Privacy Policy",
	"USER_NEWSLETTER->SUCCESS_MESSAGE":
		"Changes to newsletter subscription confirmed",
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
	"USER_PRIVACY->HEADER_HELP": "Any doubts? Contact us",
	"USER_PRIVACY->PRIVACY_POLICY":
		"By changing these settings you declare that you have read the",
	"USER_PRIVACY->PRIVACY_POLICY_BUTTON": "Privacy Policy",
	"USER_PRIVACY->SAVE": "Apply",
	"USER_PRIVACY->TITLE": "Privacy preferences",

	"USER_PROFILE->BILLING_ADDRESSES_LABEL": "Billing addresses",
	"USER_PROFILE->BILLING_ADDRESSES_TITLE": "Billing addresses",
	"USER_PROFILE->CHANGE_PASSWORD_LABEL": "Change password",
	"USER_PROFILE->DELETE_ACCOUNT": "Delete account",
	"USER_PROFILE->EDIT_PROFILE_LABEL": "My profile",
	"USER_PROFILE->EDIT_PROFILE_TITLE": "Edit profile",
	"USER_PROFILE->FIDELITY_CARD_LABEL": "My Fidelity Card",
	"USER_PROFILE->MANAGE_PRIVACY_LABEL": "Privacy preferences",
	"USER_PROFILE->NEWSLETTER_INFO_LABEL": "Newsletter",
	"USER_PROFILE->ORDERS_INFO_LABEL": "My orders",
	"USER_PROFILE->PAYMENT_OPTIONS_LABEL": "Payment options",
	"USER_PROFILE->SHIPPING_ADDRESSES_LABEL": "Shipping addresses",
	"USER_PROFILE->SHIPPING_ADDRESSES_TITLE": "Shipping addresses",

	"USER_PROFILE_INFO->BIRTH_DATE": "Date of birth",
	"USER_PROFILE_INFO->CELLPHONE": "Mobile phone number",
	"USER_PROFILE_INFO->EMAIL": "Email",
	"USER_PROFILE_INFO->FIRST_NAME": "Name",
	"USER_PROFILE_INFO->LAST_NAME": "Surname",
	"USER_PROFILE_INFO->OCCUPATION": "Occupation",
	"USER_PROFILE_INFO->OPTIONAL_FIELD": "(optional)",
	"USER_PROFILE_INFO->PHONE": "Phone number",
	"USER_PROFILE_INFO->PREFERRED_STORES": "Your favourite stores",
	"USER_PROFILE_INFO->REMOVE_STORE": ({ store }: { store: string }) =>
		`Remove ${store}`,
	"USER_PROFILE_INFO->SAVE": "Save",
	"USER_PROFILE_INFO->TITLE": "My profile",

	// Addresses
	"ADDRESS->BIRTH_DATE_MANDATORY": "Date of birth must be provided",
	"ADDRESS->COMPANY_NAME_MANDATORY": "Full name or company name is mandatory",
	"ADDRESS->COUNTRY_ISO_MANDATORY": "The country must be provided",
	"ADDRESS->CUSTOMER_BILLING_TYPE_COMPANY": "Company",
	"ADDRESS->CUSTOMER_BILLING_TYPE_MANDATORY": "Title mandatory",
	"ADDRESS->CUSTOMER_BILLING_TYPE_PRIVATE": "Private",
	"ADDRESS->CUSTOMER_BILLING_TYPE_VATNUMBER": "Professional with VAT number",
	"ADDRESS->DISTRICT_MANDATORY": "The province must be provided",
	"ADDRESS->EMAIL_MANDATORY": "The email address must be provided",
	"ADDRESS->FIRSTNAME_MANDATORY": "The name must be provided",
	"ADDRESS->FISCAL_CODE_ALPHANUMERIC":
		"The tax code or VAT number must contain alphanumeric characters only",
	"ADDRESS->FISCAL_CODE_INVALID": "The tax code or VAT number is not valid",
	"ADDRESS->FISCAL_CODE_LENGTH_16": "The tax code must have 16 characters",
	"ADDRESS->FISCAL_CODE_MANDATORY":
		"The tax code or VAT number must be provided",
	"ADDRESS->GENDER_MANDATORY": "Gender must be provided",
	"ADDRESS->LASTNAME_MANDATORY": "The surname must be provided",
	"ADDRESS->PEC_VALIDITY": "PEC not valid",
	"ADDRESS->PHONE_LENGTH": "You have entered too many figures",
	"ADDRESS->PHONE_MANDATORY": "Telephone number must be provided",
	"ADDRESS->SDI_MANDATORY": "SDI must be provided",
	"ADDRESS->STREET_NAME_MANDATORY": "The address must be provided",
	"ADDRESS->TOWN_MANDATORY": "The city must be provided",
	"ADDRESS->VAT_NUMBER_ALPHANUMERIC":
		"VAT number must contain alphanumeric characters only",
	"ADDRESS->VAT_NUMBER_INVALID": "The VAT number is not valid",
	"ADDRESS->VAT_NUMBER_LENGTH_11": "The VAT number must have 11 characters",
	"ADDRESS->VAT_NUMBER_MANDATORY": "The VAT number must be provided",
	"ADDRESS->ZIP_CODE_ALPHANUMERIC":
		"The postcode must contain alphanumeric characters only",
	"ADDRESS->ZIP_CODE_MANDATORY": "The postcode must be provided",

	"ADDRESSES->ADDRESS_LABEL": "Address title",
	"ADDRESSES->ADDRESS_LINE_1": "Address*",
	"ADDRESSES->ADDRESS_LINE_1_DESCRIPTION": "building and apartment number",
	"ADDRESSES->ADDRESS_LINE_2": "Additional data",
	"ADDRESSES->ADDRESS_LINE_2_DESCRIPTION": "c/o, name on doorbell, company",
	"ADDRESSES->ADD_NEW_ADDRESS": "Add new address",
	"ADDRESSES->BIRTH_DATE": "Date of birth",
	"ADDRESSES->CHANGE_STORE": "Change store",
	"ADDRESSES->CLICK_AND_COLLECT_LABEL": "Collect in store",
	"ADDRESSES->COMPANY_NAME": "Full name or company name",
	"ADDRESSES->COUNTRY_ISO": "Country",
	"ADDRESSES->CUSTOMER_BILLING_TYPE": "Title",
	"ADDRESSES->DELETE_BUTTON": "Remove address",
	"ADDRESSES->DELETE_DIALOG_CANCEL": "Cancel",
	"ADDRESSES->DELETE_DIALOG_CONFIRM": "Remove",
	"ADDRESSES->DELETE_DIALOG_MESSAGE":
		"Do you wish to remove the selected address?",
	"ADDRESSES->DELETE_DIALOG_TITLE": "Remove address?",
	"ADDRESSES->EDIT_BILLING_ADDRESS_TITLE": "Billing",
	"ADDRESSES->EDIT_BUTTON": "Change address",
	"ADDRESSES->EDIT_SHIPPING_ADDRESS_TITLE": "Shipping",
	"ADDRESSES->EMAIL": "Email",
	"ADDRESSES->FIRST_NAME": "Name*",
	"ADDRESSES->FISCAL_CODE": "Tax code",
	"ADDRESSES->GENDER": "Gender",
	"ADDRESSES->GENDER_FEMALE": "Woman",
	"ADDRESSES->GENDER_MALE": "Man",
	"ADDRESSES->LAST_NAME": "Surname*",
	"ADDRESSES->NO_ADDRESSES": "You have not added any addresses yet",
	"ADDRESSES->PEC": "PEC (certified email) address",
	"ADDRESSES->PHONE": "Phone number*",
	"ADDRESSES->POSTAL_CODE": "Postcode*",
	"ADDRESSES->PROVINCE": "Province",
	"ADDRESSES->SAVE": "Save",
	"ADDRESSES->SDI": "SDI address",
	"ADDRESSES->SELECT_BUTTON": "Edit/Add address",
	"ADDRESSES->STATE": "State",
	"ADDRESSES->TOWN": "City*",
	"ADDRESSES->VAT_CODE": "VAT number",

	"ADDRESSES_SELECTOR->ADD_NEW_ADDRESS": "Add new address",

	// Orders and returns
	"ORDERS->BILLING_ADDRESS": "Billed",
	"ORDERS->CANCELLED_PRODUCTS": "Deleted products",
	"ORDERS->CANCEL_REQUEST": "Cancel request",
	"ORDERS->CLAIM_ORDER": "Search for a previous order",
	"ORDERS->CLAIM_ORDER_BUTTON": "Retrieve the order",
	"ORDERS->CLAIM_ORDER_CODE_PLACEHOLDER": "Order number",
	"ORDERS->CLAIM_ORDER_DESCRIPTION":
		"You can view the details of recent purchases before registering by entering the order number sent to you via email",
	"ORDERS->CLAIM_ORDER_SUCCESS_MESSAGE":
		"Your order has been successfully linked to your profile and will be available shortly",
	"ORDERS->CLAIM_ORDER_TITLE": "Search for a previous order",
	"ORDERS->CODE_MANDATORY": "The order number is mandatory",
	"ORDERS->CONFIRM_RETURN_REQUEST": ({ products }: { products: Count }) =>
		`Confirm return (${number(products)} ${plural(products, "product", "products")})`,
	"ORDERS->COUPON": "Promotional code",
	"ORDERS->EMPTY_LABEL": "No order",
	"ORDERS->ENTRY_BUTTON_EXCHANGEABLE": "Exchange",
	"ORDERS->ENTRY_BUTTON_RETURN": "Return",
	"ORDERS->ENTRY_BUTTON_STOCK_NOT_AVAILABLE": "Close",
	"ORDERS->ENTRY_COLOR": "Colour",
	"ORDERS->ENTRY_CONFIRM_BUTTON_CHANGE_OR_RETURN_EXCHANGE": "Exchange the item",
	"ORDERS->ENTRY_CONFIRM_BUTTON_CHANGE_OR_RETURN_RETURN": "Proceed with return",
	"ORDERS->ENTRY_CONFIRM_MESSAGE_CHANGE_OR_RETURN":
		"We apologise for any inconvenience",
	"ORDERS->ENTRY_CONFIRM_TITLE_CHANGE_OR_RETURN":
		"Do you wish to return the item or exchange it for the same item?",
	"ORDERS->ENTRY_FIDELITY_POINTS": "Points earned",
	"ORDERS->ENTRY_LABEL_EXCHANGE": "Exchange",
	"ORDERS->ENTRY_LABEL_RETURNABLE": "Return",
	"ORDERS->ENTRY_MESSAGE_STOCK_NOT_AVAILABLE":
		"We are sorry, but the product is no longer available.",
	"ORDERS->ENTRY_QUANTITY": "Quantity",
	"ORDERS->ENTRY_REQUEST_LABEL_EXCHANGE": "Product being exchanged",
	"ORDERS->ENTRY_REQUEST_LABEL_RETURN": "Product being returned",
	"ORDERS->ENTRY_RETURN_REQUESTED": "Return requested",
	"ORDERS->ENTRY_SIZE": "Size",
	"ORDERS->ENTRY_TITLE_STOCK_NOT_AVAILABLE": "Please note",
	"ORDERS->FREE_DELIVERY": "Free",
	"ORDERS->MODIFY_REQUEST": "Edit",
	"ORDERS->ORDER_ADDRESSEE": "Recipient",
	"ORDERS->ORDER_DATE": "Date",
	"ORDERS->ORDER_FIDELITY_POINTS": "Fidelity points earned",
	"ORDERS->ORDER_FIDELITY_POINTS_SPENT": "Fidelity Points spent",
	"ORDERS->ORDER_NUBER": "Order no.\u00a0",
	"ORDERS->ORDER_PRICE": "Total",
	"ORDERS->ORDER_STATUS": "State",
	"ORDERS->REMOVE_PHOTO_BUTTON": "Remove",
	"ORDERS->REQUEST_RETURN": ({ number }: ReturnLines) =>
		`Confirm return (${number})`,
	"ORDERS->REQUEST_RETURN_AND_EXCHANGEABLE": ({ number }: ReturnLines) =>
		`Confirm exchange or return (${number})`,
	"ORDERS->RETURNABLE_DATE": ({ returnable }: { returnable: string }) =>
		`returnable until ${returnable}`,
	"ORDERS->RETURNABLE_LABEL": "Terms for returns",
	"ORDERS->RETURN_AND_EXCHANGEABLE_MOTIVATION_TITLE": "Select reason",
	"ORDERS->RETURN_CONFIRMATION_AND_NEXT_BUTTON": "Confirm and proceed",
	"ORDERS->RETURN_CONFIRMATION_BUTTON": "Confirm",
	"ORDERS->RETURN_CONFIRM_CANCEL": "Cancel",
	"ORDERS->RETURN_CONFIRM_CONFIRM": "Confirm",
	"ORDERS->RETURN_CONFIRM_MESSAGE":
		"Are you sure you wish to return the products selected?",
	"ORDERS->RETURN_CONFIRM_TITLE": "Return confirmation",
	"ORDERS->RETURN_DATE": "Requested on",
	"ORDERS->RETURN_DESCRIPTION_LINE_1":
		"You will be refunded via the same payment method used to place the order.",
	"ORDERS->RETURN_DESCRIPTION_LINE_2": "Any doubts?",
	"ORDERS->RETURN_EDIT_ADDRESS_HOME":
		"Your exchange will be delivered to this address. Check it, or enter another one.",
	"ORDERS->RETURN_EDIT_ADDRESS_INFORMATION":
		"The order was purchased with Click&Collect. Enter a new address linked to your request.",
	"ORDERS->RETURN_EDIT_ADDRESS_NAVIGATION_TITLE": "New address",
	"ORDERS->RETURN_EDIT_ADDRESS_TITLE": "New address",
	"ORDERS->RETURN_FAQ_IMPORTANT_TEXT": "FAQs on returns",
	"ORDERS->RETURN_FAQ_LABEL": "Read our",
	"ORDERS->RETURN_MOTIVATION_DESCRIPTION_PLACEHOLDER":
		"Describe the problem you encountered with the product",
	"ORDERS->RETURN_NUMBER": "Return no.",
	"ORDERS->RETURN_PAGE_TITLE": "Return",
	"ORDERS->RETURN_PHONE_LABEL": "Or call us",
	"ORDERS->RETURN_SUCCESS_MESSAGE": "The order return has been accepted",
	"ORDERS->RETURN_SUMMARY_PAGE_CONFIRM_BUTTON": "Confirm",
	"ORDERS->RETURN_SUMMARY_PAGE_TITLE": "Summary",
	"ORDERS->RETURN_SUMMARY_SUBTITLE": "Summary of requests",
	"ORDERS->RETURN_SUMMARY_TITLE": "Shipping address summary",
	"ORDERS->SHIPMENT_NUMBER": "Shipping no.",
	"ORDERS->SUBTOTAL_PRICE": "Subtotal",
	"ORDERS->TITLE": "Orders",
	"ORDERS->TOTAL_DELIVERY_PRICE": "Shipping",
	"ORDERS->TOTAL_DISCOUNTS": "Discounts",
	"ORDERS->TOTAL_FIDELITY_DISCOUNT": "Fidelity discount coupon",
	"ORDERS->TOTAL_PRICE": "Total",
	"ORDERS->TOTAL_TAX_PRICE": "Fees",
	"ORDERS->TRACK_SHIPMENT_BUTTON": "Track",
	"ORDERS->UNSHIPPED_PRODUCTS": "Products not yet shipped",

	"ORDER_RETURN->DESCRIPTION_MANDATORY": "Problem description is mandatory",
	"ORDER_RETURN->MOTIVATION_MANDATORY": "Reason is mandatory",
	"ORDER_RETURN->PHOTOS_MANDATORY": "Photos of the problem are mandatory",

	"ORDER_RETURN_THANKYOU_PAGE->BUTTON": "Return to order list",
	"ORDER_RETURN_THANKYOU_PAGE->MESSAGE":
		"You will shortly receive an email with a summary of your requests",
	"ORDER_RETURN_THANKYOU_PAGE->TITLE": "We have received your request",

	"PHOTO_UPLOADER->ADD": "Add a photo",
	"PHOTO_UPLOADER->PHOTO": ({ number }: { number: number }) =>
		`Photo ${number}`,
	"PHOTO_UPLOADER->REMOVE": "Remove the last photo",

	"ORDET-ITEM->FINAL_PRICE": "Final price",

	// Loyalty card
	"FIDELITY->ERROR_EMAIL_INVALID": "Email is not valid",
	"FIDELITY->ERROR_EMAIL_OR_PHONE_MANDATORY":
		"Email or phone number is mandatory",
	"FIDELITY->ERROR_FIDELITY_CARD_NUMBER_MANDATORY":
		"Fidelity Card number is mandatory",
	"FIDELITY->ERROR_FIRSTNAME_MANDATORY": "Name is mandatory",
	"FIDELITY->ERROR_LASTNAME_MANDATORY": "Surname is mandatory",
	"FIDELITY->TITLE": "Fidelity Card",

	"FIDELITY_CARD->ANONYMOUS_FIND_STORE_BUTTON": "Request this in store",
	"FIDELITY_CARD->CANCEL_BUTTON": "Cancel",
	"FIDELITY_CARD->CARD_STATUS_ACTIVE": "Active",
	"FIDELITY_CARD->CARD_STATUS_NOT_ACTIVE": "Not active",
	"FIDELITY_CARD->CARD_STATUS_REGISTER_FOR_ACTIVE": "Log in and earn points",
	"FIDELITY_CARD->CART_DISCOUNT_AVAILABLE_DESCRIPTION":
		"Apply a coupon from among those available to you by clicking on the amount.",
	"FIDELITY_CARD->CART_DISCOUNT_AVAILABLE_PROMO_DESCRIPTION":
		"Apply a coupon from among those available to you by clicking on the amount. Your cart will be updated and the promotions applied may be subject to change.",
	"FIDELITY_CARD->CART_DISCOUNT_NOT_AVAILABLE_POINTS_DESCRIPTION":
		"Earn points and get a Fidelity coupon.",
	"FIDELITY_CARD->CART_DISCOUNT_NOT_AVAILABLE_TOTAL_DESCRIPTION":
		"To apply the €10.00 Fidelity coupon your cart must contain non-sale items (gift card excluded) at a minimum value of €11.00. Continue shopping and use the coupon!",
	"FIDELITY_CARD->CART_DISCOUNT_SELECTED_DESCRIPTION":
		"By removing or modifying the discount value, the cart will be updated.",
	"FIDELITY_CARD->CART_DISCOUNT_SELECTED_PROMO_DESCRIPTION":
		"By removing or modifying the discount value, the cart will be updated and the promotions applied may be subject to change.",
	"FIDELITY_CARD->CART_FIDELITY_DISCOUNT": "Fidelity coupon applicable",
	"FIDELITY_CARD->CART_FIDELITY_DISCOUNT_SELECTED": "Fidelity coupon applied",
	"FIDELITY_CARD->CART_FIDELITY_TITLE": "Fidelity Card",
	"FIDELITY_CARD->CART_FIDELITY_VIEW_MORE": "Discover more",
	"FIDELITY_CARD->CART_POINTS_BUTTON": "Points balance",
	"FIDELITY_CARD->CART_REWARD_POINTS": "Reward points",
	"FIDELITY_CARD->CART_REWARD_POINTS_ERROR":
		"We are sorry, we were unable to retrieve the points that you can get for your purchase. These will still be credited to you when the order is complete.",
	"FIDELITY_CARD->CONTINUE_SHOPPING_BUTTON": "Continue shopping",
	"FIDELITY_CARD->CREATE_FIDELITY_DESCRIPTION": html``,
	"FIDELITY_CARD->CREATE_FIDELITY_MODAL_TITLE": "",
	"FIDELITY_CARD->CREATE_FIDELITY_SAVE_BUTTON": "",
	"FIDELITY_CARD->EXPIRY_DATE": "Expiry date",
	"FIDELITY_CARD->FAQ_BUTTON": "Fidelity Card FAQs",
	"FIDELITY_CARD->FIDELITY_CARD": "Fidelity Card",
	"FIDELITY_CARD->FIDELITY_CARD_MENU_LABEL": "Fidelity Card",
	"FIDELITY_CARD->FIDELITY_CARD_NUMBER": "",
	"FIDELITY_CARD->FIDELITY_CARD_TOOLTIP":
		"The Fidelity Card allows you to transform the amount of your orders into points that give you access to discount coupons.",
	"FIDELITY_CARD->FIDELITY_DISCOUNT_TOOLTIP":
		"To apply a Fidelity discount coupon you have obtained, your cart must contain items that are not on sale (gift card excluded) totalling a minimum amount that is €1 more than the coupon's value.",
	"FIDELITY_CARD->FIDELITY_FAQ_MENU_LABEL": "Fidelity Card FAQs",
	"FIDELITY_CARD->FIDELITY_HELP": "Any doubts? Read the",
	"FIDELITY_CARD->FIDELITY_HELP_AND_LABEL": "and the",
	"FIDELITY_CARD->FIDELITY_IMPORTANT_MESSAGE_CONTENT":
		"With the points on your Fidelity Card, you have a credit of",
	"FIDELITY_CARD->FIDELITY_INFORMATIVE_MENU_LABEL": "Fidelity Card Informative",
	"FIDELITY_CARD->FIDELITY_POINTS": "",
	"FIDELITY_CARD->FIDELITY_RULES_MENU_LABEL":
		"Fidelity Card Rules and regulations",
	"FIDELITY_CARD->FIDELITY_TITLE": "Fidelity Card",
	"FIDELITY_CARD->FIND_STORE_BUTTON": "Find a store",
	"FIDELITY_CARD->FIND_STORE_BUTTON_HEADER":
		"Would you rather request one in store?",
	"FIDELITY_CARD->FLIP_CARD_LABEL": "Touch the image to show the barcode",
	"FIDELITY_CARD->FOOTER_HEADER": "Use your points online and in store",
	"FIDELITY_CARD->HEADER_DESCRIPTION":
		"The Calvory Fidelity Card turns the amount of your orders into points for discount coupons. It is very easy to use: you collect points online and in store.",
	"FIDELITY_CARD->HEADER_DESCRIPTION_LOGIN_TO_ACTIVATE":
		"If you already have a Fidelity Card that was activated in store, you can log in or register to link it to your personal account.",
	"FIDELITY_CARD->HEADER_HELP":
		"Questions? Chat with us by tapping the CUSTOMER SERVICE & LIVE CHAT icon on www.calvory.example or write to customerservice@calvory.example.",
	"FIDELITY_CARD->HEADER_TITLE":
		"Discover the loyalty card that rewards you for shopping!",
	"FIDELITY_CARD->IMPORTANT_MESSAGE_DESCRIPTION":
		"You can use it towards your next purchase, online or in store, or continue collecting points to reach the next threshold.",
	"FIDELITY_CARD->IMPORTANT_MESSAGE_TITLE": "Congratulations!",
	"FIDELITY_CARD->NEW_FIDELITY_BUTTON": "New Fidelity Card",
	"FIDELITY_CARD->NEW_FIDELITY_IMAGE_RIBBON_LABEL": "Online and in store",
	"FIDELITY_CARD->NEW_FIDELITY_IMPORTANT_MESSAGE_CONTENT":
		"Your Fidelity Card has been successfully created. Start earning points!",
	"FIDELITY_CARD->NEW_FIDELITY_SUCCESS_MESSAGE":
		"Fidelity Card successfully created",
	"FIDELITY_CARD->NEXT_STEP_POINTS": "Points needed for credit",
	"FIDELITY_CARD->POINTS_AMOUNT": ({ amount }: { amount: Count }) =>
		`${amount} ${plural(ungrouped(amount), "Point", "Points")}`,
	"FIDELITY_CARD->RENEW_BUTTON":
		"Deactivate your Fidelity Card and create a new one",
	"FIDELITY_CARD->RENEW_DESCRIPTION":
		"No problem, the Fidelity Card is personal to you and you can block it to activate a new one. The points you have accumulated so far will be credited to your new Fidelity Card.",
	"FIDELITY_CARD->RENEW_SUCCESS_MESSAGE":
		"The Fidelity Card has been deactivated and renewed successfully",
	"FIDELITY_CARD->RENEW_TITLE": "Lost your Fidelity Card?",
	"FIDELITY_CARD->REWARD_POINTS_AMOUNT": ({ points }: { points: Count }) =>
		`Worth ${points} ${plural(ungrouped(points), "Point", "Points")} on the`,
	"FIDELITY_CARD->RULES_BUTTON": "Rules and regulations",
	"FIDELITY_CARD->SIGNIN_FIDELITY_BUTTON": "Log in and activate Fidelity Card",
	"FIDELITY_CARD->SIGNUP_FIDELITY_BUTTON":
		"Register and activate Fidelity Card",
	"FIDELITY_CARD->STATE": "State",
	"FIDELITY_CARD->TOTAL_POINTS": "Points accumulated",
	"FIDELITY_CARD->WAITING_POINTS": "Points pending confirmation",

	// Gift cards
	"GIFCARD->FAQ_BUTTON": "Rules and regulations",
	"GIFCARD->HELP_CONTACT_LABEL":
		"or contact customer service through the live chat, by tapping the CUSTOMER SERVICE & LIVE CHAT icon on www.calvory.example, or by email at customerservice@calvory.example.",
	"GIFCARD->HELP_LABEL": "Any doubts? Read the",

	"GIFTCARD->ADDED_DATE": "Date added",
	"GIFTCARD->ADD_TO_CART": "Add to shopping cart",
	"GIFTCARD->AGREE_TO_ADD_TO_CART": ({
		agreeToAddToCartButton,
	}: {
		agreeToAddToCartButton: Markup;
	}) => html`I have read the ${agreeToAddToCartButton} regarding the Gift Card`,
	"GIFTCARD->AGREE_TO_ADD_TO_CART_BUTTON": "rules and regulations",
	"GIFTCARD->AMOUNT": "Total amount",
	"GIFTCARD->CHECK": "Check credit",
	"GIFTCARD->CUSTOM_AMOUNT": "Enter other amount",
	"GIFTCARD->CUSTOM_AMOUNT_HEADER": ({ min, max }: AmountRange) =>
		`Or choose an amount between ${min} and ${max}`,
	"GIFTCARD->DELIVERY_DATE": "Delivery date",
	"GIFTCARD->DELIVERY_DATE_NOW": "Immediately",
	"GIFTCARD->EMAIL": "Recipient email",
	"GIFTCARD->EMAIL_CONFIRMATION": "Confirm recipient email",
	"GIFTCARD->ERROR_AMOUNT_INVALID": ({ min, max }: AmountRange) =>
		`The amount entered must be between ${min} and ${max}`,
	"GIFTCARD->ERROR_AMOUNT_MANDATORY": "An amount must be provided",
	"GIFTCARD->ERROR_AMOUNT_NO_DECIMAL":
		"The value of the gift card cannot have decimals",
	"GIFTCARD->ERROR_CODE_MANDATORY": "The gift card code is mandatory",
	"GIFTCARD->ERROR_EMAIL_CONFIRMATION_INVALID":
		"The email does not match the confirmation email",
	"GIFTCARD->ERROR_EMAIL_CONFIRMATION_MANDATORY":
		"Confirmation email is mandatory",
	"GIFTCARD->ERROR_EMAIL_INVALID": "Email is not valid",
	"GIFTCARD->ERROR_EMAIL_MANDATORY": "Email is mandatory",
	"GIFTCARD->ERROR_FROM_MANDATORY": "Sender name is mandatory",
	"GIFTCARD->ERROR_TO_MANDATORY": "Recipient name is mandatory",
	"GIFTCARD->EXPIRY_DATE": "Expiry date",
	"GIFTCARD->FROM": "From",
	"GIFTCARD->GIFTCARD_ADDED_TO_CART":
		"The gift card has been added to your shopping cart",
	"GIFTCARD->GIFTCARD_BUY": "Shop",
	"GIFTCARD->GIFTCARD_BUY_TITLE": "Gift Card",
	"GIFTCARD->GIFTCARD_CHECK": "Check balance",
	"GIFTCARD->GIFTCARD_CHECK_DESCRIPTION":
		"Enter the code found on the back of your gift card or the one you received by email if purchased online.",
	"GIFTCARD->GIFTCARD_CHECK_TITLE": "Gift Card",
	"GIFTCARD->GIFTCARD_CODE": "Enter the gift card code",
	"GIFTCARD->GIFTCARD_TITLE": "Gift Card",
	"GIFTCARD->LOCKED": "Blocked",
	"GIFTCARD->MESSAGE": "Message",
	"GIFTCARD->OPTIONAL_FIELD": "(optional)",
	"GIFTCARD->SELECT_AMOUNT": "Select one of the available amounts",
	"GIFTCARD->SHIPPING_NOTES":
		"If you only purchase a gift card, shipping fees do not apply",
	"GIFTCARD->TO": "For",
	"GIFTCARD->TOTAL_AVAILABLE": "Amount available",

	"GIFT_CARD->CODE_PLACEHOLDER": "Enter the gift card code",
	"GIFT_CARD->PAY_BUTTON": ({ price }: { price: string }) =>
		`Use gift card ${price}`,
	"GIFT_CARD->TITLE": "Gift card",

	// Search, filters, banners and widgets
	"ALGOLIA_FACET->CATEGORY": "Category",
	"ALGOLIA_FACET->COLOR": "Colour",
	"ALGOLIA_FACET->MATERIAL": "Material",
	"ALGOLIA_FACET->SIZE": "Size",

	"ALGOLIA_SEARCH_PRODUCTS->SORT_BY_PRICE_ASC": "Price (from lowest)",
	"ALGOLIA_SEARCH_PRODUCTS->SORT_BY_PRICE_DESC": "Price (from highest)",
	"ALGOLIA_SEARCH_PRODUCTS->SORT_BY_RELEVANCE": "Our recommendations",

	"BANNER_NEWSLETTER->CURVY_CHECK":
		"I would also like to receive the Plus Size newsletter",
	"BANNER_NEWSLETTER->EMAIL": "Email",
	"BANNER_NEWSLETTER->PRIVACY_CHECK": "I have read the",
	"BANNER_NEWSLETTER->PRIVACY_POLICY_BUTTON": "Privacy Policy",

	"BANNER_PROMO_DESCRIPTION->READ_LESS": "Read less",
	"BANNER_PROMO_DESCRIPTION->READ_MORE": "Read more",

	"BANNER_STORE->ALL_STORES": "Choose store",
	"BANNER_STORE->FIND_NEAREST": "Find your nearest store",
	"BANNER_STORE->GO_TO_STORE": "Go to store",
	"BANNER_STORE->OUR_STORES": "Our stores",
	"BANNER_STORE->QUANTITY": ({ quantity }: { quantity: Count }) =>
		`${number(quantity)} ${plural(quantity, "store", "stores")}:`,

	"BARCODE_SCANNER->BUTTON_CANCEL": "Cancel",
	"BARCODE_SCANNER->TITLE": "Scan the code",

	"CURVY_SWITCH->CURVY_BUTTON": "Plus sizes",
	"CURVY_SWITCH->REGULAR_BUTTON": "Sizes 34-52",

	"FACETS->APPLY_FILTER": "Apply filter",
	"FACETS->APPLY_FILTERS_BUTTON": "Apply filters",
	"FACETS->FILTER_BY": "Filter by",
	"FACETS->HIGHEST_PRICE": "Highest price",
	"FACETS->LOWEST_PRICE": "Lowest price",
	"FACETS->PRICE": "Price",
	"FACETS->REMOVE_FILTERS_BUTTON": "Empty filters",
	"FACETS->SEARCH_PLACEHOLDER": "Search...",
	"FACETS->SIZE": "Size",
	"FACETS->SORT_TITLE": "Sort by",
	"FACETS->TITLE": "Filters",

	"PROMOBOX->PROMOBOX_BUTTON_INFO_PAGE": "Find out more",

	"QUANTITY_PICKER->ADD": "Add",
	"QUANTITY_PICKER->CUSTOM_QUANTITY_PLACEHOLDER": "10+",
	"QUANTITY_PICKER->DELETE": "Remove",
	"QUANTITY_PICKER->QUANTITY": "Quantity",

	"QUICK_SEARCH->CANCEL_TEXT": "Cancel",
	"QUICK_SEARCH->CLEAR_LABEL": "Clear",
	"QUICK_SEARCH->PLACEHOLDER": "What are you looking for?",
	"QUICK_SEARCH->SPECIAL_CHARS": "Remove any special characters",

	"SCANNER_PAGE->ERROR_PREPARE_BARCODE":
		"There is a problem with the barcode reader.",
	"SCANNER_PAGE->ERROR_READ_BARCODE":
		"An error occurred while reading the barcode.",

	"SEARCH->DEFAULT_TITLE": "Offers",
	"SEARCH->EMPTY_TEXT": ({ title }: { title: string }) =>
		`We did not find any products under "${title}"`,
	"SEARCH->RESULTS_COUNT": ({ numberOfHits }: { numberOfHits: Count }) =>
		`${plural(numberOfHits, "result", "results")} for your search`,

	// Wishlist and stores
	"STORE-LOCATOR-SELECT-LIST-ITEM->BUTTON_CHANGE_LABEL": "Change",
	"STORE-LOCATOR-SELECT-LIST-ITEM->BUTTON_SELECT_LABEL": "Select",

	"STORES->CLOSED": "Closed",
	"STORES->FAVOURITE": "Favourite store",
	"STORES->GO_TO": "Go to directions",
	"STORES->SEARCH_EMPTY": "We did not find any stores matching your search",
	"STORES->SEARCH_STORE": "Search for store",
	"STORES->STORE_LOCATOR": "Find store",
	"STORES->TAB_LIST_NAME": "List",
	"STORES->TAB_MAP_NAME": "Map",

	"STORE_LOCATOR_PAGE->ERROR_RETRIVE_POSITION":
		"We were unable to retrieve your position.",
	"STORE_LOCATOR_PAGE->GPS_OFF": "Location is not enabled on your smartphone",
	"STORE_LOCATOR_PAGE->LOCATE": "Show where I am",
	"STORE_LOCATOR_PAGE->PERMISSION NOT GRANTED":
		"Enable the “Position” permission in the App settings",

	"WISHLIST->ADDED_AT": "Added to",
	"WISHLIST->ADD_TO_CART": "Add to shopping cart",
	"WISHLIST->ADD_TO_PICKING_LIST": "Add to picklist",
	"WISHLIST->EMPTY_TEXT":
		"You have not yet added any products to your wishlist",
	"WISHLIST->EMPTY_TITLE": "Wishlist is empty",
	"WISHLIST->GROUP_LENGTH": ({ length }: Length) =>
		`You have ${number(length)} ${plural(length, "product", "products")} in this category`,
	"WISHLIST->IN_STORE_LENGTH": ({ length }: Length) =>
		`Show only ${number(length)} present in store`,
	"WISHLIST->LENGTH": ({ length }: Length) =>
		`You have ${number(length)} ${plural(length, "product", "products")} in your wishlist`,
	"WISHLIST->MISSING_SIZE_PRODUCT_ADD": "No size selected.",
	"WISHLIST->PRODUCT_ADDED": "Product added to wishlist",
	"WISHLIST->PRODUCT_COLOR": "Colour",
	"WISHLIST->PRODUCT_IN_STORE":
		"The product is on display in store. If you need help, ask the sales staff.",
	"WISHLIST->PRODUCT_IN_WAREHOUSE":
		"The product is available in store: request it and collect at the size point",
	"WISHLIST->PRODUCT_NOT_AVAILABLE":
		"Not available in store. Ask the sales staff how to purchase the item.",
	"WISHLIST->PRODUCT_SIZE_VARIANT": "Size",
	"WISHLIST->REFRESH_STOCK": "Refresh availability in store",
	"WISHLIST->REMOVE_PRODUCT_CANCEL": "Cancel",
	"WISHLIST->REMOVE_PRODUCT_MESSAGE":
		"Are you sure you wish to remove the product from your wishlist?",
	"WISHLIST->REMOVE_PRODUCT_OK": "OK",
	"WISHLIST->REMOVE_PRODUCT_TITLE": "Remove the product?",
	"WISHLIST->SELECT_VARIANT_SIZE": "Select a size",
	"WISHLIST->TITLE": "Wishlist",
	"WISHLIST->TOOLTIP_INFO_CLOSE": "I understand",
	"WISHLIST->TOOLTIP_INFO_HIDE": "Hide",
	"WISHLIST->TOOLTIP_OUT_OF_STORE_STOCK":
		"When you are in store, you can view your wishlist and find out there and then if your favourite items are available.",
	"WISHLIST->TOOLTIP_OUT_OF_STORE_WISH":
		"Did you know that with our app, you can create your own list of favourite products?",
	"WISHLIST->UNKNOWN_WISHLIST": "Other",
};
