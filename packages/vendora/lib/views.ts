/** All other views, by feature: they come in one go behind the first screen. */
export * from "./products/views";
export * from "./stores/views";
