import { BaseView, setContent } from "paneworks";
import cart_placeholder from "./cart_placeholder";
import "./CartPlaceholderView.css";

/** The skeleton that shows until the cart was read. */
export default class CartPlaceholderView extends BaseView {
	override addClass(): string {
		return "cart-placeholder";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		this.el.ariaHidden = "true";
		setContent(this.el, cart_placeholder());
	}
}
