import context from "ambientbox";
import { CoreModel, utils } from "vendora";
import { getStoreId } from "../core/currentVisit";
import { kept } from "../core/kept";

interface WelcomeAttributes {
	storeId: string;
	/** By which the service of the messages knows the phone. */
	deviceToken: string;
	/** Empty for a guest. */
	PKConsumer: string;
	/** The sizes that she has saved. */
	productsWishlist: string[];
	/** In lower case. */
	countryCode: string;
	transitionType: string;
}

type Done = (error?: unknown) => void;
type Sync = CoreModel["sync"];

/** Tells a store that the customer has come in, so that it can greet her. */
export default class WelcomeStore extends CoreModel<WelcomeAttributes> {
	/** Once in a run of the app. Who can't get messages isn't announced. */
	static send(
		fields: Partial<WelcomeAttributes> | Done = {},
		done: Done = () => {},
	): void {
		if (typeof fields === "function") {
			WelcomeStore.send({}, fields);
			return;
		}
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

	/** The phone knows whether she was greeted there today, also by its own fences. */
	override sync(...[method, record, options = {}]: Parameters<Sync>) {
		const { nativeUtilities } = context;
		const storeId = String(record.get("storeId"));
		nativeUtilities.hasANotificationAlreadyBeenSentToThisStoreToday(
			storeId,
			(isGreeted) => {
				if (isGreeted === true) {
					options.success?.({});
					return;
				}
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
