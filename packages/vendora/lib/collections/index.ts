export { default as CoreCollection } from "./CoreCollection";
export { default as GeoCollection } from "./GeoCollection";
