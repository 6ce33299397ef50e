/*
 * Describes the rows of the account menu as data: each has a text, an icon and an `open` function
 * that gets the menu page. The `open` functions take the state and the customer's record from that
 * page, then create the next page or leave this to a controller. Where data must be loaded, the
 * page opens first and the request follows, with `uncover` handed on to run when the request is
 * done. The classes are looked up by name at the click, not when this module loads.
 */
import context from "ambientbox";
import { create, requireClass } from "classbin";
import { type AddressType, AddressTypes } from "../../addresses/addressValues";
import type { TextKey } from "../../core/country/localizations";
import { cover } from "../../core/requests/covered";
import { pageOptions } from "../pageOptions";
import { refreshUser } from "../refreshUser";
import type EditProfilePage from "./EditProfilePage";

/**
 * `beginsGroup` marks the first row of a group; rows without it belong to the group above.
 */
interface AccountRow {
	text: Extract<TextKey, `USER_PROFILE->${string}`>;
	icon: string;
	beginsGroup?: boolean;
	open(menu: EditProfilePage): void;
}

/** In the order of the menu. */
export const accountRows: Record<string, AccountRow> = {
	"change-info": {
		text: "USER_PROFILE->EDIT_PROFILE_LABEL",
		icon: "icon-user",
		open: openPersonalInfo,
	},
	"change-password": {
		text: "USER_PROFILE->CHANGE_PASSWORD_LABEL",
		icon: "icon-lock",
		// The page edits a separate model for the new password, and gets the customer's record
		// beside it as `originalModel`.
		open: (menu) => {
			const { originalModel } = menu.options;
			const model = originalModel.makeNewPassword();
			const options = { state: menu.getState(), model, originalModel };
			create("ChangePasswordPage", { ...options, ...pageOptions() }).open();
		},
	},
	"payment-options": {
		text: "USER_PROFILE->PAYMENT_OPTIONS_LABEL",
		icon: "icon-credit-card",
		// Unlike the personal data, this page gets the menu's own `model` and no new clone. The
		// refresh runs without a callback, as nothing was covered.
		open: (menu) => {
			const { model, originalModel } = menu.options;
			const options = { state: menu.getState(), model, originalModel };
			create("PaymentOptionsPage", { ...options, ...pageOptions() }).open();
			refreshUser(originalModel);
		},
	},
	"shipping-addresses": {
		text: "USER_PROFILE->SHIPPING_ADDRESSES_LABEL",
		icon: "icon-truck",
		beginsGroup: true,
		open: (menu) => openAddresses(menu, AddressTypes.AddressTypeShipping),
	},
	"billing-addresses": {
		text: "USER_PROFILE->BILLING_ADDRESSES_LABEL",
		icon: "icon-team",
		open: (menu) => openAddresses(menu, AddressTypes.AddressTypeBilling),
	},
	"orders-info": {
		text: "USER_PROFILE->ORDERS_INFO_LABEL",
		icon: "icon-cart",
		open: openOrders,
	},
	"newsletter-info": {
		text: "USER_PROFILE->NEWSLETTER_INFO_LABEL",
		icon: "icon-email",
		beginsGroup: true,
		open: (menu) =>
			requireClass("UsersController").openNewsletterInfoPage(menu.getState()),
	},
	"manage-privacy": {
		text: "USER_PROFILE->MANAGE_PRIVACY_LABEL",
		icon: "icon-eye",
		open: (menu) =>
			requireClass("UsersController").openManagePrivacyPage(menu.getState()),
	},
	"delete-account": {
		text: "USER_PROFILE->DELETE_ACCOUNT",
		icon: "icon-remove",
		open: (menu) =>
			requireClass("DeleteAccountController").openDeleteAccountPage(
				menu.getState(),
			),
	},
};

/** Shows the known data at once, and the shop's newest as soon as it comes. */
function openPersonalInfo(menu: EditProfilePage): void {
	// The page edits a clone, so that unsaved input stays out of the customer's record. The
	// refresh goes to the original.
	const { originalModel } = menu.options;
	const copy = { originalModel, model: originalModel.clone() };
	const state = menu.getState();
	const uncover = cover();
	create("PersonalInfoPage", { state, ...copy, ...pageOptions() }).open();
	refreshUser(originalModel, uncover);
}

/** Opens the shared address book, so that the checkout sees every change. */
function openAddresses(menu: EditProfilePage, type: AddressType): void {
	const { originalModel, ...options } = menu.options;
	const { addresses } = originalModel;
	// Addresses that were fetched before can be shown while the new request runs, so the argument
	// is true only for the first fetch.
	const uncover = cover(!addresses.fetched);
	create("AddressesPage", {
		state: menu.getState(),
		type,
		collection: addresses,
		itemHeight: options[`${type}AddressListItemHeight`],
		canSelectItems: false,
		canEditItems: true,
		canRemoveItems: true,
		swipeBack: context.device.isSmartphone(),
	}).open();
	// A failed request must uncover the page, too, or it would stay covered.
	const handlers = { success: uncover, error: uncover };
	// The type becomes part of the request's name, just as it selects the row height above, so
	// both addresses rows share this function and one collection.
	addresses.fetch({ network: `user:${type}`, ...handlers });
}

function openOrders(menu: EditProfilePage): void {
	const { originalModel, ordersListItemHeight: itemHeight } = menu.options;
	const { orders: collection } = originalModel;
	const state = menu.getState();
	const uncover = cover();
	create("OrdersPage", {
		state,
		collection,
		itemHeight,
		...pageOptions(),
	}).open();
	// The page already holds this collection when the controller starts to fetch the orders.
	requireClass("OrdersController").fetchOrders(uncover);
}
