import context from "ambientbox";
import { getClass } from "classbin";
import { l } from "../../core/country/localizations";
import type { NotificationViewOptions } from "../../core/views/toasts/NotificationView";
import ProductToast from "../../core/views/toasts/ProductToast";

/**
 * The toast after a product was added to the cart. A tap opens the cart. During a loyalty
 * promotion it also shows the promotion's box.
 */
export default class NotificationAddToCartView extends ProductToast {
	constructor(options: NotificationViewOptions) {
		super(options);
		const PromoBoxView = getClass("PromoBoxView");
		if (!PromoBoxView || !context.countrySettings?.isActivePromo()) return;
		this.addSubView("promoBox", new PromoBoxView());
		this.el.classList.remove("autohide");
		this.el.classList.add("promo-fidelity-active");
	}

	override className(): string {
		return `${super.className()} notification-add-to-cart`;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		const promoBox = this.getSubView("promoBox");
		if (!rendered && promoBox) this.el.append(promoBox.render().el);
		return this;
	}

	/** A tap on the promotion's box opens its own page, not the cart. */
	override onClick(event: JQuery.TriggeredEvent): void {
		if (this.getSubView("promoBox")?.el.contains(event.target)) {
			this.fullHide();
			return;
		}
		super.onClick(event);
		context.page.navigate("cart", { trigger: true });
	}

	fullHide(): void {
		this.leave("full-hide");
	}

	/** Remembers for which cart the promotion was shown. */
	override onDestroy(): void {
		super.onDestroy();
		if (!this.getSubView("promoBox")) return;
		const code = context.cart.getCode() ?? "";
		context.settings.set("cart:fidelityPromoNotification", code);
	}

	protected override getDefaultMessage(): string {
		return l("NOTIFICATION_ADD_TO_CART->MESSAGE");
	}
}
