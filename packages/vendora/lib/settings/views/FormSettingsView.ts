/*
 * Shows the switches and lists for the app's settings and reports each choice as an event and to
 * analytics, without saving anything itself. A choice goes from a field through its handler to
 * `#choose` or `#reportChoice`, and the caller acts on the event. The way back starts at the
 * settings record: when it changes, the switch is moved silently, so no new choice is reported.
 * The lists have no such link, which is why a refused country has to be set back by the caller.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import { SelectField, SwitchView, setContent } from "paneworks";
import { openPhoneSettings } from "platform/phoneSettings";
import {
	currentCountryIsItaly,
	getCountriesArray,
	getCountryCode,
} from "../../core/country/countries";
import { getLanguage, getLanguageChoices } from "../../core/country/languages";
import { l } from "../../core/country/localizations";
import type Settings from "../../core/device/Settings";
import CoreFormView, {
	type CoreFormViewOptions,
} from "../../core/views/CoreFormView";
import ViewParts from "../../core/views/ViewParts";
import form_settings from "./form_settings";
import "./FormSettingsView.css";

export interface FormSettingsOptions extends CoreFormViewOptions {
	model: Settings;
	geoLocationLabel?: string;
	geoLocationInfo?: string;
	geofenceLabel?: string;
	geofenceInfo?: string;
	notificationLabel?: string;
	notificationInfo?: string;
	/** A second sentence, about messages in a store. */
	notificationInfoInStore?: string | null;
	/** Which switches and lists the form has. */
	geolocation?: boolean;
	/**
	 * Off unless asked for, and even then its part is shown only when the current country is
	 * Italy.
	 */
	geofence?: boolean;
	pushNotification?: boolean;
	countryCode?: boolean;
	language?: boolean;
}

type SwitchName = "geolocation" | "geofence" | "pushNotification";

/**
 * The switches report their values as strings, so the comparison in `#choose` needs "1" and not
 * the number 1.
 */
const ON = "1";
const OFF = "0";

/**
 * The settings of the app on this phone. Raises "geoLocation", "geofence" and
 * "pushNotification" (whether it is switched on), "change:country" and "change:language"
 * (code) when the customer chooses. The switches follow the settings record. After a choice
 * that failed, the caller sets them back with `showSwitch` or `showCountry`.
 */
export default class FormSettingsView extends CoreFormView<FormSettingsOptions> {
	declare model: Settings;
	#parts = new ViewParts(this.el);
	/**
	 * Fields are set after `super(options)` returns and before the rest of the constructor runs.
	 * The options and the model are therefore ready here, and the constructor can already listen
	 * to the switches.
	 */
	#switches = {
		geolocation: this.#createSwitch(
			"geolocation",
			this.options.geoLocationLabel,
		),
		geofence: this.#createSwitch("geofence", this.options.geofenceLabel),
		pushNotification: this.#createSwitch(
			"pushNotification",
			this.options.notificationLabel,
		),
	};
	#country = new SelectField({
		field: "countryCode",
		label: l("SETTINGS->COUNTRY"),
		collection: getCountriesArray({ whitelist: true }),
		selectedValue: getCountryCode(),
		invalid: true,
	});
	#language = new SelectField({
		field: "language",
		label: l("SETTINGS->LANGUAGE"),
		collection: getLanguageChoices(),
		selectedValue: getLanguage(),
		invalid: true,
	});

	constructor(options: FormSettingsOptions) {
		super(options);
		this.debounce("onSettingsInfoClick");
		const { geolocation, geofence, pushNotification } = this.#switches;
		this.listenTo(geolocation, "select", this.onSwitchGeoLocationSelect);
		this.listenTo(geofence, "select", this.onSwitchGeofenceSelect);
		this.listenTo(
			pushNotification,
			"select",
			this.onSwitchPushNotificationSelect,
		);
		// Keeps the browser from filling in a country or language that the customer hasn't chosen.
		for (const field of [this.#country, this.#language])
			field.fieldAttributes.autocomplete = "off";
		this.listenTo(this.#country, "change", this.onCountryCodeChange);
		this.listenTo(this.#language, "change", this.onLanguageChange);
	}

	override defaults(): FormSettingsOptions {
		const { model } = this.options;
		return {
			...super.defaults(),
			scrollPan: null,
			fillsPage: false,
			model,
			geoLocationLabel: l("SETTINGS->GEOLOCATION_LABEL"),
			geoLocationInfo: l("SETTINGS->GEOLOCATION_INFO"),
			geofenceLabel: l("SETTINGS->GEOFENCE_LABEL"),
			geofenceInfo: l("SETTINGS->GEOFENCE_INFO"),
			notificationLabel: l("SETTINGS->NOTIFICATION_LABEL"),
			notificationInfo: l("SETTINGS->NOTIFICATION_INFO"),
			geolocation: true,
			geofence: false,
			pushNotification: true,
			countryCode: true,
			language: true,
		};
	}

	override addClass(): string {
		return "settings-form";
	}

	override events(): EventTable {
		return { "click .js-phone-settings": "onSettingsInfoClick" };
	}

	override onRender(rendered: boolean): void {
		// The subviews are placed once; later changes reach them through `showSwitch` and
		// `showCountry`.
		if (rendered) return;
		const { options } = this;
		setContent(this.el, form_settings(options));
		this.#parts.show("geolocation", options.geolocation === true);
		this.#parts.show("push", options.pushNotification === true);
		// The part about stores depends on the country at the first rendering.
		const hasStores = options.geofence === true && currentCountryIsItaly();
		this.#parts.show("in-store", hasStores);
		const { geolocation, geofence, pushNotification } = this.#switches;
		// The switches are put in their places even if their part is hidden, whereas a list that
		// isn't wanted isn't placed at all.
		this.showSubView("geolocation", geolocation, ".js-geolocation");
		this.showSubView("geofence", geofence, ".js-geofence");
		this.showSubView("pushNotification", pushNotification, ".js-push");
		if (options.countryCode) this.showSubView("countryCode", this.#country);
		if (options.language) this.showSubView("language", this.#language);
	}

	/** Moves a switch to the value in the record, without raising its event. */
	showSwitch(name: SwitchName): void {
		// Reads the record and not the switch, so a choice that never reached the record is
		// undone. With `silent`, the move doesn't come back as a choice of the customer.
		const value = this.model.enabled(name) ? ON : OFF;
		this.#switches[name].selectButton(value, { silent: true });
	}

	/** Chooses the current country in the list again. */
	showCountry(): void {
		this.#country.setSelectedValue(getCountryCode());
		this.#country.render();
	}

	/** Nothing to send: every choice takes effect at once. */
	override onSubmit(): void {}

	onSettingsInfoClick(): void {
		openPhoneSettings("notification");
	}

	onSwitchGeoLocationSelect(value: string): void {
		// The event has a capital L, unlike the record's "geolocation"; listeners must use this
		// spelling.
		this.#choose("geoLocation", value);
	}

	onSwitchGeofenceSelect(value: string): void {
		this.#choose("geofence", value);
	}

	onSwitchPushNotificationSelect(value: string): void {
		this.#choose("pushNotification", value);
	}

	onCountryCodeChange(country: string | null): void {
		// A list without a choice gives null or an empty text, and nothing is reported.
		if (country) this.#reportChoice("change:country", "country", country);
	}

	onLanguageChange(language: string | null): void {
		if (language) this.#reportChoice("change:language", "language", language);
	}

	#createSwitch(name: SwitchName, label?: string): SwitchView {
		// `showSwitch` reads `#switches`, which isn't set yet while the switches are being
		// created. That is fine because the callback runs only on a later change of the record.
		this.listenTo(this.model, `change:${name}`, () => this.showSwitch(name));
		return new SwitchView({
			field: name,
			label,
			buttons: [{ value: 0 }, { value: 1 }],
			selected: this.model.enabled(name) ? ON : OFF,
		});
	}

	#choose(name: string, value: string): void {
		// "1" raises the event with true and sends "true" to analytics; "0" gives false and
		// "false".
		const isOn = value === ON;
		this.trigger(name, isOn);
		track(name, String(isOn));
	}

	#reportChoice(event: string, paramName: string, code: string): void {
		// The caller hears of the choice first. Analytics then gets it regardless of whether the
		// caller could carry it out.
		this.trigger(event, code);
		track(paramName, code);
	}
}

function track(paramName: string, paramValue: string): void {
	// Lists and switches share one analytics event and differ by `paramName`: switching off the
	// geofence sends "geofence" with "false", and choosing Italy sends "country" with its code.
	const choice = { paramName, paramValue };
	context.pubsub.trigger("analytics", "settings_switch_change", choice);
}
