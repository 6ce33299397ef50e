/** The functions of the package that need no view. */
export { createRequestId } from "./ask/createRequestId";
export {
	getDeviceToken,
	getPickingId,
	getStoreId,
} from "./core/currentVisit";
export { hasScanTab } from "./core/hasScanTab";
export { getL, l } from "./core/texts";
export {
	startCheckRequestPickingId,
	stopCheckRequestPickingId,
} from "./follow/polling";
export { detectStoreIdFromUrl } from "./visit/checkIn";
export { enableGeofence, initializeGeofence } from "./visit/geofences";
export { storePickingsUrls } from "./visit/storePickingsUrls";
export {
	showTooltipPickingId,
	showTooltipScanPage,
	showTooltipWishlistPage,
} from "./visit/tips";
