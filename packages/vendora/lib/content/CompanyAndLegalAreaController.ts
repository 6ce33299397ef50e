import context from "ambientbox";
import { create } from "classbin";
import type { PageViewOptions, State } from "paneworks";
import {
	currentCountryIsItaly,
	currentCountryIsSpain,
} from "../core/country/countries";
import { openOnSystemBrowser } from "../core/requests/urls";
import BannersController from "./BannersController";

interface AreaOptions {
	/** The tab in which the page opens; by default the one in front. */
	state?: State;
	/** The title until the page has come with its own. */
	title?: string;
}

/** Opens the pages about the company and its legal notes. */
export default class CompanyAndLegalAreaController {
	static openCompanyAndLegalAreaMenuPage(
		state: State | undefined,
		options: PageViewOptions = {},
		done: () => void = () => {},
	): void {
		const page = create("CompanyAndLegalAreaMenuPage", { state, ...options });
		page.open();
		done();
	}

	static openWhoWeArePage(options?: AreaOptions): void {
		const name = currentCountryIsSpain() ? "sobre-nosotros" : "about-us";
		openInformation(name, "about_us", options);
	}

	static openPrivacyPolicyPage(options?: AreaOptions): void {
		const name = currentCountryIsSpain() ? "privacidad" : "privacy";
		openInformation(name, "privacy", options);
	}

	static openJoinUsPage(): void {
		const page = currentCountryIsItaly()
			? "accueil.aspx?LCID=1040"
			: "homepage.aspx?LCID=2057";
		openOnSystemBrowser(`${env.JOB_SITE_URL}/${page}`);
	}

	static openLegalNotesPage(options?: AreaOptions): void {
		const name = currentCountryIsSpain() ? "empresa" : "company";
		openInformation(name, "company", options);
	}

	/** Outside of Italy a partner sells the goods, on terms of its own. */
	static openTermsAndConditionsPage(options?: AreaOptions): void {
		if (currentCountryIsItaly()) {
			openInformation("terms-conditions", "terms_conditions", options);
			return;
		}
		const language = currentCountryIsSpain() ? "es" : "en";
		openOnSystemBrowser(
			`${env.CROSS_BORDER_SITE_URL}/shoppers/help/terms-and-conditions-of-sale-${language}/`,
		);
	}
}

function openInformation(
	name: string,
	event: "about_us" | "company" | "privacy" | "terms_conditions",
	options: AreaOptions = {},
): void {
	const page = { path: `info/site-info/${name}`, ...options };
	BannersController.openBannersPage(page, () =>
		context.pubsub.trigger("analytics", event),
	);
}
