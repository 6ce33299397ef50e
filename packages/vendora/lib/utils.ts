/** The namespace `utils`: services of core, and free functions of the features. */
export { default as Factory } from "classbin";
export { closeKeyboard } from "platform/keyboard";
export { default as FirebaseAnalytics } from "./analytics/FirebaseAnalytics";
export { addProductToCart } from "./cart/addProductToCart";
export { signInWithCart } from "./cart/signInWithCart";
export { getAnalyticsCategory } from "./categories/analyticsCategory";
export { findSentPayment } from "./checkout/payment/sentPayment";
export { default as PayPal } from "./checkout/wallet/PayPal";
export * from "./core/country/countries";
export * from "./core/country/countryRecord";
export { labelReducedPrices } from "./core/country/labelReducedPrices";
export * from "./core/country/languages";
export { getL, l } from "./core/country/localizations";
export * from "./core/device/application";
export { ask } from "./core/device/ask";
export { default as BackButton } from "./core/device/BackButton";
export { default as CodeReader } from "./core/device/CodeReader";
export * from "./core/device/curvy";
export { default as Dialogs } from "./core/device/Dialogs";
export { default as Idfa } from "./core/device/Idfa";
export {
	lockCurrentOrientation,
	unlockOrientation,
} from "./core/device/orientation";
export { restartApp, WAITING_PATH } from "./core/device/restartApp";
export { tapticNotification, vibrate } from "./core/device/vibrate";
export { windowFixer } from "./core/device/windowFixer";
export { barcodePath } from "./core/helpers/barcodePath";
export { createStep } from "./core/helpers/createStep";
export {
	formatMoney,
	formatNumber,
	getCurrencySettings,
} from "./core/helpers/currency";
export { default as dayjs } from "./core/helpers/dates";
export * from "./core/helpers/dom";
export { guid } from "./core/helpers/guid";
export * from "./core/helpers/isIdFriendly";
export * from "./core/helpers/JSON_clone";
export * from "./core/helpers/Number_isNegative";
export { pause } from "./core/helpers/pause";
export { default as RecordStore } from "./core/helpers/RecordStore";
export { readOptional } from "./core/helpers/readOptional";
export * from "./core/helpers/safeMathOperation";
export { sanitizeTel } from "./core/helpers/sanitizeTel";
export * from "./core/helpers/size";
export { stripTags } from "./core/helpers/stripTags";
export * from "./core/helpers/toBoolean";
export { validator } from "./core/helpers/validator";
export * from "./core/helpers/whereIncludes";
export { editPath } from "./core/performance/anonymizeUrl";
export { default as FirebasePerformace } from "./core/performance/FirebasePerformace";
export { default as Performance } from "./core/performance/Performance";
export { getStoreId, isInStore } from "./core/position/currentStore";
export { default as Geolocation } from "./core/position/Geolocation";
export { default as GeolocationPlugin } from "./core/position/GeolocationPlugin";
export { isPositionRefused } from "./core/position/refusals";
export { readRecords } from "./core/records/readRecords";
export { whenFetched } from "./core/records/whenFetched";
export { default as ajax } from "./core/requests/ajax";
export { cover, covered } from "./core/requests/covered";
export { isCancelled, judge } from "./core/requests/failures";
export { hasArrived } from "./core/requests/hasArrived";
export { default as hybrisSync } from "./core/requests/hybrisSync";
export { once } from "./core/requests/once";
export { path } from "./core/requests/path";
export { answerOf, request } from "./core/requests/promises";
export { requestFingerPrint } from "./core/requests/requestFingerPrint";
export { sendCovered } from "./core/requests/sendCovered";
export { sendRequest } from "./core/requests/sendRequest";
export * from "./core/requests/urls";
export { default as Auth } from "./core/signIn/Auth";
export { default as FirebaseAuth } from "./core/signIn/FirebaseAuth";
export { default as HybrisAuth } from "./core/signIn/HybrisAuth";
export {
	getCustomerId,
	getUserId,
	logout,
	openSignIn,
} from "./core/signIn/user";
export { default as empty_state } from "./core/views/empty_state";
export { labelRowButton } from "./core/views/labelRowButton";
export { default as ViewParts } from "./core/views/ViewParts";
export { whenPagesAreThere } from "./core/views/whenPagesAreThere";
export { getFidelityPointsFromPrice } from "./loyalty/fidelityPoints";
export { initPrice } from "./products/Price";
export { placeInList } from "./products/placeInList";
export { getPriceType, PriceType } from "./products/priceTypes";
export * from "./products/productCodes";
export { areMessagesAlwaysAllowed } from "./push/PushNotificationController";
export { default as Algolia } from "./search/Algolia";
export { default as Locator } from "./stores/Locator";
export { takesRequests } from "./stores/takesRequests";
export { isInWishlist } from "./wishlist/isInWishlist";
