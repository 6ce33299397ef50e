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
import { isCalledOff } from "../../core/requests/failures";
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

/** What some banners can do beyond the rest. */
interface Abilities {
	/** The tab has come back to the front. */
	refresh(): void;
	parentScroll(scroll: ParentScroll): void;
	getBannerProducts(): BannerProduct[];
}

type ListedBanner = BaseView & Partial<Abilities>;

/** A banner whose view comes behind the first screen, and what keeps its place. */
interface Missing {
	model: Banner;
	index: number;
	place: HTMLElement;
}

/** So many banners fill the first screen of a phone. */
const AT_ONCE = 2;
/** So long the banners below wait for the pictures above them. */
const PATIENCE_MS = 3000;
/** So many products the analysts want to know of. */
const TOLD_PRODUCTS = 10;

/**
 * Shows a content page, and asks for it as soon as it is made, unless somebody has. Raises "update" (number
 * of banners) whenever it has filled itself, "banner:loaded" (banner) when the pictures of
 * one have come or failed, and "banner-click" (banner, address).
 */
export default class BannersView extends CoreView<BannersViewOptions> {
	declare collection: Banners;
	/** In the order of the page. */
	bannerViews: ListedBanner[] = [];
	placeholders = new Placeholders(this.el);
	container = newDiv({ className: "banners-view-container" });
	/** What is seen of the page around the list, in pixels. */
	size = { width: 0, height: 0 };
	/** What scrolls the list, the nearest element first. */
	scroller: JQuery = $();
	#scrolling = new AbortController();
	#callOffBuilding = () => {};
	#patience: ReturnType<typeof setTimeout> | undefined;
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

	/** None for a type that the app doesn't know. */
	getBannerView(model: Banner): ListedBanner | undefined {
		const name = findBannerView(model.getText("type"));
		return name && create(name, { model, state: this.getState() });
	}

	override onRender(rendered: boolean): void {
		if (!rendered) {
			const [scroller] = this.getScroller();
			const { signal } = this.#scrolling;
			const follow = () => this.onScroll();
			scroller?.addEventListener("scroll", follow, { signal, passive: true });
			this.el.append(this.container);
		}
		this.renderBanners();
		const { fetched, fetching } = this.collection;
		// In a frame with the banners, it would push them down.
		if (fetched && !fetching) this.placeholders.clear();
	}

	/** Builds all banners anew: those of the first screen at once, the others behind it. */
	renderBanners(): void {
		this.removeAllBannerViews();
		const steps = this.collection.map(
			(model, index) => () => this.#addBanner(model, index),
		);
		steps.push(() => this.#complete());
		for (const step of steps.splice(0, AT_ONCE)) step();
		this.#callOffBuilding = runWhenIdle(steps);
	}

	removeAllBannerViews(): void {
		this.#callOffBuilding();
		clearTimeout(this.#patience);
		for (const view of this.bannerViews) view.destroy();
		for (const { place } of this.#missing) place.remove();
		this.bannerViews = [];
		this.#missing = [];
	}

	/** What was missing takes its place. */
	onViewsLoaded(): void {
		if (this.#missing.length === 0) return;
		for (const { model, index, place } of this.#missing.splice(0))
			this.#addBanner(model, index, place);
		const order = Array.from(this.container.children);
		this.bannerViews.sort((a, b) => order.indexOf(a.el) - order.indexOf(b.el));
		this.trigger("update", this.bannerViews.length);
	}

	/** Tells the banners that fill themselves when they come into sight. */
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
	 * Before the list has its place on the page, its first render is still to come. Later
	 * ones don't wait for a frame, so that the pictures are on their way before it.
	 */
	onFetchSuccess(): void {
		this.popPlaceholder();
		if (this.rendered) this.renderNow();
	}

	/** What stands already stays, and the customer can try again. */
	onFetchError(_page: Banners, failure: JQuery.jqXHR): void {
		this.popPlaceholder();
		if (isCalledOff(failure)) return;
		const [error] = failure.responseJSON?.errors ?? [];
		this.#showFailure(error?.message || l("SERVER_ERROR->TEXT"));
	}

	onRetry(): void {
		this.collection.fetch();
	}

	/** An answer that comes before the next frame, or before anybody could see it, needs none. */
	pushPlaceholder(content = this.options.placeholder): void {
		this.requestAnimationFrame(() =>
			whenUncovered(() => {
				if (content && this.collection.fetching)
					this.placeholders.push(content);
			}),
		);
	}

	/** Of several requests some end without a word, but not the last one. */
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

	/** Tells the analysts of the first products that the page shows. */
	trackAnalyticsProducts(): void {
		const rows = this.bannerViews
			.map((view) => view.getBannerProducts?.() ?? [])
			.filter(({ length }) => length > 0);
		const products = takeInTurns(rows, TOLD_PRODUCTS);
		if (products.length === 0) return;
		context.pubsub.trigger("analytics", "banners_view", { products });
	}

	override onDestroy(): void {
		this.#scrolling.abort();
		clearTimeout(this.#patience);
		this.#callOffBuilding();
		super.onDestroy();
	}

	/** A picture that is on its way keeps what stands below it waiting, and so pushes nothing down. */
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
		// What comes into a place of its own fits there, and nothing waits for it.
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

	/** As high as the picture that will stand there. */
	#keepPlace(model: Banner, index: number): void {
		const className = `banner-view ${model.getText("type")}`;
		const place = newDiv({ className }, this.container);
		if (model.hasImages) newDiv({ className: "ui-image" }, place);
		this.#missing.push({ model, index, place });
	}

	/** Whatever editors wrote: what can't be shown costs the customer nothing else. */
	#makeBanner(model: Banner): ListedBanner | undefined {
		try {
			return this.getBannerView(model);
		} catch (error) {
			reportError(error);
			return undefined;
		}
	}

	#complete(): void {
		this.#patience = setTimeout(() => this.#endWaiting(), PATIENCE_MS);
		this.trigger("update", this.bannerViews.length);
		requestNextAnimationFrame(() => {
			const [scroller] = this.getScroller();
			const { clientWidth: width, clientHeight: height } = scroller ?? this.el;
			this.size = { width, height };
			// What is in sight already needn't wait for a scroll.
			this.onScroll();
		});
	}

	/** Pictures that come later than this fit into the room that they have. */
	#endWaiting(): void {
		for (const { el } of this.bannerViews)
			el.classList.replace("waiting", "late");
	}

	#showFailure(message: string): void {
		this.$(".load-failure").remove();
		if (message) addContent(this.el, load_failure(message), "afterbegin");
	}

	/** Editors make up the ids, so they are compared and never part of a selector. */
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
