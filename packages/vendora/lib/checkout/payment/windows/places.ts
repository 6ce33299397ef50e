/** Whether two addresses lead to the same page, whatever it's asked. */
export function isSamePage(one: string, other: string): boolean {
	return pageOf(one) === pageOf(other);
}

/** An address that isn't one leads nowhere. */
export function parseAddress(address = ""): URL | undefined {
	return URL.canParse(address) ? new URL(address) : undefined;
}

/** One of the pages that come with the app. */
export function toAppPage(file: string): string {
	return new URL(file, location.href).href;
}

/** A page of the shop's web site, by its address and not by what its text holds. */
export function isOnSite(address = ""): boolean {
	return parseAddress(address)?.origin === new URL(env.WEB_SITE_URL).origin;
}

function pageOf(address: string): string {
	return address.split(/[?#]/)[0] ?? "";
}
