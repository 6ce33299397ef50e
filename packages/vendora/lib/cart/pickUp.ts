import context from "ambientbox";

/** The store where a guest collects the order, and the contact. Only the device's settings have them. */
export const STORE_ADDRESS = "cart:storeAddress";
export const CONTACT_ADDRESS = "cart:contactAddress";

export function forgetPickUp(): void {
	context.settings.remove(STORE_ADDRESS);
	context.settings.remove(CONTACT_ADDRESS);
}
