export { default as GiftCard } from "./GiftCard";
export { default as GiftCardController } from "./GiftCardController";
