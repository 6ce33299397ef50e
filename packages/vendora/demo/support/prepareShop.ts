import context from "ambientbox";
import { Emitter } from "modelbase";
import { Settings } from "prefkeep";
import { utils } from "vendora";
import { load } from "../../localizations";

/** Puts in place what the shop's views find in a running app, and speaks English. */
export default async function prepareShop(): Promise<void> {
	context.settings ??= new Settings();
	context.pubsub ??= new Emitter();
	context.collections ??= {};
	// Nobody is signed in.
	if (!context.auth)
		Object.assign(context, { auth: { isLoggedIn: () => false } });
	context.uikit = { ...context.uikit, ImageView: { empty: "/empty.gif" } };
	await load("en");
	utils.setLanguage("en");
}
