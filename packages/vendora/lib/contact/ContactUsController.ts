import context from "ambientbox";
import { create } from "classbin";
import type { PageView, PageViewOptions, State } from "paneworks";
import { createStep } from "../core/helpers/createStep";
import {
	createLoader,
	createLoaderStep,
	type StepOptions,
} from "../core/records/loadChoices";
import type ContactUsReasons from "./ContactUsReasons";

declare module "ambientbox" {
	interface Collections {
		/** What a letter to the shop can be about. */
		contactUsReasons?: ContactUsReasons;
	}
}

interface ContactUsPageOptions extends PageViewOptions {
	collection?: ContactUsReasons;
	/** What the letter is about, when it is about a product. */
	type?: "product";
	productCode?: string;
	productName?: string | null;
}

declare module "classbin" {
	/** What isn't registered yet; its view takes the place of the line. */
	interface Classes {
		ContactUsPage: new (options: ContactUsPageOptions) => PageView;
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
		done: () => void = () => {},
	): void {
		const collection = context.collections.contactUsReasons;
		const page = create("ContactUsPage", { state, collection, ...options });
		state?.get("viewstack")?.pushView(page, { animated: true });
		setTimeout(done, page.getAnimationPushDuration());
	}
}
