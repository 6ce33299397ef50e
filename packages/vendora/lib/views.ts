/** All other classes, by feature: they come in one go behind the first screen. */
export * from "./account/views";
export * from "./addresses/views";
export * from "./cart/views";
export * from "./categories/views";
export * from "./checkout";
export * from "./checkout/views";
export * from "./contact/views";
export * from "./content/views";
export * from "./core/views";
export * from "./creditCards/views";
export * from "./giftCards/views";
export * from "./loyalty/views";
export * from "./orders/views";
export * from "./products/views";
export * from "./search/views";
export * from "./stores/views";
export * from "./wishlist/views";
