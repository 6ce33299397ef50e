import type { Model } from "modelbase";
import type { ListItemViewOptions } from "../ListItemView";
import type { ParentList } from "../list/ListedView";

export type SwipeStatus =
	"normal" | "left_active" | "right_active" | "dragging";

/** Sizes and distances are in pixels, times in milliseconds. */
export interface SwipeListItemViewOptions<TModel extends Model = Model>
	extends ListItemViewOptions<TModel> {
	parentList: ParentList;
	/** Whether the area on that side can be uncovered. */
	left?: boolean;
	right?: boolean;
	/** How far the finger must go to trigger the action of a side. */
	leftWidth?: number;
	rightWidth?: number;
	/** Whether the drawer stays open once the action is triggered. */
	toggleLeft?: boolean;
	toggleRight?: boolean;
	/** How far the open drawer lies from its place. */
	toggleLeftWidth?: number;
	toggleRightWidth?: number;
	/** The length of the drawer's way to its place. */
	duration?: number;
	/** Lets the drawer follow ever more slowly from `frictionStartAt` on. */
	friction?: boolean;
	frictionStartAt?: number;
	/** The timing function after a drag. */
	transition?: string;
	/** Gives feedback when an action arms under the finger, and when it disarms. */
	vibrateCallback?: () => void;
	/** The class of the row while an action is armed or open. */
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

/** What a swipe that uncovers an area leads to. */
export interface Side {
	name: SideName;
	/** How far the finger must go. */
	width: number;
	staysOpen: boolean;
	/** Where the drawer comes to rest, right of its place or left of it. */
	restsAt: number;
}

/** None when that side is off. */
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
