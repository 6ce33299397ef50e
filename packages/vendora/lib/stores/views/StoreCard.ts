import { animate, type BaseView } from "paneworks";
import ViewParts from "../../core/views/ViewParts";
import type Store from "../Store";
import { writeTown } from "./writeTown";

const SLIDE_MS = 350;
const BELOW = { transform: "translate3d(0, 100%, 0)", opacity: 0 };
const IN_PLACE = { transform: "translate3d(0, 0, 0)", opacity: 1 };

/**
 * The card of the store that was tapped on the map. After the tap, an overlay covers the
 * map. When the card is open, a tap on the overlay closes it.
 */
export default class StoreCard {
	status: "closed" | "opening" | "open" = "closed";

	readonly #view: BaseView;
	readonly #parts: ViewParts;

	constructor(view: BaseView) {
		this.#view = view;
		this.#parts = new ViewParts(view.el);
	}

	/** Covers the map while it moves the store to its middle. */
	announce(): void {
		this.status = "opening";
		this.#view.requestAnimationFrame(() =>
			this.#parts.show("map-view-overlay", true),
		);
	}

	show(store: Store): void {
		this.status = "open";
		this.#view.requestAnimationFrame(() => {
			this.#fill(store);
			this.#parts.show("marker-info-button", true);
			this.#slide(BELOW, IN_PLACE, "ease-in");
		});
	}

	close(): void {
		this.status = "closed";
		this.#view.requestAnimationFrame(() => {
			this.#parts.show("map-view-overlay", false);
			this.#slide(IN_PLACE, BELOW, "ease-out", () => {
				if (this.status === "closed")
					this.#parts.show("marker-info-button", false);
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
			this.#parts.write(name, text);
	}

	#slide(start: object, end: object, timing: string, done?: () => void): void {
		const card = this.#view.$(".js-marker-info-button");
		const duration = `${SLIDE_MS}ms`;
		animate(
			card,
			{ start: { ...start }, end: { ...end }, duration, timing },
			done,
		);
	}
}
