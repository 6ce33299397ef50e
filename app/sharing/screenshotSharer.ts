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
 * The boot step that offers to share a page whose picture the customer takes. Pages that
 * can be shared say so with "screenshot-resume" (share data), and "screenshot-pause" when
 * they are left.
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
			// A page may have come in the meantime.
			if (!shareData) pauseScreenshots();
		});
	};
}

/** Asks once a run: an app that comes later is offered after the next start. */
function findTargets(done: (targets: ShareTargets) => void): void {
	canShareBy("sms", (sms) =>
		canShareBy("email", (email) =>
			canShareBy("whatsapp", (whatsapp) => done({ sms, email, whatsapp })),
		),
	);
}
