export { default as CreditCardCyberSource } from "../CreditCardCyberSource";
export { default as CyberSourceFields } from "../CyberSourceFields";
