export * as nativeUtilities from "./nativeUtilities";
export { setInitialCountry } from "./setInitialCountry";
