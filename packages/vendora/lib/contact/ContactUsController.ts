import context from "ambientbox";
import { create } from "classbin";
import type { State } from "paneworks";
import { createStep } from "../core/helpers/createStep";
import {
	createLoader,
	createLoaderStep,
	type StepOptions,
} from "../core/records/loadChoices";
import { whenFetched } from "../core/records/whenFetched";
import type ContactUsReasons from "./ContactUsReasons";
import type { ContactUsPageOptions } from "./views/ContactUsPage";

declare module "ambientbox" {
	interface Collections {
		/** The reasons to choose from in the contact form. */
		contactUsReasons?: ContactUsReasons;
	}
}

interface ReasonsOptions extends StepOptions {
	/** Fetches them even if there are some already. */
	force?: boolean;
}

/** Fetches the contact reasons, and opens the contact page. */
export default class ContactUsController {
	static fetchReasons = createLoader(
		"contactUsReasons",
		(collections, options) => {
			collections.contactUsReasons ??= create("ContactUsReasons", [], options);
			return collections.contactUsReasons;
		},
	);

	static #fetchStep = createLoaderStep(ContactUsController.fetchReasons);

	/** A step of every route. It fetches the reasons until there are some. */
	static fetchReasonsMiddleware = createStep<ReasonsOptions>(
		(context, { force, ...rest }, next) => {
			const reasons = context.collections.contactUsReasons;
			const isLoading = reasons?.fetching && !rest.wait;
			const isAvailable = isLoading || (reasons && reasons.length > 0);
			if (isAvailable && !force) next();
			else ContactUsController.#fetchStep(context, rest, next);
		},
	);

	/** Calls back when the page has arrived. */
	static openContactUsPage(
		state: State | undefined,
		options: ContactUsPageOptions = {},
		done?: () => void,
	): void {
		openMessagePage("ContactUsPage", state, options, done);
	}
}

/** Opens one of the two pages that write to customer service. */
export function openMessagePage(
	name: "ContactUsPage" | "DeleteAccountPage",
	state: State | undefined,
	options: ContactUsPageOptions,
	done: () => void = () => {},
): void {
	const { collections } = context;
	collections.contactUsReasons ??= create("ContactUsReasons");
	const collection = collections.contactUsReasons;
	whenFetched(collection);
	const page = create(name, { state, collection, ...options });
	page.open(done);
}
