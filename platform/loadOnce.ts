/**
 * Makes a function that loads something at its first call, and gives the same to all later ones.
 * When loading has failed, the next call tries again.
 */
export function loadOnce<Result>(
	load: () => Promise<Result>,
): () => Promise<Result> {
	let loading: Promise<Result> | undefined;
	return () => {
		if (!loading) {
			loading = load();
			loading.catch(() => {
				loading = undefined;
			});
		}
		return loading;
	};
}
