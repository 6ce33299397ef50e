import type { Context } from "ambientbox";
import { State } from "paneworks";
import { getAppInformation } from "platform/appInformation";
import { installInAppBrowser } from "platform/inAppBrowser";
import { hasKeyboard, onKeyboard, showAccessoryBar } from "platform/keyboard";
import { onPause, onResume } from "platform/lifecycle";
import {
	canLockOrientation,
	lockOrientation,
	unlockOrientation,
} from "platform/orientation";
import type { Middleware } from "routeworks";
import { formatBuild } from "./formatBuild";

declare module "ambientbox" {
	interface Context {
		/** The root navigation state. */
		state: State;
		/** Missing where no plugin tells about the keyboard. */
		keyboard?: { active: boolean };
	}
}

const FAST_ANDROID_VERSION = 5;
const FONTS_TIMEOUT_MS = 3000;

export const createRootState: Middleware = (context, next) => {
	context.state = new State();
	context.state.set({ viewstack: context.viewstack, main: true });
	next();
};

/**
 * Loads the fonts before the first text shows. Otherwise the text would jump when they come.
 * The start goes on without a font that fails or takes too long. It goes on outside of the
 * promise, so that an error of a later step doesn't count as a failure of the fonts.
 */
export const loadFonts: Middleware = async (_context, next) => {
	const names = Array.isArray(env.FONTS) && document.fonts ? env.FONTS : [];
	const timeout = new Promise((resolve) =>
		setTimeout(resolve, FONTS_TIMEOUT_MS),
	);
	for (const name of names) {
		const sample = `cariamento font ${name}...`;
		const font = document.fonts.load(`6px ${name}`, sample).catch(() => {});
		await Promise.race([font, timeout]);
	}
	queueMicrotask(next);
};

/** Sets the class by which the style sheets leave out animations on slow devices. */
export const classifyPerformance: Middleware = ({ device }, next) => {
	const isOldAndroid =
		device.isAndroid() && device.getOS().version < FAST_ANDROID_VERSION;
	const isLow = isOldAndroid || device.isWindowsPhone();
	document.documentElement.classList.add(
		isLow ? "low-performance" : "high-performance",
	);
	next();
};

/** Reads identifier, version and build of the installed app. */
export const readAppInformation: Middleware = ({ app, device }, next) => {
	getAppInformation((error, information) => {
		if (!error && information) {
			const { identifier, version, build } = information;
			Object.assign(app.info, {
				identifier,
				version,
				build: formatBuild(build, device.isAndroid()),
			});
		}
		next();
	});
};

/** Keeps Android phones upright, and lets Android tablets turn. Other systems decide by themselves. */
export const holdOrientation: Middleware = ({ app, cache, device }, next) => {
	if (canLockOrientation() && device.isAndroid()) {
		if (device.isTablet()) {
			unlockOrientation();
		} else if (app.options.lockAndroidOrientation) {
			cache.set("lockOrientation", "portrait");
			lockOrientation("portrait");
		}
	}
	next();
};

/** Raises events when the app pauses and resumes, and when the keyboard shows and hides. */
export const followPlatform: Middleware = (context, next) => {
	onResume(() => {
		context.app.onResume(context);
		context.pubsub.trigger("resume");
	});
	onPause(() => {
		context.app.onPause(context);
		context.pubsub.trigger("pause");
	});
	if (hasKeyboard()) followKeyboard(context);
	installInAppBrowser();
	next();
};

function followKeyboard(context: Context): void {
	const keyboard = { active: false };
	context.keyboard = keyboard;
	showAccessoryBar();
	onKeyboard("keyboardDidShow", (event) => {
		keyboard.active = true;
		context.pubsub.trigger("keyboard:show", event);
	});
	onKeyboard("keyboardDidHide", (event) => {
		keyboard.active = false;
		context.pubsub.trigger("keyboard:hide", event);
	});
	onKeyboard("keyboardWillShow", (event) =>
		context.pubsub.trigger("keyboard:willShow", event),
	);
	onKeyboard("keyboardWillHide", (event) =>
		context.pubsub.trigger("keyboard:willHide", event),
	);
}
