export { default as Categories } from "./Categories";
export { default as CategoriesController } from "./CategoriesController";
export { default as Category } from "./Category";
