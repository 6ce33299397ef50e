import context from "ambientbox";
import { create } from "classbin";
import type { BrowserWindow } from "platform/inAppBrowser";
import { l } from "../../core/country/localizations";
import { windowFixer } from "../../core/device/windowFixer";
import { covered } from "../../core/requests/covered";
import { request } from "../../core/requests/promises";
import { parseUrl } from "../../core/requests/urls";
import { expectQuantities } from "./expectQuantities";
import { PaymentError } from "./PaymentError";
import { getPartnerOptions } from "./windows/browserOptions";
import { listenTo } from "./windows/listenTo";
import { isForApp, isSamePage, pathOf } from "./windows/places";

/** The partner's pages lead back to one of these routes of the app. */
const ROUTES = ["home", "cart"];

/** Lets a page that is made for large screens fill the width of the phone. */
const FIT_SCREEN = `document.querySelector("meta[name=viewport]")?.setAttribute("content", "user-scalable=NO, width=device-width, initial-scale=1.0");`;

/** Opens the checkout of the partner who sells abroad. Returns its window as soon as it is open. */
export async function openPartner(): Promise<BrowserWindow> {
	const { cart, device, page: router } = context;
	const checkQuantities = expectQuantities(cart);
	const address = await covered(() =>
		cart.turns.take(async () => {
			checkQuantities();
			return findAddress();
		}),
	);
	const page = windowFixer.open(address, "_blank", getPartnerOptions());
	if (!page) throw new PaymentError(l("SERVER_ERROR->TEXT"));

	let isBack = false;
	const stopListening = listenTo(page, (name, { url = "" }) => {
		switch (name) {
			case "loadstart": {
				const route = findRoute(url);
				// Android reports the way back twice.
				if (!route || isBack) return;
				isBack = true;
				router.navigate(route, { trigger: true });
				windowFixer.close(page);
				return;
			}
			case "loadstop":
				if (!device.isAndroid() && isSamePage(url, address))
					page.executeScript?.({ code: FIT_SCREEN });
				return;
			case "exit":
				stopListening();
				cart.reload();
		}
	});
	return page;
}

function findRoute(url: string): string | undefined {
	const path = pathOf(url).toLowerCase();
	return ROUTES.find((route) => isForApp(url) && path === `/${route}`);
}

async function findAddress(): Promise<string> {
	const partner = create("EShopWorld");
	const network = `getESWUrl:${context.cart.id}`;
	await request((handlers) => partner.fetch({ network, ...handlers }));
	const address = partner.get("redirectUrl");
	if (/^https?:$/.test(parseUrl(address)?.protocol ?? "") && address)
		return address;
	throw new PaymentError(l("SERVER_ERROR->TEXT"));
}
