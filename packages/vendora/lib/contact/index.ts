export { default as ContactUs } from "./ContactUs";
export { default as ContactUsController } from "./ContactUsController";
export { default as ContactUsReason } from "./ContactUsReason";
export { default as ContactUsReasons } from "./ContactUsReasons";
export { default as DeleteAccount } from "./DeleteAccount";
export { default as DeleteAccountController } from "./DeleteAccountController";
