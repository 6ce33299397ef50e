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
import { renew } from "../core/records/renew";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";
import type FidelityCard from "../loyalty/FidelityCard";
import type Orders from "../orders/Orders";
import type Password from "./Password";
import type UserPrivacy from "./UserPrivacy";

declare module "ambientbox" {
	interface Context {
		/** The signed-in customer, from the moment when her record is there until she signs out. */
		user?: User;
	}
}

type FavouriteStore = string | { code: string };

export interface UserAttributes {
	/** What loyalty cards, the live database and messages know her by. */
	PKConsumer?: string;
	/** What the confirmations of orders know her by. */
	customerId?: string;
	email?: string;
	firstName?: string;
	lastName?: string;
	mobilePhone?: string;
	phoneNumber?: string;
	birthDate?: string | null;
	/** Whose shop she registered in, in small letters. */
	country?: string;
	/** Where she lives: told when she last had an order sent to a store. */
	line1?: string;
	line2?: string;
	town?: string;
	province?: string;
	postalCode?: string;
	occupation?: string;
	interests?: string[];
	/** Her profile sends them as records, and the shop answers with ids. */
	favouriteStoreCodeList?: FavouriteStore[];
	newsletter?: boolean;
	/** Of the curvy line. */
	newsletterComfort?: boolean;
	/** What a subscription is sent with: the opposites, and that she has read how her data is treated. */
	newsletterUnsubscribe?: boolean;
	newsletterComfortUnsubscribe?: boolean;
	privacy?: boolean;
	usePaypalToken?: boolean;
	roles?: string[];
}

interface Reading {
	/** Whether the answer has all of her, or what has changed. */
	isWhole?: boolean;
}

/** The customer, with what belongs to her. */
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

	/** Then asks for what belongs to her, for which nobody has to wait. */
	override fetch(options: Backbone.ModelFetchOptions = {}): JQueryXHR {
		const reading: Backbone.ModelFetchOptions & Reading = {
			...options,
			isWhole: true,
			success: (...answer) => {
				this.#fetchBelongings();
				options.success?.apply(options.context, answer);
			},
		};
		return super.fetch(reading);
	}

	/** Only what has changed is sent. */
	override save(
		attributes?: Partial<UserAttributes> | null,
		options?: Backbone.ModelSaveOptions,
	): JQueryXHR {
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

	/** What the shop leaves out of the whole record, she has taken away. */
	override parse(
		answer?: UserAttributes & { user?: UserAttributes },
		options?: Reading,
	): UserAttributes {
		const { user, ...record } = super.parse(answer ?? {}, options);
		// Thanks for a subscription are no part of her.
		const news = user ?? omit(record, "message", "messages");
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

	/** To be edited; what belongs to her is empty there. */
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

	/** By their ids. */
	getFavouriteStores(): string[] {
		return readList<FavouriteStore>(this.get("favouriteStoreCodeList"))
			.map((store) => (typeof store === "object" ? store.code : store))
			.filter(Boolean)
			.map(String);
	}

	/** In whole years; 0 when nobody knows. */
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

/** By the name of the action. */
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

/** The day alone counts: at midnight in UTC it is another one elsewhere. */
function toDay(time?: string | null) {
	return dayjs(String(time ?? "").slice(0, "YYYY-MM-DD".length));
}
