import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { State } from "paneworks";
import type User from "../account/User";
import { createStep } from "../core/helpers/createStep";
import { createLoader, createLoaderStep } from "../core/records/loadChoices";
import { sendCovered } from "../core/requests/sendCovered";
import type Order from "./Order";
import type ReturnReasons from "./ReturnReasons";
import type OrderDetailPage from "./views/OrderDetailPage";
import type OrdersPage from "./views/OrdersPage";

declare module "ambientbox" {
	interface Collections {
		/** The reasons for a return that a customer can choose from. */
		returnReasons?: ReturnReasons;
	}
}

interface OpenOrderOptions {
	/** Either the code or the record of the order is needed. */
	code?: string;
	model?: Order;
	/** Doesn't ask the shop for the order: for samples, which the shop doesn't know. */
	noFetch?: boolean;
}

type Done<Page> = (page?: Page) => void;

/** Loads the customer's orders and the reasons for returns, and opens the pages of orders. */
export default class OrdersController {
	/** The next step runs after the page is open, and can open another one above it. */
	static openOrdersPageMiddleware = createStep(({ tabs }, _options, next) =>
		OrdersController.openOrdersPage(tabs.getActiveState(), () => next()),
	);

	/** Opens the order that the path names. For a guest nothing opens. */
	static openOrderPageMiddleware = createStep<OpenOrderOptions>(
		({ auth, params, tabs }, options, next) => {
			const [code] = params;
			const order = { code: code ?? undefined, ...options };
			if (auth.isLoggedIn())
				OrdersController.openOrderPage(tabs.getActiveState(), order);
			next();
		},
	);

	static fetchOrdersMiddleware = createStep((_context, _options, next) => {
		OrdersController.fetchOrders();
		next();
	});

	static fetchReturnReasons = createLoader(
		"returnReasons",
		(collections, options) => {
			collections.returnReasons ??= create("ReturnReasons", [], options);
			return collections.returnReasons;
		},
	);

	static fetchReturnReasonsMiddleware = createLoaderStep(
		OrdersController.fetchReturnReasons,
	);

	/** Calls back without a page when no customer is signed in. */
	static openOrdersPage(
		state: State | undefined,
		done: Done<OrdersPage> = () => {},
	): void {
		withCustomer((user) => {
			if (!user) {
				done();
				return;
			}
			const page = create("OrdersPage", { state, collection: user.orders });
			page.open();
			done(page);
		});
	}

	/** Opens the page at once, and reads the order again meanwhile. */
	static openOrderPage(
		state: State | undefined,
		{ code, model, noFetch }: OpenOrderOptions,
		done: Done<OrderDetailPage> = () => {},
	): void {
		if (!code && !model) {
			done();
			return;
		}
		const order = model ?? create("Order", { code });
		const page = create("OrderDetailPage", { state, model: order });
		page.open();
		if (!noFetch) OrdersController.fetchOrder(order);
		done(page);
	}

	/** Covers the app only when there is nothing of the order to show yet. */
	static fetchOrder(order: Order): void {
		const network = "order-detail";
		if (order.entries.length === 0)
			sendCovered((handlers) => order.fetch({ network, ...handlers }));
		else
			order.fetch({
				network,
				error: (_order, failure) => context.pubsub.trigger("error", failure),
			});
	}

	/** Reads all orders again. For a guest it only calls back. */
	static fetchOrders(done: (error?: unknown) => void = () => {}): void {
		withCustomer((user) => {
			if (!user) {
				done();
				return;
			}
			user.orders.fetch({
				network: "orders",
				reset: true,
				success: () => done(),
				error: (_orders, failure) => done(failure),
			});
		});
	}
}

/** Reads the customer's record first when it got lost at the sign-in. */
function withCustomer(run: (user: User | undefined) => void): void {
	requireClass("UsersController").fetchUserMiddleware(context, () =>
		run(context.auth.isLoggedIn() ? context.user : undefined),
	);
}
