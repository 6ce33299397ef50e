import { plugin } from "./bridge";
import { inTime } from "./inTime";

/** The content for another app. */
export interface SharedContent {
	message?: string;
	subject?: string;
	/** Addresses of pictures. */
	files?: string[] | null;
	url?: string;
	/** The title above the apps to choose from. */
	chooserTitle?: string;
}

/** Kinds of apps that can send the content. */
export type ShareTarget = "sms" | "email" | "whatsapp";

/** A text message that can have a subject. */
interface SmsRecord {
	message: string;
	subject: string;
	image: null;
}

type Answers = [done: () => void, failed: () => void];

interface SharingPlugin {
	/** Called without any content. */
	canShare(
		target: ShareTarget,
		...rest: [null, null, null, null, ...Answers]
	): void;
	shareBySms(
		content: string | SmsRecord,
		phoneNumbers: string | null,
		...answers: Answers
	): void;
	shareByWhatsapp(
		message: string,
		image: string | null,
		link: string | null,
		...answers: Answers
	): void;
	shareByEmail(
		body: string,
		subject: string,
		...rest: [to: null, cc: null, bcc: null, attachments: null, ...Answers]
	): void;
	shareWithOptions(content: SharedContent, ...answers: Answers): void;
}

declare module "./bridge" {
	interface Plugins {
		sharing: SharingPlugin;
	}
}

export function hasSharing(): boolean {
	return plugin("sharing") !== undefined;
}

/** Whether `share` opens a dialog. Some browsers have none. */
export function canShare(): boolean {
	return hasSharing() || "share" in navigator;
}

export function canShareBy(
	target: ShareTarget,
	done: (canShare: boolean) => void,
): void {
	const sharing = plugin("sharing");
	const answer = inTime(done, false);
	const answers: Answers = [() => answer(true), () => answer(false)];
	if (sharing) sharing.canShare(target, null, null, null, null, ...answers);
	else answer(false);
}

/** This function and the next two call back when the other app has opened, or couldn't be opened. */
export function shareBySms(
	content: string | SmsRecord,
	done: () => void,
): void {
	const end = inTime(done);
	plugin("sharing")?.shareBySms(content, null, end, end);
}

export function shareByWhatsapp(
	message: string,
	link: string | null,
	done: () => void,
): void {
	const end = inTime(done);
	plugin("sharing")?.shareByWhatsapp(message, null, link, end, end);
}

export function shareByEmail(
	body: string,
	subject: string,
	done: () => void,
): void {
	const end = inTime(done);
	const noAddresses = [null, null, null, null] as const;
	plugin("sharing")?.shareByEmail(body, subject, ...noAddresses, end, end);
}

/** Opens the system's share sheet. Calls back when it has closed, and after two seconds at the latest. */
export function share(content: SharedContent, done: () => void): void {
	const sharing = plugin("sharing");
	const end = inTime(done);
	if (sharing) {
		sharing.shareWithOptions(content, end, end);
		return;
	}
	const { message: text, subject: title, url } = content;
	const shared = navigator.share?.({ text, title, url }) ?? Promise.resolve();
	shared.then(end, end);
}
