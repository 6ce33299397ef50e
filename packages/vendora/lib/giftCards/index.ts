export { default as GiftCard } from "./GiftCard";
