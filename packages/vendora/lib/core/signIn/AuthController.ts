import context from "ambientbox";
import { requireClass } from "classbin";
import type { Middleware } from "routeworks";
import Performance from "../performance/Performance";
import { isInStore } from "../position/currentStore";
import { cover } from "../requests/covered";
import { type Failure, isRefused } from "../requests/failures";
import { openSignIn } from "./user";

/** Set on the document's root while the customer is in a store. */
const IN_STORE_CLASS = "in-store";
const UPGRADE_REQUIRED = 426;
/** How the shop says that the customer or the record isn't there for this sign-in. */
const RECORD_REFUSALS = [400, 403, 404];
/** How long the start may take without a sign of life. */
const PATIENCE_MS = 1500;

const CONNECTION_CHECKED = "check:connection";
const FIREBASE_CONNECTION_CHECKED = "check:firebase:connection";

/** Checks that the back ends answer, and tells the customer when they don't. */
export default class AuthController {
	static #opened = new Set<"MessageUpgradeModal" | "ServerErrorModal">();

	/**
	 * The route step that asks the commerce back end once a run. A failure ends the
	 * route with a dialog that the customer can leave by trying again. A route that is
	 * asked for during the check doesn't wait for it, and takes this one's place.
	 */
	static checkConnectionMiddleware: Middleware = (_context, next) => {
		if (context.cache.get(CONNECTION_CHECKED)) {
			next();
			return;
		}
		context.cache.set(CONNECTION_CHECKED, true);
		const { params } = context;
		const endWait = showLongWait();
		AuthController.#checkConnection((error) => {
			endWait();
			if (error) AuthController.#blockApp(error);
			else if (context.params === params) next();
		});
	};

	/**
	 * The route step that signs a customer in to the cloud back end, beside the route. Who
	 * has signed in during this run is there already, or on the way.
	 */
	static checkFirebaseConnectionMiddleware: Middleware = (_context, next) => {
		const { auth, cache, firebaseAuth } = context;
		const isChecked = cache.get(FIREBASE_CONNECTION_CHECKED);
		if (auth.isLoggedIn() && !isChecked) {
			cache.set(FIREBASE_CONNECTION_CHECKED, true);
			if (!firebaseAuth.isSigningIn && !firebaseAuth.isLoggedIn())
				AuthController.#signInToCloud();
		}
		next();
	};

	/** The route step for what belongs to a customer. Who stays a guest sees none of it. */
	static signInMiddleware: Middleware = ({ auth }, next) => {
		if (auth.isLoggedIn()) next();
		else openSignIn({ guestSignIn: false }, () => next());
	};

	static openMessageUpgradeModal(): void {
		AuthController.#openOnce("MessageUpgradeModal");
	}

	static openServerErrorModal(): void {
		AuthController.#openOnce("ServerErrorModal");
	}

	/** The dialogs that block the app need the whole screen. */
	static disableInStoreMode(): void {
		requestAnimationFrame(() =>
			document.documentElement.classList.remove(IN_STORE_CLASS),
		);
	}

	/** A customer whom the shop no longer knows, or whose name is lost, goes on as a guest. */
	static #checkConnection(done: (error: unknown) => void): void {
		const { auth } = context;
		const isLoggedIn = auth.isLoggedIn();
		const end = Performance.measure(
			`check ${isLoggedIn ? "authenticated" : "anonymous"} connection`,
		);
		const finish = (error: unknown) => {
			end();
			if (auth.isLoggedIn() && error && isUnknown(error)) auth.endSession();
			const isSignedOut = isLoggedIn && !auth.isLoggedIn();
			if (error && isSignedOut) AuthController.#checkConnection(done);
			else done(error);
		};
		if (isLoggedIn) auth.fetchUser(finish);
		else auth.getToken(finish);
	}

	static #signInToCloud(): void {
		const end = Performance.measure("check Firebase connection");
		context.firebaseAuth.login((error) => {
			end();
			// Who has signed out meanwhile needs no sign-in any more, and a shop that
			// refuses one is there: the customer goes on without their own records.
			if (!error || !context.auth.isLoggedIn()) return;
			if (isRefused(error, RECORD_REFUSALS)) return;
			window.removeBootPlaceholder?.();
			AuthController.openServerErrorModal();
		});
	}

	static #blockApp(error: unknown): void {
		window.removeBootPlaceholder?.();
		const { disableInStoreMode } = AuthController;
		if (isInStore()) disableInStoreMode();
		else context.pubsub.once("in:locator", disableInStoreMode);
		if (statusOf(error) === UPGRADE_REQUIRED) {
			AuthController.openMessageUpgradeModal();
		} else {
			AuthController.openServerErrorModal();
		}
	}

	static #openOnce(name: "MessageUpgradeModal" | "ServerErrorModal"): void {
		if (AuthController.#opened.has(name)) return;
		AuthController.#opened.add(name);
		requireClass(name).showModal();
	}
}

/**
 * The placeholder stands still: who has to wait longer sees that the app is at work. A new
 * customer has the sign-in before her, and can go on with it.
 */
function showLongWait(): () => void {
	const { viewstack } = context;
	let uncover: () => void = () => {};
	const timer = setTimeout(() => {
		window.removeBootPlaceholder?.();
		if (viewstack.canGoBack()) return;
		uncover = cover();
	}, PATIENCE_MS);
	return () => {
		clearTimeout(timer);
		uncover();
	};
}

function isUnknown(failure: Failure): boolean {
	return !context.auth.userId || isRefused(failure, RECORD_REFUSALS);
}

function statusOf(error: unknown): number | undefined {
	return (error as { status?: number } | undefined)?.status;
}
