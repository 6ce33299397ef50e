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

/** Who asks what the app is: it stands without its pages here. */
const app = {
	getVersion: () => env.version,
	getBrandCode: () => env.BRAND_CODE,
	getCountryCode: () => utils.getCountryCode() ?? "",
} as Application;

let isInstalled = false;

/**
 * Puts the services in place that the shop's records stand on, as the boot does for
 * the app, with nobody signed in. The shop must be open.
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

/** As after a restart of the app, which remembers who was signed in. */
export function restartSignIn(): void {
	Object.assign(context, { auth: undefined, user: undefined });
	utils.HybrisAuth.middleware(getSignInOptions(app))(context, () => {});
}

/** Signs one of the demo shop's customers in, and waits for all that belongs to her. */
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

/** The live database of the open shop. */
export async function openDatabase(): Promise<void> {
	await openClient(getClientSettings());
}

/** She is in a country whose shop has these settings. */
export function enterCountry(
	settings?: CountryAttributes,
	countryCode = "it",
): void {
	const params = { countryCode };
	utils.setCountryCode(countryCode);
	context.countrySettings = new CountrySettings(settings, { params });
}

/** An empty screen to push pages on. The last one goes. */
export function openScreen(): State {
	context.viewstack?.destroy();
	context.viewstack = new ViewStack();
	document.body.append(context.viewstack.el);
	return new State({ viewstack: context.viewstack, main: true });
}

/** An empty screen on the tab in front, where routes open their pages. */
export function openTab(): State {
	const state = openScreen();
	Object.assign(context, { tabs: { getActiveState: () => state } });
	return state;
}
