import { create } from "classbin";
import { pushDialog } from "paneworks";
import { type Optional, readOptional } from "../../core/helpers/readOptional";
import type Product from "../../products/Product";
import { noteAnswer } from "../noteAnswer";
import type OrderEntry from "../OrderEntry";
import OrderReturnEntry from "../OrderReturnEntry";
import type OrderEntryView from "./OrderEntryView";
import OrderReturnEditAddressPage from "./OrderReturnEditAddressPage";
import OrderReturnMotivationModal from "./OrderReturnMotivationModal";

export interface RequestOptions {
	/** Whether the customer wants another size or colour, and not the money. */
	isExchange?: boolean;
	/** The request that is being edited. */
	model?: OrderReturnEntry;
}

/** Asks the customer why a piece goes back, and adds the answer to the return of the order. */
export function askWhy(
	view: OrderEntryView,
	...args: Optional<RequestOptions, () => void>
): void {
	const [{ isExchange = false, model } = {}, done] = readOptional(args);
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

/** The dialog changes the product's colour and releases it, so it gets a product of its own. */
function findProduct(row: OrderEntry, request?: OrderReturnEntry): Product {
	const code = request?.get("product")?.get("code");
	return code ? create("Product", { code }) : row.takeProduct();
}

/** Asks for the address to which the courier brings the new piece. */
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
