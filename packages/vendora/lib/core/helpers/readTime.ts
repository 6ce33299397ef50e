import dayjs from "./dates";

/** Reads a time of the shop. Some browsers understand its offset only with a colon: "+01:00". */
export function readTime(time: string | null | undefined) {
	return dayjs(String(time ?? "").replace(/([+-]\d\d)(\d\d)$/, "$1:$2"));
}
