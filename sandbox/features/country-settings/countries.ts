/*
 * Derives the settings of a country from its code: Italy is the home market with the wider set of
 * services, and the other countries differ mainly in currency, language, phone number and texts.
 * Amounts are written in euros here and converted on the way.
 */
import { productNamed } from "../../catalogue/products";
import { currencyOf, worth } from "./money";
import { phoneOf } from "./phones";
import { textsOf } from "./texts";

/**
 * The order matters to the product tree, where the first country with a currency builds the price
 * list for the others that use it.
 */
export const countries =
	"it at be bg cy cz de dk ee es fi fr gr hr hu ie lt lu lv mt nl pl pt ro se si sk".split(
		" ",
	);

export function settingsOf(country: string) {
	const isHome = country === "it";
	const currency = currencyOf(country);
	// Converts an amount in euros into the country's currency. The points are divided by the worth
	// of one euro for the same reason: if that were 10, a unit would earn 0.1 points, and 500
	// units would earn the 50 points that € 50 do.
	const money = (euros: number) => worth(euros, currency);
	const priced = (euros: number) => ({
		currencyIso: currency,
		value: money(euros),
	});
	const { promotion, pages } = textsOf(country);

	// Spreading false adds no keys, so colorVariantCode exists only in the Italian settings.
	return {
		region: isHome ? "it" : "eu",
		warehouseId: isHome ? "10001" : "10002",
		currency,
		languages: languagesOf(country),
		customerServicePhoneNumber: phoneOf(country),
		sales: country === "es" ? "pre-sales" : "sales",
		freeShippingTotalPrice: money(50),
		algolia: true,
		clickAndCollect: isHome,
		exchange: isHome,
		fastCheckout: isHome,
		braintreeTokenizationKey: "sandbox_calvory0_walletofthedemo0",
		address: {
			autocomplete: isHome,
			billing: isHome,
			province: isHome ? "select" : "optional",
			state: country === "ie" ? "select" : "hidden",
		},
		fidelity: {
			pointWithFullPrice: 1 / money(1),
			pointWithSalesPrice: 0.5 / money(1),
			showHistory: true,
			fidelityThresholds: [money(10), money(25), money(50)],
			fidelityCardPointsToNextStep: [
				{ points: 500, discount: money(10) },
				{ points: 1000, discount: money(25) },
				{ points: 1500, discount: money(50) },
			],
			specialPromo: {
				active: isHome,
				...promotion,
				infoPage: "/fidelity-card/regolamento",
				labelBackgroundColor: "#FECB37",
				labelNameColor: "#1A1715",
			},
		},
		giftcard: {
			code: "3456789",
			...(isHome && {
				colorVariantCode: productNamed("Gift Card", "black").code,
			}),
			thresholds: [25, 50, 100, 150, 200].map(priced),
			freeThresholds: { min: priced(25), max: priced(1000) },
		},
		universalLinks: {
			system: [pages.jobs],
			route: [
				{ path: pages.stores, route: "store-locator" },
				{ path: pages.promotions, route: "pages/promotion" },
			],
		},
	};
}

/**
 * Italy and Spain list their own language first and English second; the other countries have
 * English alone.
 */
function languagesOf(country: string): { id: string }[] {
	if (country === "it") return [{ id: "it" }, { id: "en" }];
	if (country === "es") return [{ id: "es" }, { id: "en" }];
	return [{ id: "en" }];
}
