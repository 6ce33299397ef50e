/*
 * A path and a country are turned into the content of a page. findPage tries the home pattern, the
 * hostile pattern, customer care and finally the table of fixed pages, and the first match wins.
 * The home and customer care pages are built on each call because they depend on the country,
 * while the table hands out the same objects every time, so callers must not change them.
 */
import { inEach } from "../catalogue/languages";
import { ORIGIN } from "../http/origin";
import type { Page } from "./Component";
import { home } from "./home/home";
import { aboutUs, company } from "./pages/company";
import { customerCare } from "./pages/customerCare";
import { fidelity } from "./pages/fidelity";
import {
	fidelityData,
	fidelityQuestions,
	fidelityRules,
} from "./pages/fidelityHelp";
import { giftCardRules } from "./pages/giftCardRules";
import { hostilePage } from "./pages/hostile";
import { giftCardBuy, orderReturnHelp, outOfStoreScan } from "./pages/inside";
import { privacy, terms } from "./pages/legal";
import { promotion } from "./pages/promotion";
import { returnsAndRefunds } from "./pages/returnsAndRefunds";
import { plusSales, regularSales } from "./pages/sales";

export const LOOKBOOK_PATH = "/lookbook";

const lookbook: Page = {
	title: { en: "Lookbook", it: "Lookbook", es: "Lookbook" },
	components: [
		{
			type: "lookbook",
			url: inEach((language) => `${ORIGIN}${LOOKBOOK_PATH}/?lang=${language}`),
		},
	],
};

/** The pages by their path. Some have several paths, because other pages or countries use them. */
const pages: Record<string, Page> = {
	lookbook,
	promotion,
	"navigation-sales/saldi": regularSales,
	"navigation-curvy-sales/saldi": plusSales,

	fidelity,
	"fidelity-card/faq-fidelity-card": fidelityQuestions,
	"fidelity-card/regolamento": fidelityRules,
	"info/site-info/informativa-fidelity": fidelityData,
	"legal/informativa-fidelity": fidelityData,

	"giftcard-buy": giftCardBuy,
	"orders-return-help": orderReturnHelp,
	"outofstore-scan": outOfStoreScan,

	"info/faq-giftcard": giftCardRules,
	"info/order-info/returns-refunds": returnsAndRefunds,

	"legal/privacy": privacy,
	"info/site-info/privacy": privacy,
	"info/site-info/privacidad": privacy,
	"legal/terms-conditions": terms,
	"info/site-info/terms-conditions": terms,

	"info/site-info/about-us": aboutUs,
	"info/site-info/sobre-nosotros": aboutUs,
	"info/site-info/company": company,
	"info/site-info/empresa": company,
};

/** Pages with attacks in all their fields, to test that the app shows them safely. */
const HOSTILE = /^tests\/hostile(?:\/([a-z-]+))?$/;

/**
 * Each suffix is optional, but their order is fixed: home-curvy-sales matches, while
 * home-sales-curvy doesn't and ends as undefined.
 */
const HOME = /^home(-instore)?(-curvy)?(-sales)?$/;

/**
 * Looser than Page: the components may be any objects, so pages whose entries don't fit Component
 * can be served too.
 */
interface Served extends Pick<Page, "title"> {
	components: object[];
	nextComponents?: object[];
}

/** Finds a page by its path, with or without slashes at the ends. */
export function findPage(path: string, country: string): Served | undefined {
	const name = path.replace(/^\/+|\/+$/g, "");
	// Without a match exec returns null, and the empty array leaves all four undefined. For
	// home-curvy, isCurvy is "-curvy" and the other two suffixes are undefined, which Boolean
	// turns into true and false.
	const [isHome, isInStore, isCurvy, isSales] = HOME.exec(name) ?? [];
	if (isHome)
		return home({
			isInStore: Boolean(isInStore),
			isCurvy: Boolean(isCurvy),
			isSales: Boolean(isSales),
			isItaly: country === "it",
		});
	// type is undefined for tests/hostile alone, and "banner" for tests/hostile/banner.
	const [isHostile, type] = HOSTILE.exec(name) ?? [];
	if (isHostile) return hostilePage(type);
	if (name === "info/customer-care") return customerCare(country);
	// Checks own keys only, because a plain lookup of a path such as "constructor" would find an
	// inherited member instead of giving undefined.
	return Object.hasOwn(pages, name) ? pages[name] : undefined;
}
