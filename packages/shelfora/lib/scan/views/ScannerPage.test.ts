/*
 * Plays store visits with a simulated camera, to check how scanning copes with a refused camera
 * and with failed readings.
 */
import context from "ambientbox";
import { ModalView } from "paneworks";
import { beforeEach, expect, test } from "vitest";
import { AndroidCamera } from "../../../../../tests/support/Camera";
import { StoreVisit, useStores } from "../../../../../tests/support/StoreVisit";

const DRESS = "62213030000414";

const shop = useStores();
let visit: StoreVisit;

beforeEach(async () => {
	visit = await StoreVisit.begin(shop);
});

test("a customer who refuses the camera in a store is asked once", async () => {
	const camera = new AndroidCamera();
	camera.isAllowed = false;
	window.plugins = { cameraScanner: camera };
	visit.enter("1001");
	await visit.pass(15_000);
	expect(camera.questions).toBe(1);
});

test("after a failed reading the camera goes on, and the customer gets one message", async () => {
	visit.enter("1001");
	await visit.pass(1000);
	// The page reads again 2 seconds after a failure, so with pauses of 3 seconds each failure
	// meets a new reading.
	for (let failures = 0; failures < 3; failures++) {
		visit.camera.fail("BROKEN");
		await visit.pass(3000);
	}
	expect(visit.errors.map(String)).toEqual([
		"Error: An error occurred while reading the barcode",
	]);
	// The code has 14 digits, a length that the page accepts. It opens after half a second, within
	// the second that passes.
	visit.camera.read(DRESS);
	await visit.pass(1000);
	const sheet = context.viewstack.getFirstInstanceFromClassType(ModalView);
	expect(sheet).toBeDefined();
});
