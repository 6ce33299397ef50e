export { default as NotificationCartFidelityView } from "./views/NotificationCartFidelityView";
