import { type Classes, getClass } from "classbin";

type Step = (...args: unknown[]) => void;

/**
 * Finds a step of a controller by name. Gives undefined unless the controller, the step and
 * the page that it opens are registered, so that no button leads nowhere.
 */
export function findStep(
	controller: string,
	step: string,
	page = controller,
): Step | undefined {
	const registered: unknown = getClass(controller as keyof Classes);
	const steps = registered as Partial<Record<string, Step>> | undefined;
	return getClass(page as keyof Classes) && steps?.[step]?.bind(steps);
}
