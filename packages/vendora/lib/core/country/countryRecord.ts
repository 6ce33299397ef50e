import context, { type Context } from "ambientbox";

/** The settings of the current country; missing until the start has put them in place. */
export function getCountryRecord(): Context["countrySettings"] | undefined {
	return context.countrySettings;
}

export function getCurrencyIso(): string {
	return getCountryRecord()?.getCurrency() || env.DEFAULT_CURRENCY_ISO;
}

/** The live database keeps the country's catalogue under this code. */
export function getRegionCode(): string {
	return getCountryRecord()?.getRegionCode() || "it";
}

export function getWarehouseId(): string {
	return getCountryRecord()?.getWarehouseId() || "10001";
}

export function getCustomerServicePhoneNumber(): string | undefined {
	return getCountryRecord()?.getCustomerServicePhoneNumber();
}

/** Loyalty points for one unit of the currency. */
export function getFidelityPointWithFullPrice(): number | undefined {
	return getCountryRecord()?.getFidelityPointWithFullPrice();
}

export function getFidelityPointWithSalesPrice(): number | undefined {
	return getCountryRecord()?.getFidelityPointWithSalesPrice();
}

export function getGiftcardCode(): string | undefined {
	return getCountryRecord()?.getGiftcardCode();
}

export function getGiftcardMinFreeAmount(): number | null {
	return getCountryRecord()?.getGiftcardMinFreeAmount() ?? null;
}

export function getGiftcardMaxFreeAmount(): number | null {
	return getCountryRecord()?.getGiftcardMaxFreeAmount() ?? null;
}

export function isSalesPeriod(): boolean {
	return getCountryRecord()?.isSalesPeriod() ?? false;
}

/** Sales prices are shown before the sales begin, too. */
export function isSalesPricePeriod(): boolean {
	return getCountryRecord()?.isSalesPricePeriod() ?? false;
}

/** Whether customers can exchange a piece for another size or colour. */
export function isExchangeEnabled(): boolean {
	return getCountryRecord()?.isExchangeEnabled() ?? false;
}
