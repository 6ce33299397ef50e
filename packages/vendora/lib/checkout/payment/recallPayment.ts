import context from "ambientbox";
import { create } from "classbin";
import { getUserId } from "../../core/signIn/user";
import { isOrdered } from "./isOrdered";
import { sayThatOrderIsTaken } from "./tellOfOrder";
import { findUnclear, forgetUnclear } from "./unclear";

/** Tells of an order that was made while the app was killed. What was in it, only the shop knows. */
export async function recallPayment(): Promise<void> {
	const code = findUnclear();
	if (!code) return;
	const name = context.auth.isLoggedIn() ? "code" : "guid";
	const cart = create("Cart", { [name]: code });
	cart.owner = getUserId();
	if (!(await isOrdered(cart, false))) return;
	forgetUnclear();
	sayThatOrderIsTaken();
}
