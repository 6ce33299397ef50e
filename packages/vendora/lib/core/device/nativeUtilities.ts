import {
	type NativeUtilities,
	openNativeUtilities,
} from "platform/nativeUtilities";
import type { Middleware } from "routeworks";
import Performance from "../performance/Performance";

declare module "ambientbox" {
	interface Context {
		/** The native side of the app, or what serves in its place. */
		nativeUtilities: NativeUtilities;
	}
}

/** The boot step that gets the native side ready and goes on when it has answered. */
export function initialize(): Middleware {
	return (context, next) => {
		const end = Performance.measure("initialize native utilities");
		openNativeUtilities((utilities) => {
			context.nativeUtilities = utilities;
			end();
			next();
		});
	};
}
