import context from "ambientbox";
import { CoreModel, type Optional, utils } from "vendora";
import { getStoreId } from "../core/currentVisit";
import { kept } from "../core/kept";

interface WelcomeAttributes {
	storeId: string;
	/** The id of the phone at the push service. */
	deviceToken: string;
	/** The customer's number; empty for a guest. */
	PKConsumer: string;
	/** The sizes in the customer's wishlist. */
	productsWishlist: string[];
	/** In lower case. */
	countryCode: string;
	transitionType: string;
}

type Done = (error?: unknown) => void;
type Sync = CoreModel["sync"];

/** The greeting comes within this time, if it comes at all. */
const GREETING_MS = 2000;
let greeting = Promise.resolve();

/** Waits for the push message with which a store greets the customer, if one is on its way. */
export function waitForGreeting(): Promise<void> {
	return greeting;
}

/** Tells a store that the customer has come in. The store answers with a push message. */
export default class WelcomeStore extends CoreModel<WelcomeAttributes> {
	/** Tells the store once after each start of the app, and only from a phone that gets push messages. */
	static send(...args: Optional<Partial<WelcomeAttributes>, Done>): void {
		const [fields = {}, done] = utils.readOptional(args);
		if (kept.isWelcomed.get()) {
			done();
			return;
		}
		kept.isWelcomed.set(true);
		const {
			storeId = getStoreId(),
			deviceToken = context.settings.get<string>("deviceToken"),
		} = fields;
		if (!storeId || !deviceToken) {
			done();
			return;
		}
		new WelcomeStore({
			PKConsumer: String(utils.getCustomerId() ?? ""),
			productsWishlist: listSavedSizes(),
			countryCode: utils.getCountryCode() ?? env.ITALIAN_COUNTRY_CODE,
			transitionType: "ENTRATA",
			...fields,
			storeId,
			deviceToken,
		}).save(null, {
			success: () => done(),
			error: (_record, failure) => done(failure),
		});
	}

	override url(): string {
		const { countryCode, storeId } = this.attributes;
		const { BRAND_CODE } = env;
		const path = utils.path`/brands/${BRAND_CODE}/countries/${countryCode?.toLowerCase()}/stores/${storeId}/welcome`;
		return utils.getAPIUrl() + path;
	}

	/** The phone knows whether the store has greeted the customer today already. */
	override sync(...[method, record, options = {}]: Parameters<Sync>) {
		const { nativeUtilities } = context;
		const storeId = String(record.get("storeId"));
		nativeUtilities.hasANotificationAlreadyBeenSentToThisStoreToday(
			storeId,
			(isGreeted) => {
				if (utils.toBoolean(isGreeted)) {
					options.success?.({});
					return;
				}
				greeting = utils.pause(GREETING_MS);
				super.sync(method, record as this, {
					...options,
					success: (...answer) => {
						nativeUtilities.registersEntryIntoTheStore(storeId);
						options.success?.(...answer);
					},
				});
			},
		);
		return undefined as never;
	}
}

function listSavedSizes(): string[] {
	const { wishlist, wishlistLocal } = context.collections;
	const list = context.auth.isLoggedIn() ? wishlist : wishlistLocal;
	const skus = list?.pluck("sku") ?? [];
	return skus.filter(utils.isSku).map(String);
}
