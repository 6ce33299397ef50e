import type { TestProject } from "vitest/node";
import { buildApp } from "../../tools/buildApp";

/** Builds the app for the journeys, and again before they are repeated. */
export default function build(project: TestProject): void {
	project.provide("webRoot", buildApp("journeys"));
	project.onTestsRerun(() => {
		buildApp("journeys");
	});
}

declare module "vitest" {
	interface ProvidedContext {
		/** The folder of the built app. */
		webRoot: string;
	}
}
