export { default as FormGiftCardBuyView } from "./FormGiftCardBuyView";
export { default as FormGiftCardCheckView } from "./FormGiftCardCheckView";
export { default as GiftCardBuyPage } from "./GiftCardBuyPage";
export { default as GiftCardCheckPage } from "./GiftCardCheckPage";
export { default as GiftCardModal } from "./GiftCardModal";
export { default as GiftCardPage } from "./GiftCardPage";
