import type { Middleware, RouteOptions } from "routeworks";
import type ShopApplication from "./ShopApplication";

/** Steps by their place in the phase; a place between two others may be a fraction. */
export type Places = Record<number, Middleware>;

export type Route = [route: string | RouteOptions, ...steps: Middleware[]];

/**
 * What a feature adds to the start of the app and to its routes. A file of the
 * folder `features` gives it as a function of the application, and is found there:
 * no list has to be kept in step.
 */
export interface Feature {
	/** Before any service is there: the native side and what must see every request. */
	beforeBoot?: Places;
	/** The services that everything else stands on. */
	installLibraries?: Places;
	/** Shared records and lists, adapters of the platform, and who listens to whom. */
	afterBoot?: Places;
	ready?: Places;
	/** What every route runs first. */
	prefix?: Places;
	/** Of two routes that match a path, the one with the higher place is taken. */
	routes?: Record<number, Route>;
}

type Phase = Exclude<keyof Feature, "routes">;

const modules = import.meta.glob<(app: ShopApplication) => Feature>(
	["./features/*.ts", "!./features/*.test.ts"],
	{ eager: true, import: "default" },
);

export function createFeatures(app: ShopApplication): Feature[] {
	return Object.values(modules).map((create) => create(app));
}

/** The steps of a phase in the order of their places. */
export function stepsOf(features: Feature[], phase: Phase): Middleware[] {
	return inOrder(features.map((feature) => feature[phase]));
}

export function routesOf(features: Feature[]): Route[] {
	return inOrder(features.map(({ routes }) => routes));
}

function inOrder<T>(records: (Record<number, T> | undefined)[]): T[] {
	return records
		.flatMap((record) => Object.entries(record ?? {}))
		.sort(([a], [b]) => Number(a) - Number(b))
		.map(([, entry]) => entry);
}
