import context from "ambientbox";
import { create } from "classbin";
import type { EventTable } from "modelbase";
import { getPositionDiagnostic } from "platform/geolocation";
import CountrySettingsController from "../../core/country/CountrySettingsController";
import { l } from "../../core/country/localizations";
import { isUatEnv } from "../../core/device/application";
import type Settings from "../../core/device/Settings";
import { newDiv } from "../../core/helpers/dom";
import {
	isPositionRefused,
	refusePosition,
} from "../../core/position/refusals";
import { once } from "../../core/requests/once";
import { sendCovered } from "../../core/requests/sendCovered";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import type { FormSettingsOptions } from "./FormSettingsView";
import "./SettingsPage.css";

type SettingsPageOptions = CorePageOptions & FormSettingsOptions;

const TAP_PAUSE_MS = 500;
/** More quick taps than this open the question for the developers' code. */
const TAPS = 3;

/** In-store recognition exists only in Italy, so this text is always Italian. */
const IN_STORE_NEEDS =
	"Per modificare le preferenze del riconoscimento in negozio è prima necessario";

/** What the app may do on this phone. Quick taps on the version open the developers' menu. */
export default class SettingsPage extends CorePage<SettingsPageOptions> {
	declare model: Settings;
	override readonly isPrivate = false;
	override readonly visitEvent = "settings";
	override bar = new CoreBarView({
		addClass: "settings-bar back-bar",
		title: l("SETTINGS->TITLE"),
	});
	#form = create("FormSettingsView", {
		...this.options,
		state: this.getState(),
	});
	#version = newDiv({ className: "version js-version" });
	#taps = 0;
	#tapTimer: ReturnType<typeof setTimeout> | undefined;
	readonly #askOnce = once();

	constructor(options: SettingsPageOptions) {
		super(options);
		const form = this.#form;
		this.listenTo(form, "pushNotification", this.onPushNotificationChange);
		this.listenTo(form, "geoLocation", this.onGeoLocationChange);
		this.listenTo(form, "geofence", this.onGeofenceChange);
		this.listenTo(form, "change:country", this.onCountryChange);
		this.listenTo(form, "change:language", this.onLanguageChange);
	}

	override getName(): string {
		return "settings";
	}

	override addClass(): string {
		return "settings-page";
	}

	override events(): EventTable {
		return { "pointerdown .js-version": "onClickVersion" };
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		this.showSubView("form", this.#form, this.cache.content);
		const { app } = context;
		const build = app.getBuildVersion();
		this.#version.textContent = `${l("SETTINGS_PAGE->VERSION")} ${app.getVersion()} ${build && `(${build})`}`;
		this.#version.classList.toggle("uat", isUatEnv());
		this.el.append(this.#version);
		return this;
	}

	onClickVersion(event: JQuery.TriggeredEvent): void {
		this.#taps += 1;
		if (this.#taps > TAPS) {
			event.preventDefault();
			return;
		}
		clearTimeout(this.#tapTimer);
		this.#tapTimer = setTimeout(() => {
			if (this.#taps > TAPS)
				this.#askOnce((release) => this.#askForCode(release));
			this.#taps = 0;
		}, TAP_PAUSE_MS);
	}

	/** `subscribe` and `unsubscribe` write the result into the settings record. */
	async onPushNotificationChange(isOn: boolean): Promise<void> {
		const { pushNotificationController: controller } = context;
		await (isOn ? controller.subscribe() : controller.unsubscribe());
		this.#form.showSwitch("pushNotification");
	}

	/**
	 * If the phone must ask the customer for permission, the check after the question writes the
	 * answer into the settings record. An iPhone that doesn't ask gives no answer either, so the
	 * switch doesn't wait for the second question.
	 */
	async onGeoLocationChange(isOn: boolean): Promise<void> {
		refusePosition("geolocation", !isOn);
		const { geolocation } = context;
		const ask = async (always: boolean) => {
			const answer = await geolocation
				.promptNativeRequest(always)
				.catch(() => undefined);
			this.#form.showSwitch("geolocation");
			return answer?.background;
		};
		if (isOn && getPositionDiagnostic() && !geolocation.isEnabled()) {
			if (!(await ask(false))) await ask(true);
			return;
		}
		this.model.geolocation(isOn);
		this.#form.showSwitch("geolocation");
	}

	/** In-store recognition needs the position also while the app is in the background. */
	async onGeofenceChange(isOn: boolean): Promise<void> {
		refusePosition("geofence", !isOn);
		const state = await context.geolocation.checkState();
		const hasPosition = state.available && !isPositionRefused("geolocation");
		const isAllowed = hasPosition && state.background;
		this.model.geofence(isOn && isAllowed);
		this.#form.showSwitch("geofence");
		if (!isOn || isAllowed) return;
		const need = hasPosition
			? "acconsentire all'utilizzo della posizione in background."
			: "abilitare la localizzazione.";
		context.pubsub.trigger("error", new Error(`${IN_STORE_NEEDS} ${need}`));
	}

	/** The change signs the customer out, so it waits until the other country's shop has answered. */
	onCountryChange(country: string): void {
		const { fetchCountrySettingsAndWait } = CountrySettingsController;
		sendCovered(
			(_handlers, done) =>
				fetchCountrySettingsAndWait(country, (error) =>
					done(error && new Error(l("ERRORS->INTERNET_DISCONNECTED"))),
				),
			() => context.pubsub.trigger("change:country", country),
			() => this.#form.showCountry(),
		);
	}

	onLanguageChange(language: string): void {
		context.pubsub.trigger("change:language", language);
	}

	override onDestroy(): void {
		clearTimeout(this.#tapTimer);
		super.onDestroy();
	}

	#askForCode(release: () => void): void {
		const question = {
			title: l("SETTINGS_PAGE->ATTENTION"),
			message: l("SETTINGS_PAGE->ASK_OPEN_DEVELOPERS_MENU"),
			buttonLabels: [
				l("SETTINGS_PAGE->BUTTON_UAT_CANCEL"),
				l("SETTINGS_PAGE->BUTTON_UAT_CONFIRM"),
			],
		};
		context.dialogs.prompt(question, ({ buttonIndex, input1 }) => {
			release();
			const { ENABLE_UAT: code } = env;
			if (buttonIndex !== 2 || !code || input1 !== code) return;
			const state = this.getState();
			const page = create("DevelopersMenuPage", { state });
			page.open();
		});
	}
}
