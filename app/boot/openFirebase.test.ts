import context from "ambientbox";
import { FirebaseModel } from "tidewire";
import { expect, test, vi } from "vitest";
import { useShop } from "../../tests/support/Shop";
import { getClientSettings, openFirebase } from "./openFirebase";

useShop();

test("the start goes on at once, and a record gets the client when it has loaded", async () => {
	const settings = new FirebaseModel();
	settings.url = () => "/countrySettings/it";
	const next = vi.fn(() => {
		expect(context.firebase).toBeUndefined();
		settings.fetch();
	});
	openFirebase(context, next);
	expect(next).toHaveBeenCalledOnce();
	await vi.waitFor(() => expect(settings.get("currency")).toBe("EUR"));
	expect(context.firebase).toBe(settings.firebase);
	settings.releaseFirebase();
});

test.each([
	[undefined, "https://calvory-app-sandbox-shop.firebaseio.com"],
	["https://eu.shop.example", "https://eu.shop.example"],
	["http://10.0.0.1:80/", "ws://10.0.0.1?ns=calvory-app-sandbox-shop"],
])("the database of a deployment at %s is at %s", (address, databaseURL) => {
	env.FIREBASE_DATABASE_URL = address;
	expect(getClientSettings()).toMatchObject({ databaseURL });
});
