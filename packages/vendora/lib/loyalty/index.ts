export { default as FidelityCard } from "./FidelityCard";
export { default as FidelityCardController } from "./FidelityCardController";
export { default as FidelityCardThreshold } from "./FidelityCardThreshold";
export { default as FidelityCardThresholds } from "./FidelityCardThresholds";
export { default as FidelityCardTransaction } from "./FidelityCardTransaction";
export { default as FidelityCardTransactions } from "./FidelityCardTransactions";
export { FidelityUserTypes } from "./FidelityUserTypes";
export { default as NotificationCartFidelityView } from "./views/NotificationCartFidelityView";
