/** The classes that the start, the home tab and the strip need. */
export { default as LocalPendingProductPicking } from "./ask/LocalPendingProductPicking";
export { default as LocalPendingProductsPicking } from "./ask/LocalPendingProductsPicking";
export { default as ProductsRequestedPicking } from "./follow/ProductsRequestedPicking";
export { default as MonitorWidgetView } from "./follow/views/MonitorWidgetView";
export { default as StorePickingController } from "./StorePickingController";
export { enableGeofence, initializeGeofence } from "./visit/geofences";
export { default as PickingId } from "./visit/PickingId";
export { storePickingsUrls } from "./visit/storePickingsUrls";
export { default as BannerInStoreExitButtonView } from "./visit/views/BannerInStoreExitButtonView";
export { default as BannerInStoreView } from "./visit/views/BannerInStoreView";
export { default as WelcomeStore } from "./visit/WelcomeStore";
