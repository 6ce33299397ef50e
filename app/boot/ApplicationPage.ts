import { Page } from "routeworks";
import { utils } from "vendora";

/** The router of the application. It calls back when its first route has begun. */
export default class ApplicationPage extends Page {
	#done: () => void = () => {};

	override start(pushState = false, done: () => void = () => {}): this {
		this.#done = done;
		return super.start(pushState);
	}

	override onStart(): void {
		this.#done();
	}

	override getCloseCaption(): string {
		return utils.l("IN_APP_BROWSER->CLOSE_BUTTON");
	}
}
