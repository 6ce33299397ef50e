import dayjs from "./dates";

/** A time of the back end, whose offset some browsers read only with a colon. */
export function readTime(time: string | null | undefined) {
	return dayjs(String(time ?? "").replace(/([+-]\d\d)(\d\d)$/, "$1:$2"));
}
