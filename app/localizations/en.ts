/**
 * The texts of the app's own pages, in English. The shop's texts in vendora have some of these
 * keys, too, with other texts.
 */
export const en = {
	// Tab bar
	"TABBAR->HOME": "Home",
	"TABBAR->WISHLIST": "Wishlist",
	"TABBAR->STORE": "In store",
	"TABBAR->SCAN": "Scan",
	"TABBAR->CART": "Shopping cart",
	"TABBAR->MENU": "More",

	// Menu
	"MENU->LOGIN": "Log In | Register",
	"MENU->MY_ACCOUNT": "My Account",
	"MENU->FIDELITY_CARD": "Fidelity Card",
	"MENU->GIFT_CARD": "Gift card",
	"MENU->PROMOTIONS": "Promotions",
	"MENU->FIND_STORE": "Find stores",
	"MENU->HELP": "Help",
	"MENU->CONTACTUS": "Contact us",
	"MENU->SETTINGS": "Settings",
	"MENU->COMPANY_AND_LEGAL_AREA": "Company and Legal Area",
	"MENU->LOGOUT": "Log Out",
	"MENU->HOME": "Home",
	"MENU->CART_MERGE_SUCCESS":
		"Attention! Your shopping cart contains products added by you both as a logged-in user and as a guest user.",

	// Sign-in and settings
	"SIGNIN->SUBTITLE": "Use your www.calvory.example login details",
	"SETTINGS->TITLE": "",
	"SETTINGS->NOTIFICATION_INFO":
		"Enabling this feature will allow you to receive Calvory promotions reserved for you.",
	"SETTINGS->NOTIFICATION_INFO_IN_STORE":
		"In addition, if you are in one of our stores, you can get a notification when your product is ready at the Size Request Point.",

	// First run
	"COUNTRY_LANGUAGE_SELECTOR->MAIN_TITLE": "Welcome!",
	"COUNTRY_LANGUAGE_SELECTOR->MAIN_DESCRIPTION": "Welcome to the Calvory app.",
	"COUNTRY_LANGUAGE_SELECTOR->CALL_TO_ACTION": "Select country and language",
	"COUNTRY_LANGUAGE_SELECTOR->COUNTRY": "Country",
	"COUNTRY_LANGUAGE_SELECTOR->LANGUAGE": "Language",
	"COUNTRY_LANGUAGE_SELECTOR->DESCRIPTION":
		"To improve your experience on our app, please select the navigation country and language.",
	START: "CONTINUE",
	"ONBOARDING->SLIDE_WELCOME_TITLE": "Welcome!",
	"ONBOARDING->SLIDE_WELCOME_TEXT":
		"Find out all the benefits we have for you now!",
	"ONBOARDING->SLIDE_GEOLOCATION_TITLE": "Geolocation",
	"ONBOARDING->SLIDE_GEOLOCATION_FOREGROUND_TEXT":
		'Turn on location while you use the app: the "Find Stores" section will show you the stores nearest to you.',
	"ONBOARDING->SLIDE_IOS_GEOLOCATION_BACKGROUND_TEXT":
		'Turn on location even while the app is closed: choose "Always allow" in the next step. When you are near one of our stores, we will tell you straight away if the items on your wishlist are in stock there.',
	"ONBOARDING->SLIDE_ANDROID_GEOLOCATION_BACKGROUND_TEXT":
		'Turn on location even while the app is closed: choose "Always allow" in the next step. When you are near one of our stores, we will tell you straight away if the items on your wishlist are in stock there. When you have finished, press the arrow at the top left to come back to the app.',
	"ONBOARDING->SLIDE_CATALOGUE_TITLE": "App Catalogue",
	"ONBOARDING->SLIDE_CATALOGUE_TEXT":
		"Browse the catalogue in the app and buy what you love, delivered to your door. Or save it to your wishlist: while you shop in store, we will let you know when it is available.",
	"ONBOARDING->SLIDE_FIDELITY_TITLE": "Fidelity Card",
	"ONBOARDING->SLIDE_FIDELITY_TEXT":
		"The Fidelity Card turns the amount of your purchases into points that give you access to discount coupons of various amounts. Use it online and in store.",
	"ONBOARDING->SLIDE_PUSH_NOTIFICATION_TITLE": "Notifications",
	"ONBOARDING->SLIDE_PUSH_NOTIFICATION_TEXT":
		"Our app will use notifications to give you all the information you need to help you with your shopping.",
	"ONBOARDING->MANAGE": "MANAGE",

	// Test environment
	"UAT->REBOOT_TITLE": "Restart the app",
	"UAT->REBOOT_BUTTON": "I understand",
	"UAT->REBOOT_MESSAGE":
		"To transition to the UAT environment, you will need to close and reopen the app. Ensure that the app is closed in the background before reopening it.",

	// Push messages
	"PUSH_NOTIFICATION->STORE_PICKING_ALERT_QRCODE_CHECKOUT_TITLE": "Please note",
	"PUSH_NOTIFICATION->STORE_PICKING_ALERT_QRCODE_CHECKOUT":
		"The Calvory app features will be disabled soon. Do you wish to continue using the services in store?",
	"PUSH_NOTIFICATION->STORE_PICKING_ALERT_QRCODE_CHECKOUT_OUT_OF_TIME":
		"The Calvory app In-Store services have been disabled. Come back and visit us!",
	"PUSHNOTIFICATION->ERROR_ON_ACTIVATION_NATIVE_PERMISSION":
		"To receive notifications, you must first enable them in your phone settings.",

	// Screenshot sharing
	"SHARE_PAGE->TITLE": "Share",
	"SCREENSHOT_SHARER_MODAL->BUTTON_COPY": "Copy the link",
	"SCREENSHOT_SHARER_MODAL->BUTTON_OPTIONS": "Other options",
	"SCREENSHOT_SHARER_MODAL->NOTIFY_COPIED": "Link copied!",
};
