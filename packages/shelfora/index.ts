import { register } from "classbin";
import * as classes from "./lib/classes";
import * as utils from "./lib/utils";

type Registered = typeof classes;
type Views = typeof import("./lib/views");

declare module "classbin" {
	interface Classes extends Registered, Views {}
}

register(classes);

let views: Promise<void> | undefined;

/** Loads and registers the pages, once. After a failure the next call tries again. */
export function loadViews(): Promise<void> {
	views ??= import("./lib/views").then(register);
	views.catch(() => {
		views = undefined;
	});
	return views;
}

export * from "./lib/classes";
export * from "./lib/middlewares";
export { load as loadTexts } from "./localizations";
export { utils };
export default classes;
