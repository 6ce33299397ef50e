import context from "ambientbox";

/** Whether the customer can buy on one page, with the favourite saved card. */
export function isFastCheckoutAvailable(): boolean {
	const { auth, collections, countrySettings, user } = context;
	const cards = collections?.creditCards;
	return (
		Boolean(countrySettings?.isFastCheckoutEnabled()) &&
		auth.isLoggedIn() &&
		cards?.getFastCheckout() === true &&
		cards.getFavorite() !== undefined &&
		user?.addresses?.getDefaultShippingAddress() !== undefined
	);
}
