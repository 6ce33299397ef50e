import {
	onScreenshot,
	pauseScreenshots,
	resumeScreenshots,
} from "platform/screenshots";
import { canShareBy, type ShareTarget } from "platform/share";
import type { Middleware } from "routeworks";
import { fillShareData, type ShareData } from "./ShareData";

export type ShareTargets = Record<ShareTarget, boolean>;

/**
 * Offers to share a page when the customer takes a screenshot of it. A page that can be shared
 * raises "screenshot-resume" (share data) when it opens, and "screenshot-pause" when it closes.
 */
export function screenshotSharerMiddleware(): Middleware {
	return ({ pubsub }, next) => {
		next();
		let shareData: ShareData | undefined;
		pubsub.on("screenshot-resume", (data?: Partial<ShareData>) => {
			shareData = fillShareData(data);
			resumeScreenshots();
		});
		pubsub.on("screenshot-pause", () => {
			shareData = undefined;
			pauseScreenshots();
		});
		findTargets((targets) => {
			onScreenshot((base64Image) => {
				if (!shareData) return;
				pauseScreenshots();
				const options = { base64Image, shareData, ...targets };
				import("./ScreenshotSharerModal").then(
					({ default: modal }) => modal.show(options, resumeScreenshots),
					resumeScreenshots,
				);
			});
			// A page that can be shared may have opened meanwhile.
			if (!shareData) pauseScreenshots();
		});
	};
}

/** Finds out which apps can share. An app that is installed later is found at the next start. */
function findTargets(done: (targets: ShareTargets) => void): void {
	canShareBy("sms", (sms) =>
		canShareBy("email", (email) =>
			canShareBy("whatsapp", (whatsapp) => done({ sms, email, whatsapp })),
		),
	);
}
