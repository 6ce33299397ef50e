/*
 * Holds the delivery methods and tells which of them a country has: home delivery everywhere,
 * collection only where its settings have `clickAndCollect`.
 */
import type { Texts } from "../catalogue/languages";
import { settingsOf } from "../features/country-settings/countries";

export interface DeliveryMethod {
	code: string;
	name: Texts;
	description: Texts;
	/**
	 * The cost before any free delivery. `billOf` passes it through `worth` with the country's
	 * currency.
	 */
	euros: number;
}

/**
 * New carts start with this code, which `deliveryMethodsIn` has for all countries.
 */
export const HOME_DELIVERY = "UPS-Standard-QZ";
export const COLLECTION = "Click-and-Collect-GLS-QZ";

const home: DeliveryMethod = {
	code: HOME_DELIVERY,
	name: {
		en: "Home delivery",
		it: "Consegna a domicilio",
		es: "Envío a domicilio",
	},
	description: {
		en: "2 to 4 working days",
		it: "da 2 a 4 giorni lavorativi",
		es: "de 2 a 4 días laborables",
	},
	euros: 5.9,
};

const collection: DeliveryMethod = {
	code: COLLECTION,
	name: {
		en: "Collection in store",
		it: "Ritiro in negozio",
		es: "Recogida en tienda",
	},
	description: {
		en: "3 to 5 working days",
		it: "da 3 a 5 giorni lavorativi",
		es: "de 3 a 5 días laborables",
	},
	euros: 0,
};

export function deliveryMethodsIn(country: string): DeliveryMethod[] {
	return settingsOf(country).clickAndCollect ? [home, collection] : [home];
}
