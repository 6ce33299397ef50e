export { default as NotificationAddToWishlistView } from "./views/NotificationAddToWishlistView";
