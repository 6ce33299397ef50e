import type { Backbone } from "modelbase";
import { l } from "../core/country/localizations";
import CoreModel, { type Attributes } from "../core/records/CoreModel";
import { readRecords } from "../core/records/readRecords";
import { answerIfGone } from "../core/requests/answerIfGone";
import type { SyncMethod, SyncOptions } from "../core/requests/hybrisSync";
import { path } from "../core/requests/path";
import { getUserId } from "../core/signIn/user";

/**
 * The customer's two consents for one brand. If one is missing, the customer hasn't answered that
 * question yet.
 */
export interface BrandConsents {
	brandName: string;
	/** The brand may use the customer's profile to choose its messages. */
	profiled?: boolean | null;
	/** The brand may send messages. */
	newsletter?: boolean | null;
}

type Consent = "profiled" | "newsletter";

interface UserPrivacyAttributes {
	/** One entry for each brand of the group. */
	currentProfiling?: BrandConsents[];
}

const BRANDS = [
	"QZ",
	"AR",
	"BR",
	"CD",
	"EV",
	"FL",
	"LS",
	"MN",
	"OR",
	"SV",
	"TV",
	"VL",
] as const;

/** The customer's consents for all brands of the group. */
export default class UserPrivacy extends CoreModel<UserPrivacyAttributes> {
	static readonly USER_ACTION_FIDELITY_PRIVACY = "action_privacy";

	override url(): string {
		return this.composeBaseURL() + path`/users/${getUserId()}/privacy`;
	}

	override params() {
		return { fields: "FULL" };
	}

	/** Only what has changed is sent. */
	override save(
		attributes?: UserPrivacyAttributes | null,
		options?: Backbone.ModelSaveOptions,
	): JQueryXHR {
		return super.save(attributes, { patch: true, ...options });
	}

	/**
	 * Every customer has this record at the shop, so it is never created. When the shop knows no
	 * consents of the customer, it may answer 404, and the record is empty.
	 */
	override sync(
		method: SyncMethod,
		model: this,
		options: SyncOptions = {},
	): JQueryXHR {
		return method === "read"
			? super.sync(method, model, answerIfGone(options, {}))
			: super.sync("patch", model, options);
	}

	override parse(answer: Attributes, options?: unknown): Attributes {
		const record = super.parse(answer, options);
		if (!("currentProfiling" in record)) return record;
		const brands = readRecords<BrandConsents>(record.currentProfiling);
		return { ...record, currentProfiling: brands };
	}

	/** The name to show. An unknown brand is shown by its code. */
	getBrandName(code: string): string {
		const brand = BRANDS.find((known) => known === code.toUpperCase());
		return brand ? l(`USER_PRIVACY->BRAND_${brand}`) : code.toUpperCase();
	}

	getBrandCodes(): string[] {
		return (this.get("currentProfiling") ?? []).map(
			({ brandName }) => brandName,
		);
	}

	getBrandSettings(code = env.BRAND_CODE): BrandConsents | undefined {
		const wanted = code.toUpperCase();
		return this.get("currentProfiling")?.find(
			({ brandName }) => brandName?.toUpperCase() === wanted,
		);
	}

	hasProfilation(code?: string): boolean {
		return this.getBrandSettings(code)?.profiled ?? false;
	}

	hasNewsletter(code?: string): boolean {
		return this.getBrandSettings(code)?.newsletter ?? false;
	}

	/** The code can be left out for the app's own brand: `setProfilation(false)`. */
	setProfilation(code?: string | boolean, isAllowed?: boolean): void {
		this.#setConsent("profiled", code, isAllowed);
	}

	setNewsletter(code?: string | boolean, isAllowed?: boolean): void {
		this.#setConsent("newsletter", code, isAllowed);
	}

	#setConsent(
		consent: Consent,
		code?: string | boolean,
		isAllowed = true,
	): void {
		if (typeof code === "boolean") {
			this.#setConsent(consent, undefined, code);
			return;
		}
		const settings = this.getBrandSettings(code);
		if (settings) settings[consent] = isAllowed;
	}
}
