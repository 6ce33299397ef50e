import context from "ambientbox";
import { create } from "classbin";
import MenuBarView, {
	type MenuBarViewOptions,
} from "../../core/views/bars/MenuBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import type Banners from "../Banners";
import type BannersView from "./BannersView";
import banners_page_placeholder from "./banners_page_placeholder";
import type { Placeholder } from "./Placeholders";
import "./BannersPage.css";

export interface BannersPageOptions extends CorePageOptions {
	/** The path of the content, unless the collection is given. */
	path?: string;
	/** The title until the content has come with its own. */
	title?: string;
	placeholder?: Placeholder;
	navigationBarOptions?: MenuBarViewOptions;
}

/** Paths of pages that report their visits themselves. */
const SELF_REPORTING_PATHS = ["homepage", "ecommerce"];

/** A page with content that editors write. */
export default class BannersPage<
	Options extends BannersPageOptions = BannersPageOptions,
> extends CorePage<Options> {
	declare collection: Banners;
	override readonly isPrivate = false;
	override readonly isReady = true;
	override bar: MenuBarView;

	constructor(options?: Options) {
		super(options);
		const { path, title, placeholder } = this.options;
		if (path) this.collection = create("Banners", [], { path, title });
		const { collection } = this;
		if (!collection)
			throw new Error("BannersPage needs a collection or options.path");
		this.bar = this.createNavigationBar();
		const state = this.getState();
		const list = create("BannersView", { collection, placeholder, state });
		this.addSubView("bannersView", list);
		this.listenTo(collection, "change:title", this.onTitleChange);
		this.listenTo(collection, "change:lookbook", this.onLookbookChange);
		this.listenTo(list, "banner-click", this.onBannerClick);
		this.listenTo(context.pubsub, "change:sales", this.onSalesChange);
	}

	override defaults(): BannersPageOptions {
		return { ...super.defaults(), placeholder: banners_page_placeholder() };
	}

	override getName(): string {
		return this.collection.getPath();
	}

	override addClass(): string {
		return "banners-page";
	}

	/** Called when the page's tab comes to the front again. */
	onNavigate(): void {
		this.refresh();
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		this.updateTitle();
		const list = this.#getList();
		if (list) this.showSubView("bannersView", list, this.cache.content);
		return this;
	}

	/** A lookbook fills the page, and scrolls itself. */
	onLookbookChange(_page: Banners, isLookbook: boolean): void {
		this.requestAnimationFrame(() => {
			const { classList } = this.cache.content;
			classList.toggle("overflow-scroll", !isLookbook);
			classList.toggle("banners-page-lookbook", isLookbook);
		});
	}

	onTitleChange(): void {
		this.updateTitle();
	}

	updateTitle(): void {
		const title = this.collection.getTitle();
		if (title) this.bar.setTitle(title);
	}

	/** Reads the page again, since its prices have changed. */
	onSalesChange(): void {
		this.collection.fetch();
	}

	/** Called when the customer taps a banner that raises "click". Subclasses can override it. */
	onBannerClick(_view: unknown, _address: string | null): void {}

	onPop(): void {
		const { collection } = this;
		context.network?.close(collection.getNetwork(), collection);
	}

	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		const name = this.getName();
		if (!firstTime || SELF_REPORTING_PATHS.includes(name)) return;
		context.pubsub.trigger("analytics", "generic_page", name);
	}

	refresh(): void {
		this.#getList()?.refresh();
	}

	protected createNavigationBar(): MenuBarView {
		const state = this.getState();
		return new MenuBarView({
			state,
			hideMenuButton: state?.get("main") === true,
			...this.options.navigationBarOptions,
		});
	}

	#getList(): BannersView | undefined {
		return this.getSubView<BannersView>("bannersView");
	}
}
