import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { Backbone } from "modelbase";
import { omit } from "underscore";
import type Addresses from "../addresses/Addresses";
import { l } from "../core/country/localizations";
import { isUatEnv } from "../core/device/application";
import dayjs from "../core/helpers/dates";
import { JSON_clone } from "../core/helpers/JSON_clone";
import CoreModel from "../core/records/CoreModel";
import {
	checkEmail,
	type FieldFault,
	isMissing,
	listFaults,
} from "../core/records/faults";
import { readList } from "../core/records/readList";
import { readTexts } from "../core/records/readTexts";
import { renew } from "../core/records/renew";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";
import type FidelityCard from "../loyalty/FidelityCard";
import type Orders from "../orders/Orders";
import type Password from "./Password";
import { dropRefresh } from "./refreshUser";
import type UserPrivacy from "./UserPrivacy";

declare module "ambientbox" {
	interface Context {
		/**
		 * The signed-in customer's record. It is missing until it has been read, and after the
		 * sign-out.
		 */
		user?: User;
	}
}

type FavouriteStore = string | { code: string };

export interface UserAttributes {
	/** The customer's id for loyalty cards, the live database and messages. */
	PKConsumer?: string;
	/** The customer's id in confirmations of orders. */
	customerId?: string;
	email?: string;
	firstName?: string;
	lastName?: string;
	mobilePhone?: string;
	phoneNumber?: string;
	birthDate?: string | null;
	/** The code of the country in whose shop the customer registered, in small letters. */
	country?: string;
	/** The home address. The customer gives it with an order that is collected in a store. */
	line1?: string;
	line2?: string;
	town?: string;
	province?: string;
	postalCode?: string;
	occupation?: string;
	interests?: string[];
	/** The profile page sends records, the shop answers with ids. */
	favouriteStoreCodeList?: FavouriteStore[];
	newsletter?: boolean;
	/** The newsletter of the plus-size line. */
	newsletterComfort?: boolean;
	/**
	 * These three are only sent, and only with a subscription: the opposites of the two newsletters
	 * above, and that the customer has read the privacy policy.
	 */
	newsletterUnsubscribe?: boolean;
	newsletterComfortUnsubscribe?: boolean;
	privacy?: boolean;
	usePaypalToken?: boolean;
	roles?: string[];
}

interface FetchOptions extends Backbone.ModelFetchOptions {
	/** Whether to read only this record, and not the customer's card, addresses and consents. */
	isAlone?: boolean;
}

interface Reading {
	/** Whether the answer is the whole record, and not only the changed values. */
	isWhole?: boolean;
}

/** The customer's record, with the lists and records that belong to the customer. */
export default class User extends CoreModel<UserAttributes> {
	static readonly USER_ACTION_NEWSLETTER = "action_newsletter";
	static readonly USER_ACTION_PRIVACY = "action_privacy";
	static readonly USER_ACTION_PAYMENT_OPTIONS = "action_payment_options";

	declare addresses: Addresses;
	declare fidelityCard: FidelityCard;
	declare orders: Orders;
	declare privacy: UserPrivacy;

	override get idAttribute(): string {
		return "PKConsumer";
	}

	override onInit(): void {
		const own = { parent: this };
		this.addresses ??= create("Addresses", [], own);
		this.fidelityCard ??= create("FidelityCard", {}, own);
		this.orders ??= create("Orders", [], own);
		this.privacy ??= create("UserPrivacy", {}, own);
	}

	override url(): string {
		const email = this.get("email");
		return this.composeBaseURL() + (email ? path`/users/${email}` : "/users");
	}

	override params() {
		return { fields: "FULL" };
	}

	override get contentNames(): string[] {
		return ["user", "email", "PKConsumer"];
	}

	/** Also fetches the customer's card, addresses and consents, without waiting for them. */
	override fetch({ isAlone, ...options }: FetchOptions = {}): JQueryXHR {
		const reading: Backbone.ModelFetchOptions & Reading = {
			...options,
			isWhole: true,
			success: (...answer) => {
				if (!isAlone) this.#fetchBelongings();
				options.success?.apply(options.context, answer);
			},
		};
		return super.fetch(reading);
	}

	/**
	 * Sends only the changes. A read that is under way is stopped, because its answer would undo
	 * them in the app.
	 */
	override save(
		attributes?: Partial<UserAttributes> | null,
		options?: Backbone.ModelSaveOptions,
	): JQueryXHR {
		dropRefresh();
		return super.save(attributes, { patch: true, ...options });
	}

	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		const endpoint = ENDPOINTS[options.customAction ?? ""];
		if (!endpoint) return super.sync(method, model, options);
		const url = this.composeBaseURL() + path`/users/${getUserId()}/${endpoint}`;
		return super.sync("create", model, { ...options, url });
	}

	/**
	 * If the whole record was read and lacks a value, the customer has removed the value, perhaps
	 * on another device.
	 */
	override parse(
		answer?: UserAttributes & { user?: UserAttributes },
		options?: Reading,
	): UserAttributes {
		const { user, ...record } = super.parse(answer ?? {}, options);
		// An answer to a subscription can hold a message of thanks.
		const news = readTexts(user ?? omit(record, "message", "messages"));
		if (!options?.isWhole) return news;
		return renew(this.attributes, news, ["PKConsumer", "email"]);
	}

	override validate(
		user: UserAttributes,
		{ action }: { action?: string } = {},
	): FieldFault[] | undefined {
		switch (action) {
			case User.USER_ACTION_NEWSLETTER:
				return checkSubscription(user);
			case User.USER_ACTION_PAYMENT_OPTIONS:
				return listFaults(
					isMissing(user.usePaypalToken) && [
						"usePaypalToken",
						l("USER_PAYMENT_OPTIONS->PAYPAL_MANDATORY"),
					],
				);
			case undefined:
				return checkProfile(user);
			default:
				return undefined;
		}
	}

	/** A copy for a form. Its lists and records are empty. */
	override clone(): this {
		return Reflect.construct(this.constructor, [JSON_clone(this.attributes)]);
	}

	override clear(options?: object): this {
		this.privacy.clear(options);
		return super.clear(options);
	}

	makeNewPassword(): Password {
		return create("Password", {}, { parent: this });
	}

	/** The ids of the stores. */
	getFavouriteStores(): string[] {
		return readList<FavouriteStore>(this.get("favouriteStoreCodeList"))
			.map((store) => (typeof store === "object" ? store.code : store))
			.filter(Boolean)
			.map(String);
	}

	/** In whole years, or 0 without a valid date of birth. */
	getAge(): number {
		const birthDate = toDay(this.get("birthDate"));
		return birthDate.isValid() ? dayjs().diff(birthDate, "year") : 0;
	}

	toAnalytics() {
		const { fidelityCard } = this;
		return {
			age: this.getAge(),
			environment: isUatEnv() ? "uat" : "production",
			...(fidelityCard.isAssociatedToUser() && {
				fidelity_card: fidelityCard.get("code"),
			}),
		};
	}

	#fetchBelongings(): void {
		this.fidelityCard.fetch({
			network: "fidelity",
			params: { pk_consumer: this.id },
		});
		this.addresses.fetch({ network: "user:addresses" });
		requireClass("OrdersController").fetchReturnReasons(context);
		this.privacy.fetch({ network: "user:privacy" });
	}
}

/** The last part of the address for each action. */
const ENDPOINTS: Record<string, string> = {
	[User.USER_ACTION_NEWSLETTER]: "newsletter",
	[User.USER_ACTION_PRIVACY]: "privacy",
};

function checkSubscription({ privacy, email }: UserAttributes) {
	return listFaults(
		!privacy && ["privacy", l("USER_NEWSLETTER->FLAG_PRIVACY_MANDATORY")],
		checkEmail(
			email,
			l("USER_NEWSLETTER->ERROR_EMAIL_MANDATORY"),
			l("USER_NEWSLETTER->ERROR_EMAIL_INVALID"),
		),
	);
}

function checkProfile(user: UserAttributes) {
	const { firstName, lastName, mobilePhone, birthDate } = user;
	return listFaults(
		isMissing(firstName) && ["firstName", l("USER->FIRSTNAME_MANDATORY")],
		isMissing(lastName) && ["lastName", l("USER->LASTNAME_MANDATORY")],
		isMissing(mobilePhone) && [
			"mobilePhone",
			l("USER->MOBILE_PHONE_MANDATORY"),
		],
		Boolean(birthDate) &&
			!toDay(birthDate).isValid() && ["birthDate", l("USER->DATE_INVALID")],
	);
}

/** Reads the day without the time: midnight in UTC is another day in some time zones. */
function toDay(time?: string | null) {
	return dayjs(String(time ?? "").slice(0, "YYYY-MM-DD".length));
}
