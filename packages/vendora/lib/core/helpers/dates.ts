import dayjs from "dayjs";
import localizedFormat from "dayjs/plugin/localizedFormat";
import "dayjs/locale/en-gb";
import "dayjs/locale/es";
import "dayjs/locale/it";

declare module "dayjs" {
	interface Dayjs {
		/** The day as the commerce back end takes it, whatever the hour. */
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
