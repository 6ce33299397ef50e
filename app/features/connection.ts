import type { Middleware } from "routeworks";
import { AuthController } from "vendora";
import type { Feature } from "../Feature";

/** The path of a link that came before the app could open it. */
const WAITING_PATH = "forceRedirect";

/**
 * A link that waits goes into the location, so that it opens after the customer has
 * tried again with a connection.
 */
const keepWaitingPath: Middleware = ({ cache, page }, next) => {
	const path = cache.get<string>(WAITING_PATH);
	if (path) page.navigate(path, { replace: true });
	next();
};

/** Opens the link that waits in place of the route that was asked for. */
const openWaitingPath: Middleware = ({ cache, page }, next) => {
	const path = cache.get<string>(WAITING_PATH);
	if (path) {
		cache.remove(WAITING_PATH);
		setTimeout(() => page.navigate(path, { trigger: true }));
		return;
	}
	cache.set("initialized", true);
	next();
};

export default (): Feature => ({
	prefix: {
		6.5: keepWaitingPath,
		7: AuthController.checkConnectionMiddleware,
		8: AuthController.checkFirebaseConnectionMiddleware,
		11: openWaitingPath,
	},
});
