export { default as GiftCardModal } from "./GiftCardModal";
