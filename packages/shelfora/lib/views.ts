/** All other views. They are loaded together, once the first screen shows. */
export { default as LocalPendigListFooterView } from "./ask/views/LocalPendigListFooterView";
export { default as LocalPendigListHeaderView } from "./ask/views/LocalPendigListHeaderView";
export { default as LocalPendingListItemView } from "./ask/views/LocalPendingListItemView";
export { default as LocalPendingListView } from "./ask/views/LocalPendingListView";
export { default as PickingIdBarView } from "./ask/views/PickingIdBarView";
export { default as SizeRequestPointModal } from "./ask/views/SizeRequestPointModal";
export { default as SizeRequestPointPage } from "./ask/views/SizeRequestPointPage";
export { default as ProductsStateListItemView } from "./follow/views/ProductsStateListItemView";
export { default as ProductsStateListView } from "./follow/views/ProductsStateListView";
export { default as ProductsStatePage } from "./follow/views/ProductsStatePage";
export { default as ScannerPage } from "./scan/views/ScannerPage";
