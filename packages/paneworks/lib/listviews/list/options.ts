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
	/** The height of items in a vertical list, if `getListItemSizeAtIndexWithOptions` gives none. */
	itemHeight?: number;
	/** The width of items in a horizontal list. */
	itemWidth?: number;
	/** The number of columns, or of lines in a horizontal list. */
	itemsPerRow?: number;
	/**
	 * The greatest number of row elements. By default the list has as many as it needs. It always
	 * has enough for the visible items.
	 */
	placeholders?: number | null;
	/** The number of items to prepare before and after the visible ones. */
	placeholderCache?: number;
	orientation?: Orientation;
	/** Whether more items are loaded near the end. */
	infinite?: boolean;
	infiniteLoadingSize?: number;
	/** The distance from the end at which more items are loaded. */
	distance?: number;
	pullToRefresh?: boolean;
	/**
	 * Whether the list measures the pull itself, for web views that don't move the content with
	 * the finger.
	 */
	pullToRefreshWithOverscroll?: boolean;
	/** The height of the indicator. A pull of more than twice this height refreshes the list. */
	pullToRefreshSize?: number;
	pullToRefreshContent?: BaseView | Content;
	pullToRefreshClass?: string;
	/** The class of the row under the finger. */
	touchActiveClassName?: string;
	emptyText?: Content;
	/** Shown with the empty text. */
	emptyView?: BaseView | null;
	/** The delay of `render`. */
	delayedRender?: number;
	headerView?: BaseView | null;
	/** The space before the first row. */
	headerSize?: number | null;
	footerView?: BaseView | null;
	/** The distance after which "change:direction" is raised in a vertical list. */
	changeDirectionPan?: number;
	/** The attribute by which the items are grouped, or a function that gives the group. */
	groupBy?: string | Grouping<TModel>["by"];
	/** The size of a group's header, if `getListGroupSizeWithOptions` gives none. */
	groupWidth?: number;
	groupHeight?: number;
}

/** A list also takes an array of models, and makes a collection of it. */
export type ListSettings<Options extends ListViewOptions> =
	Options | (Omit<Options, "collection"> & { collection: Model[] });

/** Declared as a method so that the compiler accepts a list of products as a list. */
interface Grouping<TModel> {
	by(model: TModel): unknown;
}

/** Collections of the shop have flags for a running fetch and for a finished one. */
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
