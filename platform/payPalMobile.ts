import { plugin } from "./bridge";

type Done = (result?: unknown) => void;
type Failed = (reason: unknown) => void;

/** The wallet's own payment screens. */
export interface PayPalMobilePlugin {
	version(done: Done): void;
	/** Takes the client ids by the name of their environment. */
	init(clientIds: Record<string, string>, done: Done): void;
	prepareToRender(environment: string, configuration: object, done: Done): void;
	renderSinglePaymentUI(payment: object, paid: Done, failed: Failed): void;
	clientMetadataID(done: Done): void;
	renderFuturePaymentUI(agreed: Done, failed: Failed): void;
	renderProfileSharingUI(scopes: string[], agreed: Done, failed: Failed): void;
}

declare module "./bridge" {
	interface Plugins {
		payPalMobile: Partial<PayPalMobilePlugin>;
	}
}

const MISSING = "PayPal is not available";

/**
 * Replaces a missing plugin. The preparations do nothing and succeed. What needs the customer's
 * consent fails.
 */
const absent: PayPalMobilePlugin = {
	version: (done) => done(),
	init: (_clientIds, done) => done(),
	prepareToRender: (_environment, _configuration, done) => done(),
	renderSinglePaymentUI: (_payment, _paid, failed) => failed(MISSING),
	clientMetadataID: (done) => done(),
	renderFuturePaymentUI: (_agreed, failed) => failed(MISSING),
	renderProfileSharingUI: (_scopes, _agreed, failed) => failed(MISSING),
};

/** The plugin, completed with the operations of `absent` that it lacks. */
export function getPayPalMobile(): PayPalMobilePlugin {
	const wallet = plugin("payPalMobile") ?? {};
	const missing = Object.entries(absent).filter(([name]) => !(name in wallet));
	return Object.assign(Object.create(wallet), Object.fromEntries(missing));
}
