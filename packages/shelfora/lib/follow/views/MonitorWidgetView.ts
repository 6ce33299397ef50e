import context from "ambientbox";
import { requireClass } from "classbin";
import type { EventTable } from "modelbase";
import {
	BaseView,
	type BaseViewOptions,
	type Content,
	debounceTrailing,
	type Given,
	setContent,
} from "paneworks";
import { utils } from "vendora";
import type LocalPendingProductsPicking from "../../ask/LocalPendingProductsPicking";
import { getStoreId } from "../../core/currentVisit";
import { l } from "../../core/texts";
import type PickingId from "../../visit/PickingId";
import { showTooltipRequest } from "../../visit/tips";
import type ProductsRequestedPicking from "../ProductsRequestedPicking";
import monitor_widget from "./monitor_widget";
import { type Counts, describeCounts, describeVisit } from "./monitorMessage";
import "./MonitorWidgetView.css";

interface MonitorWidgetOptions extends BaseViewOptions {
	model?: PickingId;
	pendingProductsPicking?: LocalPendingProductsPicking;
	productsRequestedPicking?: ProductsRequestedPicking;
	/** In ms: how long a new message stands out, and the least time between two vibrations. */
	timeOutStatusChange?: number;
}

/** Changes within this time lead to one render. */
const CHANGE_WAIT_MS = 250;
const MESSAGE_WAIT_MS = 100;

/**
 * The strip above the tabs while the customer is in a store: the number of the day, and the
 * state of the products that the staff are to bring.
 */
export default class MonitorWidgetView extends BaseView<MonitorWidgetOptions> {
	static readonly STATUS_REQUEST_ID_FAIL = -1;
	static readonly STATUS_DEFAULT = 0;
	static readonly STATUS_REQUEST_ID_WAITING = 1;
	static readonly STATUS_EMPTY = 2;

	declare options: MonitorWidgetOptions &
		Given<MonitorWidgetOptions, "timeOutStatusChange">;
	declare model: PickingId | undefined;
	override status: unknown = MonitorWidgetView.STATUS_DEFAULT;
	readonly #pending: LocalPendingProductsPicking;
	readonly #requested: ProductsRequestedPicking;
	readonly #parts = new utils.ViewParts(this.el);
	/** The counts in the visible message. */
	#shownCounts: Counts | undefined;
	/** Whether the store hasn't given a number. */
	#hasFailed = false;
	#isTipShown = false;
	/** Runs until a new message is shown, and then again until the message no longer stands out. */
	#messageTimer: ReturnType<typeof setTimeout> | undefined;
	/** The timer during which the phone doesn't vibrate again. */
	#vibrationTimer: ReturnType<typeof setTimeout> | undefined;

	constructor(options: MonitorWidgetOptions) {
		super(options);
		const { pendingProductsPicking, productsRequestedPicking } = options;
		if (!pendingProductsPicking)
			throw new Error("The Local Pending Products Picking is mandatory");
		if (!productsRequestedPicking)
			throw new Error("The Products Requested Picking is mandatory");
		this.#pending = pendingProductsPicking;
		this.#requested = productsRequestedPicking;
		const change = debounceTrailing(() => this.onChange(), CHANGE_WAIT_MS);
		const fail = debounceTrailing(
			() => this.onErrorRequestId(),
			CHANGE_WAIT_MS,
		);
		if (this.model) {
			this.listenTo(this.model, "change", change);
			this.listenTo(this.model, "request", () => {
				this.#hasFailed = false;
				this.onChange();
			});
			// A number that isn't valid any more disappears from the strip without delay.
			this.listenTo(this.model, "change", ({ attributes }: PickingId) => {
				if (!attributes.pickingId) this.onChange();
			});
			this.listenTo(this.model, "error", (_record, failure) => {
				if (!utils.isCancelled(failure)) fail();
			});
		}
		this.listenTo(this.#pending, "add remove reset", change);
		this.listenTo(this.#requested, "update change reset", change);
		// After a restart, the strip can show before the app knows whether the store takes requests.
		const { stores } = context.collections;
		if (stores)
			this.listenTo(stores, "sync", () => this.changeStatus(this.status, true));
	}

	override defaults() {
		return { ...super.defaults(), timeOutStatusChange: 6000 };
	}

	override addClass(): string {
		return "store-widget-monitor";
	}

	override events(): EventTable {
		return {
			"click .js-button-open": "onClickButtonOpen",
			"click .js-button-repeat-request": "onClickButtonRepeatRequestPickingId",
		};
	}

	override onRender(rendered: boolean): void {
		if (!rendered) setContent(this.el, monitor_widget());
		const { pickingId } = this.model?.attributes ?? {};
		this.#parts.write("picking-id", pickingId ?? "");
		if (!pickingId) {
			const { STATUS_REQUEST_ID_FAIL, STATUS_REQUEST_ID_WAITING } =
				MonitorWidgetView;
			this.changeStatus(
				this.#hasFailed ? STATUS_REQUEST_ID_FAIL : STATUS_REQUEST_ID_WAITING,
			);
			return;
		}
		this.#hasFailed = false;
		const isEmpty = this.#pending.length + this.#requested.length === 0;
		if (isEmpty) this.changeStatus(MonitorWidgetView.STATUS_EMPTY);
		else this.changeStatus(MonitorWidgetView.STATUS_DEFAULT, true);
	}

	onChange(): void {
		this.render();
	}

	/** Called a moment after the failure: another request may have brought the number since. */
	onErrorRequestId(): void {
		if (this.model?.get("pickingId")) return;
		this.#hasFailed = true;
		this.changeStatus(MonitorWidgetView.STATUS_REQUEST_ID_FAIL);
	}

	onClickButtonOpen(): void {
		requireClass("StorePickingController").openSizeRequestPoint();
	}

	/** Asks for the number again. The strip changes when the record raises "change" or "error". */
	onClickButtonRepeatRequestPickingId(): void {
		this.model?.request(() => {});
	}

	/** Replaces the method of the base, which never enters a status twice. */
	override changeStatus(status: unknown, force = false): void {
		if (status === this.status && !force) return;
		this.status = status;
		const isFailure = status === MonitorWidgetView.STATUS_REQUEST_ID_FAIL;
		const hasNumbers = utils.takesRequests();
		this.requestAnimationFrame(() => {
			this.el.classList.toggle("request-id-fail", isFailure);
			this.el.classList.toggle("no-numbers", !hasNumbers);
		});
		if (status === MonitorWidgetView.STATUS_DEFAULT) {
			this.#showCounts();
			return;
		}
		this.#shownCounts = undefined;
		clearTimeout(this.#messageTimer);
		const isWaiting = status === MonitorWidgetView.STATUS_REQUEST_ID_WAITING;
		if (isFailure && hasNumbers)
			this.#write(l("WIDJET-MONITOR->MESSAGE_REPEAT_REQUEST_PICKING_ID"), true);
		else if (isWaiting)
			this.#write(l("WIDJET-MONITOR->MESSAGE_WAITING_PICKING_ID"), false);
		else this.#write(describeVisit(), false);
		this.#highlight(false);
	}

	/** Reminds the customer that the list still has to be sent, once after each start of the app. */
	showTooltip(): void {
		if (this.#isTipShown || !getStoreId()) return;
		this.#isTipShown = true;
		showTooltipRequest();
	}

	vibrate(): void {
		if (this.#vibrationTimer !== undefined) return;
		utils.vibrate();
		this.#vibrationTimer = setTimeout(() => {
			this.#vibrationTimer = undefined;
		}, this.options.timeOutStatusChange);
	}

	override onDestroy(): void {
		clearTimeout(this.#messageTimer);
		clearTimeout(this.#vibrationTimer);
		super.onDestroy();
	}

	/** A new message stands out for a while. Unchanged counts are not told again. */
	#showCounts(): void {
		const counts = {
			toRequest: this.#pending.length,
			pending: this.#requested.countRequestPending(),
			ready: this.#requested.countProductsDone(),
			notFound: this.#requested.countProductsFail(),
		};
		if (JSON.stringify(counts) === JSON.stringify(this.#shownCounts)) return;
		this.#shownCounts = counts;
		clearTimeout(this.#messageTimer);
		this.#messageTimer = setTimeout(() => {
			this.#write(describeCounts(counts), true);
			this.#highlight(true);
			if (counts.ready > 0) this.vibrate();
			else if (counts.toRequest > 0 && counts.pending === 0) this.showTooltip();
			const { timeOutStatusChange } = this.options;
			this.#messageTimer = setTimeout(
				() => this.#highlight(false),
				timeOutStatusChange,
			);
		}, MESSAGE_WAIT_MS);
	}

	#write(message: Content, isOpen: boolean): void {
		this.requestAnimationFrame(() => {
			this.#parts.show("button-open", isOpen);
			this.#parts.write("message", message);
		});
	}

	#highlight(isNew: boolean): void {
		this.requestAnimationFrame(() =>
			this.el.classList.toggle("status-changed", isNew),
		);
	}
}
