import context from "ambientbox";
import type { EventTable } from "modelbase";
import type { Markup } from "paneworks";
import { openBrowser } from "platform/inAppBrowser";
import { l } from "../../country/localizations";
import BlockingModal from "./BlockingModal";
import message_upgrade_modal from "./message_upgrade_modal";

/** Shown when the shop no longer serves this version of the app. Its button opens the new one in the store. */
export default class MessageUpgradeModal extends BlockingModal {
	static showModal(): void {
		new MessageUpgradeModal().open();
	}

	override addClass(): string {
		return "message-upgrade-modal";
	}

	override events(): EventTable {
		return { "click .js-open-store": "onOpenStore" };
	}

	onOpenStore(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		const address = context.device.isIos()
			? `itms-apps://apps.apple.com/app/id${env.APP_STORE_ID}`
			: env.GOOGLE_PLAY_URL;
		openBrowser(address, "_system", "");
	}

	protected override describe(): Markup {
		return message_upgrade_modal({ l });
	}
}
