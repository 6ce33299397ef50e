import context from "ambientbox";
import * as busline from "busline";
import * as gadgetinfo from "gadgetinfo";
import { ViewStack } from "layerdeck";
import { Backbone } from "modelbase";
import * as netloom from "netloom";
import { State } from "paneworks";
import * as prefkeep from "prefkeep";
import * as stashbox from "stashbox";
import { openClient } from "tidewire";
import { CountrySettings, type User, utils } from "vendora";
import type Application from "../../app/boot/Application";
import { sendGatewayHeaders } from "../../app/boot/gatewayHeaders";
import { getClientSettings } from "../../app/boot/openFirebase";
import { setRequestParameters } from "../../app/boot/setRequestParameters";
import { getSignInOptions } from "../../app/boot/signIn";
import type { CountryAttributes } from "../../packages/vendora/lib/core/country/CountryAttributes";
import { answerOf } from "../../packages/vendora/lib/core/requests/promises";
import { load } from "../../packages/vendora/localizations";

const GIULIA = "giulia.ferri@calvory.example";

/** Stands in for the application, which isn't started here. */
const app = {
	getVersion: () => env.version,
	getBrandCode: () => env.BRAND_CODE,
	getCountryCode: () => utils.getCountryCode() ?? "",
} as Application;

let isInstalled = false;

/**
 * Starts the services that the shop's records need, as the start of the app does. Nobody is
 * signed in. The shop must be open.
 */
export async function startServices(): Promise<void> {
	if (!isInstalled) {
		isInstalled = true;
		sendGatewayHeaders();
		const steps = [
			gadgetinfo.middleware(),
			stashbox.middleware(),
			busline.middleware(),
			prefkeep.middleware(),
			netloom.middleware(Backbone),
		];
		for (const step of steps) step(context, () => {});
	}
	localStorage.clear();
	context.pubsub.off();
	await load("en");
	utils.setCountryCode("it");
	utils.setLanguage("en");
	const firebaseAnalytics = { trackLogin() {} };
	Object.assign(context, {
		app,
		collections: {},
		firebaseAnalytics,
		models: {},
	});
	setRequestParameters(context, () => {});
	restartSignIn();
}

/** Starts the sign-in again, as a restart of the app does. A customer who was signed in still is. */
export function restartSignIn(): void {
	Object.assign(context, { auth: undefined, user: undefined });
	utils.HybrisAuth.middleware(getSignInOptions(app))(context, () => {});
}

/** Signs in a customer of the demo shop, and waits for the customer's records. */
export async function signIn(
	username = GIULIA,
	password = "Girasole7",
): Promise<User> {
	const user = await answerOf<User>((done) =>
		context.auth.login({ username, password }, (error, _token, user) =>
			done(error, user as User),
		),
	);
	const { addresses, fidelityCard, privacy } = user;
	const { returnReasons } = context.collections;
	for (const own of [addresses, fidelityCard, privacy, returnReasons])
		while (own?.fetching)
			await new Promise<void>((done) => own.once("sync error", () => done()));
	return user;
}

/** Connects the live database of the open shop. */
export async function openDatabase(): Promise<void> {
	await openClient(getClientSettings());
}

/** Sets the country and its settings. */
export function enterCountry(
	settings?: CountryAttributes,
	countryCode = "it",
): void {
	const params = { countryCode };
	utils.setCountryCode(countryCode);
	context.countrySettings = new CountrySettings(settings, { params });
}

/** Opens an empty screen for pages, and removes the screen before it. */
export function openScreen(): State {
	context.viewstack?.destroy();
	context.viewstack = new ViewStack();
	document.body.append(context.viewstack.el);
	return new State({ viewstack: context.viewstack, main: true });
}

/** Opens an empty screen as the tab in front, where routes open their pages. */
export function openTab(): State {
	const state = openScreen();
	Object.assign(context, { tabs: { getActiveState: () => state } });
	return state;
}
