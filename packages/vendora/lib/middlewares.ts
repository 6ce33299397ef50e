/** Steps of the start that belong to the shop. */

export { setInitialCountry } from "./core/country/setInitialCountry";
export * as nativeUtilities from "./core/device/nativeUtilities";
export { findCurrentStore } from "./stores/findCurrentStore";
