/*
 * Shows the device id, contact key, attributes and tags that the marketing service reports, or
 * sample values when there is no service. The first render places two disabled fields and then
 * starts four independent requests. Each answer arrives through a callback: the id and the key go
 * into their fields, while attributes and tags are appended below as formatted JSON.
 */
import { TextField } from "paneworks";
import { getMarketingCloud } from "platform/marketingCloud";
import { l } from "../../core/country/localizations";
import { newElement } from "../../core/helpers/dom";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage from "../../core/views/CorePage";
import "./DevelopersMenuPage.css";

const INDENT = 4;

/** The data that the marketing service has about this phone. */
export default class MarketingCloudInfoPage extends CorePage {
	override bar = new CoreBarView({
		addClass: "settings-bar back-bar",
		title: getMarketingCloudTitle(),
	});
	#deviceId = createField("deviceIdTextField", "Device Id");
	#contactKey = createField("contactKeyTextField", "Contact Key");

	override getName(): string {
		return "marketing-cloud-info";
	}

	override addClass(): string {
		return "marketing-cloud-info-page";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		// A repeated render stops here, since it would ask again and append a second pair of
		// sections.
		if (rendered) return this;
		const { content } = this.cache;
		this.showSubView("deviceId", this.#deviceId, content);
		this.showSubView("contactKey", this.#contactKey, content);
		// A failed request leaves its field unfilled or its section out, and the others go on.
		const ignore = () => {};
		const service = getMarketingCloud() ?? sample;
		service.getDeviceId((id) => this.#deviceId.setValue(id), ignore);
		service.getContactKey((key) => this.#contactKey.setValue(key), ignore);
		// The sections stand in the order of the answers. The sample calls back at once, so there
		// the attributes come first.
		service.getAttributes((values) => this.#add("Attributes", values), ignore);
		service.getTags((tags) => this.#add("Tags", tags), ignore);
		return this;
	}

	#add(title: string, value: unknown): void {
		const { content } = this.cache;
		newElement("h2", { className: "heading", textContent: title }, content);
		const textContent = JSON.stringify(value, null, INDENT);
		// The tab index lets the keyboard reach the block, for example to scroll long data.
		newElement("pre", { textContent, tabIndex: 0 }, content);
	}
}

/** Only developers see this title, and not every language has it. */
export function getMarketingCloudTitle(): string {
	return l("DEVELOPERS_MENU_PAGE->MARKETING_CLOUD_INFO") || "Marketing Cloud";
}

function createField(field: string, label: string): TextField {
	return new TextField({ field, label, disabled: true });
}

/** Sample data, for a browser or a phone without the service. */
const sample: Pick<
	NonNullable<ReturnType<typeof getMarketingCloud>>,
	"getAttributes" | "getContactKey" | "getDeviceId" | "getTags"
> = {
	getDeviceId: (done) => done("123"),
	getContactKey: (done) => done("test"),
	getAttributes: (done) => done({ a: "123", b: "456" }),
	getTags: (done) => done(["tag1", "tag2"]),
};
