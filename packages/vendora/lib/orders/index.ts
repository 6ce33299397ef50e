export { default as Orders } from "./Orders";
export { default as OrdersController } from "./OrdersController";
export { default as ReturnReason } from "./ReturnReason";
export { default as ReturnReasons } from "./ReturnReasons";
