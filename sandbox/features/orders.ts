/*
 * Serves customers their orders and takes their returns, while the controls read and move any
 * order by its number. Customer routes go through `findOwn` or compare the email address in
 * another way; control routes go through `findAny`, which asks for no owner. Both sides work on
 * the same stored orders, so a step or a return shows in the next reading. The carrier's pages are
 * added as a folder of static files.
 */
import { fileURLToPath } from "node:url";
import type { Texts } from "../catalogue/languages";
import type { Customer } from "../customers/Customer";
import { ownRecordsOf } from "../customers/ownRecords";
import { refusal } from "../customers/refuse";
import type { Call } from "../http/call";
import { Refusal } from "../http/failure";
import { WebRoot } from "../http/web-root";
import { addReturn } from "../orders/addReturn";
import { advanceOrder } from "../orders/advanceOrder";
import type { Order, Return } from "../orders/Order";
import { orderRecord } from "../orders/orderRecord";
import { readReturn } from "../orders/readReturn";
import { CARRIER_PATH } from "../orders/rowRecord";
import type { Sandbox } from "../sandbox";

const CARRIER = fileURLToPath(new URL("../orders/carrier", import.meta.url));

const UNKNOWN = {
	en: "We find no order of yours with this number",
	it: "Non troviamo un tuo ordine con questo numero",
	es: "No encontramos ningún pedido tuyo con este número",
};

/** The orders of customers, their deliveries and their returns. */
export default function orders(sandbox: Sandbox): void {
	const { controls, folders, orders } = sandbox;
	const own = ownRecordsOf(sandbox);
	folders.push(new WebRoot(CARRIER, `${CARRIER_PATH}/`));

	const findOwn = ({ record }: Customer, code: string, call: Call): Order => {
		const order = orders.find(code);
		// The owner is compared by email address. An order of somebody else falls through to the
		// same 404 as a number that doesn't exist, so the answer doesn't tell the two apart.
		if (order?.owner === record.email) return order;
		throw unknown(call);
	};

	own("GET /orders", ({ record }, call, { country }) => ({
		orders: orders
			.ownedBy(record.email, country.toLowerCase())
			.map((order) => orderRecord(order, call)),
	}));

	own("GET /orders/:code", (customer, call, { code }) =>
		orderRecord(findOwn(customer, code, call), call),
	);

	/*
	 * `claim` also compares the email address: with an order's number alone, nobody may read its
	 * addresses.
	 */
	own("PATCH /orders/:code/claim", ({ record }, call, { code }) => {
		if (!orders.claim(code, record.email)) throw unknown(call);
	});

	own("POST /orders/:code/returns_exchange", (customer, call, { code }) => {
		// Ownership comes first: the body of the request isn't read for an order that the customer
		// can't see.
		const order = findOwn(customer, code, call);
		const address = call.body.shippingAddress as Return["address"];
		// `readReturn` runs before `addReturn` is entered, so a request that it refuses leaves the
		// order unchanged.
		addReturn(order, readReturn(sandbox, order, call), address);
	});

	// For the controls only. Its error names the number, and it has a plain English message
	// instead of translated texts.
	const findAny = (code: string): Order => {
		const order = orders.find(code);
		if (order) return order;
		throw new Refusal(404, {
			type: "UnknownIdentifierError",
			reason: "unknown",
			message: `There is no order ${code}`,
			subject: "code",
		});
	};

	controls.on("GET /orders/:code", (_, { code }) => findAny(code));

	/** Removes all returns of an order. */
	controls.on("DELETE /orders/:code/returns", (_, { code }) => {
		// Replaces the list on the stored order itself, so the pieces count as not returned at the
		// next reading.
		findAny(code).returns = [];
	});

	/** The parcels of an order are sent, or delivered if they were sent before. Its returns are completed. */
	controls.on("POST /orders/:code/steps", (_, { code }) =>
		advanceOrder(findAny(code)),
	);
}

/**
 * Only builds the refusal. The callers throw it.
 */
function unknown(call: Call) {
	const message: Texts = UNKNOWN;
	return refusal(call, 404, {
		type: "UnknownIdentifierError",
		reason: "notFound",
		subject: "code",
		message,
	});
}
