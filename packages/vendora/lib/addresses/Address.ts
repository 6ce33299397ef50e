import context from "ambientbox";
import type { Model, ModelArguments } from "modelbase";
import { l } from "../core/country/localizations";
import type { ListItem } from "../core/country/nameTable";
import { JSON_clone } from "../core/helpers/JSON_clone";
import { sanitizeTel } from "../core/helpers/sanitizeTel";
import CoreModel, {
	type Attributes,
	type CoreModelOptions,
} from "../core/records/CoreModel";
import type { FieldFault } from "../core/records/faults";
import { readTexts } from "../core/records/readTexts";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";
import type { AddressAttributes } from "./AddressAttributes";
import type Addresses from "./Addresses";
import {
	type AddressAction,
	type AddressType,
	AddressTypes,
	type CustomerType,
	CustomerTypes,
	Defaults,
} from "./addressValues";
import { validateAddress } from "./validateAddress";

export interface AddressOptions extends CoreModelOptions {
	type?: AddressType;
	/**
	 * With the prefix "shipping", `get("shipping_line1")` gives `line1`. So one page can have the
	 * forms of two addresses.
	 */
	prefix?: string;
	parent?: Model;
}

/** Two addresses with the same values in these fields are the same place. */
const PLACE = [
	"state",
	"country",
	"line1",
	"line2",
	"postalCode",
	"province",
	"town",
] as const;

/** An order shows its invoice address only when all of these are filled. */
const ORDER_FIELDS = [
	"firstName",
	"lastName",
	"countryIso",
	"fiscaCode",
	"line1",
	"line2",
	"town",
	"province",
	"postalCode",
	"phoneNumber",
] as const;

/** An address for parcels or for invoices. */
export default class Address extends CoreModel<AddressAttributes> {
	declare addressType: AddressType | undefined;
	declare prefix: string | undefined;
	/** The record that the address belongs to. */
	declare parent: Model | undefined;
	/** With the prefix "shipping", "shipping_line1" reads `line1`. */
	override get: CoreModel<AddressAttributes>["get"] = (name) => {
		const start = this.prefix && `${this.prefix}_`;
		const isPrefixed = start && name.startsWith(start);
		return super.get(
			isPrefixed ? (name.slice(start.length) as typeof name) : name,
		);
	};

	constructor(...args: ModelArguments<AddressAttributes, AddressOptions>) {
		super(...args);
		const { type, prefix, parent } = args[1] ?? {};
		this.addressType = type || this.addressType || typeOf(this.attributes);
		this.prefix = prefix;
		this.parent ??= parent;
	}

	static getCustomerBillingTypes(): ListItem[] {
		return Object.values(CustomerTypes).map((value) => ({
			value,
			label: labelOf(value) ?? "",
		}));
	}

	override url(): string {
		const base = this.composeBaseURL() + path`/users/${getUserId()}/addresses`;
		return this.isNew() ? base : base + path`/${this.id}`;
	}

	/** A new address begins with the customer's own name. */
	override defaults(): AddressAttributes {
		const { user } = context;
		if (!user) return {};
		const isBilling = this.addressType === AddressTypes.AddressTypeBilling;
		return {
			firstName: user.get("firstName"),
			lastName: user.get("lastName"),
			...(isBilling && { sdi: Defaults.DefaultSDI }),
		};
	}

	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		if (method !== "read" && method !== "delete")
			options.attrs = toBody(options.attrs ?? this.toJSON());
		return super.sync(method, model, options);
	}

	override parse(answer: Attributes, options?: unknown): Attributes {
		const record = readTexts(super.parse(answer, options));
		if (Object.keys(record).length === 0) return record;
		this.addressType ??= typeOf(record) ?? AddressTypes.AddressTypeShipping;
		const { country } = record;
		return typeof country === "string"
			? { ...record, country: country.toLowerCase() }
			: record;
	}

	override validate(
		attributes: AddressAttributes,
		options?: { action?: AddressAction },
	): FieldFault[] | undefined {
		const faults = validateAddress(attributes, options?.action);
		return faults.length > 0 ? faults : undefined;
	}

	/** A copy to edit. With `withCollection` it belongs to the same address book. */
	override clone(withCollection = false): this {
		const options = { type: this.addressType, parent: this.parent };
		const copy: this = Reflect.construct(this.constructor, [{}, options]);
		// The constructor has filled in defaults that the original may not have.
		copy.clear({ silent: true }).set(JSON_clone(this.attributes));
		copy.prefix = this.prefix;
		if (withCollection) copy.collection = this.collection;
		return copy;
	}

	isDefault(): boolean {
		const book = this.collection as unknown as Addresses | undefined;
		if (this.isNew() || !book) return false;
		const found =
			this.addressType === AddressTypes.AddressTypeBilling
				? book.getDefaultBillingAddress()
				: book.getDefaultShippingAddress();
		return found !== undefined && keyOf(found) === keyOf(this);
	}

	isShipping(): boolean {
		return Boolean(this.get("shippingAddress"));
	}

	isBilling(): boolean {
		return Boolean(this.get("billingAddress"));
	}

	isContact(): boolean {
		return Boolean(this.get("contactAddress"));
	}

	isAddressFromOrder(): boolean {
		return Boolean(this.get("_fromOrder"));
	}

	isClickAndCollectAddress(): boolean {
		return Boolean(this.get("storeAddress"));
	}

	/** Whether anything is missing that the invoice address of an order needs. */
	override isEmpty(): boolean {
		return ORDER_FIELDS.some((name) => !this.get(name));
	}

	/** The billing type as the customer reads it. */
	getCustomerBillingType(): string | undefined {
		return labelOf(this.get("customerBillingType"));
	}

	/** The tax code or VAT number: the one that the shop gave back, else the one that was typed. */
	getFiscalCode(): string | undefined {
		if (!this.isBilling()) return undefined;
		const { fiscaCode, vatCode, fiscalCode, customerBillingType } =
			this.attributes;
		if (!fiscaCode && !vatCode) return fiscalCode;
		if (customerBillingType === CustomerTypes.CustomerTypePrivate)
			return fiscaCode;
		return labelOf(customerBillingType) && vatCode;
	}

	getAddressName(): string {
		const { companyName, firstName, lastName } = this.attributes;
		return companyName || `${firstName ?? ""} ${lastName ?? ""}`;
	}

	/** The lines of an envelope. For an invoice the billing type stands above, the tax code below. */
	override toString(): string {
		const { line1, line2, postalCode, town, fiscalCode } = this.attributes;
		const lines = [
			this.getAddressName(),
			line1 ?? "",
			...(line2 ? [line2] : []),
			`${postalCode ?? ""} ${town ?? ""}`,
		];
		if (!this.isBilling()) return lines.join("\n");
		const label = this.getCustomerBillingType();
		if (label) return [label, ...lines, fiscalCode ?? ""].join("\n");
		return [...lines, ...(fiscalCode ? [fiscalCode] : [])].join("\n");
	}

	getAddressLineCount(): number {
		return this.toString().split("\n").length;
	}

	/** Whether both are the same place with the same telephone number. The names don't count. */
	isEqualTo(other: Address): boolean {
		const dialled = (address: Address) =>
			sanitizeTel(address.get("phoneNumber"));
		return (
			dialled(this) === dialled(other) &&
			PLACE.every((name) => isSame(this.get(name), other.get(name)))
		);
	}

	copyTo(other: Address): void {
		const names = [...PLACE, "phoneNumber"] as const;
		other.set(Object.fromEntries(names.map((name) => [name, this.get(name)])));
	}
}

function typeOf(address: AddressAttributes): AddressType | undefined {
	if (address.billingAddress) return AddressTypes.AddressTypeBilling;
	if (address.shippingAddress) return AddressTypes.AddressTypeShipping;
	return undefined;
}

function labelOf(type?: CustomerType): string | undefined {
	switch (type) {
		case CustomerTypes.CustomerTypePrivate:
			return l("ADDRESS->CUSTOMER_BILLING_TYPE_PRIVATE");
		case CustomerTypes.CustomerTypeVatNumber:
			return l("ADDRESS->CUSTOMER_BILLING_TYPE_VATNUMBER");
		case CustomerTypes.CustomerTypeCompany:
			return l("ADDRESS->CUSTOMER_BILLING_TYPE_COMPANY");
		default:
			return undefined;
	}
}

function toBody(attributes: Attributes): Attributes {
	const { country, phoneNumber } = attributes;
	return {
		...attributes,
		...(typeof country === "string" && { country: country.toUpperCase() }),
		...(phoneNumber && { phoneNumber: sanitizeTel(phoneNumber) }),
		visibleInAddressBook: true,
	};
}

/** Not every address of the shop has an `addressId`. */
function keyOf({ attributes }: Address): string {
	return String(attributes.addressId ?? attributes.id);
}

/** Compares as text: the shop sends some values as numbers, and the form as text. */
function isSame(one: unknown, other: unknown): boolean {
	const [a, b] = [one ?? null, other ?? null];
	if (a === null || b === null) return a === b;
	return String(a).toLowerCase() === String(b).toLowerCase();
}
