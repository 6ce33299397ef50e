/*
 * Reads the settings that a sandbox has written by the time it has started; the database is a
 * plain object that can still be read after the stop.
 */
import { expect, test } from "vitest";
import { Sandbox } from "../sandbox";

test('27 countries have settings, and only Italy isn\'t under "eu"', async () => {
	const sandbox = await new Sandbox({ port: 0 }).start();
	await sandbox.stop();
	const { database } = sandbox;
	expect(database.read("/countrySettings/it/currency")).toBe("EUR");
	expect(database.read("/countrySettings/eu/se/currency")).toBe("SEK");
	expect(Object.keys(database.read("/countrySettings/eu") ?? {})).toHaveLength(
		26,
	);
});
