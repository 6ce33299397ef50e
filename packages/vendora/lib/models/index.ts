export { default as CoreModel } from "./CoreModel";
