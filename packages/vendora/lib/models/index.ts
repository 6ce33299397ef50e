export { default as CoreModel } from "./CoreModel";
export { default as Notification } from "./Notification";
