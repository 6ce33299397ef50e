import context, { type Context } from "ambientbox";
import * as busline from "busline";
import * as gadgetinfo from "gadgetinfo";
import * as layerdeck from "layerdeck";
import { $, Backbone } from "modelbase";
import * as netloom from "netloom";
import * as prefkeep from "prefkeep";
import type { Middleware, NavigateOptions } from "routeworks";
import * as stashbox from "stashbox";
import { utils } from "vendora";
import { fillConfiguration } from "../configuration";
import ApplicationPage from "./ApplicationPage";
import {
	classifyPerformance,
	createRootState,
	followPlatform,
	holdOrientation,
	loadFonts,
	readAppInformation,
} from "./bootSteps";
import { optionalStep } from "./optionalStep";
import { reportFailedStep, reportLateStart } from "./reportErrors";

declare module "ambientbox" {
	interface Context {
		app: Application;
		collections: Collections;
		models: Models;
	}
	/** The shared collections, each declared by the feature that keeps it. */
	interface Collections {}
	/** The shared models, each declared by the feature that keeps it. */
	interface Models {}
}

interface ApplicationOptions {
	/** The selector of the element that holds the root view stack. */
	applicationElement?: string;
	lockAndroidOrientation?: boolean;
}

const { measure } = utils.Performance;

/** A start that takes longer is reported. At the same time, the boot page offers the customer another try. */
const TIMEOUT_MS = 10_000;

/**
 * The one application object. Its constructor boots: it fills the configuration,
 * builds the chain of boot steps, in which four hooks have their places, and
 * starts the router, which runs the chain and then the first route.
 */
export default class Application {
	options: Required<ApplicationOptions>;
	info = {
		/** Misspelt on purpose: `getManufator` has this spelling. */
		manufator: "",
		description: "",
		identifier: "",
		version: "",
		build: "",
	};
	page: ApplicationPage;
	/** The last mark that the start has passed. */
	lastMark = "";

	constructor(options: ApplicationOptions = {}) {
		if (context.app) throw new Error("Cannot initialize more than one app");
		context.app = this;
		this.options = {
			applicationElement: "#application",
			lockAndroidOrientation: true,
			...options,
		};
		this.page = new ApplicationPage();
		this.page.on("error", (error) => this.onFailedStep(error));
		this.boot();
		setTimeout(() => {
			if (!this.isReady()) reportLateStart(this.lastMark);
		}, TIMEOUT_MS);
	}

	/** Calls the hooks, which add their steps to the chain. The first step runs after all hooks. */
	boot(): void {
		const { page } = this;
		measure("BOOT");
		Backbone.$ = $;
		const { author, description, version = "" } = fillConfiguration();
		Object.assign(this.info, { manufator: author, description, version });
		if (env.env === "development")
			Object.assign(window, { _ctx: context, _$: $ });
		context.collections = {} as Context["collections"];
		context.models = {} as Context["models"];

		this.onBeforeBoot(context, page);
		this.useMeasured("boot middlewares", [
			gadgetinfo.middleware(),
			stashbox.middleware(),
			busline.middleware(),
			prefkeep.middleware(),
			netloom.middleware(Backbone),
			layerdeck.middleware({ el: this.options.applicationElement }),
			createRootState,
		]);
		this.useMeasured("load fonts", [optionalStep(loadFonts)]);
		this.useMeasured("check device performance", [classifyPerformance]);
		this.onInstallLibraries(context, page);
		for (const step of [readAppInformation, holdOrientation, followPlatform])
			page.use(optionalStep(step));
		this.onAfterBoot(context, page);
		page.use(this.measurePerformanceMiddleware("BOOT"));
		this.onReady(context, page);
		page.start(false, () => context.pubsub.trigger("app:ready"));
	}

	onBeforeBoot(_context: Context, _page: ApplicationPage): void {}
	onInstallLibraries(_context: Context, _page: ApplicationPage): void {}
	onAfterBoot(_context: Context, _page: ApplicationPage): void {}
	onReady(_context: Context, _page: ApplicationPage): void {}

	/** Reports the error to the developers, and offers the customer another try. */
	onFailedStep(error: unknown): void {
		reportFailedStep(error);
		if (this.isReady()) this.onFailedRoute();
		else window.showBootFailure?.();
	}

	onFailedRoute(): void {}

	/** Called before "pause" and "resume" are raised. */
	onPause(_context: Context): void {}
	onResume(_context: Context): void {}

	/** A route step that opens another path in place of this one. */
	navigate(path: string, options?: NavigateOptions): Middleware {
		return () => {
			this.page.navigate(path, options);
		};
	}

	/** A step that notes the time. Two of the same name measure what runs between them. */
	measurePerformanceMiddleware(name: string): Middleware {
		return (_context, next) => {
			measure(name);
			this.lastMark = name;
			next();
		};
	}

	getPage(): ApplicationPage {
		return this.page;
	}

	isReady(): boolean {
		return this.page.initialized;
	}

	getVersion(): string {
		return this.info.version;
	}

	getBuildVersion(): string {
		return this.info.build;
	}

	getManufator(): string {
		return this.info.manufator;
	}

	getDescription(): string {
		return this.info.description;
	}

	getIdentifier(): string {
		return this.info.identifier;
	}

	getBrandCode(): string {
		return typeof env.BRAND_CODE === "string" ? env.BRAND_CODE : "";
	}

	getCountryCode(): string {
		return utils.getCountryCode() ?? "";
	}

	/** Adds steps, and measures how long all of them take. */
	protected useMeasured(name: string, steps: Middleware[]): void {
		const mark = this.measurePerformanceMiddleware(name);
		for (const step of [mark, ...steps, mark]) this.page.use(step);
	}
}
