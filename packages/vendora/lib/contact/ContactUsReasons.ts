/*
 * Tells the base list which record to build and under which name the reasons arrive;
 * `contentNames` follows `listName`.
 */
import Choices from "../core/records/Choices";
import ContactUsReason from "./ContactUsReason";

export default class ContactUsReasons extends Choices<ContactUsReason> {
	override get model() {
		return ContactUsReason;
	}

	override get listName(): string {
		return "contactReasons";
	}

	override get contentNames(): string[] {
		return [this.listName];
	}
}
