const PATIENCE_MS = 2000;

/**
 * For what the app can do without: a plugin that doesn't answer in time, which some never
 * do, counts as having given the `late` answer. Calls back once, whatever comes.
 */
export function inTime<Answer extends unknown[]>(
	done: (...answer: Answer) => void,
	...late: NoInfer<Answer>
): (...answer: Answer) => void {
	let isOver = false;
	const finish = (...answer: Answer) => {
		if (isOver) return;
		isOver = true;
		clearTimeout(timer);
		done(...answer);
	};
	const timer = setTimeout(() => finish(...late), PATIENCE_MS);
	return finish;
}
