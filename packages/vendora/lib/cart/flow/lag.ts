/** A read can lag behind a change by about this much. */
export const LAG_MS = 1000;
