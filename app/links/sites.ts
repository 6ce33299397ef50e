import { utils } from "vendora";

/** The site that the last link from outside belongs to. */
let linkedSite: string | undefined;

/**
 * Whether the app may have a page for the address. The main site and those of the countries
 * have the same paths. Other hosts of the brand have paths of their own.
 */
export function isOfShop({ hostname }: URL): boolean {
	const { COUNTRY_WHITELIST: countries, DOMAIN_SITE: domain } = env;
	const sites = countries.map((country) =>
		env.WEB_SITE_URL_COUNTRY.replace("${country}", country),
	);
	const hosts = [env.WEB_SITE_URL, ...sites].map(
		(site) => utils.parseUrl(site)?.hostname,
	);
	return hostname === domain || hosts.includes(hostname);
}

/** Keeps the site of a link, because the route gets the path alone. */
export function keepSite({ origin }: URL): void {
	linkedSite = origin;
}

/** Gives the site to the first route that asks. */
export function takeSite(): string | undefined {
	const site = linkedSite;
	linkedSite = undefined;
	return site;
}
