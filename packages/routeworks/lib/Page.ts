import context, { type Context } from "ambientbox";
import { Emitter } from "modelbase";
import { type Continuation, type Middleware, runSteps } from "./middleware";
import { parseQuery } from "./query";
import { type RouteHandler, type RouteParams, Router } from "./Router";

declare module "ambientbox" {
	interface Context {
		/** The router. */
		page: Page;
		/** The arguments of the route that started last. */
		params: RouteParams;
		/** The query of that route by key, undecoded. */
		queryParams: Record<string, string>;
	}
}

export interface RouteOptions {
	url: string;
	name?: string;
	/** Whether the steps of "*" run first. */
	concatMiddleware?: boolean;
}

export interface NavigateOptions {
	trigger?: boolean;
	replace?: boolean;
}

type RouteStep = Middleware | readonly unknown[];

/**
 * Runs the app's work in ordered steps: the boot chain once, and the chain of a
 * route whenever its path is loaded. Raises "error" (error, context) when a chain
 * stops with one.
 */
export class Page extends Emitter {
	/** The boot chain. */
	_middleware: Middleware[] = [];
	/** The prefix chain, which runs before the steps of every route. */
	_urlMiddleware: Middleware[] = [];
	context: Context = context;
	routes = new Map<string, readonly RouteStep[]>();
	router = new Router();
	/** Whether a chain has run to its end yet. */
	initialized = false;
	currentRoute = "";

	constructor() {
		super();
		this.context.page = this;
		this.listenTo(this.router, "route", (name) => this.onRoute(name));
		this.init();
	}

	init(): void {}

	/** Adds a step to the boot chain. */
	use(step: Middleware): this {
		if (!step) throw new Error("Middleware cannot be null or undefined");
		this._middleware.push(step);
		return this;
	}

	/**
	 * Adds a route, or with "*" steps that run first in the routes added from then
	 * on. A list among the steps runs in its place.
	 */
	url(route: string | RouteOptions, ...steps: RouteStep[]): this {
		if (route === undefined || route === null) {
			throw new Error("No route passed");
		}
		const options = typeof route === "string" ? { url: route } : route;
		const { url, name = "", concatMiddleware = true } = options;
		if (url === "*") {
			this._urlMiddleware.push(...steps.filter(isStep));
			return this;
		}
		this.routes.set(
			url,
			concatMiddleware ? [...this._urlMiddleware, ...steps] : steps,
		);
		this.router.add(url, name, (params) => this.#runRoute(url, params));
		return this;
	}

	route(route: string | RouteOptions, ...steps: RouteStep[]): this {
		return this.url(route, ...steps);
	}

	/** Runs the boot chain, then the route of the location. */
	start(pushState = false): this {
		runSteps(this._middleware, this.context, (error) => {
			if (error) {
				this.onRouteError(error, this.context);
				return;
			}
			this.initialized = true;
			this.router.start(pushState);
			this.onStart();
		});
		return this;
	}

	run(pushState = false): this {
		return this.start(pushState);
	}

	/**
	 * With `trigger` the path takes the place of the current history entry and its
	 * route runs, even when it is the one already shown. Without it only the
	 * location changes.
	 */
	navigate(path: string, options: NavigateOptions = {}): this {
		const { trigger = false, replace = false } = options;
		this.router.write(path, trigger || replace);
		if (trigger) this.router.load(path);
		return this;
	}

	/** Leaves the app's page for another address. */
	redirect(address: string): void {
		location.assign(address);
	}

	back(): void {
		history.back();
	}

	/** The handlers of the routes, in the order in which they are tried. */
	getRoutes(): RouteHandler[] {
		return this.router.handlers;
	}

	/** Whether loading the path would run anything. */
	hasRoute(path: string): boolean {
		const address = this.router.getPath(path);
		return this.getRoutes().some(({ route }) => route.test(address));
	}

	/** Opens a web address in the in-app browser, or the route of an app path. */
	openUrl(address: string): Window | undefined {
		if (!address) return undefined;
		if (/^http/i.test(address)) {
			const options = `location=no,closebuttoncaption=${this.getCloseCaption()}`;
			return window.open(address, "_blank", options) ?? undefined;
		}
		this.router.load(address);
		return undefined;
	}

	/** What the close button of the in-app browser says. */
	getCloseCaption(): string {
		return "";
	}

	onRoute(name: string): void {
		this.currentRoute = name;
	}

	/** The boot chain has ended and the first route has begun. */
	onStart(): void {}

	/** The chain of a route has run to its end. */
	onCompleteRoute(_context: Context): void {}

	onRouteError(error: unknown, errorContext: Context): void {
		this.trigger("error", error, errorContext);
	}

	#runRoute(url: string, params: RouteParams): void {
		this.context.params = params;
		this.context.queryParams = parseQuery(params);
		const steps = flatten(this.routes.get(url) ?? []);
		runSteps(steps, this.context, (error) => {
			if (error) {
				this.onRouteError(error, this.context);
				return;
			}
			this.initialized = true;
			this.onCompleteRoute(this.context);
		});
	}
}

function isStep(value: unknown): value is Middleware {
	return typeof value === "function";
}

/** A missing step is a mistake in the program, which shows when its route runs. */
function flatten(steps: readonly RouteStep[]): Middleware[] {
	return steps.flatMap((step) => {
		if (!step) throw new Error("Middleware is undefined");
		if (isStep(step)) return step;
		return Array.isArray(step) ? step.filter(isStep) : [];
	});
}

export type { Continuation, Middleware, RouteHandler, RouteParams };
