export { default as BannerAccordionView } from "./BannerAccordionView";
export { default as BannerPromoDescriptionView } from "./BannerPromoDescriptionView";
export { default as BannerPromoIndexView } from "./BannerPromoIndexView";
export { default as BannerVideoView } from "./BannerVideoView";
export { default as CompanyAndLegalAreaMenuPage } from "./CompanyAndLegalAreaMenuPage";
export { default as LookbookView } from "./LookbookView";
