import { create } from "classbin";
import { createLoader } from "../core/records/loadChoices";
import type ReturnReasons from "./ReturnReasons";

declare module "ambientbox" {
	interface Collections {
		/** What a customer can say about something that she sends back. */
		returnReasons?: ReturnReasons;
	}
}

/** Loads what the orders of a customer need. */
export default class OrdersController {
	static fetchReturnReasons = createLoader(
		"returnReasons",
		(collections, options) => {
			collections.returnReasons ??= create("ReturnReasons", [], options);
			return collections.returnReasons;
		},
	);
}
