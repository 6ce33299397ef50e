/*
 * Checks, as a guest of a sandbox that is started once for the file, which fields of a stock
 * notification request are reported as faulty.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { Visitor } from "../../tests/support/Visitor";
import { products } from "../catalogue/products";
import { Sandbox } from "../sandbox";

let sandbox: Sandbox;
let guest: Visitor;

beforeAll(async () => {
	sandbox = await new Sandbox({ port: 0, delayMs: 0 }).start();
	guest = new Visitor(sandbox);
});

afterAll(() => sandbox.stop());

test("a request for news about a size needs a valid email address and an existing size", async () => {
	const sku = products[0]?.sizes[0]?.sku;
	const ask = async (body: object) => {
		const answer = await guest.askBase("POST /stocknotifications", body);
		return answer.body.errors?.map(
			({ subject }: { subject: string }) => subject,
		);
	};
	// An accepted request has no `errors`, so `ask` gives undefined.
	expect(await ask({ email: "ada@calvory.example", sku })).toBeUndefined();
	// Both faults have to come in one answer, the email address first, because `toEqual` compares
	// the order too.
	expect(await ask({ email: "ada@calvory", sku: "1" })).toEqual([
		"email",
		"sku",
	]);
});
