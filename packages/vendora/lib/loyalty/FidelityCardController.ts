import context, { type Context } from "ambientbox";
import { create, requireClass } from "classbin";
import { html, type PageViewOptions, type State } from "paneworks";
import { createStep } from "../core/helpers/createStep";
import { createLoader, createLoaderStep } from "../core/records/loadChoices";
import { callBack } from "../core/requests/promises";
import { loadCard } from "./cardRequests";
import type FidelityCardThresholds from "./FidelityCardThresholds";
import { type FidelityUserType, FidelityUserTypes } from "./FidelityUserTypes";
import type { PromoInfoOptions } from "./views/FidelityPromoInfoPageModal";

declare module "ambientbox" {
	interface Collections {
		/** The numbers of points for which there are discounts. */
		fidelityCardThresholds?: FidelityCardThresholds;
	}
}

interface OpenOptions {
	/** The tab on which the page opens. By default it is the one in front. */
	state?: State;
	/** The title of a content page until it has come with its own. */
	title?: string;
}

interface LinkOptions extends OpenOptions {
	/** The path as editors write it in links, or the action of a row of the menu. */
	path?: string;
}

type Done = (error?: unknown) => void;

/** Loads the customer's loyalty card, and opens the pages of the programme. */
export default class FidelityCardController {
	/** The step of the route "fidelitycard". The page covers the tabs. */
	static openFidelityCardMiddleware = createStep<PageViewOptions>(
		({ state }, options, next) =>
			FidelityCardController.openFidelityCardPage(state, options, () => next()),
	);

	static openFidelityCardPage(
		state: State | undefined,
		options: PageViewOptions = {},
		done: () => void = () => {},
	): void {
		create("FidelityCardPage", { state, ...options }).open();
		done();
	}

	/** Opens the page about the country's promotion, if there is one. */
	static openFidelityCardPromoInfoPage(
		options: PromoInfoOptions = {},
		done: () => void = () => {},
	): void {
		const path = context.countrySettings.getPromoBoxLinkInfoPage();
		const navigationBarOptions = {
			addClass: "fidelity-card-promo-info-page-modal-navigation-bar",
			back: false,
			left: html`<i class="icon-cross js-close"></i>`,
			popViewOnBackButton: false,
		};
		const all = { path, navigationBarOptions, ...options };
		if (all.path) requireClass("FidelityPromoInfoPageModal").showModal(all);
		done();
	}

	static openFidelityMenuPage(
		state: State | undefined,
		options: PageViewOptions = {},
		done: () => void = () => {},
	): void {
		const page = create("FidelityCardMenuPage", { state, ...options });
		page.open();
		done();
	}

	/** Reads the customer's card. When the customer has none, it calls back without an error. */
	static fetchFidelityCard({ user }: Context, done: Done): void {
		callBack(user ? loadCard(user.fidelityCard) : Promise.resolve(), done);
	}

	static fetchFidelityCardThresholds = createLoader(
		"fidelityThresholds",
		(collections, options) => {
			collections.fidelityCardThresholds ??= create(
				"FidelityCardThresholds",
				[],
				options,
			);
			return collections.fidelityCardThresholds;
		},
	);

	static fetchFidelityCardThresholdsMiddleware = createLoaderStep(
		FidelityCardController.fetchFidelityCardThresholds,
	);

	/** Opens every page that the path names, one above the other. Returns false without a path. */
	static openFidelityPageByPath({
		path,
		title,
		state = context.tabs.getActiveState(),
	}: LinkOptions = {}): false | undefined {
		if (!path) return false;
		const options = { path, state, title };
		const speaksOf = (...words: string[]) =>
			words.some((word) => path.includes(word));
		const controller = FidelityCardController;
		if (speaksOf("pagina-fidelity", "fidelity-page"))
			controller.openFidelityCardPage(state, options);
		if (speaksOf("regolamento", "fidelity-rules"))
			controller.openRulesPage(options);
		if (speaksOf("faq")) controller.openFAQPage(options);
		if (speaksOf("informativa", "fidelity-informative"))
			controller.openInformativePage(options);
		return undefined;
	}

	static openFAQPage(options?: OpenOptions): void {
		openContent("/fidelity-card/faq-fidelity-card", "fidelity_faq", options);
	}

	static openRulesPage(options?: OpenOptions): void {
		openContent("/fidelity-card/regolamento", "fidelity_rules", options);
	}

	static openInformativePage(options?: OpenOptions): void {
		const path = "/info/site-info/informativa-fidelity";
		openContent(path, "fidelity_informative", options);
	}

	/** The kind of the current customer. The loyalty pages show the parts that are written for this kind. */
	static getCurrentUserType(): FidelityUserType {
		const { auth, user } = context;
		if (!auth.isLoggedIn()) return FidelityUserTypes.Guest;
		return user?.fidelityCard.isAssociatedToUser()
			? FidelityUserTypes.Logged
			: FidelityUserTypes.NoFidelity;
	}
}

function openContent(
	path: string,
	event: "fidelity_faq" | "fidelity_rules" | "fidelity_informative",
	{ state, title }: OpenOptions = {},
): void {
	const page = { path, state, title };
	requireClass("BannersController").openBannersPage(page, () =>
		context.pubsub.trigger("analytics", event),
	);
}
