/*
 * Lets the shop answer `utils.ajax` in broken ways, and checks that the callback gets one error
 * with a status and a suitable text, and no answer.
 */
import { utils } from "vendora";
import { expect, test, vi } from "vitest";
import { useApp } from "../../../../../tests/support/useApp";

const LOST =
	"We detected an issue with the connection. Please try again later.";

const shop = useApp();

// The last two columns are the expected status and message. With the status 200 a request still
// fails if its body isn't JSON. The shop's own record is passed on as it is, so it has no message
// here.
test.each([
	["a record", { status: 422, body: { errors: [] } }, 422, undefined],
	["a text", { status: 500, body: "Out of memory" }, 500, LOST],
	["a gateway's page", { status: 502, body: "<html>nginx" }, 502, LOST],
	[
		"a gateway's text",
		{ status: 503, body: "upstream connect error" },
		503,
		LOST,
	],
	["a hotel's page", { body: "<html>Wi-Fi" }, 200, LOST],
	["half a record", { body: '{"a":' }, 200, LOST],
	["nothing", { drop: true }, 0, "Internet disconnected"],
])(
	"%s as the answer: the caller gets one error",
	async (_, mishap, status, message) => {
		await shop.misbehave(mishap);
		const done = vi.fn();
		utils.ajax(`${env.API_URL}/anything`, done);
		await vi.waitFor(() => expect(done).toHaveBeenCalledOnce());
		const [error, answer] = done.mock.calls[0] ?? [];
		expect(error).toMatchObject({ status });
		expect(error.message).toBe(message);
		expect(answer).toBeUndefined();
	},
);
