import { html, type Markup } from "paneworks";
import { l } from "../../core/country/localizations";
import { writeDay } from "../../core/helpers/writeDay";
import { isWebAddress } from "../../core/requests/urls";
import type Order from "../Order";
import type OrderEntry from "../OrderEntry";
import { OrderStatus } from "../orderValues";

/** Rows of an order below a common heading. */
export interface Section {
	className: string;
	/** The names of the rows' views begin with this name, because a piece can be in two sections. */
	name: string;
	header?: Markup;
	rows: OrderEntry[];
}

/** Stands in place of a tracking number for a gift card, which comes without a parcel. */
const GIFT_CARD = "GIFTCARD";

/** The sections of an order: returns, parcels, cancelled pieces, and those that aren't sent yet. */
export function getSections(order: Order): Section[] {
	const cancelled = order.getDeletedEntries();
	const unshipped = order.getUnshippedEntries();
	return [
		...order.getEntriesByReturn().map(toReturn),
		...order.getEntriesByShipment().map(toShipment),
		...toList("cancelled", l("ORDERS->CANCELLED_PRODUCTS"), cancelled),
		...toList("unshipped", l("ORDERS->UNSHIPPED_PRODUCTS"), unshipped),
	];
}

function toReturn(rows: OrderEntry[]): Section {
	const [first] = rows;
	const { entryNumber, returnDate, returnStatusDisplay } =
		first?.attributes ?? {};
	const isCancelled = first?.isCanceledReturn() === true;
	const day = writeDay(returnDate);
	return {
		className: `order-return-wrapper ${isCancelled ? "canceled-return" : ""}`,
		name: "return",
		header: html`
<div><h2>${l("ORDERS->RETURN_NUMBER")} ${entryNumber}</h2><div class="note">${returnStatusDisplay}</div></div>
${day && html`<div class="note">${l("ORDERS->RETURN_DATE")} ${day}</div>`}`,
		rows: isCancelled ? [] : rows,
	};
}

/** The heading describes a piece that was sent, because the parcel can also list cancelled ones. */
function toShipment(rows: OrderEntry[], index: number): Section {
	const first = rows.find((row) => !row.isCancelled());
	const { status, statusDisplay, trackingNumber, trackingInformation } =
		first?.attributes ?? {};
	// Any other address could run a script, or open inside the app.
	const canBeTracked =
		status === OrderStatus.Shipped && isWebAddress(trackingInformation);
	const title = `${l("ORDERS->SHIPMENT_NUMBER")} ${index + 1}`;
	const track = l("ORDERS->TRACK_SHIPMENT_BUTTON");
	return {
		className: "order-shipment-wrapper",
		name: "shipment",
		header:
			trackingNumber === GIFT_CARD
				? undefined
				: html`
<div><h2>${title}</h2><div class="note">${statusDisplay}</div></div>
${canBeTracked && html`<button type="button" class="outline-button track-button js-track-button" value="${trackingInformation}" aria-label="${track}, ${title}">${track}</button>`}`,
		rows,
	};
}

function toList(name: string, title: string, rows: OrderEntry[]): Section[] {
	const className = `order-${name}-wrapper`;
	const header = html`<h2>${title}</h2>`;
	return rows.length > 0 ? [{ className, name, header, rows }] : [];
}
