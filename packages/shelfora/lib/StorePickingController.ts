import context, { type Context } from "ambientbox";
import { create, requireClass } from "classbin";
import type { State } from "paneworks";
import type { Continuation, Middleware } from "routeworks";
import {
	type CorePageOptions,
	type Optional,
	Product,
	type ProductEvent,
	type Trackable,
	utils,
} from "vendora";
import type { RequestPointOptions } from "./ask/views/SizeRequestPointModal";
import {
	startCheckRequestPickingId,
	stopCheckRequestPickingId,
} from "./follow/polling";
import type MonitorWidgetView from "./follow/views/MonitorWidgetView";
import { readQRCode } from "./scan/readQRCode";

declare module "ambientbox" {
	interface Context {
		/** The strip above the tabs, with the customer's number in the store. */
		storePickingMonitor?: MonitorWidgetView;
	}
}

type Callback = (error?: unknown) => void;

interface AddOptions {
	sku: string | undefined;
	/** The product that is reported to the analysts. */
	model?: Trackable | null;
	analyticsEventName?: ProductEvent;
	/** Whether a toast tells the customer about a failure. */
	notify?: boolean;
	vibration?: boolean;
	/** Whether the app is covered meanwhile. */
	loadingScreen?: boolean;
}

/** The operations that the rest of the app calls for a customer in a store. */
export default class StorePickingController {
	/** Adds a size to the list of products to request. */
	static addProduct(
		product: string | AddOptions,
		done: Callback = () => {},
	): void {
		const { collections, pubsub } = context;
		const { localPendingProductsPicking: pending } = collections ?? {};
		if (!pending)
			throw new Error("StorePickingMiddlewar.initialize() is not called");
		const options = typeof product === "string" ? { sku: product } : product;
		const { sku = "", model, analyticsEventName } = options;
		const { notify = true, vibration = true } = options;
		const shown = model instanceof Product ? model : undefined;
		const uncover = utils.cover(options.loadingScreen);
		pending.addProduct({ sku }, { loadModel: true, shown }, (error) => {
			uncover();
			if (error) {
				if (notify) pubsub.trigger("error", error);
				done(error);
				return;
			}
			if (analyticsEventName && model)
				pubsub.trigger("analytics", analyticsEventName, { products: [model] });
			if (vibration) utils.vibrate();
			done();
		});
	}

	/**
	 * The route step that shows the strip above the tabs. Only the first route after the app's
	 * start creates it.
	 */
	static initializeWidgetMonitorMiddleware: Middleware = (context, next) => {
		const { collections, models, viewstack } = context;
		if (!context.storePickingMonitor) {
			context.storePickingMonitor = create("MonitorWidgetView", {
				model: models.pickingId,
				pendingProductsPicking: collections.localPendingProductsPicking,
				productsRequestedPicking: collections.productsRequestedPicking,
			});
			viewstack.pushView(context.storePickingMonitor);
		}
		next();
	};

	/** The action of the scan tab: opens its first page. */
	static openScannerMiddleware(
		{ tabs }: Context,
		options: CorePageOptions,
		next: Continuation,
	): void {
		const state = options.state ?? tabs.getActiveState();
		StorePickingController.openScannerPage(state, options, next);
	}

	static openScannerPage(
		state: State | undefined,
		options: CorePageOptions = {},
		done: () => void = () => {},
	): void {
		const viewstack = state?.get("viewstack");
		const page = create("ScannerPage", {
			...options,
			state,
			viewstack,
			navigation: state?.get("navigation"),
			swipeBack: false,
			animated: false,
		});
		viewstack?.pushView(page);
		done();
	}

	static readQRCode = readQRCode;

	/**
	 * Shows the products that wait to be requested. The app is covered until the states of today's
	 * requests have come.
	 */
	static openSizeRequestPoint(
		...args: Optional<RequestPointOptions, Callback>
	): void {
		const [options, done] = utils.readOptional(args);
		utils.whenPagesAreThere(() => {
			const { collections, pubsub } = context;
			requireClass("SizeRequestPointModal").present(options, () => {
				startCheckRequestPickingId();
				done();
			});
			stopCheckRequestPickingId();
			collections.localPendingProductsPicking?.fetch();
			const uncover = utils.cover();
			collections.productsRequestedPicking?.fetch({
				success: uncover,
				error: (_list, failure) => {
					uncover();
					if (failure.status >= 400) pubsub.trigger("error", failure);
				},
			});
		});
	}
}
