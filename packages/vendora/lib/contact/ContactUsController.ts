import context from "ambientbox";
import { create } from "classbin";
import type { State } from "paneworks";
import { createStep } from "../core/helpers/createStep";
import {
	createLoader,
	createLoaderStep,
	type StepOptions,
} from "../core/records/loadChoices";
import type ContactUsReasons from "./ContactUsReasons";
import type { ContactUsPageOptions } from "./views/ContactUsPage";

declare module "ambientbox" {
	interface Collections {
		/** What a letter to the shop can be about. */
		contactUsReasons?: ContactUsReasons;
	}
}

interface ReasonsOptions extends StepOptions {
	/** Asks for them also when there are some. */
	force?: boolean;
}

/** Knows what customers write about, and opens the page on which they do. */
export default class ContactUsController {
	static fetchReasons = createLoader(
		"contactUsReasons",
		(collections, options) => {
			collections.contactUsReasons ??= create("ContactUsReasons", [], options);
			return collections.contactUsReasons;
		},
	);

	static #fetchStep = createLoaderStep(ContactUsController.fetchReasons);

	/** The step of every route, which asks for the reasons until there are some. */
	static fetchReasonsMiddleware = createStep<ReasonsOptions>(
		(context, { force, ...rest }, next) => {
			const reasons = context.collections.contactUsReasons;
			const isOnItsWay = reasons?.fetching && !rest.wait;
			const isServed = isOnItsWay || (reasons && reasons.length > 0);
			if (isServed && !force) next();
			else ContactUsController.#fetchStep(context, rest, next);
		},
	);

	/** Calls back once the page stands. */
	static openContactUsPage(
		state: State | null | undefined,
		options: ContactUsPageOptions = {},
		done?: () => void,
	): void {
		openLetterPage("ContactUsPage", state, options, done);
	}
}

/** Both pages write to the same people, about the same things. */
export function openLetterPage(
	name: "ContactUsPage" | "DeleteAccountPage",
	state: State | null | undefined,
	options: ContactUsPageOptions,
	done: () => void = () => {},
): void {
	ContactUsController.fetchReasonsMiddleware(context);
	const collection = context.collections.contactUsReasons;
	const page = create(name, { state, collection, ...options });
	state?.get("viewstack")?.pushView(page, { animated: true });
	setTimeout(done, page.getAnimationPushDuration());
}
