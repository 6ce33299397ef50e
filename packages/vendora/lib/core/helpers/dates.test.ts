/*
 * Checks that `toHybrisString` gives the local day at midnight without changing the date itself.
 */
import { expect, test } from "vitest";
import dayjs from "./dates";

test.each([0, 12, 23])(
	"the back end gets the local day, whatever the hour (%d)",
	(hour) => {
		// Months count from 0, so 2 is March.
		const date = dayjs(new Date(2024, 2, 15, hour, 30));
		expect(date.toHybrisString()).toBe("2024-03-15T00:00:00Z");
		expect(date.hour()).toBe(hour);
	},
);
