import context, { type Context } from "ambientbox";
import { Emitter } from "modelbase";
import { type Continuation, type Middleware, runSteps } from "./middleware";
import { parseQuery } from "./query";
import { type RouteHandler, type RouteParams, Router } from "./Router";

declare module "ambientbox" {
	interface Context {
		/** The router. */
		page: Page;
		/** The parameters of the route that ran last. */
		params: RouteParams;
		/** The query of that route by key. The values aren't decoded. */
		queryParams: Record<string, string>;
	}
}

export interface RouteOptions {
	url: string;
	name?: string;
	/** Whether the steps that were added with "*" run first. */
	concatMiddleware?: boolean;
}

export interface NavigateOptions {
	trigger?: boolean;
	replace?: boolean;
}

type RouteStep = Middleware | readonly unknown[];

/**
 * Runs steps in order: those of the start once, and those of a route whenever its path
 * is loaded. Raises "error" (error, context) when a step fails.
 */
export class Page extends Emitter {
	/** The steps of the start. */
	_middleware: Middleware[] = [];
	/** The steps that run before those of every route. */
	_urlMiddleware: Middleware[] = [];
	context: Context = context;
	routes = new Map<string, readonly RouteStep[]>();
	router = new Router();
	/** Whether the steps of the start, or of a route, have run to the end once. */
	initialized = false;
	currentRoute = "";

	constructor() {
		super();
		this.context.page = this;
		this.listenTo(this.router, "route", (name) => this.onRoute(name));
		this.init();
	}

	init(): void {}

	/** Adds a step to the start. */
	use(step: Middleware): this {
		if (!step) throw new Error("Middleware cannot be null or undefined");
		this._middleware.push(step);
		return this;
	}

	/**
	 * Adds a route. With "*" the steps run first in all routes that are added later. A step can be
	 * a list of steps.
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

	/** Runs the steps of the start, then the route of the current address. */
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
	 * With `trigger` the path replaces the current entry of the history and its route runs, even
	 * if it is shown already. Without it only the address changes.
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

	/** Whether there is a route for the path. */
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

	/** The text on the close button of the in-app browser. */
	getCloseCaption(): string {
		return "";
	}

	onRoute(name: string): void {
		this.currentRoute = name;
	}

	/** Called when the steps of the start are done and the first route has begun. */
	onStart(): void {}

	/** Called when all steps of a route are done. */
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

/** Throws for a missing step, which is a mistake in the program, when its route runs. */
function flatten(steps: readonly RouteStep[]): Middleware[] {
	return steps.flatMap((step) => {
		if (!step) throw new Error("Middleware is undefined");
		if (isStep(step)) return step;
		return Array.isArray(step) ? step.filter(isStep) : [];
	});
}

export type { Continuation, Middleware, RouteHandler, RouteParams };
