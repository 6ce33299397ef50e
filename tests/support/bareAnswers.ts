import type { Mishap } from "../../sandbox/http/mishaps";

/** Ordinary answers to a change that don't contain the changed record. The shop has made the change. */
export const bareAnswers: Record<string, Mishap> = Object.fromEntries(
	Object.entries({
		"an empty record": { body: {} },
		"a status alone": { body: { status: "OK" } },
		"a message alone": { body: { message: "Saved" } },
		"a plain text": { body: "Saved" },
		null: { body: "null" },
		"no body": { body: "" },
		"no body and status 201": { status: 201, body: "" },
		"status 204": { status: 204, body: "" },
	}).map(([name, answer]) => [name, { answer }]),
);
