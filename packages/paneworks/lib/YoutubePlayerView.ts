import BaseView, { type BaseViewOptions } from "./BaseView";
import { FRAME_RIGHTS } from "./utils/frameRights";
import "./YoutubePlayerView.css";

export interface YoutubePlayerViewOptions extends BaseViewOptions {
	/** Any address of the video at the service. */
	src?: string | null;
	/** The name for screen readers. */
	label?: string;
}

/** Patterns of the service's addresses, and the host of its player. */
const DOMAIN = String.raw`youtube\.com`;
const SHORT_DOMAIN = String.raw`youtu\.be`;
const EMBED_HOST = "www.youtube.com";

const VIDEO_CODE = new RegExp(
	`(?:${DOMAIN}/(?:[^/]+/.+/|(?:v|e|embed)/|.*[?&]v=)|${SHORT_DOMAIN}/)([^"&?/ ]{11})`,
	"i",
);

/** Shows the player of an outside video service in a frame. */
export default class YoutubePlayerView extends BaseView<YoutubePlayerViewOptions> {
	static {
		YoutubePlayerView.prototype.tagName = "iframe";
	}

	/** `ra` is the id of the requested animation frame in which the video loads. */
	declare cache: { ra?: number } & Record<string, unknown>;
	src: string | null = null;

	override defaults(): YoutubePlayerViewOptions {
		return {
			...super.defaults(),
			src: null,
			label: "Video",
		};
	}

	override addClass(): string {
		return "youtube-player";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		this.$el.attr({
			type: "text/html",
			frameborder: "0",
			allowfullscreen: "allowfullscreen",
			title: this.options.label ?? "",
			sandbox: FRAME_RIGHTS,
		});
		this.load(this.options.src ?? null);
	}

	/** Does nothing for an address without a video. */
	load(address: string | null): this {
		if (address === this.src) return this;
		this.src = address;
		if (this.cache.ra !== undefined) this.cancelAnimationFrame(this.cache.ra);
		this.cache.ra = this.requestAnimationFrame(() => {
			const embedded = this.getEmbededSrc();
			if (embedded) this.el.setAttribute("src", embedded);
		});
		return this;
	}

	getCode(): string | null {
		return VIDEO_CODE.exec(this.src ?? "")?.[1] ?? null;
	}

	getEmbededSrc(): string | undefined {
		const code = this.getCode();
		if (!code) return undefined;
		return `https://${EMBED_HOST}/embed/${code}?rel=0&showinfo=0`;
	}
}
