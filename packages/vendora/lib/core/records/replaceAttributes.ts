import type { Model } from "modelbase";
import { isEqual } from "underscore";

/** Replaces all attributes of a record. If the new ones equal the old ones, no event is raised. */
export function replaceAttributes(record: Model, attributes: object): void {
	if (isEqual(record.attributes, attributes)) return;
	const isCleared = Object.keys(attributes).length === 0;
	record.clear({ silent: !isCleared }).set(attributes);
}
