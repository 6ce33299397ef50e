export { default as NotificationAddToCartView } from "./views/NotificationAddToCartView";
export { default as NotificationCartCouponView } from "./views/NotificationCartCouponView";
