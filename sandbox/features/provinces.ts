import { counties, provinces, type Region } from "../customers/provinces";
import { BASE } from "../gateway/paths";
import type { Sandbox } from "../sandbox";

/**
 * The provinces of Italy and the counties of Ireland, for forms with an address. The back end
 * calls the counties states.
 */
export default function provinceLists({ gateway }: Sandbox): void {
	gateway.on(`GET ${BASE}/provinces`, (_, { country }) => ({
		provinces: country.toUpperCase() === "IT" ? described(provinces) : [],
	}));
	gateway.on(`GET ${BASE}/states`, (_, { country }) => ({
		states: country.toUpperCase() === "IE" ? described(counties) : [],
	}));
}

function described(regions: Region[]) {
	return regions.map(({ code, name }) => ({ code, name, description: name }));
}
