import { FRAME_RIGHTS, requestNextAnimationFrame } from "paneworks";
import { getCountryCode } from "../../core/country/countries";
import { readJson } from "../../core/helpers/readJson";
import { parseUrl } from "../../core/requests/urls";
import BannerView, { type BannerViewOptions } from "./BannerView";
import "./LookbookView.css";

/** A message from the page in the frame. */
interface PageMessage {
	/** An address for the app to open. */
	url?: unknown;
	/** Whether the page wants the whole screen. */
	fullscreen?: unknown;
}

const FULLSCREEN = "lookbook-fullscreen";

/**
 * A page of the brand's web site in a frame. It can ask the app to open an address, and for
 * the whole screen.
 */
export default class LookbookView extends BannerView {
	declare el: HTMLIFrameElement;
	readonly #listeners = new AbortController();

	constructor(options: BannerViewOptions) {
		super(options);
		const { signal } = this.#listeners;
		const listen = (event: MessageEvent) => this.onReciveMessage(event);
		window.addEventListener("message", listen, { signal });
		// A link can open another tab, whose pages need their bars.
		const state = this.getState();
		if (state) this.listenTo(state, "deactivated", this.exitFullscreen);
	}

	override get tagName(): string {
		return "iframe";
	}

	attributes() {
		return {
			title: "Lookbook",
			scrolling: "no",
			frameborder: "0",
			allowfullscreen: "true",
			sandbox: FRAME_RIGHTS,
		};
	}

	override onRender(rendered: boolean): void {
		const address = this.#getAddress();
		if (rendered || !address) return;
		this.el.src = `${address}#${getCountryCode() ?? ""}`;
	}

	/** Misspelt on purpose: callers use this name. */
	onReciveMessage({ source, origin, data }: MessageEvent): void {
		const address = this.#getAddress();
		if (!address || source !== this.el.contentWindow) return;
		if (isOfTheWeb(address) && origin !== address.origin) return;
		const { url, fullscreen } = Object(readJson(data)) as PageMessage;
		if (url !== undefined) {
			this.exitFullscreen();
			requestNextAnimationFrame(() => {
				if (typeof url === "string") window.handleOpenURL?.(url);
			});
		} else if (fullscreen === true) this.fullscreen();
		else if (fullscreen === false) this.exitFullscreen();
	}

	fullscreen(): void {
		this.requestAnimationFrame(() =>
			document.documentElement.classList.add(FULLSCREEN),
		);
	}

	exitFullscreen(): void {
		this.requestAnimationFrame(() =>
			document.documentElement.classList.remove(FULLSCREEN),
		);
	}

	override onDestroy(): void {
		this.#listeners.abort();
		this.exitFullscreen();
		super.onDestroy();
	}

	/** Gives undefined for an address that would run as a script of the app. */
	#getAddress(): URL | undefined {
		const text = this.model.getText("url");
		const address = text && parseUrl(text, document.baseURI);
		if (!address) return undefined;
		const isPage =
			isOfTheWeb(address) || address.protocol === location.protocol;
		return isPage ? address : undefined;
	}
}

function isOfTheWeb({ protocol }: URL): boolean {
	return protocol === "http:" || protocol === "https:";
}
