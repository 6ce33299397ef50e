import CoreModel from "../core/records/CoreModel";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";

interface AdditionalData {
	/** Whether the customer wants fast checkout. Null until the customer has chosen. */
	fastCheckout: boolean | null;
}

/** The customer's settings for all saved cards together. */
export default class CreditCardsAdditionalData extends CoreModel<AdditionalData> {
	override url(): string {
		const user = path`/users/${getUserId()}`;
		return `${this.composeBaseURL()}${user}/creditcard/fastcheckout`;
	}

	override defaults(): AdditionalData {
		return { fastCheckout: null };
	}

	override sync(
		_method: SyncMethod,
		model: this,
		options?: SyncOptions,
	): JQueryXHR {
		return super.sync("patch", model, options);
	}
}
