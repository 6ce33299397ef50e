import type { Context } from "ambientbox";
import { $ } from "modelbase";
import {
	getPerformanceTraces,
	type PerformanceTraces,
} from "platform/performanceTraces";
import { isWebAddress, parseUrl } from "../requests/urls";
import { maskAddress } from "./anonymizeUrl";

declare module "ambientbox" {
	interface Context {
		/** Misspelt on purpose: others call it by this name. */
		firebasePerformace: FirebasePerformace;
	}
}

interface TracerOptions {
	debug?: boolean;
	/** Masks more parts of an address, by changing it. */
	anonymizeUrl?: (url: URL) => void;
}

/** The settings of a request, which hold the id of its trace until the answer comes. */
type TracedSettings = JQuery.AjaxSettings & { firebaseTraceId?: unknown };

/**
 * Traces every request that the app sends. The address in the trace has neither secrets nor
 * anything that identifies the customer.
 */
export default class FirebasePerformace {
	options: TracerOptions;
	fbp: PerformanceTraces = getPerformanceTraces();
	monitoringRequestXHR = false;

	constructor(options: TracerOptions = {}) {
		this.options = { debug: false, ...options };
		$(document).on("ajaxSend", (event, request, settings) =>
			this.onBeforeSendAjax(event, request, settings),
		);
		$(document).on("ajaxSuccess", (event, request, settings, data) =>
			this.onSuccessAjax(event, request, settings, data),
		);
		$(document).on("ajaxError", (event, request, settings, error) =>
			this.onErrorAjax(event, request, settings, error),
		);
	}

	isEnabled(): boolean {
		return true;
	}

	startTrace(name: unknown, ...rest: unknown[]): void {
		if (typeof name === "string") this.fbp.startTrace(name, ...rest);
	}

	stopTrace(name: unknown, ...rest: unknown[]): void {
		if (typeof name === "string") this.fbp.stopTrace(name, ...rest);
	}

	startMonitoringRequestXHR(): void {
		this.monitoringRequestXHR = true;
	}

	stopMonitoringRequestXHR(): void {
		this.monitoringRequestXHR = false;
	}

	onBeforeSendAjax(
		_event: unknown,
		_request: JQuery.jqXHR,
		settings: TracedSettings,
	): void {
		if (!this.monitoringRequestXHR || !isWebAddress(settings.url)) return;
		this.fbp.startTraceHTTP(
			this.anonymizeUrl(settings.url),
			settings.type ?? settings.method ?? "GET",
			sizeOf(settings.data),
			(traceId) => {
				settings.firebaseTraceId = traceId;
			},
		);
	}

	/** The masked address; empty when the value is no address. */
	anonymizeUrl(address: unknown): string {
		const url = parseUrl(address);
		if (!url) return "";
		maskAddress(url);
		this.options.anonymizeUrl?.(url);
		return url.href;
	}

	onSuccessAjax(
		event: unknown,
		request: JQuery.jqXHR,
		settings: TracedSettings,
		data: unknown,
	): void {
		if (!this.monitoringRequestXHR) return;
		this.callbackAjaxSuccessAndError(event, request, settings, data);
	}

	onErrorAjax(
		event: unknown,
		request: JQuery.jqXHR,
		settings: TracedSettings,
		error: unknown,
	): void {
		if (!this.monitoringRequestXHR) return;
		this.callbackAjaxSuccessAndError(event, request, settings, error);
	}

	callbackAjaxSuccessAndError(
		_event: unknown,
		request: JQuery.jqXHR,
		settings: TracedSettings,
		answer: unknown,
	): void {
		if (!isWebAddress(settings.url)) return;
		const { firebaseTraceId } = settings;
		const isTraced = firebaseTraceId !== undefined && firebaseTraceId !== null;
		if (!isTraced || typeof request.status !== "number") return;
		const contentType = request.getResponseHeader("content-type") ?? "";
		this.fbp.stopTraceHTTP(
			firebaseTraceId,
			request.status,
			contentType.split(";")[0] ?? "",
			sizeOf(answer),
		);
	}

	/** The boot step that installs the tracer and starts it. */
	static middleware(options?: TracerOptions) {
		return (context: Context, next: () => void) => {
			context.firebasePerformace = new FirebasePerformace(options);
			context.firebasePerformace.startMonitoringRequestXHR();
			next();
		};
	}
}

/** The size in characters, or 0 for data that can't be written as JSON. */
function sizeOf(data: unknown): number {
	if (typeof data === "string") return data.length;
	if (typeof data !== "object" || data === null) return 0;
	try {
		return JSON.stringify(data)?.length ?? 0;
	} catch {
		return 0;
	}
}
