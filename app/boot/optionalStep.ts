import type { Middleware } from "routeworks";
import { reportFailedStep } from "./reportErrors";

/** Makes a step that the app doesn't need. When it fails or throws, the next step still runs. */
export function optionalStep(step: Middleware): Middleware {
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
