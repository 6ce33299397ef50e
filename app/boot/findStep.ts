import { type Classes, getClass } from "classbin";

type Step = (...args: unknown[]) => void;

/**
 * A step of a controller, or nothing until the controller, the step and the page that
 * it opens are there: a way that leads nowhere isn't offered.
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
