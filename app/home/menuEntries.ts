import type { State } from "paneworks";
import { utils } from "vendora";
import { findStep } from "../boot/findStep";
import { l } from "../localizations";

export interface MenuEntry {
	code: number;
	text: Parameters<typeof l>[0];
	icon: string;
	/** Decides which customers see the entry, and how it looks. */
	className?: string;
	/** A line separates the groups. */
	group: number;
	/** For Italy alone: other countries have no loyalty card and no promotions. */
	isItalian?: boolean;
	/** The controller, its step and the page that this opens. */
	opens: [controller: string, step: string, page: string];
	/** The arguments of the step: the state and no options, unless the entry says otherwise. */
	getArguments?: (state?: State) => unknown[];
}

export const SIGN_IN = 1;
export const LOGOUT = 9;

/** In the order of the menu. */
const entries: readonly MenuEntry[] = [
	{
		code: SIGN_IN,
		text: "MENU->LOGIN",
		icon: "icon-user",
		className: "anonymous",
		group: 1,
		opens: ["UsersController", "openLoginModal", "SignInModal"],
	},
	{
		code: 8,
		text: "MENU->MY_ACCOUNT",
		icon: "icon-user",
		className: "logged",
		group: 1,
		opens: ["UsersController", "openProfilePage", "EditProfilePage"],
	},
	{
		code: 2,
		text: "MENU->FIDELITY_CARD",
		icon: "icon-fidelity-card",
		className: "fidelity",
		group: 1,
		isItalian: true,
		opens: [
			"FidelityCardController",
			"openFidelityMenuPage",
			"FidelityCardMenuPage",
		],
	},
	{
		code: 12,
		text: "MENU->PROMOTIONS",
		icon: "icon-promo",
		group: 1,
		isItalian: true,
		opens: ["BannersController", "openBannersPage", "BannersPage"],
		getArguments: (state) => [
			{ state, path: "/promotion", title: l("MENU->PROMOTIONS") },
		],
	},
	{
		code: 3,
		text: "MENU->GIFT_CARD",
		icon: "icon-gift-card",
		group: 1,
		isItalian: true,
		opens: ["GiftCardController", "openGiftCardPage", "GiftCardPage"],
	},
	{
		code: 4,
		text: "MENU->FIND_STORE",
		icon: "icon-map",
		group: 2,
		opens: ["StoresController", "openStoreLocatorPage", "StoreLocatorPage"],
	},
	{
		code: 5,
		text: "MENU->HELP",
		icon: "icon-help-faq",
		group: 2,
		opens: ["BannersController", "openBannersPage", "BannersPage"],
		getArguments: (state) => [
			{ state, path: "/info/customer-care", title: l("MENU->HELP") },
		],
	},
	{
		code: 10,
		text: "MENU->CONTACTUS",
		icon: "icon-contact-icon",
		group: 2,
		opens: ["ContactUsController", "openContactUsPage", "ContactUsPage"],
	},
	{
		code: 6,
		text: "MENU->SETTINGS",
		icon: "icon-settings",
		group: 3,
		opens: ["SettingsController", "openSettingsPage", "SettingsPage"],
		getArguments: (state) => [state, getSettingsOptions()],
	},
	{
		code: 7,
		text: "MENU->COMPANY_AND_LEGAL_AREA",
		icon: "icon-team",
		group: 3,
		opens: [
			"CompanyAndLegalAreaController",
			"openCompanyAndLegalAreaMenuPage",
			"CompanyAndLegalAreaMenuPage",
		],
	},
];

/** Leaves out what the customer's country doesn't have. */
export function getMenuEntries(): MenuEntry[] {
	const isItaly = utils.currentCountryIsItaly();
	return entries.filter(
		({ isItalian, opens }) => (isItaly || !isItalian) && findStep(...opens),
	);
}

/** The switches of the settings page, and its texts about messages. */
function getSettingsOptions() {
	return {
		fingerprint: false,
		pushNotification: true,
		geolocation: true,
		geofence: true,
		language: true,
		notificationInfo: l("SETTINGS->NOTIFICATION_INFO"),
		notificationInfoInStore: utils.currentCountryIsItaly()
			? l("SETTINGS->NOTIFICATION_INFO_IN_STORE")
			: "",
	};
}
