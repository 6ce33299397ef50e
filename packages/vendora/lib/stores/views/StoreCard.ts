import { animate, type BaseView } from "paneworks";
import type Store from "../Store";
import { writeTown } from "./writeTown";

const SLIDE_MS = 350;
const BELOW = { transform: "translate3d(0, 100%, 0)", opacity: 0 };
const IN_PLACE = { transform: "translate3d(0, 0, 0)", opacity: 1 };

/**
 * The card of the store that was tapped on the map. From the tap on, an overlay takes the
 * fingers from the map; once the card is there, a tap on it closes the card.
 */
export default class StoreCard {
	status: "closed" | "opening" | "open" = "closed";

	constructor(private readonly view: BaseView) {}

	/** The store is on its way to the middle of the map. */
	announce(): void {
		this.status = "opening";
		this.view.requestAnimationFrame(() => this.#hide("overlay", false));
	}

	show(store: Store): void {
		this.status = "open";
		this.view.requestAnimationFrame(() => {
			this.#fill(store);
			this.#hide("button", false);
			this.#slide(BELOW, IN_PLACE, "ease-in");
		});
	}

	close(): void {
		this.status = "closed";
		this.view.requestAnimationFrame(() => {
			this.#hide("overlay", true);
			this.#slide(IN_PLACE, BELOW, "ease-out", () => {
				if (this.status === "closed") this.#hide("button", true);
			});
		});
	}

	#fill(store: Store): void {
		const address = store.getAddress();
		const { line1, line2, postalCode } = address;
		const texts = {
			title: String(store),
			line1: `${line1} ${line2}`,
			line2: [postalCode, writeTown(address)].filter(Boolean).join(" - "),
		};
		for (const [name, text] of Object.entries(texts))
			this.view.$(`.map-marker-info-${name}`).text(text);
	}

	#slide(start: object, end: object, timing: string, done?: () => void): void {
		const card = this.view.$(".js-marker-info-button");
		const duration = `${SLIDE_MS}ms`;
		animate(
			card,
			{ start: { ...start }, end: { ...end }, duration, timing },
			done,
		);
	}

	#hide(part: "overlay" | "button", isHidden: boolean): void {
		const name = part === "overlay" ? "map-view-overlay" : "marker-info-button";
		this.view.$(`.js-${name}`).prop("hidden", isHidden);
	}
}
