/*
 * Takes letters to customer service and lists the reasons that customers can choose. A plain
 * contact and a request to close an account go through the same check and end in one list in
 * memory, which a control route reads back. Closing an account also marks the customer and revokes
 * the tokens. The reasons are constant tables, put into the language of each call.
 */
import type { Texts } from "../catalogue/languages";
import { emailFault } from "../customers/emails";
import { ownRecordsOf } from "../customers/ownRecords";
import { checkForm, inLanguageOf } from "../customers/refuse";
import { BASE } from "../gateway/paths";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";

/** Requests to close an account also come with the first reason. */
const CONTACT_REASONS: Record<string, Texts> = {
	1: { en: "My account", it: "Il mio account", es: "Mi cuenta" },
	2: { en: "An order", it: "Un ordine", es: "Un pedido" },
	3: {
		en: "A product or its size",
		it: "Un capo o la taglia",
		es: "Una prenda o la talla",
	},
	4: { en: "Payment", it: "Pagamento", es: "El pago" },
	5: { en: "Delivery", it: "Consegna", es: "El envío" },
	6: { en: "Fidelity Card", it: "Fidelity Card", es: "Fidelity Card" },
	7: { en: "Gift cards", it: "Carta Regalo", es: "Tarjetas Regalo" },
	8: {
		en: "Returns and refunds",
		it: "Resi e rimborsi",
		es: "Devoluciones y reembolsos",
	},
	9: { en: "A store", it: "Un negozio", es: "Una tienda" },
	10: { en: "Something else", it: "Altro", es: "Otro asunto" },
};

interface ReturnReason {
	text: Texts;
	/**
	 * Left out, this means false: the route fills in the default, so the answer has a boolean for
	 * each reason.
	 */
	asksForText?: boolean;
	asksForPhotos?: boolean;
}

/**
 * The keys are the ids that the app receives. JavaScript lists such whole-number keys in ascending
 * order, wherever they stand here.
 */
const RETURN_REASONS: Record<string, ReturnReason> = {
	1: { text: { en: "It's too small", it: "È piccolo", es: "Es pequeño" } },
	2: { text: { en: "It's too large", it: "È grande", es: "Es grande" } },
	3: {
		text: {
			en: "It isn't what I expected",
			it: "Non è come me lo aspettavo",
			es: "No es lo que esperaba",
		},
		asksForText: true,
	},
	4: {
		text: {
			en: "It's the wrong item",
			it: "Non è il capo che ho ordinato",
			es: "No es la prenda que pedí",
		},
		asksForPhotos: true,
	},
	5: {
		text: { en: "It has a fault", it: "È difettoso", es: "Tiene un defecto" },
		asksForText: true,
		asksForPhotos: true,
	},
	6: {
		text: {
			en: "I changed my mind",
			it: "Ho cambiato idea",
			es: "He cambiado de idea",
		},
	},
};

const MISSING = {
	en: "Please tell us what it is about",
	it: "Scrivici di che cosa si tratta",
	es: "Cuéntanos de qué se trata",
};

/** Messages to customer service, and the reasons that customers choose for them and for returns. */
export default function customerService(sandbox: Sandbox): void {
	const { controls, gateway } = sandbox;
	// Belongs to this one sandbox and only grows: nothing here removes a letter.
	const letters: Call["body"][] = [];

	const receive = (call: Call) => {
		const { email, message } = call.body;
		// Throws when a field has a fault, so the letter isn't kept. A message that is missing,
		// null or only spaces trims to an empty text and gets MISSING; "Hello" gives false, which
		// means no fault.
		checkForm(call, {
			email: emailFault(email),
			message: !String(message ?? "").trim() && MISSING,
		});
		letters.push(call.body);
	};

	gateway.on(`GET ${BASE}/contactreasons`, (call) => ({
		contactReasons: Object.entries(CONTACT_REASONS).map(([id, text]) => ({
			id,
			code: id,
			description: inLanguageOf(call, text),
		})),
	}));

	gateway.on(`GET ${BASE}/returnreasons`, (call) => ({
		returnReasons: Object.entries(RETURN_REASONS).map(
			([id, { text, asksForText = false, asksForPhotos = false }]) => ({
				id,
				code: id,
				description: inLanguageOf(call, text),
				hasAdditionalText: asksForText,
				hasAdditionalImage: asksForPhotos,
			}),
		),
	}));

	gateway.on(`POST ${BASE}/contact`, receive);

	ownRecordsOf(sandbox)("POST /deletion", (customer, call) => {
		// Comes first because a refused letter throws here and must leave the account open and
		// signed in.
		receive(call);
		customer.isClosed = true;
		gateway.tokens.revoke(customer.record.email);
	});

	controls.on("GET /letters", () => letters);
}
