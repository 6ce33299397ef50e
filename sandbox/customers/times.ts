/** Writes a time as the back end does, which is not the way in which it's sent. */
export function writeTime(time: string | Date): string {
	return new Date(time).toISOString().replace(/\.\d+Z$/, "+0000");
}
