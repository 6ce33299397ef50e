import type { Context } from "ambientbox";
import { Emitter } from "modelbase";
import { isEqual } from "underscore";
import { type Optional, readOptional } from "../../core/helpers/readOptional";
import {
	type Configuration,
	PayPalConfiguration,
	PayPalItem,
	PayPalPayment,
	PayPalPaymentDetails,
} from "./PayPalHelper";
import PayPalMobile from "./PayPalMobile";

declare module "ambientbox" {
	interface Context {
		paypal: PayPal;
	}
}

interface PayPalOptions {
	paypalConfiguration?: Partial<Configuration>;
	currency?: string;
	developerClientId?: string;
	productionClientId?: string;
	/** "development" makes test payments. */
	environment?: string;
}

interface PaymentDetails {
	items?: Record<"title" | "code" | "qta" | "price", unknown>[];
	subtotal?: number;
	shipping?: number;
	tax?: number;
	total?: number;
	shortDescription?: string;
	configurations?: Partial<Configuration>;
}

const PRODUCTION = "PayPalEnvironmentProduction";
const SANDBOX = "PayPalEnvironmentSandbox";

/** The wallet is prepared this long after the start, because other work is more urgent at the start. */
const INIT_DELAY_MS = 6000;

const defaults: Configuration = {
	merchantName: "",
	merchantPrivacyPolicyURL: "",
	merchantUserAgreementURL: "",
	acceptCreditCards: false,
	payPalShippingAddressOption: 0,
};

/** Pays on the native screens of the wallet. Raises "ready" once they are prepared. */
export default class PayPal extends Emitter {
	status: "prepare" | "ready" = "prepare";
	paypalGlobalConfigurations: Partial<Configuration>;
	firstPayment = true;
	currency: string;
	developerClientId: string;
	productionClientId: string;
	environment: string;
	paypalConfiguration: PayPalConfiguration;

	constructor(options: PayPalOptions = {}) {
		super();
		this.paypalGlobalConfigurations = { ...options.paypalConfiguration };
		this.currency = options.currency ?? "EUR";
		this.developerClientId = options.developerClientId ?? "";
		this.productionClientId = options.productionClientId ?? "";
		this.environment =
			options.environment === "development" ? SANDBOX : PRODUCTION;
		this.paypalConfiguration = new PayPalConfiguration({
			...defaults,
			...options.paypalConfiguration,
		});
	}

	init(done: () => void = () => {}): void {
		const clientIds = {
			[PRODUCTION]: this.productionClientId,
			[SANDBOX]: this.developerClientId,
		};
		PayPalMobile.init(clientIds, () =>
			this.prepareToRender({}, () => {
				this.trigger("ready");
				this.status = "ready";
				done();
			}),
		);
	}

	/**
	 * Prepares the wallet's screens. After the first time, it does so only for a configuration that
	 * differs from the one of the constructor.
	 */
	prepareToRender(...args: Optional<Partial<Configuration>, () => void>): void {
		const [given, done] = readOptional(args);
		Object.assign(this.paypalGlobalConfigurations, defaults, given);
		const configuration = new PayPalConfiguration({
			...defaults,
			...this.paypalGlobalConfigurations,
		});
		const isPrepared = isEqual(configuration, this.paypalConfiguration);
		if (isPrepared && !this.firstPayment) {
			done();
			return;
		}
		this.firstPayment = false;
		PayPalMobile.prepareToRender(this.environment, configuration, done);
	}

	/** Asks the customer to authorise a payment, and calls back with the wallet's answer. */
	authorizePay(
		details: PaymentDetails,
		done: (error: Error | null, result?: unknown) => void,
	): void {
		const payment = this.#toPayment(details);
		this.prepareToRender(details.configurations ?? {}, () =>
			PayPalMobile.renderSinglePaymentUI(
				payment,
				(result) => done(null, result),
				(reason) => done(new Error(String(reason))),
			),
		);
	}

	#toPayment({
		items = [],
		subtotal = 0,
		shipping = 0,
		tax = 0,
		total = 0,
		shortDescription = "Cart",
	}: PaymentDetails): PayPalPayment {
		const payment = new PayPalPayment(
			String(total),
			this.currency,
			shortDescription,
			"Auth",
			new PayPalPaymentDetails(String(subtotal), String(shipping), String(tax)),
		);
		payment.items(items.flatMap((item) => this.#toItem(item)));
		return payment;
	}

	/** Returns an empty list for an incomplete item. */
	#toItem({
		title,
		qta,
		price,
		code,
	}: Record<string, unknown>): PayPalItem | [] {
		const isNamed = typeof title === "string" && typeof code === "string";
		const isCounted = typeof qta === "number" && typeof price === "number";
		if (!isNamed || !isCounted) return [];
		return new PayPalItem(title, qta, price, this.currency, code);
	}

	/** A boot step that installs the wallet, and prepares it after the start. */
	static middleware(options?: PayPalOptions) {
		return (context: Context, next: () => void) => {
			const paypal = new PayPal(options);
			context.paypal = paypal;
			next();
			setTimeout(() => paypal.init(), INIT_DELAY_MS);
		};
	}
}
