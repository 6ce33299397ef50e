import { BaseSequencer, type TestSpecification } from "vitest/node";

/** The files with a table of mishaps take a minute or more, although they are short. */
const LONG = /packages.*(mishaps|lostConnection)/i;

/**
 * Begins with the longest files. Begun last, they would keep the run waiting for one of them. The
 * library knows how long a file takes only from the run before.
 */
export default class LongestFirst extends BaseSequencer {
	override async sort(
		files: TestSpecification[],
	): Promise<TestSpecification[]> {
		const isLong = ({ moduleId }: TestSpecification) => LONG.test(moduleId);
		const sorted = await super.sort(files);
		return [
			...sorted.filter(isLong),
			...sorted.filter((file) => !isLong(file)),
		];
	}
}
