/*
 * Takes requests for sizes from visitors of a store and lets the controls play the staff. A
 * visitor first gets a picking number, then posts sizes under it and reads their states back. One
 * `SizeRequests` object holds the requests of all stores, and both sides work on the same entries,
 * so a state that the controls set shows in the visitor's next reading. Some states also send a
 * message to the visitor.
 */
import type { Texts } from "../catalogue/languages";
import { toLanguage } from "../catalogue/languages";
import { findSize } from "../catalogue/products";
import { refusal } from "../customers/refuse";
import { STORE } from "../gateway/paths";
import type { Call } from "../http/call";
import { Refusal } from "../http/failure";
import type { Sandbox } from "../sandbox";
import {
	REQUEST_STATES,
	type RequestedSize,
	type RequestState,
	SizeRequests,
} from "../stores/SizeRequests";
import type { Store } from "../stores/Store";
import { findStore } from "../stores/stores";
import type { Message } from "./plugins/messages";

const UNKNOWN_STORE: Texts = {
	en: "This store takes no requests",
	it: "Questo negozio non accetta richieste",
	es: "Esta tienda no acepta solicitudes",
};

const UNKNOWN_SIZE: Texts = {
	en: "This size doesn't exist",
	it: "Questa taglia non esiste",
	es: "Esta talla no existe",
};

const KNOWN_REQUEST: Texts = {
	en: "This request is already there",
	it: "Questa richiesta c'è già",
	es: "Esta solicitud ya existe",
};

const TITLE: Texts = {
	en: "Your request",
	it: "La tua richiesta",
	es: "Tu solicitud",
};

/** The messages to the customer. The other states of a request send none. */
const news: Partial<Record<RequestState, Texts>> = {
	ready: {
		en: "It's hanging at the Size Request Point for you.",
		it: "È al Punto Richiesta Taglie, pronta per te.",
		es: "Te espera en el Punto de Solicitud de Tallas.",
	},
	missing: {
		en: "We're sorry, we couldn't find it.",
		it: "Ci dispiace, non l'abbiamo trovata.",
		es: "Lo sentimos, no la hemos encontrado.",
	},
	cancelled: {
		en: "It was cancelled.",
		it: "È stata annullata.",
		es: "Se ha cancelado.",
	},
};

const WELCOME: Texts = {
	en: "Good to see you!",
	it: "Che bello vederti!",
	es: "¡Qué alegría verte!",
};

const GREETING: Texts = {
	en: "Scan a label and we'll bring you your size.",
	it: "Scansiona un'etichetta: la tua taglia te la portiamo noi.",
	es: "Escanea una etiqueta y te traemos tu talla.",
};

/** The app sends the tag of the store right after it has told the store of its visitor. */
const GREETING_DELAY_MS = 300;

/** Customers in a store ask the staff for sizes, and get a message with the result. */
export default function inStoreRequests(sandbox: Sandbox): void {
	const { controls, gateway } = sandbox;
	const requests = new SizeRequests();

	// A store that takes no requests is refused before a number is given out.
	gateway.on(`POST ${STORE}/picking/id`, (call, { storeId }) => ({
		pickingId: requests.giveNumber(requestStore(call, storeId).id),
	}));

	gateway.on(
		`GET ${STORE}/picking/:pickingId`,
		(_, { storeId, pickingId }) => ({
			items: requests
				.of(storeId, pickingId)
				.map(({ sku, requestId, state }) => {
					// A state is stored under one name but shown as a pair of text and number: a
					// new request reads as "OPEN" and 1, a ready one as "DONE_OK" and 6.
					const [request_status, status] = REQUEST_STATES[state];
					return { sku, request_id: requestId, request_status, status };
				}),
		}),
	);

	gateway.on(
		`POST ${STORE}/picking/:pickingId`,
		(call, { storeId, pickingId }) => {
			requestStore(call, storeId);
			const { items, request_id, device_token } = call.body;
			const skus = (items as { sku: string }[]).map(({ sku }) => sku);
			// Ids are kept and compared as text, so 1 and "1" are the same request.
			const requestId = String(request_id);
			// Looked up before anything is added: all sizes of one request share its id, so a
			// check between the additions would refuse the request's own second size.
			const known = requests.of(storeId, pickingId);
			// The same id means that a bad connection has sent one request twice.
			if (known.some((size) => size.requestId === requestId))
				throw refusal(call, 400, {
					type: "DuplicateRequestError",
					subject: "request_id",
					message: KNOWN_REQUEST,
				});
			// One unknown size refuses the whole request, and nothing of it is stored. The length
			// needs its own check, because `every` is true for an empty list.
			if (!skus.every(findSize) || skus.length === 0)
				throw refusal(call, 400, {
					type: "UnknownIdentifierError",
					subject: "items",
					message: UNKNOWN_SIZE,
				});
			for (const sku of skus)
				requests.sizes.push({
					storeId,
					pickingId,
					requestId,
					...(device_token ? { deviceToken: String(device_token) } : {}),
					sku,
					language: toLanguage(call.query.lang),
					state: "new",
				});
		},
	);

	gateway.on(
		"POST /brands/:brand/countries/:country/stores/:storeId/welcome",
		(call, { storeId }) => {
			requestStore(call, storeId);
			const language = toLanguage(call.query.lang);
			const greeting: Message = {
				title: WELCOME[language],
				body: GREETING[language],
				tag: ["storepicking-store-id", storeId],
			};
			// The answer goes out before the greeting. `unref` lets the process end without
			// waiting for this timer.
			setTimeout(
				() => sandbox.sendMessage(greeting),
				GREETING_DELAY_MS,
			).unref();
		},
	);

	controls.on("GET /requests", () => requests.sizes);
	// Moves the chosen requests to the state in the path. Answers with these requests and with the
	// sum of what `sendMessage` returned.
	controls.on("POST /requests/:state", ({ body }, { state }) => {
		if (!isState(state))
			throw new Refusal(404, {
				type: "UnknownStateError",
				reason: "unknown",
				message: `The states are ${Object.keys(REQUEST_STATES).join(", ")}`,
				subject: "state",
			});
		// The body's `sku` picks requests in every store and visit, not in one store alone.
		const moved = requests.sizes.filter((size) => isNamed(size, body));
		// These are the stored objects themselves, so the change needs no writing back.
		for (const size of moved) size.state = state;
		// Each visit gets one message, in the language of its latest request.
		const visits = new Map(moved.map((size) => [size.deviceToken, size]));
		let reached = 0;
		// A later entry of the map replaces an earlier one with the same token: an Italian request
		// followed by an English one gives a single message in English. Requests without a token
		// share one entry, and their message carries no tag.
		for (const { deviceToken, language } of visits.values()) {
			// Only ready, missing and cancelled have a text. For other states the requests still
			// move, but no message is sent.
			const body = news[state]?.[language];
			if (!body) continue;
			reached += sandbox.sendMessage({
				title: TITLE[language],
				body,
				data: { action: "storepicking-checkstatus" },
				...(deviceToken && { tag: ["storepicking-customer", deviceToken] }),
			});
		}
		return { moved, reached };
	});
}

/**
 * Returns the store, or throws the same 404 for an unknown store and for one that takes no
 * requests. Handlers call it first, so that a refused call changes nothing.
 */
function requestStore(call: Call, id: string): Store {
	const store = findStore(id);
	if (store?.takesRequests) return store;
	throw refusal(call, 404, {
		type: "UnknownIdentifierError",
		subject: "store",
		message: UNKNOWN_STORE,
	});
}

/**
 * Looks at own keys only: a name that every object inherits, such as "toString", isn't taken for a
 * state.
 */
function isState(name: string): name is RequestState {
	return Object.hasOwn(REQUEST_STATES, name);
}

/** Chooses the size that the body names, or else every size that wasn't delivered yet. */
function isNamed({ sku, state }: RequestedSize, body: Call["body"]): boolean {
	// A named size is chosen in whatever state it is, even delivered. This way a delivered request
	// can be moved again.
	if (body.sku) return body.sku === sku;
	return state !== "delivered";
}
