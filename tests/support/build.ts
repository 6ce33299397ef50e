import type { TestProject } from "vitest/node";
import { buildApp } from "../../tools/buildApp";

/** Journeys go through the app as it is now. */
export default function build(project: TestProject): void {
	project.provide("webRoot", buildApp("journeys"));
	project.onTestsRerun(() => {
		buildApp("journeys");
	});
}

declare module "vitest" {
	interface ProvidedContext {
		/** Where the built app is. */
		webRoot: string;
	}
}
