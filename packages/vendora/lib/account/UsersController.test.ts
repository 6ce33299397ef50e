import context, { type Collections } from "ambientbox";
import { override } from "classbin";
import { ViewStack } from "layerdeck";
import { PageView, State } from "paneworks";
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { Shop } from "../../../../tests/support/Shop";
import { signIn, startServices } from "../../../../tests/support/services";
import type Address from "../addresses/Address";
import UsersController from "./UsersController";

let shop: Shop;
let viewstack: ViewStack;
let state: State;
const raised = vi.fn();

beforeAll(async () => {
	shop = await Shop.open();
	for (const name of ["EditAddressPage", "UserPrivacyPage"])
		override(name, class extends PageView {});
});

afterAll(() => shop.close());

beforeEach(async () => {
	await startServices();
	context.collections = {} as Collections;
	context.pubsub.off().on("error", raised);
	raised.mockClear();
	viewstack = new ViewStack();
	state = new State({ viewstack });
});

/** Signs in one of the demo shop's customers, with her record. */
async function enter(...credentials: Parameters<typeof signIn>): Promise<void> {
	await signIn(...credentials);
	const email = context.auth.userId ?? "";
	await new Promise<void>((resolve) =>
		UsersController.fetchUser(context, email, (_error, user) => {
			context.user = user;
			resolve();
		}),
	);
}

const front = () => viewstack.getViewActive() as PageView | undefined;

test("consents that can't be read aren't offered to be changed", async () => {
	await enter();
	await vi.waitFor(() => expect(context.user?.privacy.fetched).toBe(true));
	await shop.misbehave({ path: "/privacy", status: 500 });
	UsersController.openManagePrivacyPage(state);
	await vi.waitFor(() => expect(raised).toHaveBeenCalledOnce());
	expect(front()).toBeUndefined();

	UsersController.openManagePrivacyPage(state);
	await vi.waitFor(() => expect(front()).toBeDefined());
	expect(front()?.model?.get("currentProfiling")).toHaveLength(12);
	expect(front()?.model).not.toBe(context.user?.privacy);
});

test("her record is read before a page that needs it, if it is missing", async () => {
	await signIn();
	context.auth.fetchUserCallback = (context, email, done) =>
		UsersController.fetchUser(context, email, (error, user) => {
			context.user = user;
			done(error, user);
		});
	UsersController.openManagePrivacyPage(state);
	await vi.waitFor(() => expect(front()).toBeDefined());
	expect(front()?.model?.get("currentProfiling")).toHaveLength(12);
});

test("a new address is given to whoever asked for it, if it was saved", () => {
	const done = vi.fn();
	const open = () => {
		UsersController.openNewAddressPage({ state }, done);
		const options = { ...front()?.options } as { originalModel?: Address };
		return options.originalModel;
	};
	open();
	viewstack.clearStack(0);
	const address = open();
	address?.set("id", "7");
	viewstack.clearStack(0);
	expect(done.mock.calls).toEqual([
		[null, undefined],
		[null, address],
	]);
});

test("only editors see what comes next", async () => {
	await enter();
	expect(UsersController.isEditor()).toBe(false);
	context.auth.logout();
	await enter("sara.conti@calvory.example", "Redazione4");
	expect(UsersController.isEditor()).toBe(true);
});
