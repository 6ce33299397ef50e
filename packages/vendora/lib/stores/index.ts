export { default as Store } from "./Store";
export { default as Stores } from "./Stores";
export { default as StoresController } from "./StoresController";
