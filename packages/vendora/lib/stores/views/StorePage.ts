/*
 * Shows one store, reading everything from its model. The first render builds the frame and the
 * observer of the title; each render then writes the texts, the notice, the hours and the photos
 * into the parts. The hours are also written again at midnight and when the app resumes. Taps on
 * the phone number, the directions and the links of the notice leave the page through
 * openInSystem. The timer, the photos and the observer live as long as the page and end in
 * onDestroy.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import { ownMarkup, setContent } from "paneworks";
import { openInSystem } from "platform/inAppBrowser";
import { getCountryCode } from "../../core/country/countries";
import dayjs from "../../core/helpers/dates";
import { stripTags } from "../../core/helpers/stripTags";
import { readRecords } from "../../core/records/readRecords";
import CoreBarView from "../../core/views/bars/CoreBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import ViewParts from "../../core/views/ViewParts";
import Photos from "../../core/views/widgets/Photos";
import type Store from "../Store";
import type { OpeningDay } from "../StoreAttributes";
import store_opening_times from "./store_opening_times";
import store_page from "./store_page";
import "./StorePage.css";

interface StorePageOptions extends CorePageOptions {
	model: Store;
}

/**
 * The height at the top of the content that the observer leaves out, so a title counts as gone
 * once it is under the bar.
 */
const BAR_PX = 60;

/** The phone prefixes of the countries with stores. */
const PREFIXES: Record<string, string> = { it: "+39", es: "+34" };

/** A store with its pictures, address, opening times and phone number. */
export default class StorePage extends CorePage<StorePageOptions> {
	declare model: Store;
	override readonly isPrivate = false;
	override bar: CoreBarView;
	readonly #parts = new ViewParts(this.cache.content);
	#photos = new Photos();
	#titleObserver: IntersectionObserver | undefined;
	/**
	 * One timer at most: #writeHours clears the old one before it sets the next.
	 */
	#midnightTimer: ReturnType<typeof setTimeout> | undefined;

	constructor(options: StorePageOptions) {
		super(options);
		this.bar = new CoreBarView({
			addClass: "store-bar back-bar",
			title: String(this.model),
		});
		// While the phone sleeps, the timer for midnight stands still.
		this.listenTo(context.pubsub, "resume", this.#writeHours);
	}

	override getName(): string {
		return "store-page";
	}

	override addClass(): string {
		return "store-page";
	}

	override events(): EventTable {
		return {
			"click .js-phone": "onClickTel",
			"click .js-map": "onClickMap",
			"click .js-comunication a": "onClickLink",
		};
	}

	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		if (firstTime) this.#track("store_page");
	}

	override onRender(rendered: boolean): void {
		super.onRender(rendered);
		// Built once, as a second build would replace the elements and add another observer.
		if (!rendered) this.#build();
		const { model } = this;
		const parts = this.#parts;
		// The rest in `address` still has the postal code, which is used only when the store has
		// none of its own.
		const { line1, line2, town, province, ...address } = model.getAddress();
		const phone = this.#getPhone();
		// The set drops a province with the same name as the town: "Madrid" and "Madrid" give
		// "Madrid", while "Verona" and "VR" give "Verona VR".
		const texts = {
			title: String(model),
			address: `${line1} ${line2}`,
			postalCode: model.get("postalCode") ?? address.postalCode,
			town: [...new Set([town, province])].join(" "),
			"phone-text": dropOwnPrefix(phone),
		};
		for (const [name, text] of Object.entries(texts))
			parts.write(name, text ?? "");
		parts.show("phone", phone !== "");
		// An empty text sets the attribute, and its mere presence disables the button.
		parts.setAttribute("map", "disabled", this.#getPlace() ? null : "");
		// Only line breaks and links stay as markup; of other tags just the text is left.
		const notice = stripTags(model.get("comunication") ?? "", "<br><a>");
		parts.write("comunication", ownMarkup(notice));
		this.#writeHours();
		this.#photos.show(model.images.models, String(model));
	}

	override onDestroy(): void {
		// Otherwise the timer would go on writing to a destroyed page, and set itself again each
		// midnight.
		clearTimeout(this.#midnightTimer);
		this.#photos.destroy();
		this.#titleObserver?.disconnect();
		super.onDestroy();
	}

	onClickTel(event: JQuery.ClickEvent): void {
		event.preventDefault();
		event.stopPropagation();
		// Uses the full number and not the shortened text on the page: "+39 (031) 0555-106" gives
		// "tel:+390310555106".
		const phone = this.#getPhone();
		const plus = phone.startsWith("+") ? "+" : "";
		openInSystem(`tel:${plus}${phone.replace(/\D/g, "")}`);
	}

	onClickMap(event: JQuery.ClickEvent): void {
		event.preventDefault();
		const place = this.#getPlace();
		if (!place) return;
		const isIos = context.device.isIos();
		openInSystem(isIos ? `maps://?q=${place}` : `geo:${place}?q=${place}`);
		this.#track("store_directions");
		event.stopPropagation();
	}

	onClickLink(event: JQuery.ClickEvent): void {
		event.preventDefault();
		const address = event.currentTarget.getAttribute("href") ?? "";
		if (/^https?:/i.test(address)) openInSystem(address);
	}

	#build(): void {
		const { el, bullets } = this.#photos;
		setContent(this.cache.content, store_page());
		this.$(".js-store-carousel-container").append(el, bullets);
		const options = {
			root: this.cache.content,
			rootMargin: `-${BAR_PX}px 0px 0px`,
			threshold: 1,
		};
		this.#titleObserver = new IntersectionObserver(this.#showTitle, options);
		for (const title of this.$(".js-title")) this.#titleObserver.observe(title);
	}

	/** Marks the hours of today, and at midnight those of the next day. */
	#writeHours(): void {
		const { openingTimes } = this.model.attributes;
		const days = readRecords<OpeningDay>(openingTimes);
		this.#parts.show("opening-times", days.length > 0);
		this.#parts.write("opening-times-table", store_opening_times(days));
		clearTimeout(this.#midnightTimer);
		// The end of the day is its last millisecond, so one more reaches midnight. At 23:00 sharp
		// that is 3,599,999 + 1 = 3,600,000 ms.
		const restMs = dayjs().endOf("day").diff() + 1;
		this.#midnightTimer = setTimeout(() => this.#writeHours(), restMs);
	}

	/** Shows the title in the bar when the title of the page has reached it. */
	#showTitle = ([title]: IntersectionObserverEntry[]) => {
		if (!title?.rootBounds) return;
		// A title can also be out of view below the screen, so its top decides. With the content
		// at the top of the screen the limit is 60: a title at 59 is past, one at 900 isn't.
		const isPast = title.boundingClientRect.top < title.rootBounds.top;
		this.bar.el.classList.toggle("navigation-show-title", isPast);
	};

	/** The phone number as the store writes it. */
	#getPhone(): string {
		// Trimming also removes a byte order mark, and makes a number of blanks empty, which hides
		// the phone block.
		return this.model.getAddress().phoneNumber.trim();
	}

	/** The position as maps expect it, for example "45.46,9.19". */
	#getPlace(): string | undefined {
		const place = this.model.getPlace();
		return place && `${place.latitude},${place.longitude}`;
	}

	#track(event: "store_page" | "store_directions"): void {
		const storeName = String(this.model);
		context.pubsub.trigger("analytics", event, { storeName });
	}
}

/** Removes the prefix of the customer's own country. */
function dropOwnPrefix(phone: string): string {
	// Without a known country the prefix is empty and the number stays whole. For "it", "+39 (031)
	// 0555-106" becomes "(031) 0555-106"; for "es" it keeps its +39.
	const prefix = PREFIXES[getCountryCode() ?? ""] ?? "";
	return phone.startsWith(prefix) ? phone.slice(prefix.length).trim() : phone;
}
