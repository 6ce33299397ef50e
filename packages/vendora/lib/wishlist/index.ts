export { default as HybrisWishlistProduct } from "./HybrisWishlistProduct";
export { default as LocalWishlistProduct } from "./LocalWishlistProduct";
export { default as NotificationAddToWishlistView } from "./views/NotificationAddToWishlistView";
export { default as Wishlist } from "./Wishlist";
export { default as WishlistController } from "./WishlistController";
export { default as WishlistProduct } from "./WishlistProduct";
