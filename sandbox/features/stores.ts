/*
 * Lists the stores of a country, shows a single one, and accepts the choice of a store. The last
 * two share `open`, which either returns the store or ends the request with a 404.
 */
import { type Texts, toLanguage } from "../catalogue/languages";
import { refusal } from "../customers/refuse";
import { BASE } from "../gateway/paths";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";
import type { Store } from "../stores/Store";
import { storeRecordOf } from "../stores/storeRecord";
import { stores as all, findStore } from "../stores/stores";

const UNKNOWN: Texts = {
	en: "This store no longer exists",
	it: "Questo negozio non esiste più",
	es: "Esta tienda ya no existe",
};

/** The brand's own shops, by country. */
export default function stores({ gateway }: Sandbox): void {
	// The country from the path is put in lower case before it is compared, so "IT" finds the
	// stores with "it". If none match, the list is empty.
	gateway.on(`GET ${BASE}/stores`, ({ query }, { country }) => ({
		stores: all
			.filter((store) => store.country === country.toLowerCase())
			.map((store) => storeRecordOf(store, toLanguage(query.lang))),
	}));

	gateway.on(`GET ${BASE}/stores/:storeId`, (call, { storeId }) =>
		storeRecordOf(open(call, storeId), toLanguage(call.query.lang)),
	);

	gateway.on(`POST ${BASE}/setstore`, (call) => {
		// Called only for its refusal of an unknown store; the choice isn't kept here.
		open(call, call.body.store);
	});
}

function open(call: Call, id: unknown): Store {
	// The id from a request body can be missing or a number, so it is made a text before the
	// lookup.
	const store = findStore(String(id));
	if (store) return store;
	throw refusal(call, 404, {
		type: "UnknownIdentifierError",
		reason: "notFound",
		subject: "store",
		message: UNKNOWN,
	});
}
