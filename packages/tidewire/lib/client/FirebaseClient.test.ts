/*
 * Checks when `reconnect` goes online, with spies that still call the real database functions.
 */
import { goOnline } from "firebase/database";
import { afterEach, expect, test, vi } from "vitest";
import { FirebaseClient } from "./FirebaseClient";

vi.mock("firebase/database", { spy: true });

afterEach(() => {
	vi.useRealTimers();
});

test("a new attempt to connect waits for the last one, but not for a clock that was set back", () => {
	const client = new FirebaseClient({ databaseURL: "ws://localhost:1?ns=a" });
	client.reconnect();
	expect(goOnline).not.toHaveBeenCalled();
	// The last attempt now lies an hour in the future, which mustn't count as recent.
	vi.useFakeTimers({ toFake: ["Date"], now: Date.now() - 3_600_000 });
	client.reconnect();
	expect(goOnline).toHaveBeenCalledOnce();
});
