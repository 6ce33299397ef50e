/*
 * Opens the wallet's page in a browser window, waits until the customer approves, and places the
 * order with the nonce from that approval. The amount is worked out before the first wait, and the
 * same value is checked and put into the page's script.
 */
import { l } from "../../core/country/localizations";
import { windowFixer } from "../../core/device/windowFixer";
import { covered } from "../../core/requests/covered";
import type PlaceOrder from "../PlaceOrder";
import { checkCart } from "./checkCart";
import { WALLET } from "./methods";
import { cartOf, type Payment } from "./Payment";
import { PaymentError } from "./PaymentError";
import { place } from "./place";
import { amountDue } from "./priceOf";
import { reportStep } from "./reportStep";
import { getPaymentOptions } from "./windows/browserOptions";
import { followWindow } from "./windows/followWindow";
import { toAppPage } from "./windows/places";
import { toWalletScript } from "./windows/toWalletScript";
import { nonceOf, readerOf, walletCourse } from "./windows/walletCourse";

/** Asks the customer to approve the payment in the wallet, and then places the order. */
export function payByWallet(payment: Payment): Promise<PlaceOrder> {
	const cart = cartOf(payment);
	const amount = amountDue(cart);
	return covered(async () => {
		reportStep({ step: 4, paymentMethodCode: WALLET.code });
		// Written this way round, the test refuses NaN as well as 0; `amount <= 0` would let NaN
		// pass.
		if (!(amount > 0)) throw new PaymentError(l("CHECKOUT->BRAINTREE_ERROR"));
		await checkCart(payment);
		// The approval is awaited while the argument is built, so place isn't called when
		// askForApproval throws.
		return place(payment, {
			paymentMethodCode: WALLET.code,
			paymentId: "paypal",
			authorizationId: await askForApproval(toWalletScript(cart, amount)),
		});
	}, payment.loadingScreen);
}

async function askForApproval(code: string): Promise<string | undefined> {
	const file = env.BRAINTREE_EXTERNAL_FILE;
	const own = toAppPage(file);
	const page = windowFixer.open(file, "_blank", getPaymentOptions());
	if (!page) throw new PaymentError(l("CHECKOUT->BRAINTREE_ERROR"));
	const { state, event } = await followWindow(page, {
		course: walletCourse,
		begin: "open",
		read: readerOf(own),
		acts: { run: () => page.executeScript?.({ code }) },
	});
	// Only "approved" yields a nonce. "failed" gets the wallet's error text, and the remaining
	// states are told as a window that was left.
	if (state === "approved") return nonceOf(event.data);
	throw new PaymentError(
		state === "failed"
			? l("CHECKOUT->BRAINTREE_ERROR")
			: l("CHECKOUT->IN_APP_BROWSER_EXIT_PAYMENT"),
	);
}
