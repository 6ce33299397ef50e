import factory from "classbin";

/** Whether all of them are registered by now. */
export function areThere(...names: string[]): boolean {
	return names.every((name) => factory.registeredTypes[name] !== undefined);
}

/** Whether a way leads on from the cart. A guest is asked on it whether she will sign in. */
export function canCheckOut(): boolean {
	return areThere("CheckoutController", "CheckoutModal", "SignInModal");
}
