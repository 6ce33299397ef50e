/**
 * The classes that the start and the first tab need, by feature: records, lists, controllers,
 * toasts, and the few views of the home page.
 */
export * from "./account";
export * from "./addresses";
export * from "./cart";
export * from "./categories";
export * from "./contact";
export * from "./content";
export * from "./core";
export * from "./creditCards";
export * from "./giftCards";
export * from "./loyalty";
export * from "./orders";
export * from "./products";
export * from "./push";
export * from "./search";
export * from "./settings";
export * from "./stores";
export * from "./wishlist";
