export { default as StoreLocatorListItemView } from "./StoreLocatorListItemView";
export { default as StoreLocatorListView } from "./StoreLocatorListView";
export { default as StoreLocatorMapView } from "./StoreLocatorMapView";
export { default as StoreLocatorPage } from "./StoreLocatorPage";
export { default as StoreLocatorSelectListItemView } from "./StoreLocatorSelectListItemView";
export { default as StorePage } from "./StorePage";
