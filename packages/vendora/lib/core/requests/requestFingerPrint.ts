import context from "ambientbox";

/** Asks the customer for a fingerprint, and gives one of its constants as the answer. */
interface FingerprintService {
	show(options: object, done: (result: unknown) => void): void;
	NOT_AVAILABLE: unknown;
	NOT_ENABLED_BY_USER: unknown;
	NOT_ALLOWED: unknown;
	ALREADY_UNLOCKED: unknown;
	UNLOCKED: unknown;
}

declare module "ambientbox" {
	interface Context {
		fingerprint?: FingerprintService;
	}
}

type Done = (allowed: boolean) => void;

/**
 * Calls back with whether the customer may go on. This is always true on phones that can't
 * check fingerprints.
 */
export function requestFingerPrint(
	...args: [done: Done] | [options: object, done: Done]
): void {
	const [options, done] = args.length === 1 ? [{}, args[0]] : args;
	const { fingerprint } = context;
	if (!fingerprint) {
		done(true);
		return;
	}
	fingerprint.show(options, (result) =>
		done(result !== fingerprint.NOT_ALLOWED),
	);
}
