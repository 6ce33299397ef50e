/*
 * Checks how LookbookView treats messages and addresses, with `handleOpenURL` replaced by a mock.
 * Each test gets a rendered view whose frame has an address on the test's own origin, and `say`
 * dispatches message events on the window as if that frame had sent them. The view changes the
 * page in animation frames, so the tests poll or wait for a frame before they check.
 */
import { State } from "paneworks";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { useApp } from "../../../../../tests/support/useApp";
import Banner from "../Banner";
import LookbookView from "./LookbookView";

const open = vi.fn();
const state = new State();
let lookbook: LookbookView;

useApp({ shop: "none", restart: true });

beforeEach(async () => {
	Object.assign(window, { handleOpenURL: open });
	open.mockClear();
	const url = `${location.origin}/empty.gif?looks`;
	const model = new Banner({ type: "lookbook", url });
	lookbook = new LookbookView({ model, state });
	document.body.append(lookbook.render().el);
	// The view sets the address while rendering, with the country code after the "#". Waiting for
	// it makes sure that the frame is in place before a message is sent.
	await vi.waitFor(() => expect(lookbook.el.src).toBe(`${url}#it`));
});

afterEach(() => lookbook.destroy());

/** Sends a message as the page in the frame does. */
function say(data: unknown, sender: Partial<MessageEventInit> = {}): void {
	const source = lookbook.el.contentWindow;
	const { origin } = location;
	// `sender` comes last, so a test can replace the source or the origin and keep the rest valid.
	const init = { data, source, origin, ...sender };
	window.dispatchEvent(new MessageEvent("message", init));
}

const isFullscreen = () =>
	document.documentElement.classList.contains("lookbook-fullscreen");

test("the page in the frame can have the whole screen, and open something", async () => {
	// This message is JSON text and the next one a plain object: the view reads both.
	say('{"fullscreen":true}');
	await expect.poll(isFullscreen).toBe(true);
	// `url` wins over `fullscreen`: the view leaves the full screen although the message asks for
	// it.
	say({ url: "calvory://cart", fullscreen: true });
	await vi.waitFor(() => expect(open).toHaveBeenCalledWith("calvory://cart"));
	expect(isFullscreen()).toBe(false);

	for (const leave of [
		() => state.trigger("deactivated"),
		() => lookbook.destroy(),
	]) {
		// The view still listens after "deactivated", so the second round can enter the full
		// screen again before `destroy` ends it.
		say({ fullscreen: true });
		await expect.poll(isFullscreen).toBe(true);
		leave();
		await expect.poll(isFullscreen).toBe(false);
	}
});

test.each<[string, unknown, Partial<MessageEventInit>]>([
	["another window", { fullscreen: true }, { source: window }],
	["another origin", { fullscreen: true }, { origin: "https://a.example" }],
	["the frame, in invalid JSON", "{fullscreen}", {}],
	["the frame, with an unknown value", { fullscreen: "yes" }, {}],
	["the frame, without a value", null, {}],
])("a message from %s changes nothing", async (_sender, data, sender) => {
	say(data, sender);
	// Lets a frame pass, or a wrongly accepted message would not show its effect yet.
	await new Promise(requestNextAnimationFrame);
	expect(isFullscreen()).toBe(false);
	expect(open).not.toHaveBeenCalled();
});

test("an address that would run in the app stays out of the frame", async () => {
	const url = "javascript:parent.document.title='broken'";
	const model = new Banner({ type: "lookbook", url });
	const view = new LookbookView({ model });
	document.body.append(view.render().el);
	// Without this wait, a missing `src` could just mean that the view hasn't rendered.
	await vi.waitFor(() => expect(view.rendered).toBe(true));
	expect(view.el.getAttribute("src")).toBeNull();
	view.destroy();
});
