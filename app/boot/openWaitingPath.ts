import type { Middleware } from "routeworks";
import { utils } from "vendora";

/** Opens the link that waits in place of the route that was asked for. */
export const openWaitingPath: Middleware = ({ cache, page }, next) => {
	const path = cache.get<string>(utils.WAITING_PATH);
	if (path) {
		cache.remove(utils.WAITING_PATH);
		setTimeout(() => page.navigate(path, { trigger: true }));
		return;
	}
	cache.set("initialized", true);
	next();
};
