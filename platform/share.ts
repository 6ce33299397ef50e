import { plugin } from "./bridge";

/** What another app gets. */
export interface SharedContent {
	message?: string;
	subject?: string;
	/** Addresses of pictures. */
	files?: string[];
	url?: string;
	/** Above the apps to choose from. */
	chooserTitle?: string;
}

interface SharingPlugin {
	shareWithOptions(
		content: SharedContent,
		shared: () => void,
		failed: () => void,
	): void;
}

declare module "./bridge" {
	interface Plugins {
		sharing: SharingPlugin;
	}
}

/** Opens the system's share sheet, and calls back when it has closed or there is none. */
export function share(content: SharedContent, done: () => void): void {
	const sharing = plugin("sharing");
	if (sharing) {
		sharing.shareWithOptions(content, done, done);
		return;
	}
	const { message: text, subject: title, url } = content;
	const shared = navigator.share?.({ text, title, url }) ?? Promise.resolve();
	shared.then(done, done);
}
