/*
 * Shows a picture with a button for each sharing app that the options switch on, and hands the
 * share data to the platform when a button is tapped. The constructor completes the data and
 * builds the bar and the picture; the first render puts them into the page. Each tap prepares its
 * own content, then goes through one private method that raises "share" before it sends. The page
 * never closes itself: the modal that owns it listens for "share" and "cancel" and closes on both.
 */
import context from "ambientbox";
import { create } from "classbin";
import type { EventTable } from "modelbase";
import {
	html,
	ImageView,
	PageView,
	type PageViewOptions,
	setContent,
} from "paneworks";
import {
	hasSharing,
	shareByEmail,
	shareBySms,
	shareByWhatsapp,
} from "platform/share";
import { type MenuBarView, utils } from "vendora";
import { l } from "../localizations";
import { fillShareData, type ShareData, toImageAddress } from "./ShareData";
import screenshot_sharer from "./screenshot_sharer";
import type { ShareTargets } from "./screenshotSharer";
import "./ScreenshotSharerPage.css";

interface ScreenshotSharerPageOptions
	extends PageViewOptions,
		Partial<ShareTargets> {
	base64Image?: string;
	shareData?: Partial<ShareData>;
}

/**
 * Each name is both the key of an option and the ending of a button's name, so the two must agree.
 * The template sets the order of the buttons, not this list.
 */
const TARGETS = ["sms", "whatsapp", "email"] as const;

/** Shows a screenshot, and the apps that can share its page. Raises "share", and "cancel" (page). */
export default class ScreenshotSharerPage extends PageView<ScreenshotSharerPageOptions> {
	#shareData: ShareData;

	constructor(options?: ScreenshotSharerPageOptions) {
		super(options);
		const { base64Image, shareData } = this.options;
		this.#shareData = fillShareData(shareData);
		const bar = create("MenuBarView", {
			state: this.getState(),
			title: l("SHARE_PAGE->TITLE"),
			back: false,
			hideMenuButton: true,
			popViewOnBackButton: false,
			left: html`<i class="icon-cross js-close"></i>`,
		});
		this.addSubView("navigationBar", bar);
		// The arrow looks the method up at each click, so a method that is replaced on the
		// instance after this line is still the one that runs.
		this.listenTo(bar, "leftClick", () => this.onNavigationLeftSideClick());
		// Text that already contains the PNG prefix comes back unchanged, so the modal can pass an
		// address it has made. Bare text such as "iVBO" becomes "data:image/png;base64,iVBO".
		const src = toImageAddress(base64Image);
		this.addSubView("image", new ImageView({ src, size: "contain" }));
		for (const method of [
			"onClickSms",
			"onClickWhatsapp",
			"onClickEmail",
			"onNavigationLeftSideClick",
		])
			this.debounce(method);
	}

	override addClass(): string {
		return "screenshot-sharer-page";
	}

	override events(): EventTable {
		return {
			"click .js-button-sms": "onClickSms",
			"click .js-button-whatsapp": "onClickWhatsapp",
			"click .js-button-email": "onClickEmail",
		};
	}

	override getNavigationBar(): MenuBarView | undefined {
		return this.getSubView<MenuBarView>("navigationBar");
	}

	override getAnimationPopDuration(): number {
		return 0;
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	/**
	 * A repeated render must stop here, or the content would be appended a second time.
	 */
	override onRender(rendered: boolean): void {
		if (rendered) return;
		const content = document.createElement("div");
		content.className = "content-page";
		setContent(content, screenshot_sharer());
		const bar = this.getNavigationBar();
		if (bar) this.showSubView("navigationBar", bar);
		this.el.append(content);
		// The buttons start hidden in the template. With sms and email true and whatsapp false,
		// two are shown and the picture's wrapper gets the class "buttons-2".
		const offered = TARGETS.filter((target) => this.options[target]);
		const parts = new utils.ViewParts(content);
		for (const target of offered) parts.show(`button-${target}`, true);
		const place = this.$(".js-wrapper-image").addClass(
			`buttons-${offered.length}`,
		)[0];
		const image = this.getSubView<ImageView>("image");
		if (image) this.showSubView("image", image, place);
	}

	/** An iPhone gets the subject, too, and the link below the message. Other phones get the message alone. */
	onClickSms(): void {
		const { message, subject } = this.#shareData;
		const record = { message: this.#getText(), subject, image: null };
		const content = context.device.isIos() ? record : message;
		this.#share((done) => shareBySms(content, done));
	}

	onClickWhatsapp(): void {
		// The default turns a url that was left out into null for the sender.
		const { message, url = null } = this.#shareData;
		this.#share((done) => shareByWhatsapp(message, url, done));
	}

	onClickEmail(): void {
		const { subject } = this.#shareData;
		this.#share((done) => shareByEmail(this.#getText(), subject, done));
	}

	onNavigationLeftSideClick(): void {
		this.trigger("cancel", this);
	}

	#getText(): string {
		const { message, url = "" } = this.#shareData;
		return `${message}\n${url}`;
	}

	/**
	 * Without sharing, nothing happens: no cover, no event. Otherwise the cover comes first,
	 * because the modal closes during "share". The sender gets the uncovering function as its
	 * callback, so the cover stays until that is called.
	 */
	#share(send: (done: () => void) => void): void {
		if (!hasSharing()) return;
		const uncover = utils.cover();
		this.trigger("share");
		send(uncover);
	}
}
