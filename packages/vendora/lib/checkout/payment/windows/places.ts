/** Whether two URLs lead to the same page. Their queries may differ. */
export function isSamePage(one: string, other: string): boolean {
	return pageOf(one) === pageOf(other);
}

/** The URL of a page that comes with the app. */
export function toAppPage(file: string): string {
	return new URL(file, location.href).href;
}

function pageOf(address: string): string {
	return address.split(/[?#]/)[0] ?? "";
}
