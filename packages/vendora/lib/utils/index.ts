export { editPath } from "./anonymizeUrl";
export * from "./countries";
export { default as FirebasePerformace } from "./FirebasePerformace";
export { default as Performance } from "./Performance";
