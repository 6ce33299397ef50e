import context from "ambientbox";
import type { EventTable } from "modelbase";
import { html, type ModalViewOptions, setContent, TextField } from "paneworks";
import { l } from "../../core/country/localizations";
import { sendCovered } from "../../core/requests/sendCovered";
import BarModal from "../../core/views/BarModal";
import ViewParts from "../../core/views/ViewParts";
import type Product from "../Product";
import StockNotification from "../StockNotification";
import product_stock_notification_modal, {
	colorTile,
} from "./product_stock_notification_modal";
import "./ProductStockNotificationModal.css";

interface ProductStockNotificationModalOptions extends ModalViewOptions {
	product: Product;
	/** The size that is sold out, and its label. */
	sku?: string;
	selectedSize?: string;
}

/**
 * Gets the code of the chosen colour, or undefined after a request for a message, or false when
 * the customer closes the dialog.
 */
type Callback = (code?: string | false) => void;

/**
 * Offers a message when a size that is sold out is back, and the other colours that have it.
 * Raises "subscription", "colorVariant" (product code) and "close".
 */
export default class ProductStockNotificationModal extends BarModal<
	ProductStockNotificationModalOptions,
	[choice: { code?: string } | false]
> {
	readonly #parts = new ViewParts(this.el);
	#email = new TextField({
		field: "email",
		type: "email",
		autocomplete: "email",
		label: l("PRODUCTS->STOCK_NOTIFICATION_EMAIL"),
		invalid: true,
	});

	constructor(options: ProductStockNotificationModalOptions) {
		super(options);
		this.debounce("onEmailSubscription");
		this.debounce("onColorVariantClick");
	}

	static showModal(
		options: ProductStockNotificationModalOptions,
		done: Callback,
	): void {
		new ProductStockNotificationModal(options).open((choice = false) =>
			done(choice ? choice.code : false),
		);
	}

	/** The name of the dialog for the analysts. */
	getName(): string {
		return "product_stock_notification_modal";
	}

	override addClass(): string {
		return "product-stock-notification-modal";
	}

	override events(): EventTable {
		return {
			"submit form": "onSubmit",
			"click .js-continue-shopping-button": "onClose",
			"click .js-color-variant": "onColorVariantClick",
		};
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (rendered) return this;
		const email = getCustomerEmail();
		const description = email
			? l("PRODUCTS->STOCK_NOTIFICATION_DESCRIPTION_AUTHENTICATED", { email })
			: l("PRODUCTS->STOCK_NOTIFICATION_DESCRIPTION_GUEST");
		const notice = { summary: this.#describeProduct(), description };
		setContent(this.cache.content, product_stock_notification_modal(notice));
		if (!email) this.showSubView("emailInput", this.#email, ".js-email");
		this.#findColors();
		return this;
	}

	renderAvailableColors(colors: Product[]): void {
		const tiles = colors.map((color) =>
			colorTile({
				code: color.get("code") ?? "",
				picture: color.images.getThumbnail()[0]?.get("url"),
				cloth: color.images.getColorIcon()[0]?.get("url"),
				label: color.translate("color"),
			}),
		);
		this.#parts.write("color-variants", html`${tiles}`);
		this.#parts.show("available-colors", colors.length > 0);
	}

	/** Runs for the button and for the Enter key. */
	onSubmit(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		this.onEmailSubscription();
	}

	/** The shop checks the address, and the dialog shows its answer. */
	onEmailSubscription(): void {
		const { pubsub } = context;
		const { product, sku = "" } = this.options;
		const email = getCustomerEmail() ?? this.#email.getValue() ?? "";
		sendCovered(
			(handlers) => new StockNotification().save({ email, sku }, handlers),
			() => {
				this.trigger("subscription");
				this.answer({});
				pubsub.trigger("notify", l("PRODUCTS->STOCK_NOTIFICATION_SUCCESS"));
				const goods = { products: [product], quantity: 1 };
				pubsub.trigger("analytics", "stock_notification", goods);
				this.close();
			},
		);
	}

	onColorVariantClick(event: JQuery.ClickEvent): void {
		event.preventDefault();
		const code = event.currentTarget.value;
		this.trigger("colorVariant", code);
		this.answer({ code });
		this.close();
	}

	protected override getTitle(): string {
		return l("PRODUCTS->STOCK_NOTIFICATION_TITLE");
	}

	#describeProduct(): string {
		const { product, selectedSize } = this.options;
		const size = `${l("PRODUCTS->SIZE").toLowerCase()} ${selectedSize}`;
		return [
			product.translate("summary"),
			product.translate("color")?.toLowerCase(),
			selectedSize && size,
		]
			.filter(Boolean)
			.join(", ");
	}

	/** When the search fails, the dialog offers no colours. */
	#findColors(): void {
		const { product, sku } = this.options;
		product.getAvailableColorVariants({ sku }, (_error, colors) => {
			if (!this.isDestroyed()) this.renderAvailableColors(colors);
		});
	}
}

/** Gives nothing for a guest. */
function getCustomerEmail(): string | undefined {
	const { auth, user } = context;
	return auth.isLoggedIn() ? (user?.get("email") ?? auth.userId) : undefined;
}
