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
		/** What a customer can say about something that she sends back. */
		returnReasons?: ReturnReasons;
	}
}

interface OpenOrderOptions {
	/** One of the two says which order. */
	code?: string;
	model?: Order;
	/** For an order that the shop doesn't know. */
	noFetch?: boolean;
}

type Done<Page> = (page?: Page) => void;

/** Loads a customer's orders and what belongs to them, and opens their pages. */
export default class OrdersController {
	/** The page stands when the next step runs: others may lie above it. */
	static openOrdersPageMiddleware = createStep(({ tabs }, _options, next) =>
		OrdersController.openOrdersPage(tabs.getActiveState(), () => next()),
	);

	/** The order that the path names. A guest has none. */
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

	/** Calls back without a page when nobody is signed in. */
	static openOrdersPage(
		state: State | null | undefined,
		done: Done<OrdersPage> = () => {},
	): void {
		withCustomer((user) => {
			if (!user) {
				done();
				return;
			}
			const page = create("OrdersPage", { state, collection: user.orders });
			state?.get("viewstack")?.pushView(page, { animated: true });
			done(page);
		});
	}

	/** Shows what is known of the order already, and the rest when it comes. */
	static openOrderPage(
		state: State | null | undefined,
		{ code, model, noFetch }: OpenOrderOptions,
		done: Done<OrderDetailPage> = () => {},
	): void {
		if (!code && !model) {
			done();
			return;
		}
		const order = model ?? create("Order", { code });
		const page = create("OrderDetailPage", { state, model: order });
		state?.get("viewstack")?.pushView(page, { animated: true });
		if (!noFetch) OrdersController.fetchOrder(order);
		done(page);
	}

	/** The customer waits only for an order of which nothing is known. */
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

	/** Reads all orders anew; of a guest there are none. */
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

/** Over a bad line a customer can be signed in without her record: it is read then. */
function withCustomer(run: (user: User | undefined) => void): void {
	requireClass("UsersController").fetchUserMiddleware(context, () =>
		run(context.auth.isLoggedIn() ? context.user : undefined),
	);
}
