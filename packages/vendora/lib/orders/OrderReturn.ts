import { isEmpty } from "underscore";
import type Address from "../addresses/Address";
import CoreModel, {
	type Attributes,
	type CoreModelOptions,
} from "../core/records/CoreModel";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";
import OrderReturnEntries from "./OrderReturnEntries";
import type OrderReturnEntry from "./OrderReturnEntry";
import type { Returned } from "./sendReturn";

interface OrderReturnAttributes {
	orderCode?: string | null;
	/** The hour at which the courier comes. It is sent empty, because the shop decides. */
	hourpick?: string;
	/** Where the courier fetches the parcel, and brings the new piece of an exchange. */
	shippingAddress?: Attributes;
}

/** A request whose answer got lost. */
interface Unanswered {
	entries: OrderReturnEntry[];
	/** The pieces of the order that count as returned if the request has arrived. */
	returned: Returned;
}

/** The pieces of an order that a customer wants to return. The list is emptied once the shop has the request. */
export default class OrderReturn extends CoreModel<OrderReturnAttributes> {
	declare entries: OrderReturnEntries;
	/** The address of the order, until the customer enters another one for an exchange. */
	declare shippingAddress: Address | undefined;
	declare hasOwnAddress: boolean | undefined;
	/** Set while it is unknown whether the last request has arrived. */
	declare unanswered: Unanswered | undefined;

	constructor(answer: Attributes = {}, options?: CoreModelOptions) {
		super(answer, { ...options, parse: true });
	}

	override get idAttribute(): string {
		return "orderCode";
	}

	override defaults(): OrderReturnAttributes {
		return { orderCode: null, hourpick: "" };
	}

	override url(): string {
		const { orderCode } = this.attributes;
		const order = path`/users/${getUserId()}/orders/${orderCode}`;
		return `${this.composeBaseURL()}${order}/returns_exchange`;
	}

	override sync(
		_method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		return super.sync("create", model, { ...options, attrs: this.toBody() });
	}

	override parse(answer: Attributes, options?: unknown): Attributes {
		const { entries, ...record } = super.parse(answer, options) ?? {};
		this.entries ??= new OrderReturnEntries();
		if (entries) this.entries.add(entries, { parse: true });
		else this.entries.reset();
		return record;
	}

	sendTo(address: Address): void {
		this.shippingAddress = address;
		this.hasOwnAddress = true;
	}

	/** Empties the record, because the shop has the request. */
	finish(): void {
		this.unanswered = undefined;
		this.hasOwnAddress = false;
		this.entries.reset();
	}

	hasRequestForExchange(): boolean {
		return this.entries.some((entry) => entry.isExchange());
	}

	/** The shop reads the fields in this order. */
	toBody(): Attributes {
		const { orderCode, shippingAddress } = this.attributes;
		return {
			orderCode,
			hourpick: "",
			entries: this.entries.map((entry) => entry.toBody()),
			...(!isEmpty(shippingAddress) && { shippingAddress }),
		};
	}
}
