import {
	type NativeUtilities,
	openNativeUtilities,
} from "platform/nativeUtilities";
import type { Middleware } from "routeworks";
import Performance from "../performance/Performance";

declare module "ambientbox" {
	interface Context {
		/** The native part of the app; in a browser, what serves in its place. */
		nativeUtilities: NativeUtilities;
	}
}

/** The boot step that waits until the native part of the app is ready. */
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
