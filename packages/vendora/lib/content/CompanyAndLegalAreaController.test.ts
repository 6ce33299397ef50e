/*
 * Runs the methods that open company and legal pages under several countries, and checks where
 * each one leads. A page inside the app ends at the spy on `openBannersPage`; a page outside ends
 * at the faked `inAppBrowser.open`. The first table checks the path and the analytics event, the
 * second the address and that no page opened inside the app.
 */
import context from "ambientbox";
import { afterEach, beforeAll, expect, test, vi } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import { setCountryCode } from "../core/country/countries";
import BannersController from "./BannersController";
import CompanyAndLegalAreaController from "./CompanyAndLegalAreaController";

const open = vi.fn();
const tell = vi.fn();
const openPage = vi
	.spyOn(BannersController, "openBannersPage")
	.mockImplementation((_options, done) => done?.());

useApp({ shop: "none" });

beforeAll(() => {
	context.pubsub.on("analytics", tell);
	vi.spyOn(context.device, "isAndroid").mockReturnValue(true);
	window.plugins = { inAppBrowser: { open } };
});

afterEach(() => vi.clearAllMocks());

const TERMS = "/shoppers/help/terms-and-conditions-of-sale";

test.each([
	["it", "openWhoWeArePage", "about-us", "about_us"],
	["es", "openWhoWeArePage", "sobre-nosotros", "about_us"],
	["de", "openLegalNotesPage", "company", "company"],
	["es", "openLegalNotesPage", "empresa", "company"],
	["it", "openPrivacyPolicyPage", "privacy", "privacy"],
	["es", "openPrivacyPolicyPage", "privacidad", "privacy"],
	["it", "openTermsAndConditionsPage", "terms-conditions", "terms_conditions"],
] as const)("in %s %s shows the page %s", (country, step, name, event) => {
	setCountryCode(country);
	CompanyAndLegalAreaController[step]();
	const path = `info/site-info/${name}`;
	expect(openPage.mock.lastCall?.[0]).toMatchObject({ path });
	expect(tell).toHaveBeenCalledExactlyOnceWith(event);
});

test.each([
	["it", "openJoinUsPage", "/accueil.aspx?LCID=1040"],
	["es", "openJoinUsPage", "/homepage.aspx?LCID=2057"],
	["es", "openTermsAndConditionsPage", `${TERMS}-es/`],
	["de", "openTermsAndConditionsPage", `${TERMS}-en/`],
] as const)("in %s %s leaves the app for %s", (country, step, page) => {
	setCountryCode(country);
	CompanyAndLegalAreaController[step]();
	const [address, target] = open.mock.lastCall ?? [];
	// The host comes from the environment, so only the scheme and the end of the address are
	// compared.
	expect(address).toMatch(/^https:/);
	expect(address.endsWith(page)).toBe(true);
	expect(target).toBe("_system");
	expect(openPage).not.toHaveBeenCalled();
});
