import context from "ambientbox";
import { utils } from "vendora";
import { afterEach, expect, test, vi } from "vitest";
import { openScreen } from "../../tests/support/services";
import { useApp } from "../../tests/support/useApp";
import RetryPage from "../loading/RetryPage";
import { waitForPages, waitForRoutePages } from "./pages";

const loadViews = vi.hoisted(() => vi.fn());

vi.mock("vendora", async (importOriginal) => ({
	...(await importOriginal<typeof import("vendora")>()),
	loadViews,
}));

useApp({ shop: "none", restart: true });

afterEach(() => {
	context.waitForPages = undefined;
});

test("a customer who leaves the page for another try isn't asked to sign in any more", async () => {
	openScreen();
	context.waitForPages = waitForPages;
	loadViews.mockRejectedValue(new Error("The connection is broken"));
	const getPage = () => context.viewstack.getViewActive();
	const done = vi.fn();
	utils.openSignIn(done);
	await vi.waitFor(() => expect(getPage()).toBeInstanceOf(RetryPage));

	const first = getPage() as RetryPage;
	first.trigger("retry");
	await vi.waitFor(() => expect(getPage()).not.toBe(first));
	await vi.waitFor(() => expect(getPage()).toBeInstanceOf(RetryPage));
	expect(done).not.toHaveBeenCalled();
	context.viewstack.popView(getPage());
	expect(done).toHaveBeenCalledExactlyOnceWith(false, false, false);
});

test("of two links that wait for the pages, only the later one is opened", async () => {
	openScreen();
	loadViews.mockResolvedValue(undefined);
	const opened = vi.fn();
	const follow = (code: string) => {
		context.params = [code];
		waitForRoutePages(context, () => opened(context.params[0]));
	};
	follow("1");
	follow("2");
	await vi.waitFor(() => expect(opened).toHaveBeenCalled());
	expect(opened.mock.calls).toEqual([["2"]]);
});
