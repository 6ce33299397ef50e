import type { Context } from "ambientbox";
import { Emitter } from "modelbase";

declare module "ambientbox" {
	interface Context {
		/** The bus: events that cross the borders of a feature. */
		pubsub: Bus;
	}
}

/**
 * What comes with an event, for those whose listener wants it checked:
 *
 *     declare module "busline" {
 *       interface BusEvents { "change:curvy": [curvy: boolean] }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: its members come by declaration merging
export interface BusEvents {}

export interface Bus extends Emitter {
	trigger<Name extends string>(
		name: Name,
		...args: Name extends keyof BusEvents ? BusEvents[Name] : unknown[]
	): this;
}

/** The boot step that installs the bus. */
export function middleware() {
	return (context: Context, next: () => void) => {
		context.pubsub = new Emitter();
		next();
	};
}
