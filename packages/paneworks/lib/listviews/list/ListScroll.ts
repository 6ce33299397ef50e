import { $ } from "modelbase";
import { debounceTrailing } from "../../utils/debounce";
import { requestNextAnimationFrame } from "../../utils/requestAnimationFrame";
import type { default as ListItemView, ModelOf } from "../ListItemView";
import ListGroups from "./ListGroups";
import type { ListSettings, ListViewOptions } from "./options";
import { followScroll, stopFollowing } from "./scrollFrames";

const SCROLL_MS = 200;
const SCROLL_START_MS = 500;
/** A list that hasn't moved for so long has come to rest. */
const SETTLE_MS = 100;

/** Follows the scrolling: brings the rows, tells the direction, asks for more items. */
export default class ListScroll<
	Row extends ListItemView = ListItemView,
	Options extends ListViewOptions<ModelOf<Row>> = ListViewOptions<ModelOf<Row>>,
> extends ListGroups<Row, Options> {
	/** The directions that "change:direction" tells. */
	static readonly TOP_DOWN = 1;
	static readonly DOWN_TOP = 2;
	static readonly LEFT_RIGHT = 4;
	static readonly RIGHT_LEFT = 8;

	previousX = 0;
	previousY = 0;
	direction: number | undefined;
	previousDirection: number | undefined;
	/** Where a vertical list last turned, until that has been told. */
	startChangeDirectionAt: number | undefined;
	isLoadingMore = false;
	readonly #settleLater = debounceTrailing(() => this.#settle(), SETTLE_MS);

	constructor(options: ListSettings<Options>) {
		super(options);
		this.debounce("triggerScrollStart", SCROLL_START_MS);
		this.el.addEventListener("scroll", () => this.onScroll());
	}

	/** Loads more items into the collection, then calls `done`. */
	onLoadMore?(done: () => void): void;

	/** Whether there may be more items. */
	shouldLoadMore(): boolean {
		return true;
	}

	loadMore(): void {
		if (this.isLoadingMore || !this.onLoadMore || !this.shouldLoadMore()) {
			return;
		}
		this.isLoadingMore = true;
		this.onLoadMore(() => {
			this.isLoadingMore = false;
		});
	}

	scrollTop(animated?: boolean, duration?: number): void {
		const { DOWN_TOP, RIGHT_LEFT } = ListScroll;
		this.scrollTo(0, animated, duration, () =>
			this.changeDirection(this.isVertical() ? DOWN_TOP : RIGHT_LEFT),
		);
	}

	scrollBottom(animated?: boolean, duration?: number): void {
		const { TOP_DOWN, LEFT_RIGHT } = ListScroll;
		const { scrollHeight, scrollWidth } = this.el;
		const isVertical = this.isVertical();
		this.scrollTo(
			isVertical ? scrollHeight : scrollWidth,
			animated,
			duration,
			() => this.changeDirection(isVertical ? TOP_DOWN : LEFT_RIGHT),
		);
	}

	scrollTo(
		position: number,
		animated = false,
		duration = SCROLL_MS,
		done?: () => void,
	): void {
		const property = this.isVertical() ? "scrollTop" : "scrollLeft";
		this.requestAnimationFrame(() => {
			this.pause();
			if (animated) {
				$(this.el).animate({ [property]: position }, duration, () =>
					this.requestAnimationFrame(() => {
						this.resume();
						done?.();
					}),
				);
				return;
			}
			this.el[property] = position;
			this.resume();
			if (done) requestNextAnimationFrame(done);
		});
	}

	changeDirection(direction: number): void {
		this.direction = direction;
		this.previousDirection = direction;
		this.trigger("change:direction", direction);
	}

	/** Raised once for a scroll, however long it goes on. */
	triggerScrollStart(): void {
		this.trigger("scroll:start");
	}

	onScroll(): void {
		if (!this.isDestroyed()) followScroll(this);
	}

	/** Does the work of a scroll, in an animation frame. */
	onMove(): void {
		const { x, y } = this;
		this.measureHeader();
		if (this.isVertical()) this.#followVertically();
		else this.#followHorizontally();
		if (this.options.infinite && this.#isNearEnd()) this.loadMore();
		this.triggerScrollStart();
		this.travel = x - this.x + y - this.y;
		if (this.isJumping()) this.#settleLater();
		this.showView();
	}

	override onDestroy(): void {
		stopFollowing(this);
		this.#settleLater.cancel();
		$(this.el).stop();
		super.onDestroy();
	}

	/** Brings the rows that are in view now. */
	protected showView(): void {
		if (this.isDestroyed()) return;
		const { startIndex, endIndex } = this.getStartEndIndex();
		this.inFrame(() => this.updateRangeContents(startIndex, endIndex));
	}

	/** Makes ready what lies around the view, after the last jump. */
	#settle(): void {
		this.travel = 0;
		this.requestAnimationFrame(() => this.showView());
	}

	/** A new direction counts once the list has gone some way in it. */
	#followVertically(): void {
		const { TOP_DOWN, DOWN_TOP } = ListScroll;
		const { changeDirectionPan = 0 } = this.options;
		this.y = -this.el.scrollTop;
		this.direction = this.y < this.previousY ? TOP_DOWN : DOWN_TOP;
		if (this.direction !== this.previousDirection && this.y < 0) {
			this.startChangeDirectionAt = this.y;
			this.previousDirection = this.direction;
		}
		const turnedAt = this.startChangeDirectionAt ?? this.y;
		if (Math.abs(turnedAt - this.y) > changeDirectionPan) {
			this.startChangeDirectionAt = undefined;
			this.trigger("change:direction", this.direction);
		}
		this.previousY = this.y;
	}

	#followHorizontally(): void {
		const { LEFT_RIGHT, RIGHT_LEFT } = ListScroll;
		this.x = -this.el.scrollLeft;
		this.direction = this.x < this.previousX ? LEFT_RIGHT : RIGHT_LEFT;
		if (this.direction !== this.previousDirection && this.x < 0) {
			this.previousDirection = this.direction;
			this.trigger("change:direction", this.direction);
		}
		this.previousX = this.x;
	}

	#isNearEnd(): boolean {
		const { distance = 0 } = this.options;
		const [size, scrolled] = this.isVertical()
			? [this.listHeight, -this.y]
			: [this.listWidth, -this.x];
		return this.containerSize - size - distance < scrolled;
	}
}
