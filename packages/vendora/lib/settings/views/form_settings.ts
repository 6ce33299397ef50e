/*
 * Lays out the texts of the settings form in rows and notes, with a class on each row by which
 * other code can find it.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";
import type { FormSettingsOptions } from "./FormSettingsView";

/**
 * As a function it builds the button anew for each of the two notes that hold it. A class, unlike
 * an id, may occur twice.
 */
const phoneSettings = () => html`
<button type="button" class="inline-button js-phone-settings">${l("SETTINGS->OPEN_NATIVE_SETTINGS")}</button>`;

export default (texts: FormSettingsOptions) => html`
<div class="switch-row js-geolocation"><span>${texts.geoLocationLabel}</span></div>
<p class="note">${texts.geoLocationInfo} ${phoneSettings()}</p>
<div class="separator js-in-store">
	<div class="switch-row js-geofence"><span>${texts.geofenceLabel}</span></div>
	<p class="note">${texts.geofenceInfo}</p>
</div>
<div class="switch-row separator js-push"><span>${texts.notificationLabel}</span></div>
<p class="note">${texts.notificationInfo} ${texts.notificationInfoInStore} ${phoneSettings()}</p>`;
