import { plugin } from "./bridge";

export interface HttpOptions {
	method: string;
	data?: unknown;
	headers?: Record<string, string>;
	/** In seconds. */
	timeout?: number;
}

export interface HttpResponse {
	status: number;
	data?: unknown;
	error?: unknown;
}

/** Sends requests without the web view, so that no rule about origins applies. */
interface HttpClientPlugin {
	sendRequest(
		url: string,
		options: HttpOptions,
		succeeded: (response: HttpResponse) => void,
		failed: (response: HttpResponse) => void,
	): void;
}

declare module "./bridge" {
	interface Plugins {
		httpClient: HttpClientPlugin;
	}
}

/** Undefined in a browser, where the rules about origins always apply. */
export function getHttpClient(): HttpClientPlugin | undefined {
	return plugin("httpClient");
}
