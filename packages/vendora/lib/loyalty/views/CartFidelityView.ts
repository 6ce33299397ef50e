import context from "ambientbox";
import type { EventTable } from "modelbase";
import { BaseView, html, setContent } from "paneworks";
import type Cart from "../../cart/Cart";
import type { CartViewOptions } from "../../cart/views/cartViewOptions";
import { l } from "../../core/country/localizations";
import { formatMoney, formatPoints } from "../../core/helpers/currency";
import { amountOf } from "../../core/helpers/money";
import { cover } from "../../core/requests/covered";
import ViewParts from "../../core/views/ViewParts";
import TooltipView from "../../core/views/widgets/TooltipView";
import FidelityCardController from "../FidelityCardController";
import { followCard } from "../followCard";
import { adviseOnDiscount } from "./adviseOnDiscount";
import cart_fidelity from "./cart_fidelity";
import "./CartFidelityView.css";

interface Tip {
	tooltipKey: string;
	text: string;
}

const HANDLERS = [
	"onFidelityCardClick",
	"onFidelityCardInfoClick",
	"onFidelityDiscountInfoClick",
	"onFidelityDiscountValueClick",
	"onFidelityFAQClick",
];

/** How far a tip begins to the right of the block's edge, in pixels. */
const TIP_INSET = 50;

/**
 * The part of the cart about the loyalty card: the points that the cart earns, and the
 * discounts that the customer can have for the points on the card.
 */
export default class CartFidelityView extends BaseView<CartViewOptions> {
	declare model: Cart;
	readonly #parts = new ViewParts(this.el);

	constructor(options: CartViewOptions) {
		super(options);
		for (const handler of HANDLERS) this.debounce(handler);
		this.listenTo(this.model, "change", this.render);
		followCard(this, () => this.render());
		// With the new card the shop offers discounts for the cart.
		this.listenTo(context.pubsub, "user:newFidelityCard", () =>
			this.model.reload(),
		);
	}

	override addClass(): string {
		return "cart-fidelity";
	}

	override events(): EventTable {
		return {
			"click .js-cart-fidelity-button": "onFidelityCardClick",
			"click .js-fidelity-card-info-button": "onFidelityCardInfoClick",
			"click .js-fidelity-discount-info-button": "onFidelityDiscountInfoClick",
			"click .js-cart-fidelity-discount-value": "onFidelityDiscountValueClick",
			"click .js-cart-fidelity-view-more": "onFidelityFAQClick",
		};
	}

	override onRender(rendered: boolean): void {
		if (!rendered) setContent(this.el, cart_fidelity());
		this.#showStatus();
		this.#showReward();
		const isUsed = this.#showDiscounts();
		this.#parts.writeIfAny("advice", adviseOnDiscount(this.model, isUsed));
	}

	onFidelityCardClick(): void {
		FidelityCardController.openFidelityCardPage(this.getState());
	}

	onFidelityCardInfoClick({ currentTarget }: JQuery.ClickEvent): void {
		this.openTooltip(currentTarget, {
			tooltipKey: "cart-fidelity-card-tooltip",
			text: l("FIDELITY_CARD->FIDELITY_CARD_TOOLTIP"),
		});
	}

	onFidelityDiscountInfoClick({ currentTarget }: JQuery.ClickEvent): void {
		this.openTooltip(currentTarget, {
			tooltipKey: "cart-fidelity-discount-tooltip",
			text: l("FIDELITY_CARD->FIDELITY_DISCOUNT_TOOLTIP"),
		});
	}

	/** A tap on the discount in use removes it from the cart. */
	onFidelityDiscountValueClick({ currentTarget }: JQuery.ClickEvent): void {
		const chip: HTMLElement = currentTarget;
		const isUsed = chip.classList.contains("selected");
		this.setFidelityDiscount(isUsed ? 0 : Number(chip.dataset.value));
	}

	onFidelityFAQClick(): void {
		FidelityCardController.openFAQPage({ state: this.getState() });
	}

	setFidelityDiscount(value: number): void {
		const discount = { useFidelityDiscount: value !== 0, value };
		this.model.useFidelityDiscount(discount, cover());
	}

	/** Shows a tip below the question mark that was tapped. */
	openTooltip(button: HTMLElement, { tooltipKey, text }: Tip): void {
		const tip = TooltipView.show({
			tooltipId: `tooltip:${tooltipKey}`,
			tooltipKey,
			addClass: `tooltip-light ${tooltipKey}`,
			text,
			hideCloseIcon: true,
			closeOnOverlayTap: true,
			arrowType: TooltipView.ARROW_TOP_RIGHT,
		});
		tip?.pointAt(() => {
			const { bottom, left, width } = button.getBoundingClientRect();
			const start = button.parentElement?.getBoundingClientRect().left ?? 0;
			const positionLeft = start + TIP_INSET;
			return { left, width, positionTop: bottom, positionLeft };
		});
	}

	#showStatus(): void {
		const parts = this.#parts;
		const isCustomer = context.auth.isLoggedIn() && context.user !== undefined;
		const isHolder = this.#isHolder();
		const { canApplyFidelityDiscount, fidelityCardUsablePoints: points } =
			this.model.attributes;
		const text = isHolder
			? l("FIDELITY_CARD->CARD_STATUS_ACTIVE")
			: isCustomer
				? l("FIDELITY_CARD->CARD_STATUS_NOT_ACTIVE")
				: l("FIDELITY_CARD->CARD_STATUS_REGISTER_FOR_ACTIVE");
		parts.mark("status", "active", isHolder);
		parts.write("status-text", text);
		parts.show("cart-fidelity-view-more", !isHolder);
		parts.show(
			"cart-fidelity-button",
			isHolder || canApplyFidelityDiscount === true,
		);
		parts.show("usable", isHolder);
		parts.write("usable", formatPoints(points));
	}

	/**
	 * Shows the points for the cart. If they are unknown, only customers with a card are told
	 * that they will get some.
	 */
	#showReward(): void {
		const parts = this.#parts;
		const points = this.model.get("fidelityCardRewardPoints") ?? 0;
		const isKnown = points > 0;
		parts.show("reward", isKnown);
		parts.show("reward-error", !isKnown && this.#isHolder());
		const amount = formatPoints(points);
		parts.write("reward-points", `+${amount}`);
	}

	/** Returns whether one of the discounts is in use. */
	#showDiscounts(): boolean {
		const parts = this.#parts;
		const { fidelityDiscountsAvailable, totalFidelity } = this.model.attributes;
		const amounts = context.countrySettings.getFidelityThresholds();
		const isShown =
			this.#isHolder() && this.model.coupon.isNew() && amounts.length > 0;
		parts.show("discounts", isShown);
		if (!isShown) return false;
		const used = amountOf(totalFidelity);
		const available = (fidelityDiscountsAvailable ?? []).map(({ value }) =>
			Number(value),
		);
		const chips = amounts.map((value) => ({
			value,
			isUsed: used > 0 && used === value && available.includes(value),
			isAvailable: available.includes(value),
		}));
		parts.write(
			"discounts-title",
			used > 0
				? l("FIDELITY_CARD->CART_FIDELITY_DISCOUNT_SELECTED")
				: l("FIDELITY_CARD->CART_FIDELITY_DISCOUNT"),
		);
		parts.write(
			"chips",
			html`${chips.map(
				({ value, isUsed, isAvailable }) => html`
<button type="button" class="js-cart-fidelity-discount-value ${isUsed && "selected"}" aria-pressed="${String(isUsed)}" data-value="${value}" ${!isAvailable && html`disabled`}>${formatMoney(value)}</button>`,
			)}`,
		);
		return chips.some(({ isUsed }) => isUsed);
	}

	#isHolder(): boolean {
		const { auth, user } = context;
		return (
			auth.isLoggedIn() && user?.fidelityCard.isAssociatedToUser() === true
		);
	}
}
