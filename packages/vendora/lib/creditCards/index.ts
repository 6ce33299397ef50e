export { default as CreditCard } from "./CreditCard";
export { default as CreditCards } from "./CreditCards";
export { default as CreditCardsAdditionalData } from "./CreditCardsAdditionalData";
export { default as CreditCardsController } from "./CreditCardsController";
