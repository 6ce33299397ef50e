import type { HoursName } from "./hours";

/** One of the brand's own shops. */
export interface Store {
	/** Digits, which are also the store's code. */
	id: string;
	name: string;
	line1: string;
	line2: string;
	postalCode: string;
	town: string;
	province: string;
	region: string;
	/** Lower case. */
	country: string;
	/** Empty if the store has no phone. */
	phone: string;
	latitude: number;
	longitude: number;
	hours: HoursName;
	/** Whether customers can collect online orders there. */
	collects: boolean;
	/** Whether customers in the store can ask for sizes from the stock room. */
	takesRequests: boolean;
}

/**
 * Reads a table with a store on each line: id, name, street (and what follows it),
 * postal code, town, province, region, phone, position, opening hours, services.
 */
export function readStores(country: string, table: string): Store[] {
	return table
		.trim()
		.split("\n")
		.map((line) => {
			const cells = line.split("|").map((cell) => cell.trim());
			const [id = "", name = "", street = "", postalCode = ""] = cells;
			const [town = "", province = "", region = "", phone = ""] =
				cells.slice(4);
			const [position = "", hours = "", services = ""] = cells.slice(8);
			const [line1 = "", line2 = ""] = street.split(", ");
			const [latitude = 0, longitude = 0] = position.split(" ").map(Number);
			return {
				id,
				name,
				line1,
				line2,
				postalCode,
				town,
				province,
				region,
				country,
				phone,
				latitude,
				longitude,
				hours: hours as HoursName,
				collects: services.includes("collects"),
				takesRequests: services.includes("requests"),
			};
		});
}
