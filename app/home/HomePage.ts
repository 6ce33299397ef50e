import context from "ambientbox";
import { create, getClass } from "classbin";
import { BannersPage, type BannerView, CurvySwitchView, utils } from "vendora";
import AppLogoBarView from "./AppLogoBarView";
import home_page_placeholder from "./home_page_placeholder";
import { getHomeContentPath, takeHomeContent } from "./homeContent";
import "./HomePage.css";

export type HomePageOptions = NonNullable<
	ConstructorParameters<typeof BannersPage>[0]
>;

/** The home page. The shop has other content for customers in a store, for each size range and for the sales. */
export default class HomePage extends BannersPage<HomePageOptions> {
	static readonly STATUS_INIT = "init";

	/** The name of the last request for other content. The request is cancelled by this name. */
	#request = "";

	constructor(options?: HomePageOptions) {
		super(options);
		const { pubsub } = context;
		this.listenTo(pubsub, "in:locator out:locator", this.onLocatorChange);
		this.listenTo(pubsub, "auth:login auth:logout", this.onLoginLogout);
		this.listenTo(pubsub, "change:curvy", this.onCurvyChange);
		const bannersView = this.getSubView("bannersView");
		if (bannersView)
			this.listenToOnce(bannersView, "banner:loaded", () =>
				window.clearBootPlaceholder?.(),
			);
	}

	override defaults(): HomePageOptions {
		const collection = takeHomeContent();
		return {
			...super.defaults(),
			placeholder: home_page_placeholder(),
			collection,
		};
	}

	override getName(): string {
		return "homepage";
	}

	override addClass(): string {
		return `${super.addClass()} home-page`;
	}

	override onNavigate(): void {
		super.onNavigate();
		// Names the screen, because a link may have opened another page above the home page by now.
		context.pubsub.trigger("analytics", "homepage", this.getName());
	}

	override refresh(): void {
		super.refresh();
		this.#getInStoreBanner()?.refresh?.();
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	/** Above the content stand the two size ranges and, in a store, what the app can do there. */
	override onRender(rendered: boolean): unknown {
		if (!rendered) {
			const { content } = this.cache;
			this.createSubView("curvySwitch", CurvySwitchView, {}, content);
			this.#welcomeToStore();
		}
		return super.onRender(rendered);
	}

	/**
	 * Covers the app only when the page gets other content. When the app is opened again in the
	 * same store, the content stays the same.
	 */
	onLocatorChange(): void {
		if (this.rendered) this.#welcomeToStore();
		this.fetchCollection(getHomeContentPath() === this.collection.getPath());
	}

	onCurvyChange(): void {
		this.fetchCollection();
	}

	override onSalesChange(): void {
		this.fetchCollection();
	}

	onLoginLogout(): void {
		this.fetchCollection();
	}

	/** Reads the content that fits now. Covers the app meanwhile if the customer looks at this page. */
	fetchCollection(isQuiet = false): void {
		const isInFront = this.isActive && !context.viewstack.canGoBack();
		const uncover = utils.cover(!isQuiet && isInFront);
		const path = getHomeContentPath();
		const isAnother = path !== this.collection.getPath();
		this.#request = `banners:${path}`;
		this.collection.setPath(path).fetch({
			network: this.#request,
			success: () => {
				if (isAnother) this.cache.content.scrollTop = 0;
				if (utils.isInStore()) this.#getInStoreBanner()?.render();
				uncover();
			},
			error: uncover,
		});
	}

	/** The bar shows the logo and no title. */
	override updateTitle(): void {}

	override onPop(): void {
		if (this.#request) context.network?.close(this.#request);
	}

	/** Goes back to the top, and closes the search. */
	override changeStatus(status: unknown): void {
		if (status !== HomePage.STATUS_INIT) return;
		this.requestAnimationFrame(() => {
			this.cache.content.scrollTop = 0;
			this.bar.reinitializeQuickSearch();
		});
	}

	protected override createNavigationBar(): AppLogoBarView {
		return new AppLogoBarView({
			state: this.getState(),
			search: true,
			scrollElement: this.cache.content,
			parentPage: this,
			hideMenuButton: false,
		});
	}

	/** Built only in a store, because most customers start the app elsewhere. */
	#welcomeToStore(): void {
		const InStoreView = getClass("BannerInStoreView");
		if (!InStoreView || !utils.isInStore() || this.#getInStoreBanner()) return;
		const model = create("Banner", { type: "appbanner-instore" });
		const { content } = this.cache;
		const { el } = this.createSubView(
			"inStoreView",
			InStoreView,
			{ model },
			content,
		);
		this.getSubView("curvySwitch")?.el.after(el);
	}

	#getInStoreBanner() {
		return this.getSubView<BannerView & { refresh?(): void }>("inStoreView");
	}
}
