export { default as CreditCardCyberSource } from "../CreditCardCyberSource";
export { default as CyberSourceFields } from "../CyberSourceFields";
export { default as CreditCardFormView } from "./CreditCardFormView";
export { default as CreditCardModal } from "./CreditCardModal";
