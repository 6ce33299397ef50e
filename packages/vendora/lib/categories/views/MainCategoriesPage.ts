/*
 * Shows the children of the first root category under a bar with the logo and search. The
 * constructor makes the list and the bar, and the first render puts the list into the page. The
 * list holds a copy of its categories, so the page gives it a new one whenever the tree is reset
 * or the size range changes.
 */
import context from "ambientbox";
import { create } from "classbin";
import LogoBarView from "../../core/views/bars/LogoBarView";
import CorePage, { type CorePageOptions } from "../../core/views/CorePage";
import type Categories from "../Categories";
import type CategoriesListView from "./CategoriesListView";

export interface MainCategoriesPageOptions extends CorePageOptions {
	/** The whole tree. */
	collection?: Categories;
}

/**
 * The categories of the menu, with the quick search above. The app itself never opens it: it is
 * there for callers of the registered `CategoriesController`.
 */
export default class MainCategoriesPage extends CorePage<MainCategoriesPageOptions> {
	/**
	 * With `declare` this is a type only. A real field could be set to undefined after the base
	 * constructor has filled it.
	 */
	declare collection: Categories;
	override readonly isPrivate = false;
	override bar: LogoBarView;

	constructor(options?: MainCategoriesPageOptions) {
		super(options);
		const state = this.getState();
		const headerView = create("MainCategoriesHeaderView", { state });
		const list = create("MainCategoriesListView", {
			state,
			collection: this.collection.getMainCategories(),
			headerView,
		});
		// The bar follows the scrolling of the list, so the list has to exist before it.
		this.bar = new LogoBarView({
			back: false,
			search: true,
			scrollElement: list.el,
			parentPage: this,
			hideMenuButton: false,
		});
		this.addSubView("headerView", headerView);
		this.addSubView("categoriesListView", list);
		// The page can open before the tree has come. The reset then fills the empty list.
		this.listenTo(this.collection, "reset", this.onCollectionReset);
		this.listenTo(context.pubsub, "change:curvy", this.onCollectionReset);
	}

	override defaults() {
		return { ...super.defaults(), autoScroll: false };
	}

	override addClass(): string {
		return "main-categories-page";
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	onNavigate(): void {
		// Before the first render there is no layout to measure.
		if (this.rendered) this.#getList()?.resizeContainer();
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		const list = this.#getList();
		// The list is put in once. Later renders leave it where it is.
		if (!rendered && list)
			this.showSubView("categoriesListView", list, this.cache.content);
		return this;
	}

	onCollectionReset(): void {
		this.#getList()?.setCollection(this.collection.getMainCategories());
	}

	#getList(): CategoriesListView | undefined {
		return this.getSubView<CategoriesListView>("categoriesListView");
	}
}
