import type { Middleware } from "routeworks";
import { utils } from "vendora";

/** If a link came before the app could open it, opens that link in place of the current route. */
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
