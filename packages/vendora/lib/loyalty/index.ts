export { default as FidelityCard } from "./FidelityCard";
export { default as NotificationCartFidelityView } from "./views/NotificationCartFidelityView";
