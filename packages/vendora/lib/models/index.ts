export { default as CoreModel } from "./CoreModel";
export { default as CountrySettings } from "./CountrySettings";
export { default as GeoModel } from "./GeoModel";
export { default as Notification } from "./Notification";
export { default as Settings } from "./Settings";
