import { $ } from "modelbase";
import { expect, vi } from "vitest";

/** The number of requests that are under way. */
export const getRunning = () => ($ as unknown as { active: number }).active;

/** Waits until every request has its answer or was cancelled. */
export const allAnswered = () => vi.waitFor(() => expect(getRunning()).toBe(0));
