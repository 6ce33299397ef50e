/** The records come with their pages: nothing needs them before. */
export { default as Order } from "../Order";
export { default as OrderEntries } from "../OrderEntries";
export { default as OrderEntry } from "../OrderEntry";
export { default as OrderProduct } from "../OrderProduct";
export { default as OrderReturn } from "../OrderReturn";
export { default as OrderReturnEntries } from "../OrderReturnEntries";
export { default as OrderReturnEntry } from "../OrderReturnEntry";
