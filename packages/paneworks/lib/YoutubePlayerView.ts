import BaseView, { type BaseViewOptions } from "./BaseView";
import "./YoutubePlayerView.css";

export interface YoutubePlayerViewOptions extends BaseViewOptions {
	/** Any address under which the service shows the video. */
	src?: string | null;
	/** What a screen reader calls the player. */
	label?: string;
}

/** Where the service shows its videos, as patterns, and where it embeds them. */
const DOMAIN = String.raw`youtube\.com`;
const SHORT_DOMAIN = String.raw`youtu\.be`;
const EMBED_HOST = "www.youtube.com";

const VIDEO_CODE = new RegExp(
	`(?:${DOMAIN}/(?:[^/]+/.+/|(?:v|e|embed)/|.*[?&]v=)|${SHORT_DOMAIN}/)([^"&?/ ]{11})`,
	"i",
);

/** Plays a video of an outside service in a frame. */
export default class YoutubePlayerView extends BaseView<YoutubePlayerViewOptions> {
	static {
		YoutubePlayerView.prototype.tagName = "iframe";
	}

	/** `ra` is the frame in which the video that was asked for loads. */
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
		});
		this.load(this.options.src ?? null);
	}

	/** An address without a video leaves the frame as it is. */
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
