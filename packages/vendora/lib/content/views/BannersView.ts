import context from "ambientbox";
import { create, getClass } from "classbin";
import { $, type EventTable } from "modelbase";
import {
	addContent,
	type BaseView,
	type BaseViewOptions,
	requestNextAnimationFrame,
} from "paneworks";
import { whenUncovered } from "platform/afterStart";
import { l } from "../../core/country/localizations";
import { newDiv } from "../../core/helpers/dom";
import { isCancelled } from "../../core/requests/failures";
import CoreView from "../../core/views/CoreView";
import load_failure from "../../core/views/waiting/load_failure";
import type Banner from "../Banner";
import type BannerProduct from "../BannerProduct";
import type Banners from "../Banners";
import type { ParentScroll } from "./BannerProductHorizontalListView";
import BannerView from "./BannerView";
import { findBannerView } from "./bannerTypes";
import Placeholders, { type Placeholder } from "./Placeholders";
import { runWhenIdle } from "./runWhenIdle";
import { takeInTurns } from "./takeInTurns";
import "./BannersView.css";

export interface BannersViewOptions extends BaseViewOptions {
	collection: Banners;
	placeholder?: Placeholder;
}

/** Methods that only some banners have. */
interface Abilities {
	/** Called when the tab comes to the front again. */
	refresh(): void;
	parentScroll(scroll: ParentScroll): void;
	getBannerProducts(): BannerProduct[];
}

type ListedBanner = BaseView & Partial<Abilities>;

/** A banner whose view isn't loaded yet, with the element that stands in its place. */
interface Missing {
	model: Banner;
	index: number;
	place: HTMLElement;
}

/** The number of banners on the first screen of a phone. */
const AT_ONCE = 2;
/** For this time, banners wait for the pictures above them. */
const TIMEOUT_MS = 3000;
/** The number of products in a report. */
const REPORTED_PRODUCTS = 10;

/**
 * Shows a content page, and asks for it unless a request is under way. Raises "update"
 * (number of banners) when it has built its banners, "banner:loaded" (banner) when the
 * pictures of one have come or failed, and "banner-click" (banner, address).
 */
export default class BannersView extends CoreView<BannersViewOptions> {
	declare collection: Banners;
	/** The views of the banners, in the order of the page. */
	bannerViews: ListedBanner[] = [];
	placeholders = new Placeholders(this.el);
	container = newDiv({ className: "banners-view-container" });
	/** The visible size of the page around the list, in pixels. */
	size = { width: 0, height: 0 };
	/** The elements that scroll the list, the nearest first. */
	scroller: JQuery = $();
	#scrollListeners = new AbortController();
	#cancelBuilding = () => {};
	#waitTimer: ReturnType<typeof setTimeout> | undefined;
	#missing: Missing[] = [];

	constructor(options: BannersViewOptions) {
		super(options);
		this.listenTo(this.collection, "request", this.onBeforeFetch);
		this.listenTo(this.collection, "sync", this.onFetchSuccess);
		this.listenTo(this.collection, "error", this.onFetchError);
		this.listenTo(context.pubsub, "views:loaded", this.onViewsLoaded);
		const { fetching, fetched } = this.collection;
		if (fetching) this.onBeforeFetch();
		else if (!fetched) this.collection.fetch();
	}

	override addClass(): string {
		return "banners-view";
	}

	override events(): EventTable {
		return { "click .js-retry": "onRetry" };
	}

	/** Gives undefined for a type that the app doesn't know. */
	getBannerView(model: Banner): ListedBanner | undefined {
		const name = findBannerView(model.getText("type"));
		return name && create(name, { model, state: this.getState() });
	}

	override onRender(rendered: boolean): void {
		if (!rendered) {
			const [scroller] = this.getScroller();
			const { signal } = this.#scrollListeners;
			const follow = () => this.onScroll();
			scroller?.addEventListener("scroll", follow, { signal, passive: true });
			this.el.append(this.container);
		}
		this.renderBanners();
		const { fetched, fetching } = this.collection;
		// Removes the placeholders in the same frame, or they would push the banners down.
		if (fetched && !fetching) this.placeholders.clear();
	}

	/** Builds all banners again: those of the first screen at once, the others when the app is idle. */
	renderBanners(): void {
		this.removeAllBannerViews();
		const steps = this.collection.map(
			(model, index) => () => this.#addBanner(model, index),
		);
		steps.push(() => this.#complete());
		for (const step of steps.splice(0, AT_ONCE)) step();
		this.#cancelBuilding = runWhenIdle(steps);
	}

	removeAllBannerViews(): void {
		this.#cancelBuilding();
		clearTimeout(this.#waitTimer);
		for (const view of this.bannerViews) view.destroy();
		for (const { place } of this.#missing) place.remove();
		this.bannerViews = [];
		this.#missing = [];
	}

	/** Adds the banners whose views have come now. */
	onViewsLoaded(): void {
		if (this.#missing.length === 0) return;
		for (const { model, index, place } of this.#missing.splice(0))
			this.#addBanner(model, index, place);
		const order = Array.from(this.container.children);
		this.bannerViews.sort((a, b) => order.indexOf(a.el) - order.indexOf(b.el));
		this.trigger("update", this.bannerViews.length);
	}

	/** Tells the banners how far the page is scrolled: some are filled when they come into view. */
	onScroll(): void {
		const [scroller] = this.getScroller();
		if (!scroller) return;
		const { size } = this;
		const { scrollTop } = scroller;
		for (const view of this.bannerViews)
			view.parentScroll?.({ scroller, size, scrollTop });
	}

	onBeforeFetch(): void {
		this.#showFailure("");
		this.pushPlaceholder();
	}

	/**
	 * Builds the banners at once and not in the next frame, so that their pictures are asked
	 * for earlier. A list that isn't rendered yet builds them when it is.
	 */
	onFetchSuccess(): void {
		this.popPlaceholder();
		if (this.rendered) this.renderNow();
	}

	/** Shows a failure with another try above the banners that are there. */
	onFetchError(_page: Banners, failure: JQuery.jqXHR): void {
		this.popPlaceholder();
		if (isCancelled(failure)) return;
		const [error] = failure.responseJSON?.errors ?? [];
		this.#showFailure(error?.message || l("SERVER_ERROR->TEXT"));
	}

	onRetry(): void {
		this.collection.fetch();
	}

	/**
	 * Shows the placeholder, unless the answer comes before the next frame or before the start
	 * screen has gone.
	 */
	pushPlaceholder(content = this.options.placeholder): void {
		this.requestAnimationFrame(() =>
			whenUncovered(() => {
				if (content && this.collection.fetching)
					this.placeholders.push(content);
			}),
		);
	}

	/** Removes the placeholder of one request; after the last request, all of them. */
	popPlaceholder(): void {
		this.requestAnimationFrame(() => {
			if (this.collection.fetching) this.placeholders.pop();
			else this.placeholders.clear();
		});
	}

	onBannerViewClick(view: BaseView, address: string | null): void {
		this.trigger("banner-click", view, address);
	}

	getScroller(start: Element = this.el): JQuery {
		if (this.scroller.length === 0)
			this.scroller = $(start).parents(".overflow-scroll");
		return this.scroller;
	}

	refresh(): void {
		for (const view of this.bannerViews) view.refresh?.();
	}

	/** Reports the first products of the page to the analysts. */
	trackAnalyticsProducts(): void {
		const rows = this.bannerViews
			.map((view) => view.getBannerProducts?.() ?? [])
			.filter(({ length }) => length > 0);
		const products = takeInTurns(rows, REPORTED_PRODUCTS);
		if (products.length === 0) return;
		context.pubsub.trigger("analytics", "banners_view", { products });
	}

	override onDestroy(): void {
		this.#scrollListeners.abort();
		clearTimeout(this.#waitTimer);
		this.#cancelBuilding();
		super.onDestroy();
	}

	/**
	 * Adds a banner. Banners below one whose pictures are still loading stay hidden, so that
	 * the pictures push nothing down.
	 */
	#addBanner(model: Banner, index: number, place?: HTMLElement): void {
		const type = findBannerView(model.getText("type"));
		if (type && !getClass(type)) {
			this.#keepPlace(model, index);
			return;
		}
		const view = this.#makeBanner(model);
		if (!view) {
			place?.remove();
			return;
		}
		this.bannerViews.push(view);
		// A late banner replaces an element of its size, and nothing waits for it.
		if (view instanceof BannerView)
			view.el.classList.add(place ? "late" : "waiting");
		this.listenTo(view, "banner:loaded", () => {
			view.el.classList.remove("waiting");
			this.trigger("banner:loaded", view);
		});
		this.listenTo(view, "click", this.onBannerViewClick);
		this.listenTo(view, "scrollTo", this.#scrollToPromotion);
		const name = `banner-${index}`;
		if (!place) {
			this.showSubView(name, view, this.container);
			return;
		}
		this.addSubView(name, view);
		place.replaceWith(view.el);
		view.render();
	}

	/** Adds an element with the size of the banner that will replace it. */
	#keepPlace(model: Banner, index: number): void {
		const className = `banner-view ${model.getText("type")}`;
		const place = newDiv({ className }, this.container);
		if (model.hasImages) newDiv({ className: "ui-image" }, place);
		this.#missing.push({ model, index, place });
	}

	/** Gives undefined for a banner that can't be built, so that the rest of the page still shows. */
	#makeBanner(model: Banner): ListedBanner | undefined {
		try {
			return this.getBannerView(model);
		} catch (error) {
			reportError(error);
			return undefined;
		}
	}

	#complete(): void {
		this.#waitTimer = setTimeout(() => this.#endWaiting(), TIMEOUT_MS);
		this.trigger("update", this.bannerViews.length);
		requestNextAnimationFrame(() => {
			const [scroller] = this.getScroller();
			const { clientWidth: width, clientHeight: height } = scroller ?? this.el;
			this.size = { width, height };
			// Fills the banners that are in view already.
			this.onScroll();
		});
	}

	/** Shows the waiting banners. Their late pictures have to fit into the room that is there. */
	#endWaiting(): void {
		for (const { el } of this.bannerViews)
			el.classList.replace("waiting", "late");
	}

	#showFailure(message: string): void {
		this.$(".load-failure").remove();
		if (message) addContent(this.el, load_failure(message), "afterbegin");
	}

	/** Editors choose the ids, so they are compared and never part of a selector. */
	#scrollToPromotion(id: string): void {
		const [scroller] = this.getScroller();
		const wanted = `promo-description-${id}`;
		const target = this.bannerViews.find(({ el }) => el.id === wanted)?.el;
		if (!scroller || !target) return;
		const distance =
			target.getBoundingClientRect().top - scroller.getBoundingClientRect().top;
		this.scrollToElement(scroller, scroller.scrollTop + distance);
	}
}
