import type { Middleware } from "routeworks";
import { AuthController, utils } from "vendora";
import type { Feature } from "../Feature";

/** Opens the link that waits in place of the route that was asked for. */
const openWaitingPath: Middleware = ({ cache, page }, next) => {
	const path = cache.get<string>(utils.WAITING_PATH);
	if (path) {
		cache.remove(utils.WAITING_PATH);
		setTimeout(() => page.navigate(path, { trigger: true }));
		return;
	}
	cache.set("initialized", true);
	next();
};

export default (): Feature => ({
	prefix: {
		7: AuthController.checkConnectionMiddleware,
		8: AuthController.checkFirebaseConnectionMiddleware,
		11: openWaitingPath,
	},
});
