export { default as CoreModel } from "./CoreModel";
export { default as GeoModel } from "./GeoModel";
export { default as Notification } from "./Notification";
