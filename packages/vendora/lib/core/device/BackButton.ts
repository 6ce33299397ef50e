import context, { type Context } from "ambientbox";
import { create } from "classbin";
import type { ViewStack } from "layerdeck";
import { NavigationModalView, type State } from "paneworks";
import { exitApp, offBackButton, onBackButton } from "platform/backButton";
import { l } from "../country/localizations";
import CorePage from "../views/CorePage";

declare module "ambientbox" {
	interface Context {
		backbutton: BackButton;
	}
}

interface BackButtonOptions {
	/** The text that asks for a second press, which leaves the app. */
	messageClose?: string;
	/** How long that text is shown, in milliseconds. */
	timeoutNotify?: number;
}

/** The shared context has `tabs` only after the main screen was built. */
interface WithTabs {
	tabs?: {
		getActiveState(): State | undefined;
		getActiveTabName(): string;
	};
}

const HOME = "home";
const SECOND_PRESS_MS = 3500;

/**
 * The back button of an Android phone. It closes the quick search, else the view in front;
 * with nothing to close it opens the home tab, and there two presses leave the app.
 */
export default class BackButton {
	options: BackButtonOptions & { timeoutNotify: number };
	/** Whether the next press leaves the app. */
	firstTimePressed = false;

	constructor(options: BackButtonOptions = {}) {
		this.options = { timeoutNotify: SECOND_PRESS_MS, ...options };
		this.on();
	}

	on(): void {
		onBackButton(this.onBackButton);
		// A browser has no such button, so developers raise this event instead.
		if (env.APP_ENV === "development") {
			context.pubsub.on("backbutton", this.onBackButton);
		}
	}

	off(): void {
		offBackButton(this.onBackButton);
	}

	exit(): void {
		exitApp();
	}

	onBackButton = (event?: Event): false => {
		event?.preventDefault();
		if (!context.loadingScreen?.isVisible()) this.#goBack();
		return false;
	};

	#goBack(): void {
		const modal = getNavigationModal();
		const stack = modal?.getState()?.get("viewstack") ?? getPageStack();
		const top = stack.getActiveViewWithOptions();
		if (top?.view instanceof CorePage && top.view.closeQuickSearch()) return;
		if (top && stack.canGoBack()) {
			stack.popView(top.view, { animated: top.options.animated });
		} else if (modal) {
			modal.close();
		} else {
			this.#leaveTab();
		}
	}

	#leaveTab(): void {
		const tab = (context as WithTabs).tabs?.getActiveTabName() ?? HOME;
		if (this.firstTimePressed) {
			this.exit();
		} else if (tab !== HOME) {
			context.page.navigate(HOME, { trigger: true });
		} else {
			this.#announceExit();
		}
	}

	#announceExit(): void {
		const { messageClose, timeoutNotify } = this.options;
		context.pubsub.trigger(
			"notify",
			messageClose ?? l("BACK_BUTTON->CLOSE_MESSAGE"),
			{ autohide: true, timeout: timeoutNotify, showIcon: false },
		);
		this.firstTimePressed = true;
		setTimeout(() => {
			this.firstTimePressed = false;
		}, SECOND_PRESS_MS);
	}

	/** The boot step that installs the back button. */
	static middleware(options?: BackButtonOptions) {
		return (context: Context, next: () => void) => {
			context.backbutton = create("BackButton", options);
			next();
		};
	}
}

/** The dialog with pages of its own that stands above the tabs, if there is one. */
function getNavigationModal(): NavigationModalView | undefined {
	const { viewstack } = context;
	const view = viewstack.getViewActive();
	const isAbove = viewstack.size() !== viewstack._length;
	return isAbove && view instanceof NavigationModalView ? view : undefined;
}

/**
 * The pages of the active tab. If a dialog covers the tabs, or there are no tabs, the app's own
 * stack.
 */
function getPageStack(): ViewStack {
	const { viewstack } = context;
	if (viewstack.size() !== viewstack._length) return viewstack;
	const { tabs } = context as WithTabs;
	return tabs?.getActiveState()?.get("viewstack") ?? viewstack;
}
