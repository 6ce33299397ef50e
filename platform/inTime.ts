const TIMEOUT_MS = 2000;

/**
 * Gives a plugin two seconds to answer, because some never do. After that `done` gets the
 * `late` answer, and the plugin's own is ignored.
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
	const timer = setTimeout(() => finish(...late), TIMEOUT_MS);
	return finish;
}
