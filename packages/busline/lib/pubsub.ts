import type { Context } from "ambientbox";
import { Emitter } from "modelbase";

declare module "ambientbox" {
	interface Context {
		/** The bus: events that cross the borders of a feature. */
		pubsub: Emitter;
	}
}

/** The boot step that installs the bus. */
export function middleware() {
	return (context: Context, next: () => void) => {
		context.pubsub = new Emitter();
		next();
	};
}
