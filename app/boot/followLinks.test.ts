import context from "ambientbox";
import { Device } from "gadgetinfo";
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { fillConfiguration } from "../configuration";
import { followLinks } from "./followLinks";

const openRoute = vi.fn();
const open = vi.fn();
const box = document.createElement("div");

beforeAll(() => {
	fillConfiguration();
	const device = new Device({ userAgent: "Android 14", maxTouchPoints: 5 });
	Object.assign(context, { device, page: { openUrl: openRoute } });
	window.plugins = { inAppBrowser: { open } };
	document.body.append(box);
	followLinks(context, () => {});
});

beforeEach(() => vi.clearAllMocks());

afterEach(() => {
	box.onclick = null;
});

function tapLink(address: string): Event {
	box.innerHTML = `<p>Read <a target="_blank"><b>this</b></a></p>`;
	box.querySelector("a")?.setAttribute("href", address);
	const tap = new MouseEvent("click", { bubbles: true, cancelable: true });
	box.querySelector("b")?.dispatchEvent(tap);
	return tap;
}

test.each([
	["path:{/site/it/it/shop/pages/coats}", "pages/coats", undefined],
	["/cart", "cart", undefined],
	["#sizes", undefined, undefined],
	["https://evil.example/", undefined, "https://evil.example/"],
])("a link to %s leads to %s or outside to %s", (address, route, site) => {
	expect(tapLink(address).defaultPrevented).toBe(true);
	expect(openRoute.mock.lastCall?.[0]).toBe(route);
	expect(open.mock.lastCall?.[0]).toBe(site);
});

test("a double tap opens a link once", () => {
	tapLink("/wishlist");
	tapLink("/wishlist");
	expect(openRoute).toHaveBeenCalledOnce();
});

test("a link that its view handles isn't opened a second time", () => {
	box.onclick = (event) => event.preventDefault();
	tapLink("/cart");
	expect(openRoute).not.toHaveBeenCalled();
});
