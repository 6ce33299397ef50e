/*
 * Importing this entry point registers the utils, the middlewares and the core classes with
 * classbin. The page views stay behind a dynamic import, and loadViews registers them later in the
 * same registry.
 */
import context from "ambientbox";
import { register } from "classbin";
import { loadOnce } from "platform/loadOnce";
import * as classes from "./lib/classes";
import * as middlewares from "./lib/middlewares";
import * as utils from "./lib/utils";

type Registered = typeof classes;
type Middlewares = typeof middlewares;
type Utils = typeof utils;
type Views = typeof import("./lib/views");

/**
 * The views are part of the type from the start, so a view's name passes the type check even
 * before loadViews has registered it.
 */
declare module "classbin" {
	interface Classes extends Registered, Views {
		middlewares: Middlewares;
		utils: Utils;
	}
}

register({ utils, middlewares, ...classes });

/**
 * Loads the classes of all pages, once. The first screen works without them, so the app calls this
 * only after it, or when a page is opened earlier.
 */
export const loadViews = loadOnce(async () => {
	register(await import("./lib/views"));
	// Triggered after register, so that listeners can already create the views. Without a bus the
	// event is dropped.
	context.pubsub?.trigger("views:loaded");
});

export type { AnalyticsEvent, ProductEvent } from "./lib/analytics/busEvents";
export type { Trackable } from "./lib/analytics/items";
export * from "./lib/classes";
export type { Optional } from "./lib/core/helpers/readOptional";
export type { CoreBarViewOptions } from "./lib/core/views/bars/CoreBarView";
export type { CorePageOptions } from "./lib/core/views/CorePage";
export type { AppTab } from "./lib/core/views/tabs/AppTab";
export type { NavigateTabOptions } from "./lib/core/views/tabs/TabView";
export type { default as TooltipView } from "./lib/core/views/widgets/TooltipView";
export type { ImageAttributes } from "./lib/products/Image";
export { load as loadTexts } from "./localizations";
export { middlewares, utils };
