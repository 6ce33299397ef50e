/*
 * Tests which pages UsersController opens, with which model, and what it hands back to its caller.
 * Each test starts with a newly opened screen and a cleared spy on the bus's error event, and
 * signs in a customer if it needs one.
 */
import context from "ambientbox";
import { override } from "classbin";
import { PageView, type State } from "paneworks";
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { openScreen, signIn } from "../../../../tests/support/services";
import { useApp } from "../../../../tests/support/useApp";
import type Address from "../addresses/Address";
import UsersController from "./UsersController";

const shop = useApp({ restart: true });
let state: State;
const raised = vi.fn();

beforeAll(() => {
	// Empty pages take the place of the real ones under the same names, so only the opening and
	// the model are tested.
	for (const name of ["EditAddressPage", "UserPrivacyPage"])
		override(name, class extends PageView {});
});

beforeEach(() => {
	context.pubsub.on("error", raised);
	raised.mockClear();
	state = openScreen();
});

const front = () => context.viewstack.getViewActive() as PageView | undefined;

test("the page with the consents opens only when they could be read", async () => {
	await signIn();
	// The read that follows the sign-in has to be over, or the failure set up next could hit it
	// instead of the page's own read.
	await vi.waitFor(() => expect(context.user?.privacy.fetched).toBe(true));
	await shop.misbehave({ path: "/privacy", status: 500 });
	UsersController.openManagePrivacyPage(state);
	// The missing page proves something only after the error was raised. Before that, the read
	// might still be under way.
	await vi.waitFor(() => expect(raised).toHaveBeenCalledOnce());
	expect(front()).toBeUndefined();

	// The shop isn't told to behave in between: this attempt relies on the failure being used up
	// by the first.
	UsersController.openManagePrivacyPage(state);
	await vi.waitFor(() => expect(front()).toBeDefined());
	expect(front()?.model?.get("currentProfiling")).toHaveLength(12);
	// The page works on a record of its own, so edits there don't change the customer's record
	// directly.
	expect(front()?.model).not.toBe(context.user?.privacy);
});

test("a missing record is read before a page that needs it opens", async () => {
	await signIn();
	context.auth.fetchUserCallback = (context, email, done) =>
		UsersController.fetchUser(context, email, (error, user) => {
			// Set before done is called, so that whatever continues there finds the record in the
			// context.
			context.user = user;
			done(error, user);
		});
	UsersController.openManagePrivacyPage(state);
	await vi.waitFor(() => expect(front()).toBeDefined());
	expect(front()?.model?.get("currentProfiling")).toHaveLength(12);
});

test("the caller gets a new address only if it was saved", () => {
	const done = vi.fn();
	const open = () => {
		UsersController.openNewAddressPage({ state }, done);
		const options = { ...front()?.options } as { originalModel?: Address };
		return options.originalModel;
	};
	open();
	context.viewstack.clearStack(0);
	const address = open();
	// The id marks the address as saved. The first one never got an id, so its caller receives
	// undefined, without an error.
	address?.set("id", "7");
	context.viewstack.clearStack(0);
	expect(done.mock.calls).toEqual([
		[null, undefined],
		[null, address],
	]);
});

test("only customers with the right role are editors", async () => {
	await signIn();
	expect(UsersController.isEditor()).toBe(false);
	context.auth.logout();
	await signIn("sara.conti@calvory.example", "Redazione4");
	// The answer must follow the customer who is signed in now, not the one before.
	expect(UsersController.isEditor()).toBe(true);
});
