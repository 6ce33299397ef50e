import { create } from "classbin";
import { pushDialog } from "paneworks";
import type Product from "../../products/Product";
import { noteAnswer } from "../noteAnswer";
import type OrderEntry from "../OrderEntry";
import OrderReturnEntry from "../OrderReturnEntry";
import type OrderEntryView from "./OrderEntryView";
import OrderReturnEditAddressPage from "./OrderReturnEditAddressPage";
import OrderReturnMotivationModal from "./OrderReturnMotivationModal";

export interface RequestOptions {
	/** For another size or colour, or else for the money. */
	isExchange?: boolean;
	/** What she has said before, when she changes it. */
	model?: OrderReturnEntry;
}

/** Asks a customer why a piece goes back, and notes it among what goes back of the order. */
export function askWhy(
	view: OrderEntryView,
	options: RequestOptions = {},
	done: () => void = () => {},
): void {
	const { isExchange = false, model } = options;
	const { orderReturn } = view.options;
	const row = view.model;
	const product = isExchange ? findProduct(row, model) : undefined;
	OrderReturnMotivationModal.showModal(
		{
			isExchange,
			model: model && new OrderReturnEntry({ ...model.attributes }),
			images: model?.get("images"),
			product,
		},
		(answer) => {
			if (answer && orderReturn) {
				if (isExchange) openAddress(view);
				const entryNumber = Number.parseInt(row.product.get("code") ?? "", 10);
				noteAnswer(orderReturn.entries, row, {
					...answer,
					isExchange,
					entryNumber,
				});
			}
			done();
		},
	);
}

/** The dialog makes it another colour, and releases it: nobody else goes on with it. */
function findProduct(row: OrderEntry, request?: OrderReturnEntry): Product {
	const code = request?.get("product")?.get("code");
	return code ? create("Product", { code }) : row.takeProduct();
}

/** Where the courier brings what she gets instead. */
function openAddress(view: OrderEntryView): void {
	const { orderReturn: model } = view.options;
	if (!model) return;
	const state = view.getState();
	const page = new OrderReturnEditAddressPage({
		state,
		model,
		isUsedAsModal: true,
		isFromStore: view.model.getOrder()?.isClickAndCollect(),
	});
	view.listenTo(page, "confirm-shipping-address", (address) =>
		view.trigger("confirm-shipping-address-change", address),
	);
	view.addSubView("editAddress", page);
	pushDialog(page, state?.get("viewstack"));
}
