import type { Model } from "modelbase";
import { isEqual } from "underscore";

/** Puts other attributes in the place of all that a record has. Nobody hears of equal ones. */
export function replaceAttributes(record: Model, attributes: object): void {
	if (isEqual(record.attributes, attributes)) return;
	const isCleared = Object.keys(attributes).length === 0;
	record.clear({ silent: !isCleared }).set(attributes);
}
