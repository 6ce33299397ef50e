import context from "ambientbox";
import { Page } from "routeworks";
import { Cache } from "stashbox";
import { utils } from "vendora";
import { afterEach, expect, test, vi } from "vitest";
import { openWaitingPath } from "./openWaitingPath";

afterEach(() => history.replaceState(null, "", "#"));

test("a link that waits is opened in place of the first route", async () => {
	const opened: string[] = [];
	const page = new Page();
	for (const path of ["home", "cart"])
		page.url(path, [openWaitingPath], () => {
			opened.push(`${path}, ${context.cache.get("initialized")}`);
		});
	context.cache = new Cache();
	context.cache.set(utils.WAITING_PATH, "cart");
	page.navigate("home", { trigger: true });
	expect(context.cache.get("initialized")).toBeUndefined();
	await vi.waitFor(() => expect(opened).toEqual(["cart, true"]));
	page.navigate("home", { trigger: true });
	expect(opened).toEqual(["cart, true", "home, true"]);
});
