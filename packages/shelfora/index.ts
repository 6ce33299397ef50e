/*
 * Importing this module registers its classes at once; the pages are registered after a dynamic
 * import, when `loadViews` is called.
 */
import { register } from "classbin";
import { loadOnce } from "platform/loadOnce";
import * as classes from "./lib/classes";
import * as utils from "./lib/utils";

type Registered = typeof classes;
type Views = typeof import("./lib/views");

/**
 * The pages are typed here too, although they are registered only later.
 */
declare module "classbin" {
	interface Classes extends Registered, Views {}
}

register(classes);

/** Loads and registers the pages, once. */
export const loadViews = loadOnce(async () =>
	register(await import("./lib/views")),
);

export * from "./lib/classes";
export * from "./lib/middlewares";
export { load as loadTexts } from "./localizations";
export { utils };
export default classes;
