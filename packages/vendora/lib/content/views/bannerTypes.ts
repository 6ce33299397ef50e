/*
 * Maps the type of a banner to the name of its view. The values are names and not classes, so this
 * module imports no view, and callers can know which view a banner needs before its class is
 * loaded.
 */
import Banner from "../Banner";

const views = {
	[Banner.TYPE_BANNER]: "BannerImageView",
	[Banner.TYPE_BANNER_WELCOME]: "BannerWelcomeView",
	[Banner.TYPE_BANNER_CURVY]: "BannerCurvyView",
	[Banner.TYPE_BANNER_FIDELITY]: "BannerFidelityView",
	[Banner.TYPE_BANNER_GIFTCARD]: "BannerGiftcardView",
	[Banner.TYPE_BANNER_CATEGORIES]: "BannerCategoriesView",
	[Banner.TYPE_BANNER_TEXT]: "BannerTextView",
	[Banner.TYPE_BANNER_PRODUCT_HORIZONTAL_LIST]:
		"BannerProductHorizontalListView",
	[Banner.TYPE_BANNER_PRODUCT_VERTICAL_LIST]: "BannerProductVerticalListView",
	[Banner.TYPE_BANNER_STORE]: "BannerStoreView",
	[Banner.TYPE_BANNER_NEWSLETTER]: "BannerNewsletterView",
	[Banner.TYPE_BANNER_ITEM]: "BannerNavigationItemView",
	[Banner.TYPE_BANNER_ACCORDION]: "BannerAccordionView",
	[Banner.TYPE_BANNER_LOOKBOOK]: "LookbookView",
	[Banner.TYPE_BANNER_VIDEO]: "BannerVideoView",
	[Banner.TYPE_BANNER_PROMO]: "BannerPromoView",
	[Banner.TYPE_BANNER_PROMO_INDEX]: "BannerPromoIndexView",
	[Banner.TYPE_BANNER_PROMO_DESCRIPTION]: "BannerPromoDescriptionView",
} as const;

type BannerType = keyof typeof views;

/** The name of the view for a type of banner, or undefined for a type that the app doesn't know. */
export function findBannerView(type: string) {
	// Looks at own keys only: a type such as "constructor" gives undefined and not a member
	// inherited from Object.
	return Object.hasOwn(views, type) ? views[type as BannerType] : undefined;
}
