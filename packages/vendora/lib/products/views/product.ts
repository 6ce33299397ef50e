/*
 * Builds the static markup of the product page, with its texts translated when the template is
 * called. It holds no product data: code elsewhere finds elements by their "js-" classes, then
 * fills, shows or hides them. Blocks that depend on the product, the store or the stock mostly
 * begin hidden, so they don't flash up before that is known.
 */
import { html } from "paneworks";
import { l } from "../../core/country/localizations";

/**
 * Used twice among the buttons. `placeCartButton` finds the one that is a direct child of
 * "js-add-to-cart", so that one can't be wrapped in another element.
 */
const or = () =>
	html`<div class="or"><span>${l("PRODUCTS->BUTTONS_HEADER")}</span></div>`;

/**
 * The cart block starts behind the wishlist button, with the cart button right after its "or".
 * `placeCartButton` reads the current order from that: if the element after the "or" is the cart
 * button, the cart is not first. To put it first, it moves the button before the "or" and the
 * block before the wishlist button. Another element between the two would make it misjudge the
 * order.
 */
const buttons = () => html`
<div class="buttons js-buttons">
	<button type="button" class="important-button block-button picklist-button js-picklist-button" hidden>${l("PRODUCTS->ADD_TO_PICKLIST_BUTTON")}</button>
	<div class="store-availability js-store-availability" hidden>
		<div class="stock-status js-store-status"><i class="js-store-icon"></i><span class="js-store-status-text"></span></div>
		<div class="note js-store-notes"></div>
	</div>
	<button type="button" class="outline-button block-button js-wishlist-button"><i class="icon-wishlist"></i>${l("PRODUCTS->ADD_TO_WISHLIST_BUTTON")}</button>
	<div class="add-to-cart js-add-to-cart">
		${or()}
		<button type="button" class="important-button block-button disabled js-cart-button"><i class="icon-cart js-cart-icon"></i><span class="js-cart-label">${l("PRODUCTS->ADD_TO_CART_BUTTON_ONLINE_LABEL")}</span></button>
	</div>
	<div class="back-in-stock js-back-in-stock" hidden>
		<button type="button" class="important-button block-button notify-button js-notify-button"><i class="icon-bell"></i>${l("PRODUCTS->NOTIFY_PRODUCT_AVAILABILITY_BUTTON")}</button>
		${or()}
		<button type="button" class="outline-button block-button js-find-store-button">${l("PRODUCTS->FIND_STORE_BUTTON")}</button>
	</div>
	<button type="button" class="outline-button block-button js-not-online" disabled hidden></button>
</div>`;

/**
 * The name yields three handles: "composition" gives "js-composition" for the block,
 * "js-composition-title" for its button and "js-composition-text" for the body. The block begins
 * hidden, and its button reports it as collapsed.
 */
const accordion = (name: string, title: string) => html`
<div class="accordion js-${name}" hidden>
	<button type="button" class="accordion-title js-${name}-title" aria-expanded="false">${title}</button>
	<div class="rich-text js-${name}-text"></div>
</div>`;

/**
 * The rows for name and fit have handles of their own, so a whole row can be hidden with its
 * label. The row for the code has a handle on its value only. The composition starts with an empty
 * title, unlike the fitting.
 */
const information = () => html`
<div class="product-information">
	<div class="rich-text js-description"></div>
	<div class="pair js-name-pair"><span>${l("PRODUCTS->PRODUCT_NAME_LABEL")}</span><span class="js-name"></span></div>
	<div class="pair"><span>${l("PRODUCTS->PRODUCT_CODE_LABEL")}</span><span class="js-code"></span></div>
	<div class="pair js-fit"><span>${l("PRODUCTS->PRODUCT_FIT_LABEL")}</span><span class="js-fit-text"></span></div>
	${accordion("composition", "")}
	${accordion("fitting", l("PRODUCTS->PRODUCT_MODEL_FITTING_LABEL"))}
</div>`;

/**
 * Two separate forms of help, both hidden at first. In the WhatsApp form only the link inside the
 * text is interactive, and it has no address yet. In the other the whole block is the button, so
 * its inner label is a plain span.
 */
const help = () => html`
<div class="product-help js-help-whatsapp" hidden>
	<i class="icon-whatsapp"></i>
	<span>${l("PRODUCTS->PRODUCT_HELP_BUTTON_TAIL_TEXT_WHATSAPP")} <a class="inline-button js-whatsapp">${l("PRODUCTS->PRODUCT_HELP_BUTTON_LABEL_WHATSAPP")}</a></span>
</div>
<button type="button" class="product-help js-help" hidden>
	<i class="icon-help-faq"></i>
	<span><span class="inline-button">${l("PRODUCTS->PRODUCT_HELP_BUTTON_LABEL")}</span> ${l("PRODUCTS->PRODUCT_HELP_BUTTON_TAIL_TEXT")}</span>
</button>`;

/**
 * The product with its price and buttons, and below them everything else. The points and the
 * promotion are views of the loyalty programme.
 */
export default () => html`
<div class="product-main js-main">
	<span class="badge new-arrival js-new-arrival" hidden>${l("PRODUCTS->NEW_ARRIVALS")}</span>
	<span class="badge sale js-sale" hidden></span>
	<span class="badge special-price js-special-price" hidden>${l("PRODUCTS->SPECIAL_PRICE")}</span>
	<span class="badge lookbook js-lookbook" hidden>${l("PRODUCTS->LOOKBOOK")}</span>
	<div class="selector-buttons js-selector-buttons">
		<button type="button" class="selector-button empty js-color-selector-button" aria-label="${l("PRODUCTS->PRODUCT_SELECTOR_COLOR_LABEL")}"><i class="icon-color"></i><img class="js-color-preview" alt=""></button>
		<button type="button" class="selector-button empty js-size-selector-button" aria-label="${l("PRODUCTS->PRODUCT_SELECTOR_SIZE_LABEL")}"><i class="icon-size"></i><span class="js-size-label"></span></button>
	</div>
	<div class="texts">
		<h1 class="product-title few-lines js-title"></h1>
		<div class="prices js-prices"><span class="full-price js-full-price"></span><span class="selling-price js-selling-price"></span></div>
	</div>
	${buttons()}
</div>
<div class="js-fidelity-points" hidden></div>
<div class="js-promo-box"></div>
${information()}
${help()}
<div class="similar-products js-similar-products" hidden>
	<h2 class="heading">${l("PRODUCTS->SIMILAR_PRODUCT_LABEL")}</h2>
</div>`;
