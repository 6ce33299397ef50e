import type { CameraScanner } from "./cameraScanner";

/** Ends the scan that is under way. */
let callOff: (() => void) | undefined;

/** Stands in for a camera: the text of the code is typed into a field. */
export const browserScanner: CameraScanner = {
	prepare: (done) => done({ authorized: true }),

	scan({ format }, done, failed) {
		callOff?.();
		let input: { remove(): void } | undefined;
		const end = () => {
			input?.remove();
			callOff = undefined;
		};
		const cancel = () => {
			end();
			failed({ name: "SCAN_CANCELED" });
		};
		callOff = cancel;
		const open = async () => {
			const { default: CodeInput } = await import("./browserCamera/CodeInput");
			if (callOff !== cancel) return;
			input = new CodeInput(format, (text) => {
				end();
				done(text);
			});
		};
		open().catch(failed);
	},

	hide: () => callOff?.(),
	getStatus: (done) => done({ scanning: callOff !== undefined }),
	destroy(done) {
		callOff?.();
		done();
	},
};
