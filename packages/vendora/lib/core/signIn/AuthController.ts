import context from "ambientbox";
import { requireClass } from "classbin";
import { $ } from "modelbase";
import type { Middleware } from "routeworks";
import Performance from "../performance/Performance";
import { isInStore } from "../position/currentStore";
import { cover } from "../requests/covered";
import {
	type Failure,
	isOfShop,
	isRefused,
	judge,
	UPGRADE_REQUIRED,
} from "../requests/failures";
import { openSignIn } from "./user";

const FORBIDDEN = 403;

/** Set on the document's root while the customer is in a store. */
const IN_STORE_CLASS = "in-store";
/**
 * With these statuses, the shop says that it doesn't know the customer, or refuses access to
 * the record.
 */
const RECORD_REFUSALS = [400, FORBIDDEN, 404];
/**
 * The placeholder of the start doesn't move. After this time the loading screen takes its place.
 */
const TIMEOUT_MS = 1500;

/** The pause before a failed check is made once more. */
const RETRY_MS = 1000;

const CONNECTION_CHECKED = "check:connection";
const FIREBASE_CONNECTION_CHECKED = "check:firebase:connection";

/** Checks that the shop and the live database answer, and tells the customer when they don't. */
export default class AuthController {
	static #opened = new Set<"MessageUpgradeModal" | "ServerErrorModal">();

	/**
	 * The route step that checks the connection to the shop, once after each start of the app. When
	 * it fails, the route ends with a dialog whose button tries again. A route that is opened
	 * during the check doesn't wait for it, and the first route is then not opened.
	 */
	static checkConnectionMiddleware: Middleware = (_context, next) => {
		if (context.cache.get(CONNECTION_CHECKED)) {
			next();
			return;
		}
		context.cache.set(CONNECTION_CHECKED, true);
		// The shop can stop to serve this version while the app is open.
		$(document).on("ajaxError", (_event, { status }) => {
			if (status === UPGRADE_REQUIRED) AuthController.#blockApp({ status });
		});
		const { params } = context;
		const endWait = showLongWait();
		AuthController.#checkConnection((error) => {
			endWait();
			if (error) AuthController.#blockApp(error);
			else if (context.params === params) next();
		});
	};

	/**
	 * The route step that signs a customer in to the live database, once after each start of
	 * the app. The route doesn't wait for it.
	 */
	static checkFirebaseConnectionMiddleware: Middleware = (_context, next) => {
		const { auth, cache, firebaseAuth } = context;
		const isChecked = cache.get(FIREBASE_CONNECTION_CHECKED);
		if (auth.isLoggedIn() && !isChecked) {
			cache.set(FIREBASE_CONNECTION_CHECKED, true);
			if (!firebaseAuth.isSigningIn && !firebaseAuth.isLoggedIn())
				AuthController.#signInToDatabase();
		}
		next();
	};

	/** The route step for pages of customers. It asks guests to sign in, and goes on when they have. */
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

	/**
	 * Hides the strip that the app shows in a store: dialogs that block the app need the whole
	 * screen.
	 */
	static disableInStoreMode(): void {
		requestAnimationFrame(() =>
			document.documentElement.classList.remove(IN_STORE_CLASS),
		);
	}

	/**
	 * Signs out a customer whom the shop no longer knows, or whose user name is missing, and
	 * then checks the connection again as a guest.
	 */
	static #checkConnection(
		done: (error: unknown) => void,
		isLastTry = false,
	): void {
		const { auth } = context;
		const isLoggedIn = auth.isLoggedIn();
		const end = Performance.measure(
			`check ${isLoggedIn ? "authenticated" : "anonymous"} connection`,
		);
		const finish = (error: unknown) => {
			end();
			// Firewalls also forbid single requests. A refusal in the shop's own form counts at once.
			const isDoubtful =
				!isLastTry && isRefused(Object(error), [FORBIDDEN]) && !isOfShop(error);
			const isRefusal = auth.isLoggedIn() && error && isUnknown(error);
			if (isRefusal && !isDoubtful) auth.endSession();
			const isSignedOut = isLoggedIn && !auth.isLoggedIn();
			if (error && isSignedOut) AuthController.#checkConnection(done);
			else if (isLastTry || !(isDoubtful || isTemporary(error))) done(error);
			else
				setTimeout(() => AuthController.#checkConnection(done, true), RETRY_MS);
		};
		if (isLoggedIn) auth.fetchUser(finish);
		else auth.getToken(finish);
	}

	static #signInToDatabase(isLastTry = false): void {
		const end = Performance.measure("check Firebase connection");
		context.firebaseAuth.login((error) => {
			end();
			// It is no failure when the customer has signed out in the meantime, or when the shop
			// refuses: the app then works without the customer's records in the live database.
			const { auth, firebaseAuth } = context;
			if (!error || !auth.isLoggedIn() || firebaseAuth.isLoggedIn()) return;
			if (isRefused(error, RECORD_REFUSALS)) return;
			if (!isLastTry && isTemporary(error)) {
				setTimeout(() => AuthController.#signInToDatabase(true), RETRY_MS);
				return;
			}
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
 * Shows the loading screen after a while, since the start's placeholder doesn't move. At the
 * first start, a dialog may lie above it, and can still be used.
 */
function showLongWait(): () => void {
	const { viewstack } = context;
	let uncover: () => void = () => {};
	const timer = setTimeout(() => {
		window.removeBootPlaceholder?.();
		if (viewstack.canGoBack()) return;
		uncover = cover();
	}, TIMEOUT_MS);
	return () => {
		clearTimeout(timer);
		uncover();
	};
}

/** Whether another try may succeed, because a request got lost or the shop had a temporary fault. */
function isTemporary(error: unknown): boolean {
	return Boolean(error) && judge(error) === "unclear" && navigator.onLine;
}

function isUnknown(failure: Failure): boolean {
	return !context.auth.userId || isRefused(failure, RECORD_REFUSALS);
}

function statusOf(error: unknown): number | undefined {
	return (error as { status?: number } | undefined)?.status;
}
