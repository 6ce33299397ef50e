import type { Collection, Model } from "modelbase";
import type BaseView from "../../BaseView";
import type { BaseViewOptions } from "../../BaseView";
import type { Content } from "../../utils/html";

export type Orientation = "vertical" | "horizontal";

/** Sizes and distances are in pixels, times in milliseconds. */
export interface ListViewOptions<TModel extends Model = Model>
	extends BaseViewOptions {
	collection?: ListCollection<TModel>;
	/** The element class of every row. */
	itemClass?: string;
	/** The size of a row whose size hook gives none: in a vertical list the height. */
	itemHeight?: number;
	/** In a horizontal list the width. */
	itemWidth?: number;
	/** The columns of a vertical list, the lines of a horizontal one. */
	itemsPerRow?: number;
	/**
	 * The most row elements that there may be. By itself the list has as many as it
	 * needs, and it never has fewer than are in view.
	 */
	placeholders?: number | null;
	/** The items kept ready before and after the visible ones. */
	placeholderCache?: number;
	orientation?: Orientation;
	/** Asks for more items near the end. */
	infinite?: boolean;
	infiniteLoadingSize?: number;
	/** How far before the end more items are asked for. */
	distance?: number;
	pullToRefresh?: boolean;
	/** Measures the pull by the finger, for web views that don't pull elastically. */
	pullToRefreshWithOverscroll?: boolean;
	/** The height of the indicator; a pull of more than twice this refreshes. */
	pullToRefreshSize?: number;
	pullToRefreshContent?: BaseView | Content;
	pullToRefreshClass?: string;
	/** The class of the row under the finger. */
	touchActiveClassName?: string;
	emptyText?: Content;
	/** Shown with the empty text. */
	emptyView?: BaseView | null;
	/** What `render` waits before it builds the list. */
	delayedRender?: number;
	headerView?: BaseView | null;
	/** The blank before the first row. */
	headerSize?: number | null;
	footerView?: BaseView | null;
	/** How far a vertical list must go before its new direction is told. */
	changeDirectionPan?: number;
	/** The attribute whose value groups the items, or a function that gives it. */
	groupBy?: string | Grouping<TModel>["by"];
	/** The size of a group's header whose size hook gives none. */
	groupWidth?: number;
	groupHeight?: number;
}

/** A list takes plain models too, and makes a collection of them. */
export type ListSettings<Options extends ListViewOptions> =
	Options | (Omit<Options, "collection"> & { collection: Model[] });

/** As a method, so that a list of products is a list as well. */
interface Grouping<TModel> {
	by(model: TModel): unknown;
}

/** The system's collections say that a fetch runs, and whether one has brought an answer. */
export type ListCollection<TModel extends Model = Model> =
	Collection<TModel> & { fetching?: boolean; fetched?: boolean };

declare module "../../utils/getContextOptions" {
	interface KitOptions {
		ListView: ListViewOptions;
	}
}

export const LIST_DEFAULTS = {
	itemClass: "ui-list-item",
	itemHeight: 120,
	itemWidth: 120,
	itemsPerRow: 1,
	placeholderCache: 2,
	orientation: "vertical",
	infinite: false,
	infiniteLoadingSize: 44,
	distance: 100,
	pullToRefresh: false,
	pullToRefreshWithOverscroll: false,
	pullToRefreshSize: 60,
	pullToRefreshContent: "Pull to refresh...",
	pullToRefreshClass: "ui-pull-to-refresh",
	touchActiveClassName: "touch-active",
	emptyText: "",
	delayedRender: 0,
	headerSize: 0,
	changeDirectionPan: 50,
	groupWidth: 50,
	groupHeight: 30,
} satisfies ListViewOptions;
