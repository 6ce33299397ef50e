export { default as Categories } from "./Categories";
export { default as Category } from "./Category";
