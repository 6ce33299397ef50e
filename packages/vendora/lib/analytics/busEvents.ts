import type { events } from "./events";

type Events = typeof events;

/** Events that aren't in the table. The service gets them under these names. */
type UnlistedKey =
	| "about_us"
	| "company"
	| "contactus"
	| "deleteAccount"
	| "fidelity_informative"
	| "myaccount_paypal_options"
	| "privacy"
	| "terms_conditions";

type EventKey = keyof Events | UnlistedKey;

/** The data of an event, or `never` for an event without data. */
type DataOf<Key> = Key extends keyof Events
	? Events[Key] extends (data: infer Data, ...rest: never[]) => unknown
		? unknown extends Data
			? never
			: Data
		: never
	: never;

type IsSame<One, Other> = [One, Other] extends [Other, One] ? true : false;

/** The events with the same data as a given one. */
type EventLike<Key extends EventKey> = {
	[Other in EventKey]: IsSame<DataOf<Key>, DataOf<Other>> extends true
		? Other
		: never;
}[EventKey];

type Arguments<Key extends EventKey> = [DataOf<Key>] extends [never]
	? [key: EventLike<Key>, screen?: string | null]
	:
			| [key: EventLike<Key>, data: DataOf<Key>]
			| [key: EventLike<Key>, screen: string | undefined, data: DataOf<Key>];

/** An event on the bus: its name, the screen (which can be left out), and its data. */
export type AnalyticsEvent = { [Key in EventKey]: Arguments<Key> }[EventKey];

/** The events about a product. */
export type ProductEvent = EventLike<"product_add_to_cart">;

declare module "busline" {
	interface BusEvents {
		analytics: AnalyticsEvent;
	}
}
