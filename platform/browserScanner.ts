import type { CameraScanner } from "./cameraScanner";

/** Ends the scan that is under way. */
let cancelScan: (() => void) | undefined;

/** Stands in for a camera: the text of the code is typed into a field. */
export const browserScanner: CameraScanner = {
	prepare: (done) => done({ authorized: true }),

	scan({ format }, done, failed) {
		cancelScan?.();
		let input: { remove(): void } | undefined;
		const end = () => {
			input?.remove();
			cancelScan = undefined;
		};
		const cancel = () => {
			end();
			failed({ name: "SCAN_CANCELED" });
		};
		cancelScan = cancel;
		const open = async () => {
			const { default: CodeInput } = await import("./browserCamera/CodeInput");
			if (cancelScan !== cancel) return;
			input = new CodeInput(format, (text) => {
				end();
				done(text);
			});
		};
		open().catch(failed);
	},

	hide: () => cancelScan?.(),
	getStatus: (done) => done({ scanning: cancelScan !== undefined }),
	destroy(done) {
		cancelScan?.();
		done();
	},
};
