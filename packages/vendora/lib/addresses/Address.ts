import context from "ambientbox";
import type { Model, ModelArguments } from "modelbase";
import { l } from "../core/country/localizations";
import type { ListItem } from "../core/country/nameTable";
import { JSON_clone } from "../core/helpers/JSON_clone";
import CoreModel, {
	type Attributes,
	type CoreModelOptions,
} from "../core/records/CoreModel";
import type { FieldFault } from "../core/records/faults";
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
import { toDialled } from "./toDialled";
import { validateAddress } from "./validateAddress";

export interface AddressOptions extends CoreModelOptions {
	type?: AddressType;
	/** Lets one form hold two addresses: "shipping" reads `line1` as "shipping_line1". */
	prefix?: string;
	parent?: Model;
}

/** What makes two addresses the same place. */
const PLACE = [
	"state",
	"country",
	"line1",
	"line2",
	"postalCode",
	"province",
	"town",
] as const;

/** The invoice address of an order shows only with all of them. */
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

/** Where something is sent to, or its invoice. */
export default class Address extends CoreModel<AddressAttributes> {
	declare addressType: AddressType | undefined;
	declare prefix: string | undefined;
	/** Whose address it is. */
	declare parent: Model | undefined;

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

	/** A customer writes mostly to herself. */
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

	override get<Name extends keyof AddressAttributes & string>(
		name: Name,
	): AddressAttributes[Name] | undefined {
		const start = this.prefix && `${this.prefix}_`;
		if (!start || !name.startsWith(start)) return super.get(name);
		return super.get(name.slice(start.length));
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
		const record = super.parse(answer, options);
		if (!record || Object.keys(record).length === 0) return record;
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

	/** A copy to work on. Only on request it knows the address book, too. */
	override clone(withCollection = false): this {
		const options = { type: this.addressType, parent: this.parent };
		const copy: this = Reflect.construct(this.constructor, [{}, options]);
		// What the address lacks isn't made up for it.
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

	/** Whether an order's invoice address lacks anything. */
	override isEmpty(): boolean {
		return ORDER_FIELDS.some((name) => !this.get(name));
	}

	/** In words. */
	getCustomerBillingType(): string | undefined {
		return labelOf(this.get("customerBillingType"));
	}

	/** The back end's own code, if it has given one, else what was typed. */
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

	/** As on an envelope, and for an invoice with its codes. */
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

	/** Whether it is the same place, whoever lives there. */
	isEqualTo(other: Address): boolean {
		const dialled = (address: Address) => toDialled(address.get("phoneNumber"));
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
		...(phoneNumber && { phoneNumber: toDialled(phoneNumber) }),
		visibleInAddressBook: true,
	};
}

/** The back end doesn't give every address the first. */
function keyOf({ attributes }: Address): string {
	return String(attributes.addressId ?? attributes.id);
}

/** A number is the same as its digits. */
function isSame(one: unknown, other: unknown): boolean {
	const [a, b] = [one ?? null, other ?? null];
	if (a === null || b === null) return a === b;
	return String(a).toLowerCase() === String(b).toLowerCase();
}
