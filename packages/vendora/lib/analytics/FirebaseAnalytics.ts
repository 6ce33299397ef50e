import context, { type Context } from "ambientbox";
import { type Analytics, getAnalytics } from "platform/analytics";
import { getCountryCode } from "../core/country/countries";
import { getLanguage } from "../core/country/currentLanguage";
import { isCurvy } from "../core/device/curvy";
import { isInStore } from "../core/position/currentStore";
import { WITH_GEOLOCATION, WITH_QRCODE } from "../stores/visit";
import type { AnalyticsEvent } from "./busEvents";
import { type EventContext, events, getEnvironment, type Row } from "./events";
import {
	getItems,
	getSingleItem,
	type Item,
	type ItemOptions,
	type Trackable,
} from "./items";
import { maskEmails } from "./mask";
import { md5 } from "./md5";
import { getNameInFront, getTabInFront } from "./screenInFront";
import { slugifyKey, slugifyValue } from "./slugify";

declare module "ambientbox" {
	interface Context {
		firebaseAnalytics: FirebaseAnalytics;
	}
}

/** The customer's record for the analysts. */
interface Customer {
	id: string | number;
	toAnalytics?(): Record<string, unknown>;
}

type Parameters = Record<string, unknown>;

/** The link of a campaign writes its values here. */
const CAMPAIGN = "analyticsCustomCampaign";
/** The contact form reads the last screen from here. */
const LAST_SCREEN = "contact-us-last-page-visited";
const CONTACT_SCREEN = "contact_us";
/** This property describes the app and not the customer, so a sign-out keeps it. */
const LASTING_PROPERTY = "environment";

const rows: Record<string, Row | undefined> = events;

/** Sends events to the analytics service. Nothing else writes to that service. */
export default class FirebaseAnalytics {
	/** The names of the customer's properties that the service has. */
	userCustomFieldKeys: string[] = [];
	readonly #service: Analytics = getAnalytics();

	constructor() {
		setTimeout(() => this.#service.setEnabled(true));
	}

	/** The boot step that creates the instance of this class. */
	static middleware() {
		return (context: Context, next: () => void) => {
			context.firebaseAnalytics = new FirebaseAnalytics();
			next();
		};
	}

	/** Logs one event; the screen can be left out. */
	track(...[key, screenOrData, extra]: AnalyticsEvent | [key: string]): void {
		const isData = typeof screenOrData === "object" && screenOrData !== null;
		const data = isData ? screenOrData : (extra ?? {});
		const screen = (!isData && screenOrData) || this.getDefaultScreenName();
		const defaults = this.getDefaultParams();
		const [name, own] = this.#lookUpEvent(key, data, screen);
		if (key === "set_environment")
			this.#service.setUserProperty(LASTING_PROPERTY, getEnvironment());
		this.#showScreen(slugifyKey(screen) || null);
		this.#service.logEvent(name, {
			...defaults,
			section: this.getSectionFromEventName(name),
			...own,
		});
	}

	/** Sends the customer's identifier and properties. */
	trackLogin(user?: Customer | null): void {
		if (!user) return;
		if (!user.toAnalytics)
			throw new Error("User object requires toAnalytics method");
		const userId = md5(String(user.id));
		const properties = user.toAnalytics();
		this.#service.setUserId(userId);
		for (const [name, value] of Object.entries(properties)) {
			if (!this.userCustomFieldKeys.includes(name))
				this.userCustomFieldKeys.push(name);
			this.#service.setUserProperty(name, value);
		}
		this.#service.logEvent("user_data", {
			...this.getDefaultParams(),
			section: "user",
			user_id: userId,
			login_status: "logged-in",
			event_category: "user_data",
			event_action: "login",
			event_label: "send_data",
			...properties,
		});
	}

	trackLogout(): void {
		this.#service.setUserId(null);
		for (const name of this.userCustomFieldKeys)
			if (name !== LASTING_PROPERTY) this.#service.setUserProperty(name, null);
	}

	/** The parameters of every event. */
	getDefaultParams(): Parameters {
		const tab = this.getActiveTab();
		return {
			track_type: "app",
			environment: getEnvironment(),
			section: tab === "home" ? "homepage" : tab,
			country: getCountryCode(),
			lingua: getLanguage(),
			tipo_taglie: isCurvy() ? "curvy" : "34-52",
			store_preferito: isInStore()
				? slugifyValue(context.locator.getStoreName())
				: "not active",
			tipo_instore: getKindOfVisit(),
			instore_name: "",
		};
	}

	getDefaultScreenName(): string | null {
		return getNameInFront();
	}

	getActiveTab(): string {
		return getTabInFront();
	}

	/** The values of a campaign's link. The first caller gets them, later ones get none. */
	getCustomCampaign(): Parameters {
		const campaign = context.cache.get<unknown>(CAMPAIGN);
		context.cache.set(CAMPAIGN, {});
		return typeof campaign === "object" ? { ...campaign } : {};
	}

	slugifyKey<T>(value: T): T | string {
		return slugifyKey(value);
	}

	slugifyValue<T>(value: T): T | string {
		return slugifyValue(value);
	}

	getItemsFromCustomParams(
		records?: readonly Trackable[],
		options?: ItemOptions,
	): Item[] {
		return getItems(records, options);
	}

	getSingleItem(items: Item[]): Item | Item[] {
		return getSingleItem(items);
	}

	getItemParam(items: unknown, name = ""): unknown {
		return Array.isArray(items) ? items[0]?.[name] : undefined;
	}

	getSectionFromScreenName(screen: string): string {
		return slugifyKey(screen.split("/")[0] ?? "");
	}

	getSectionFromEventName(name: string): string {
		return slugifyKey(name.split("_")[0] ?? "");
	}

	/**
	 * The name and the parameters for the service. An event that isn't in the table keeps its
	 * name.
	 */
	#lookUpEvent(
		key: string,
		data: object,
		screen: string | null,
	): [name: string, own: Parameters] {
		const name = slugifyKey(key);
		const row = Object.hasOwn(rows, name) ? rows[name] : undefined;
		if (!row) return [name, {}];
		const campaign = () => this.getCustomCampaign();
		const eventContext: EventContext = { screen, campaign };
		const [logged, own = {}] = row(data as never, eventContext);
		const masked = Object.entries(own).map(([name, value]) => [
			name,
			maskEmails(value),
		]);
		return [logged, Object.fromEntries(masked)];
	}

	#showScreen(screen: string | null): void {
		if (screen && screen !== CONTACT_SCREEN)
			context.cache.set(LAST_SCREEN, screen);
		this.#service.setCurrentScreen(screen);
	}
}

function getKindOfVisit(): string | undefined {
	if (!isInStore()) return "";
	const kind = context.locator.getInStoreCheckInType();
	if (kind === WITH_GEOLOCATION) return "geolocation";
	return kind === WITH_QRCODE ? "scan" : undefined;
}
