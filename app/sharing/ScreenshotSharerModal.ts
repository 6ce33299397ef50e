import context from "ambientbox";
import type { ViewStack } from "layerdeck";
import {
	NavigationModalView,
	type NavigationModalViewOptions,
} from "paneworks";
import { copyText } from "platform/clipboard";
import { hasSharing, share } from "platform/share";
import { l } from "../localizations";
import ScreenshotSharerPage from "./ScreenshotSharerPage";
import { fillShareData, type ShareData, toImageAddress } from "./ShareData";
import type { ShareTargets } from "./screenshotSharer";

interface SharerOptions extends Partial<ShareTargets> {
	/** The picture of the screen, which is only shown. */
	base64Image?: unknown;
	shareData?: Partial<ShareData>;
}

type ModalOptions = SharerOptions & NavigationModalViewOptions;
type Callback = () => void;

/** Shows the picture that the customer took of a page, and shares the page. Raises "close" when it leaves. */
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
			...{ sms, email, whatsapp },
		});
		this.addSubView("page", this.#page);
		this.listenTo(this.#page, "share cancel", () => this.close());
	}

	/** One at a time. Calls back when it has closed. */
	static show(
		options: SharerOptions | Callback = {},
		done: Callback = () => {},
	): ScreenshotSharerModal | undefined {
		if (typeof options === "function")
			return ScreenshotSharerModal.show({}, options);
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

	/** Says that the link was copied only when it was. */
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

	/** The system's own sheet, without the picture of the product. */
	onOptions(): void {
		if (!hasSharing()) return;
		const { loadingScreen } = context;
		loadingScreen?.show();
		this.close();
		share({ ...this.#shareData, files: null }, () => loadingScreen?.hide());
	}

	/** The Escape key stands for the phone's back button. */
	override onCancel(): void {
		this.close();
	}
}
