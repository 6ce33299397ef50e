import type { Context } from "ambientbox";
import { Emitter } from "modelbase";

declare module "ambientbox" {
	interface Context {
		/** The bus carries events from one feature to another. */
		pubsub: Bus;
	}
}

/**
 * The arguments of events, by name. The compiler checks those that are declared here:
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
