import context from "ambientbox";
import type { ViewStack } from "layerdeck";
import {
	NavigationModalView,
	type NavigationModalViewOptions,
} from "paneworks";
import { copyText } from "platform/clipboard";
import { hasSharing, share } from "platform/share";
import { type Optional, utils } from "vendora";
import { l } from "../localizations";
import ScreenshotSharerPage from "./ScreenshotSharerPage";
import { fillShareData, type ShareData, toImageAddress } from "./ShareData";
import type { ShareTargets } from "./screenshotSharer";

interface SharerOptions extends Partial<ShareTargets> {
	/** The screenshot. It is shown, but not shared. */
	base64Image?: unknown;
	shareData?: Partial<ShareData>;
}

type ModalOptions = SharerOptions & NavigationModalViewOptions;
type Callback = () => void;

/** Shows the screenshot that the customer has taken of a page, and shares the page. Raises "close" when it closes. */
export default class ScreenshotSharerModal extends NavigationModalView<ModalOptions> {
	#page: ScreenshotSharerPage;
	#shareData: ShareData;

	constructor(options?: ModalOptions) {
		super(options);
		const { base64Image, sms, email, whatsapp } = this.options;
		this.#shareData = fillShareData(this.options.shareData);
		this.#page = new ScreenshotSharerPage({
			state: this.getState(),
			animated: false,
			swipeBack: false,
			base64Image: toImageAddress(base64Image),
			shareData: this.#shareData,
			sms,
			email,
			whatsapp,
		});
		this.addSubView("page", this.#page);
		this.listenTo(this.#page, "share cancel", () => this.close());
	}

	/** Opens the dialog unless it is open, and calls back when it has closed. */
	static show(
		...args: Optional<SharerOptions, Callback>
	): ScreenshotSharerModal | undefined {
		const [options, done] = utils.readOptional(args);
		if (document.querySelector(".screenshot-sharer-modal")) {
			done();
			return undefined;
		}
		const { viewstack } = context;
		const modal = new ScreenshotSharerModal({
			...options,
			viewstack,
			scroll: false,
			buttons: {
				copy: l("SCREENSHOT_SHARER_MODAL->BUTTON_COPY"),
				options: l("SCREENSHOT_SHARER_MODAL->BUTTON_OPTIONS"),
			},
		});
		return modal.open(done);
	}

	override addClass(): string {
		return "screenshot-sharer-modal";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered)
			this.getSubView<ViewStack>("viewstack")?.pushView(this.#page);
		return this;
	}

	onBeforePop(): void {
		this.trigger("close");
	}

	/** Closes only after the link was really copied. */
	onCopy(): void {
		const { pubsub } = context;
		copyText(this.#shareData.url ?? "", (isCopied) => {
			if (!isCopied) {
				pubsub.trigger("error");
				return;
			}
			this.close();
			pubsub.trigger("notify", l("SCREENSHOT_SHARER_MODAL->NOTIFY_COPIED"));
		});
	}

	/** Opens the phone's own dialog for sharing, which gets no picture. */
	onOptions(): void {
		if (!hasSharing()) return;
		const uncover = utils.cover();
		this.close();
		share({ ...this.#shareData, files: null }, uncover);
	}

	/** Called for a tap beside the dialog and for the Escape key. */
	override onCancel(): void {
		this.close();
	}
}
