/*
 * Adds a product's picture and name to a toast. The constructor prepares the picture, and each
 * filling of the toast asks for the name anew.
 */
import { ImageView } from "paneworks";
import { stripTags } from "../../helpers/stripTags";
import type { NotifiedProduct } from "../../records/Notification";
import NotificationView, {
	type NotificationViewOptions,
} from "./NotificationView";
import type { Toast } from "./notification";

/** A toast with picture and name of a product, if its record has one. */
export default abstract class ProductToast extends NotificationView {
	protected product: NotifiedProduct | undefined;

	constructor(options: NotificationViewOptions) {
		super(options);
		this.product = this.model.get("product");
		if (!this.product) return;
		const src = this.product.getProductImage()?.get("url");
		this.addSubView("image", new ImageView({ src, size: "contain" }));
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		const image = this.getSubView("image");
		// The base class has just set the content, so the picture is put in front again after each
		// filling.
		if (!rendered && image) this.el.prepend(image.render().el);
		return this;
	}

	/** The message when the record has none. */
	protected abstract getDefaultMessage(): string;

	protected override getMessage(): string {
		// A message that is empty once its tags are stripped also gives way to the default.
		return super.getMessage() || this.getDefaultMessage();
	}

	protected override describe(): Toast {
		if (!this.product) return super.describe();
		const description = stripTags(this.product.toString());
		// No icon is given here, whatever showIcon says.
		return { message: this.getMessage(), description };
	}
}
