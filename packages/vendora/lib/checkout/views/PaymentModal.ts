import context from "ambientbox";
import type { ModalViewOptions } from "paneworks";
import BarModal from "../../core/views/BarModal";

/** Gets what pays, each time that the customer enters something valid; nothing when she leaves. */
type PaymentCallback<Means> = (error?: unknown, means?: Means) => void;

export interface PaymentModalOptions<Means> extends ModalViewOptions {
	/** What is to be paid, as money. */
	price?: string | null;
	/** False leaves it to the caller to close the dialog. */
	autoClose?: boolean;
	callback?: PaymentCallback<Means>;
}

type Arguments<Means> =
	| [done?: PaymentCallback<Means>]
	| [options: PaymentModalOptions<Means>, done?: PaymentCallback<Means>];

/** A dialog that asks for what pays. Whichever way the customer leaves it, its caller hears. */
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

	/** For the caller, who isn't told of it. */
	override close(): void {
		this.#isClosedByCaller = true;
		super.close();
	}

	protected accept(means: Means): void {
		this.options.callback?.(null, means);
		if (this.options.autoClose) this.close();
	}
}
