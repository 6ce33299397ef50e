import context from "ambientbox";
import factory from "classbin";
import { utils } from "vendora";
import { beforeAll, expect, test, vi } from "vitest";
import { load } from "../../../localizations";

const logout = vi.fn();
const confirm = vi.fn();

beforeAll(async () => {
	await load("it");
	Object.assign(context, {
		auth: { logout },
		dialogs: { confirm },
		settings: { get: () => "it" },
	});
});

test.each([
	[1, false],
	[2, true],
])("button %i of the question signs out: %s", (button, isConfirmed) => {
	logout.mockClear();
	confirm.mockImplementation((_request, answer) => answer(button));
	const done = vi.fn();
	utils.logout(done);
	expect(done).toHaveBeenCalledExactlyOnceWith(isConfirmed);
	expect(logout).toHaveBeenCalledTimes(isConfirmed ? 1 : 0);
	expect(confirm.mock.lastCall?.[0]).toMatchObject({
		buttonLabels: ["Annulla", "Esci"],
	});
});

test("the sign-in opens with and without options", () => {
	const requestSignIn = vi.fn((_options, done) => done(false, false, true));
	factory.override("SignInModal", { requestSignIn });
	const done = vi.fn();
	utils.openSignIn(done);
	utils.openSignIn({ guestSignIn: true }, done);
	expect(requestSignIn.mock.calls.map(([options]) => options)).toEqual([
		{},
		{ guestSignIn: true },
	]);
	expect(done.mock.calls).toEqual(Array(2).fill([false, false, true]));
});
