import context from "ambientbox";

/** Covers the app while something is under way, and uncovers it once, whatever comes of it. */
export async function covered<Result>(
	isWanted: boolean | undefined,
	work: () => Promise<Result>,
): Promise<Result> {
	const { loadingScreen } = context;
	if (!isWanted) return work();
	loadingScreen?.show();
	try {
		return await work();
	} finally {
		loadingScreen?.hide();
	}
}
