/*
 * Checks that the switch marks the page and that the Firebase settings then follow the test
 * project.
 */
import { expect, test } from "vitest";
import { fillConfiguration } from "../configuration";
import { getClientSettings } from "./openFirebase";
import { switchToTestEnvironment } from "./testEnvironment";

test("in the test environment no live address stays in use", () => {
	fillConfiguration();
	// The database has a live address but no test one, so the switch must leave the live one
	// undefined.
	Object.assign(env, {
		FIREBASE_DATABASE_URL: "https://live.example",
		FIREBASE_DATABASE_URL_UAT: undefined,
		FIREBASE_PROJECT_ID_UAT: "shop-test",
		FIREBASE_DATABASE_UAT: "shop-test",
	});
	switchToTestEnvironment();
	expect(document.documentElement).toHaveClass("uat-active");
	expect(getClientSettings()).toMatchObject({
		authDomain: "shop-test.firebaseapp.com",
		databaseURL: "https://shop-test.firebaseio.com",
	});
});
