import context, { type Context } from "ambientbox";
import { create, requireClass } from "classbin";
import type { State } from "paneworks";
import type { Continuation, Middleware } from "routeworks";
import {
	type CorePageOptions,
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
	/** What the analysts hear of. */
	model?: Trackable | null;
	analyticsEventName?: ProductEvent;
	/** Whether the customer is told when it fails. */
	notify?: boolean;
	vibration?: boolean;
	loadingScreen?: boolean;
}

/** What the rest of the app can do for a customer in a store. */
export default class StorePickingController {
	/** Adds a size to those that she wants to ask for. */
	static addProduct(
		product: string | AddOptions,
		done: Callback = () => {},
	): void {
		const { loadingScreen, pubsub } = context;
		const { localPendingProductsPicking: pending } = context.collections ?? {};
		if (!pending)
			throw new Error("StorePickingMiddlewar.initialize() is not called");
		const options = typeof product === "string" ? { sku: product } : product;
		const { sku = "", model, analyticsEventName } = options;
		const { notify = true, vibration = true } = options;
		const isCovering = options.loadingScreen !== false;
		const shown = model instanceof Product ? model : undefined;
		if (isCovering) loadingScreen?.show();
		pending.addProduct({ sku }, { loadModel: true, shown }, (error) => {
			if (isCovering) loadingScreen?.hide();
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

	/** The route step that puts the strip in place, once a run. */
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

	/** The first page of the scan tab. */
	static openScannerMiddleware(
		{ tabs }: Context,
		options: CorePageOptions,
		next: Continuation,
	): void {
		const state = options.state ?? tabs.getActiveState();
		StorePickingController.openScannerPage(state, options, next);
	}

	static openScannerPage(
		state: State | null | undefined,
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

	/** Reads the code at a store's door with the camera. */
	static readQRCode = readQRCode;

	/** Shows what she wants to ask for, and what became of what she has asked for. */
	static openSizeRequestPoint(
		options: RequestPointOptions | Callback = {},
		done: Callback = () => {},
	): void {
		if (typeof options === "function") {
			StorePickingController.openSizeRequestPoint({}, options);
			return;
		}
		utils.whenPagesAreThere(() => {
			const { collections, loadingScreen, pubsub } = context;
			requireClass("SizeRequestPointModal").present(options, () => {
				startCheckRequestPickingId();
				done();
			});
			stopCheckRequestPickingId();
			collections.localPendingProductsPicking?.fetch();
			loadingScreen?.show();
			collections.productsRequestedPicking?.fetch({
				success: () => loadingScreen?.hide(),
				error: (_list, failure) => {
					loadingScreen?.hide();
					if (failure.status >= 400) pubsub.trigger("error", failure);
				},
			});
		});
	}
}
