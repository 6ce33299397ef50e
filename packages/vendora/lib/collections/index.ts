export { default as CoreCollection } from "./CoreCollection";
