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

interface OrderReturnAttributes {
	orderCode?: string | null;
	/** When the courier comes; the shop decides. */
	hourpick?: string;
	/** Where the courier fetches the parcel. */
	shippingAddress?: Attributes;
}

/** What was sent without a word from the shop. */
interface Unanswered {
	entries: OrderReturnEntry[];
	/** How many pieces of each size have gone back when the shop has it. */
	returned: Record<string, number>;
}

/** What a customer sends back of an order. It is empty again once the shop has it. */
export default class OrderReturn extends CoreModel<OrderReturnAttributes> {
	declare entries: OrderReturnEntries;
	/** Where an exchange goes: the order's, until she names another one. */
	declare shippingAddress: Address | undefined;
	declare hasOwnAddress: boolean | undefined;
	/** Only while nobody knows what became of it. */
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

	/** The shop has it: the next one begins anew. */
	finish(): void {
		this.unanswered = undefined;
		this.hasOwnAddress = false;
		this.entries.reset();
	}

	hasRequestForExchange(): boolean {
		return this.entries.some((entry) => entry.isExchange());
	}

	/** The shop takes the fields in this order. */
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
