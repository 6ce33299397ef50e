/*
 * Shows one CartEntry as a row. The markup is built at the first render; later renders write the
 * values of the current line into the same elements, so a row can be given another line and each
 * part has to be overwritten or emptied. onRender runs all the steps, while a change in the
 * wishlist repeats only the one for the heart. An order uses another template and also gets the
 * final price and the loyalty points.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import {
	html,
	ImageView,
	ListItemView,
	type ListItemViewOptions,
	setContent,
} from "paneworks";
import { l } from "../../core/country/localizations";
import { formatPoints } from "../../core/helpers/currency";
import { getUniqueSizeAbbreviationForCurrentLanguage } from "../../core/helpers/size";
import ViewParts from "../../core/views/ViewParts";
import { isInWishlist } from "../../wishlist/isInWishlist";
import type Cart from "../Cart";
import type CartEntry from "../CartEntry";
import type { CartProduct } from "../CartEntryAttributes";
import cart_list_item from "./cart_list_item";
import cart_list_item_read_only from "./cart_list_item_read_only";
import { describePrice, hasSpentPoints } from "./cartLine/describePrice";
import { CART_LIST_ITEM_HEIGHT, getLineHeight } from "./cartLine/getLineHeight";
import {
	coloredName,
	promotionNames,
	promotionPrices,
	reducedPrice,
} from "./cartLine/promotions";
import { paint } from "./paint";
import "./CartListItemView.css";

interface CartListItemViewOptions extends ListItemViewOptions<CartEntry> {
	/** True for the lines of an order, which can't be changed. */
	readOnly?: boolean;
	cart?: Cart;
}

/** A row of the cart or of an order: the product, its price with all discounts, and the quantity. */
export default class CartListItemView extends ListItemView<
	CartEntry,
	CartListItemViewOptions
> {
	static readonly CART_LIST_ITEM_HEIGHT = CART_LIST_ITEM_HEIGHT;
	/** The height of the row for a line. */
	static readonly getSize = getLineHeight;

	/**
	 * Private fields are set only after the base constructor returns, so an override that it calls
	 * must not use the parts or the image.
	 */
	readonly #parts = new ViewParts(this.el);
	readonly #image = new ImageView({
		autoload: true,
		size: "contain",
		viewport: { width: 100, height: 150 },
	});

	constructor(options?: CartListItemViewOptions) {
		super(options);
		this.addSubView("cartImageView", this.#image);
	}

	override defaults() {
		return { ...super.defaults(), readOnly: false };
	}

	override events(): EventTable {
		return { "click .js-price-detail-header": "onClickPromoDiscountsHeader" };
	}

	override onShowModel(line?: CartEntry): void {
		if (!line) return;
		const code = line.get("product")?.baseProduct;
		// Labels, prices and the coupon all depend on the promotions, so a reset renders the whole
		// row again.
		this.follow(line.promoDiscounts, "reset", this.render);
		// The events carry the base product, while renderWishlistButton also compares the code. A
		// change to another variant of the product thus leads to a new check, not directly to a
		// filled heart.
		const events = `wishlist:add:${code} wishlist:remove:${code}`;
		this.follow(context.pubsub, events, this.renderWishlistButton);
	}

	override onRender(rendered: boolean): void {
		if (!rendered) this.#build();
		const { model: line, el } = this;
		// A row without a line keeps its place and its old content, but is transparent. The rest
		// of the method needs a line.
		el.style.opacity = line ? "1" : "0";
		el.classList.toggle("giftcard", line?.isGiftcard() === true);
		if (!line) return;
		const { quantity = 0, _serverErrorOutOfStock: isMissing } = line.attributes;
		this.#image.setSource(line.getProductImage().get("url"));
		this.#renderGoods(line);
		this.renderUnitSellingPriceAndLabels();
		this.renderPromoDiscounts();
		this.renderWishlistButton();
		this.#parts.write("quantity-value", String(quantity));
		el.classList.toggle("promo-engine-enabled", line.isPromoEngineEnabled());
		el.classList.toggle("server-error-out-of-stock", Boolean(isMissing));
		if (this.options.readOnly) this.#renderOutcome(line);
	}

	/**
	 * Writes both prices each time and then decides what is visible. A line that went from 100 to
	 * 70 shows both, and one whose two prices are equal shows the full price alone. If the
	 * description says isFullOnly, the selling price stays hidden even when it differs.
	 */
	renderUnitSellingPriceAndLabels(): void {
		const { model: line, options } = this;
		if (!line) return;
		const parts = this.#parts;
		const { totalPrice } = line;
		const description = describePrice(line, options.readOnly === true);
		const { badge, isFullOnly } = description;
		const isReduced = totalPrice.isOriginalPriceDifferentFromSellingPrice();
		parts.writeIfAny(
			"labels",
			badge && html`<span class="badge ${badge.name}">${badge.text}</span>`,
		);
		parts.mark("prices", "is-sale-price", description.isSale);
		parts.mark("prices", "is-special-price", description.isSpecial);
		parts.mark("prices", "discounted", isReduced && !isFullOnly);
		parts.mark("prices", "hide-price-for-promotions", !description.isShown);
		parts.write("full-price", totalPrice.getFormattedOriginalPrice());
		parts.write("selling-price", totalPrice.getFormattedSellingPrice());
		parts.show("selling-price", isReduced && !isFullOnly);
		// The coupon's price is compared with the total, so it has to be decided again whenever
		// the prices are.
		this.renderCouponDiscount();
	}

	/** Shows the price after the coupon. The coupon is the first of the line's promotions. */
	renderCouponDiscount(): void {
		const { model: line, options } = this;
		if (!line) return;
		const coupon = line.hasAppliedCoupon() ? line.promoDiscounts.first() : null;
		// With a total of 80 and a coupon that leads to 80, the selling price above already tells
		// the result and the coupon's prices are left out. With a total of 100 they are shown. An
		// order shows them in either case, and without a coupon the comparison is false and the
		// part is emptied.
		const isTold =
			!options.readOnly &&
			coupon?.price.getSellingPrice() === line.totalPrice.getSellingPrice();
		const parts = this.#parts;
		parts.writeIfAny(
			"coupon-prices",
			coupon && !isTold ? reducedPrice(coupon.price) : null,
		);
		// Only the row of an order names the coupon beside its price.
		if (!options.readOnly) return;
		const name = l("CART_ITEM->PROMOTIONAL_CODE");
		const color = coupon ? coupon.get("colorCode") : "";
		parts.writeIfAny("coupon-names", coupon ? coloredName(name, color) : null);
		paint(parts.find("coupon-names"));
	}

	renderPromoDiscounts(): void {
		const { model: line } = this;
		const parts = this.#parts;
		// Null stands for nothing to show, either because the promotion engine is off for this
		// line or because it has no promotions. A coupon is then left to renderCouponDiscount.
		const promotions =
			line?.isPromoEngineEnabled() && line.hasPromotions()
				? line.promoDiscounts
				: null;
		const names = promotions && promotionNames(promotions);
		const prices = promotions && promotionPrices(promotions);
		parts.mark("labels", "has-promotions", promotions !== null);
		// Both parts are written even with null, so that the promotions of an earlier line don't
		// stay in a reused row.
		parts.writeIfAny("promotion-names", names);
		parts.writeIfAny("promotion-prices", prices);
		if (!promotions) return;
		// Painting follows the writing, because it works on the content that was just put into the
		// part.
		paint(parts.find("promotion-names"));
		paint(parts.find("promotion-prices"));
	}

	renderWishlistButton(): void {
		const { baseProduct, code } = this.model?.get("product") ?? {};
		const button = this.#parts.find("wishlist");
		if (!baseProduct || !button) return;
		const isKept = isInWishlist(baseProduct, code);
		button.classList.toggle("is-in-wishlist", isKept);
		button.ariaPressed = String(isKept);
	}

	onClickPromoDiscountsHeader({ currentTarget }: JQuery.ClickEvent): void {
		// The header is taken out of the event before the frame, since the event's current target
		// is only dependable while the event is handled.
		this.requestAnimationFrame(() => {
			// The toggle returns the new state, so the class and the aria attribute agree.
			const isOpen = this.#parts.find("price-detail")?.classList.toggle("open");
			currentTarget.ariaExpanded = String(isOpen);
		});
	}

	#build(): void {
		const { el, options } = this;
		const template = options.readOnly
			? cart_list_item_read_only
			: cart_list_item;
		setContent(el, template(`line-${this.cid}`));
		el.classList.toggle("read-only", options.readOnly === true);
		// Every row holds this notice. onRender only switches the class server-error-out-of-stock
		// on the row.
		const missing = document.createElement("div");
		missing.className = "cart-product-out-of-stock";
		missing.textContent = l("CART_ITEM->OUT_OF_STOCK");
		// The picture part comes from the template, so this has to follow setContent.
		this.#parts.find("picture")?.append(this.#image.el, missing);
		this.#image.render();
	}

	#renderGoods(line: CartEntry): void {
		const { product = {}, giftcard = {} } = line.attributes;
		const isGiftCard = line.isGiftcard();
		// A gift card shows the sender, the recipient and the email, other products show colour
		// and size. The values of the other kind are passed on as undefined or empty, so a row
		// that changes from one kind to the other keeps no old text.
		const { nameFrom, nameTo, email } = isGiftCard ? giftcard : {};
		const parts = this.#parts;
		parts.write("title", product.summary ?? "");
		parts.writeLabelled("from", l("CART_ITEM->FROM"), nameFrom);
		parts.writeLabelled("to", l("CART_ITEM->TO"), nameTo);
		parts.writeLabelled("email", l("CART_ITEM->EMAIL"), email);
		const { color } = isGiftCard ? {} : product;
		const size = isGiftCard ? "" : getSizeText(product);
		parts.writeLabelled("color", l("CART_ITEM->COLOUR"), color);
		parts.writeLabelled("size", l("CART_ITEM->SIZE"), size);
	}

	/** Shows the final price of an ordered line, and the loyalty points that were earned and spent. */
	#renderOutcome(line: CartEntry): void {
		const { fidelityLinePoints: earned = 0, fidelitySpentPoints: spent = 0 } =
			line.attributes;
		const parts = this.#parts;
		parts.write("final-price", line.finalTotalPrice.getFormattedSellingPrice());
		// The values are written even if their part is hidden. With 80 earned points the row shows
		// "+80"; with none, the part is hidden.
		parts.show("earned-points", earned > 0);
		parts.write("earned-points-value", `+${formatPoints(earned)}`);
		parts.show("spent-points", hasSpentPoints(line));
		// Spent points can be negative: -1500 is written as "1.500".
		parts.write("spent-points-value", formatPoints(Math.abs(spent)));
		parts.write("spent-points-prices", reducedPrice(line.totalFidelityPrice));
	}
}

function getSizeText({ size, sizes }: CartProduct): string {
	// The first of the sizes counts only if the product has no size of its own. A size without a
	// value gives an empty text and doesn't fall back to the list.
	const value = (size ?? sizes?.[0])?.value;
	return value ? getUniqueSizeAbbreviationForCurrentLanguage(value) : "";
}
