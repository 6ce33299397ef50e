import context from "ambientbox";
import { getClass } from "classbin";
import { l } from "../../core/country/localizations";
import type { NotificationViewOptions } from "../../core/views/toasts/NotificationView";
import ProductToast from "../../core/views/toasts/ProductToast";

/**
 * Tells what is in the cart now, and leads there. During a loyalty promotion it shows
 * that one's box too.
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

	/** The box itself opens what the promotion is about. */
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

	/** Keeps for which cart the promotion was shown. */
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
