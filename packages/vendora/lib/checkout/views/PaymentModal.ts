import context from "ambientbox";
import type { ModalViewOptions } from "paneworks";
import BarModal from "../../core/views/BarModal";

/**
 * Called with each valid card that the customer enters, and without a card when the customer
 * closes the dialog.
 */
type PaymentCallback<Means> = (error?: unknown, means?: Means) => void;

export interface PaymentModalOptions<Means> extends ModalViewOptions {
	/** The amount to pay, as a text. */
	price?: string | null;
	/** Whether the dialog closes after a valid card. Otherwise the caller closes it. */
	autoClose?: boolean;
	callback?: PaymentCallback<Means>;
}

type Arguments<Means> =
	| [done?: PaymentCallback<Means>]
	| [options: PaymentModalOptions<Means>, done?: PaymentCallback<Means>];

/** A dialog that asks for a card or a gift card. It also calls back when the customer closes it. */
export default abstract class PaymentModal<Means> extends BarModal<
	PaymentModalOptions<Means>
> {
	#isClosedByCaller = false;

	constructor(options?: PaymentModalOptions<Means>) {
		super(options);
		this.debounce("onNavigationLeftSideClick");
	}

	static showModal<Means, Modal extends PaymentModal<Means>>(
		this: new (
			options: PaymentModalOptions<Means>,
		) => Modal & PaymentModal<Means>,
		...args: Arguments<Means>
	): Modal {
		const [first, last] = args;
		const given = typeof first === "function" ? { callback: first } : first;
		const state = given?.state ?? context.state;
		const modal = new this({ callback: last, ...given, state });
		return modal.open(() => {
			if (!modal.#isClosedByCaller) modal.options.callback?.();
		});
	}

	override defaults(): PaymentModalOptions<Means> {
		return { ...super.defaults(), price: null, autoClose: true };
	}

	override onNavigationLeftSideClick(event: JQuery.TriggeredEvent): void {
		event.preventDefault();
		this.onCancel();
	}

	override onCancel(): void {
		super.close();
	}

	/** Closes the dialog for the caller, and doesn't call the callback. */
	override close(): void {
		this.#isClosedByCaller = true;
		super.close();
	}

	protected accept(means: Means): void {
		this.options.callback?.(null, means);
		if (this.options.autoClose) this.close();
	}
}
