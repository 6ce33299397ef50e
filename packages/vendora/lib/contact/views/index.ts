export { default as ContactUsForm } from "./ContactUsForm";
export { default as ContactUsPage } from "./ContactUsPage";
export { default as DeleteAccountForm } from "./DeleteAccountForm";
export { default as DeleteAccountPage } from "./DeleteAccountPage";
