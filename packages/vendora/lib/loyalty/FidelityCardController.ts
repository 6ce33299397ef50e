import context, { type Context } from "ambientbox";
import { create, requireClass } from "classbin";
import { html, type PageViewOptions, type State } from "paneworks";
import type { Continuation } from "routeworks";
import { createLoader, createLoaderStep } from "../core/records/loadChoices";
import { callBack } from "../core/requests/promises";
import { loadCard } from "./cardRequests";
import type FidelityCardThresholds from "./FidelityCardThresholds";
import { type FidelityUserType, FidelityUserTypes } from "./FidelityUserTypes";
import type { PromoInfoOptions } from "./views/FidelityPromoInfoPageModal";

declare module "ambientbox" {
	interface Collections {
		/** From how many points on there is a discount. */
		fidelityCardThresholds?: FidelityCardThresholds;
	}
}

interface OpenOptions {
	/** Where the page opens; on the tab in front by default. */
	state?: State | null;
}

interface LinkOptions extends OpenOptions {
	/** As editors and menus write it. */
	path?: string;
}

type Done = (error?: unknown) => void;

/** Loads the customer's loyalty card, and opens the pages of the programme. */
export default class FidelityCardController {
	/** The step of "fidelitycard": over the tabs, wherever she is. */
	static openFidelityCardMiddleware(
		{ state }: Context,
		options: PageViewOptions | Continuation,
		next: Continuation = () => {},
	): void {
		const isStep = typeof options === "function";
		FidelityCardController.openFidelityCardPage(state, isStep ? {} : options);
		if (isStep) options();
		else next();
	}

	static openFidelityCardPage(
		state: State | null | undefined,
		options: PageViewOptions = {},
		done: () => void = () => {},
	): void {
		const page = create("FidelityCardPage", { state, ...options });
		state?.get("viewstack")?.pushView(page, { animated: true });
		done();
	}

	/** What the country's promotion is about, if it has a page. */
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
		state: State | null | undefined,
		options: PageViewOptions = {},
		done: () => void = () => {},
	): void {
		const page = create("FidelityCardMenuPage", { state, ...options });
		state?.get("viewstack")?.pushView(page, { animated: true });
		done();
	}

	/** Error first; that she has no card is none. */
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

	/** Opens what a link of the programme leads to: all that its words speak of, one over the other. */
	static openFidelityPageByPath({
		path,
		state = context.tabs.getActiveState(),
	}: LinkOptions = {}): false | undefined {
		if (!path) return false;
		const options = { path, state };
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

	/** For whom of all customers the loyalty pages are to speak. */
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
	{ state }: OpenOptions = {},
): void {
	const page = { path, state: state ?? undefined };
	requireClass("BannersController").openBannersPage(page, () =>
		context.pubsub.trigger("analytics", event),
	);
}
