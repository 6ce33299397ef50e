import type { Model } from "modelbase";
import type { ListItemViewOptions } from "../ListItemView";
import type { ParentList } from "../list/ListedView";

export type SwipeStatus =
	"normal" | "left_active" | "right_active" | "dragging";

/** Sizes and distances are in pixels, times in milliseconds. */
export interface SwipeListItemViewOptions<TModel extends Model = Model>
	extends ListItemViewOptions<TModel> {
	parentList: ParentList;
	/** Whether the row can be opened on that side. */
	left?: boolean;
	right?: boolean;
	/** The distance after which the action of a side runs when the finger lets go. */
	leftWidth?: number;
	rightWidth?: number;
	/** Whether the row stays open after the action. */
	toggleLeft?: boolean;
	toggleRight?: boolean;
	/** The distance by which an open row is moved. */
	toggleLeftWidth?: number;
	toggleRightWidth?: number;
	/** The time in which the content moves to its place. */
	duration?: number;
	/** Whether the content moves less than the finger after `frictionStartAt`. */
	friction?: boolean;
	frictionStartAt?: number;
	/** The timing function of the movement after a swipe. */
	transition?: string;
	/** Called when the finger reaches the distance for an action, and when it goes back. */
	vibrateCallback?: () => void;
	/** The CSS class of the row while it is open, or when the finger has gone far enough. */
	activeClassName?: string;
	leftClassName?: string;
	rightClassName?: string;
	drawerClassName?: string;
}

declare module "../../utils/getContextOptions" {
	interface KitOptions {
		SwipeListItemView: Partial<SwipeListItemViewOptions>;
	}
}

export const SWIPE_DEFAULTS = {
	left: true,
	right: true,
	leftWidth: 64,
	rightWidth: 64,
	toggleLeft: true,
	toggleRight: true,
	toggleLeftWidth: 88,
	toggleRightWidth: 88,
	duration: 300,
	friction: true,
	frictionStartAt: 80,
	transition: "cubic-bezier(0.690, 0.535, 0.665, 1.580)",
	activeClassName: "action-active",
} satisfies Partial<SwipeListItemViewOptions>;

export type SideName = "left" | "right";

/** One side of a row, with the result of a swipe. */
export interface Side {
	name: SideName;
	/** The distance after which the action runs. */
	width: number;
	staysOpen: boolean;
	/** The position of the content afterwards. Less than 0 is left of its place. */
	restsAt: number;
}

/** Undefined when that side is switched off. */
export function getSide(
	options: SwipeListItemViewOptions,
	name: SideName,
): Side | undefined {
	if (!options[name]) return undefined;
	const { leftWidth = 0, toggleLeft = false, toggleLeftWidth = 0 } = options;
	const { rightWidth = 0, toggleRight = false, toggleRightWidth = 0 } = options;
	return name === "left"
		? {
				name,
				width: leftWidth,
				staysOpen: toggleLeft,
				restsAt: toggleLeft ? toggleLeftWidth : 0,
			}
		: {
				name,
				width: rightWidth,
				staysOpen: toggleRight,
				restsAt: toggleRight ? -toggleRightWidth : 0,
			};
}
