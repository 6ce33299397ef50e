export { default as CheckoutController } from "./CheckoutController";
export { default as EShopWorld } from "./EShopWorld";
export { default as FastCheckoutPayment } from "./FastCheckoutPayment";
export { default as GuestUser } from "./GuestUser";
export { default as PlaceOrder } from "./PlaceOrder";
