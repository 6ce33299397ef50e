/*
 * Turns the days of a store into the body of a table. Each day gives its name and its hours, which
 * come from a closed mark, a list of slots or a single pair of times, in that order.
 */
import { html, type Markup } from "paneworks";
import { l } from "../../core/country/localizations";
import dayjs from "../../core/helpers/dates";
import { readRecords } from "../../core/records/readRecords";
import { readText } from "../../core/records/readText";
import type { OpeningDay, OpeningSlot } from "../StoreAttributes";

/** A row for each day. Today's row is marked. */
export default (days: OpeningDay[]): Markup => html`
<tbody>${days.map(
	(day) => html`
	<tr ${isToday(day) && html`class="today" aria-current="date"`}>
		<th scope="row">${day.weekDay}</th>
		<td>${readHours(day).map((hours) => html`<span>${hours}</span> `)}</td>
	</tr>`,
)}</tbody>`;

function readHours(day: OpeningDay): string[] {
	const { closed, openingTimeSlots, openingTime, closingTime } = day;
	// Comes first, because a closed day can still have slots.
	if (closed) return [l("STORES->CLOSED")];
	if (openingTimeSlots)
		return readRecords<OpeningSlot>(openingTimeSlots).map(
			({ openFormatted, closeFormatted }) =>
				writeHours(openFormatted, closeFormatted),
		);
	return [writeHours(openingTime?.formattedHour, closingTime?.formattedHour)];
}

function writeHours(...times: (string | undefined)[]): string {
	// A missing time leaves no loose dash: "9:30" alone gives "9:30".
	return times.filter(Boolean).join(" - ");
}

/** The back end names the days in the customer's language. */
function isToday({ weekDay }: OpeningDay): boolean {
	// Capitals may differ between the two sources, as in "Lunedì" and "lunedì".
	return (
		readText(weekDay).toLowerCase() === dayjs().format("dddd").toLowerCase()
	);
}
