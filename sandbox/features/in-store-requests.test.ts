/*
 * Plays a guest and the staff of a store against one running sandbox. The guest takes a number,
 * asks for a size and reads the request back, while `work` changes its state through the sandbox's
 * own controls.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { Visitor } from "../../tests/support/Visitor";
import { Sandbox } from "../sandbox";

const DRESS = "62213030000414";

let sandbox: Sandbox;
let guest: Visitor;

beforeAll(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	guest = new Visitor(sandbox);
});

afterAll(() => sandbox.stop());

async function work(state: string, sku?: string): Promise<number> {
	const response = await fetch(
		`${sandbox.address}/_sandbox/requests/${state}`,
		{
			method: "POST",
			body: JSON.stringify({ sku }),
		},
	);
	return response.status;
}

test("a customer sees what the staff did about a request for a size", async () => {
	const { pickingId } = (await guest.askStore("POST /picking/id")).body;
	const next = await guest.askStore("POST /picking/id");
	// Each call gives a new number. The second one stays without requests until the end.
	expect(next.body.pickingId).not.toBe(pickingId);
	const list = `/picking/${pickingId}`;
	const ask = async (sku: string) => {
		const body = { request_id: 1, items: [{ sku }] };
		const { status } = await guest.askStore(`POST ${list}`, body);
		return status;
	};
	expect(await ask("unknown")).toBe(400);
	expect(await ask(DRESS)).toBe(200);
	const read = async () => (await guest.askStore(`GET ${list}`)).body.items;
	// The id was sent as the number 1 and comes back as text.
	const item = { sku: DRESS, request_id: "1" };
	expect(await read()).toEqual([
		{ ...item, request_status: "OPEN", status: 1 },
	]);
	// "lost" is no known state.
	expect(await work("lost")).toBe(404);
	expect(await work("ready", DRESS)).toBe(200);
	expect(await read()).toMatchObject([
		{ request_status: "DONE_OK", status: 6 },
	]);
	const others = await guest.askStore(`GET /picking/${next.body.pickingId}`);
	// For a number without requests, the answer has no `items` at all.
	expect(others.body.items).toBeUndefined();
});
