/** All other views, by feature: they come in one go behind the first screen. */
export * from "./stores/views";
