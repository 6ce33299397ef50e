/*
 * Counts the requests that reach the test shop, to show when the route step fetches the contact
 * reasons and when it leaves them alone.
 */
import context from "ambientbox";
import { expect, test, vi } from "vitest";
import { useApp } from "../../../../tests/support/useApp";
import ContactUsController from "./ContactUsController";

const shop = useApp();

test("the contact reasons are fetched until there are some", async () => {
	const visit = async () => {
		ContactUsController.fetchReasonsMiddleware(context, () => {});
		// The second call comes while the first request is still running, and must not send
		// another.
		ContactUsController.fetchReasonsMiddleware(context, () => {});
		const { contactUsReasons } = context.collections;
		await vi.waitFor(() => expect(contactUsReasons?.fetching).toBe(false));
		return contactUsReasons?.length;
	};
	await shop.misbehave({ path: "/contactreasons", status: 500 });
	// The first visit meets the error and gets 0 reasons, the second fetches 10, and the third
	// finds them there. That makes 2 requests for 3 visits.
	expect([await visit(), await visit(), await visit()]).toEqual([0, 10, 10]);
	expect(await countRequests()).toBe(2);

	ContactUsController.fetchReasonsMiddleware(context, { force: true });
	await vi.waitFor(async () => expect(await countRequests()).toBe(3));
});

async function countRequests(): Promise<number> {
	const calls = await shop.calls();
	return calls.filter(({ path }) => path.endsWith("/contactreasons")).length;
}
