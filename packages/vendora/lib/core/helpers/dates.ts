import dayjs from "dayjs";
import localizedFormat from "dayjs/plugin/localizedFormat";
import "dayjs/locale/en-gb";
import "dayjs/locale/es";
import "dayjs/locale/it";

declare module "dayjs" {
	interface Dayjs {
		/** The day in the form that the commerce back end expects. The time is always midnight. */
		toHybrisString(): string;
	}
}

dayjs.extend(localizedFormat);
dayjs.extend((_options, { prototype }) => {
	prototype.toHybrisString = function () {
		return `${this.format("YYYY-MM-DD")}T00:00:00Z`;
	};
});

/** English dates are written as in Europe, with the day first. */
export function writeDatesIn(language: string): void {
	dayjs.locale(language === "en" ? "en-gb" : language);
}

export default dayjs;
