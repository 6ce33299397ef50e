/** Steps of the start that are the shop's own. */

export { setInitialCountry } from "./core/country/setInitialCountry";
export * as nativeUtilities from "./core/device/nativeUtilities";
export { findCurrentStore } from "./stores/findCurrentStore";
