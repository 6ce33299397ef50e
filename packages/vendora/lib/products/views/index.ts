export { default as MiniProductModal } from "./MiniProductModal";
export { default as MiniProductPage } from "./MiniProductPage";
export { default as ProductPage } from "./ProductPage";
export { default as ProductSelectorModal } from "./ProductSelectorModal";
export { default as ProductSizeGuideModal } from "./ProductSizeGuideModal";
export { default as ProductStockNotificationModal } from "./ProductStockNotificationModal";
export { default as SwipeProductsListView } from "./SwipeProductsListView";
