/*
 * Checks how addresses are masked, then sends requests through the page's ajax events to a fake
 * plugin and looks at what was traced.
 */
import { $ } from "modelbase";
import { afterEach, expect, test, vi } from "vitest";
import { editPath } from "./anonymizeUrl";
import FirebasePerformace from "./FirebasePerformace";

afterEach(() => {
	// Takes the fake away, so that it doesn't reach the next test.
	delete window.plugins;
});

// Parameters without secrets stay as they are. "%E0" can't be decoded as UTF-8, and its address is
// expected back unchanged; a value that isn't a full address gives an empty text.
test.each([
	[
		"https://shop.example/a?x=1&access_token=s3cret",
		"https://shop.example/a?x=1&access_token=xxx",
	],
	[
		"https://shop.example/a?id_token=s3cret&pk_consumer=7",
		"https://shop.example/a?id_token=xxx&pk_consumer=xxx",
	],
	[
		"https://shop.example/users/anna.b%40mail.it/orders",
		"https://shop.example/users/customer@mail.example/orders",
	],
	[
		"https://shop.example/users/anna@mail/%E0",
		"https://shop.example/users/anna@mail/%E0",
	],
	["/relative", ""],
	[undefined, ""],
])("the trace of %s has no secrets", (address, traced) => {
	expect(new FirebasePerformace().anonymizeUrl(address)).toBe(traced);
});

test("a caller can mask more of the path", () => {
	const tracer = new FirebasePerformace({
		// The hook runs after the built-in masking and works by changing the URL in place; what it
		// returns isn't used.
		anonymizeUrl: (url) =>
			editPath(url, (segments) =>
				segments.map((s) => (s === "42" ? "xxxx" : s)),
			),
	});
	expect(tracer.anonymizeUrl("https://shop.example/carts/42")).toBe(
		"https://shop.example/carts/xxxx",
	);
});

test("a request is traced from its start to its answer, unless its address is relative", async () => {
	const traces = {
		startTrace: vi.fn(),
		stopTrace: vi.fn(),
		startTraceHTTP: vi.fn((_url, _method, _size, started) => started("t1")),
		stopTraceHTTP: vi.fn(),
	};
	window.plugins = { performanceTraces: traces };
	// The tracer asks for its traces as it is made, so the fake has to be in place first.
	const tracer = new FirebasePerformace();
	tracer.startMonitoringRequestXHR();
	const missing = `${location.origin}/missing-${Date.now()}.json`;
	// A failed answer is swallowed here, because it stops the trace just as a good one does.
	await $.ajax({ url: missing, method: "POST", data: "12345" }).catch(() => {});
	await $.ajax({ url: "/relative" }).catch(() => {});
	expect(traces.startTraceHTTP).toHaveBeenCalledExactlyOnceWith(
		missing,
		"POST",
		5,
		expect.any(Function),
	);
	expect(traces.stopTraceHTTP).toHaveBeenCalledOnce();
	// The content type and the size depend on what the server answers, so only the id and the
	// status are compared.
	expect(traces.stopTraceHTTP.mock.calls[0]?.slice(0, 2)).toEqual([
		"t1",
		expect.any(Number),
	]);
	// The tracer's listeners stay on the document; switched off, they ignore later requests.
	tracer.stopMonitoringRequestXHR();
});
