/*
 * Checks that views with a customer's data leave the view stack in time: all of them at a
 * sign-out, and those with a draft only when another customer signs in after a lost session. Each
 * test stacks the pages on a GiftCardPage, which has to remain, and compares the class names left
 * in the stack. The customer signs in before any view is created, because closeWithCustomer notes
 * the owner of a draft at the moment it is called.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { PageView, State } from "paneworks";
import type { User } from "vendora";
import { beforeAll, beforeEach, expect, test } from "vitest";
import { openScreen, signIn } from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";

useApp({ views: true, country: {} });

let state: State;
let user: User;

beforeAll(() => {
	// closeWithCustomer listens to the pubsub and not to auth, so without this relay no view would
	// hear of a sign-in or sign-out.
	for (const event of ["login", "logout"])
		context.auth.on(event, () => context.pubsub.trigger(`auth:${event}`));
	context.cart = create("Cart");
});

beforeEach(async () => {
	state = openScreen();
	context.state = state;
	user = await signIn();
});

/**
 * Goes from the bottom of the stack to the top, so an expected list must keep the order of
 * createPages.
 */
const openViews = () =>
	context.viewstack._stack.map(({ view }) => view.constructor.name);

/** All private pages, except those in dialogs. */
function createPages(): PageView[] {
	// Forms get a copy to edit and the original beside it. ChangePasswordPage puts another model
	// in place of the copy.
	const both = { state, model: user.clone(), originalModel: user };
	const goods = { state, model: create("OrderReturn", { orderCode: "1" }) };
	const address = create("Address", {}, { type: "shipping" });
	const privacy = { model: user.privacy.clone(), originalModel: user.privacy };
	const type = "shipping";
	return [
		create("EditProfilePage", both),
		create("PersonalInfoPage", both),
		create("ChangePasswordPage", { ...both, model: user.makeNewPassword() }),
		create("NewsletterPage", both),
		create("UserPrivacyPage", { state, ...privacy }),
		create("PaymentOptionsPage", both),
		create("PayPalOptionsPage", both),
		create("AddressesPage", { state, type, collection: user.addresses }),
		create("EditAddressPage", {
			state,
			type,
			model: address.clone(),
			originalModel: address,
		}),
		create("CreditCardsPage", { state, collection: create("CreditCards") }),
		create("NewCreditCardPage", { state }),
		create("OrdersPage", { state, collection: user.orders }),
		create("OrderDetailPage", { state, model: create("Order") }),
		create("OrderReturnPage", goods),
		create("OrderReturnSummaryPage", goods),
		create("OrderReturnEditAddressPage", goods),
		create("OrderReturnThankYouPage", { state }),
		create("DeleteAccountPage", { state }),
		create("ContactUsPage", { state }),
		create("GiftCardCheckPage", { state, model: create("GiftCard") }),
		create("GiftCardBuyPage", { state, model: create("GiftCard") }),
		create("ProductPage", { state, model: create("Product", { code: "1" }) }),
		create("ProductsPage", { state, collection: create("SearchProducts") }),
		create("StoreLocatorPage", {
			state,
			collection: create("Stores"),
			filteredCollection: create("Stores"),
		}),
	];
}

/** Opens all private dialogs. */
function openDialogs(): void {
	requireClass("CheckoutModal").showModal({ state, model: context.cart });
	requireClass("CreditCardModal").showModal({ state });
	requireClass("GiftCardModal").showModal({ state });
	requireClass("DataTreatmentModal").showModal({ state });
	requireClass("OrderClaimModal").showModal();
	requireClass("OrderReturnMotivationModal").showModal();
	requireClass("CreateFidelityModal").showModal({ model: user.fidelityCard });
	const notice = { product: create("Product"), sku: "1" };
	requireClass("ProductStockNotificationModal").showModal(notice, () => {});
}

test("no private page or dialog stays open after the sign-out", async () => {
	context.viewstack.pushView(create("GiftCardPage", { state }));
	for (const page of createPages()) context.viewstack.pushView(page);
	openDialogs();
	// One GiftCardPage, 24 pages and 8 dialogs make 33. This proves that everything was open
	// before the sign-out, and the number has to grow with the lists above.
	expect(openViews()).toHaveLength(33);
	context.auth.logout();
	expect(openViews()).toEqual(["GiftCardPage"]);
});

test("only drafts stay open after a lost session, and close when another customer signs in", async () => {
	context.viewstack.pushView(create("GiftCardPage", { state }));
	for (const page of createPages()) context.viewstack.pushView(page);
	const drafts = [
		"GiftCardPage",
		"PersonalInfoPage",
		"EditAddressPage",
		"ContactUsPage",
		"GiftCardBuyPage",
		"ProductPage",
		"ProductsPage",
		"StoreLocatorPage",
	];
	// Unlike logout, this leaves isSessionLost set, so views that keep a draft skip their closing
	// while the other private pages go.
	context.auth.endSession();
	expect(openViews()).toEqual(drafts);
	// Other capitals don't make another customer, since readCustomer compares in lower case.
	await signIn("Giulia.Ferri@calvory.example", "Girasole7");
	expect(openViews()).toEqual(drafts);
	context.auth.endSession();
	// Now the noted owner and the new customer differ, which closes the drafts.
	await signIn("marta.rinaldi@calvory.example", "Benvenuta1");
	expect(openViews()).toEqual(["GiftCardPage"]);
});
