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
import { CountrySettings, type User, UsersController, utils } from "vendora";
import { sendGatewayHeaders } from "../../app/boot/gatewayHeaders";
import { getClientSettings } from "../../app/boot/openFirebase";
import type { CountryAttributes } from "../../packages/vendora/lib/core/country/CountryAttributes";
import CoreModel from "../../packages/vendora/lib/core/records/CoreModel";
import { load } from "../../packages/vendora/localizations";

/** The customer's record, as far as a sign-in needs it. */
class Customer extends CoreModel {
	override url(): string {
		return this.composeBaseURL() + utils.path`/users/${this.get("email")}`;
	}

	override params() {
		return { fields: "FULL" };
	}

	override parse(answer: { user?: object }) {
		return answer.user ?? answer;
	}
}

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
	await load("en");
	utils.setCountryCode("it");
	utils.setLanguage("en");
	context.syncParams = () => ({
		lang: utils.getLanguage(),
		app_version: env.version,
	});
	restartSignIn();
}

/** As after a restart of the app, which remembers who was signed in. */
export function restartSignIn(): void {
	Object.assign(context, { auth: undefined, user: undefined });
	const app = `?app_version=${env.version}`;
	const install = utils.HybrisAuth.middleware({
		clientId: env.MULE_CLIENT_ID,
		secret: env.MULE_CLIENT_SECRET,
		anonymousTokenUrl: () =>
			`${env.API_URL}/auth/anonymous_token${app}&brand=${env.BRAND_CODE}&country=${utils.getCountryCode()}`,
		tokenUrl: `${env.API_URL}/auth/token${app}`,
		refreshTokenUrl: `${env.API_URL}/auth/token/refresh${app}`,
		expireMeasure: "seconds",
		fetchUser: (_context, email, done) => {
			const user = new Customer({ email });
			user.fetch({
				success: () => done(null, user),
				error: (_user, failure) => done(failure),
			});
		},
	});
	install(context, () => {});
}

/** Signs one of the demo shop's customers in. */
export function signIn(
	username = "giulia.ferri@calvory.example",
	password = "Girasole7",
) {
	return new Promise<void>((resolve, reject) => {
		context.auth.login({ username, password }, (error) =>
			error ? reject(error) : resolve(),
		);
	});
}

/** As the app has her: with her record, her card and her addresses. */
export async function signInCustomer(
	email = "giulia.ferri@calvory.example",
	password?: string,
): Promise<User> {
	context.collections ??= {};
	await signIn(email, password);
	return new Promise((resolve, reject) =>
		UsersController.fetchUser(context, email, (error, user) => {
			context.user = user;
			if (error || !user) reject(error);
			else resolve(user);
		}),
	);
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
