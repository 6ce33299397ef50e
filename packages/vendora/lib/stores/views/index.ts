export { default as StoreLocatorListItemView } from "./StoreLocatorListItemView";
export { default as StoreLocatorSelectListItemView } from "./StoreLocatorSelectListItemView";
