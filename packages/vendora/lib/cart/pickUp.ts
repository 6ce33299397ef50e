import context from "ambientbox";

/** The store where a guest fetches her order, and who will come. Only the device knows. */
export const STORE_ADDRESS = "cart:storeAddress";
export const CONTACT_ADDRESS = "cart:contactAddress";

export function forgetPickUp(): void {
	context.settings.remove(STORE_ADDRESS);
	context.settings.remove(CONTACT_ADDRESS);
}
