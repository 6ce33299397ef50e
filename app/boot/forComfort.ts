import type { Middleware } from "routeworks";
import { reportFailedStep } from "./reportErrors";

/** A step that the app can do without: when it fails or throws, the start goes on. */
export function forComfort(step: Middleware): Middleware {
	return (context, next) => {
		const goOn = (error?: unknown) => {
			if (error) reportFailedStep(error);
			next();
		};
		try {
			step(context, goOn);
		} catch (error) {
			goOn(error);
		}
	};
}
