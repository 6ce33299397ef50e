export { default as CheckoutStepsView } from "./CheckoutStepsView";
