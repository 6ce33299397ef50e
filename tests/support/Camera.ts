import context from "ambientbox";
import type {
	CameraScanner,
	CameraState,
	ScanFailure,
} from "platform/cameraScanner";

/** The phone's camera. A test says what it reads. */
export class Camera implements CameraScanner {
	isOn = false;
	isAllowed = true;
	/** How often the phone has asked to use the camera. */
	questions = 0;
	#read?: (text: string) => void;
	#fail?: (reason: ScanFailure) => void;

	prepare(done: (state: CameraState) => void): void {
		this.questions += 1;
		done({ authorized: this.isAllowed });
	}

	scan(
		_options: object,
		done: (text: string) => void,
		failed: (reason: ScanFailure) => void,
	): void {
		this.isOn = true;
		this.#read = done;
		this.#fail = failed;
	}

	read(text: string): void {
		this.#read?.(text);
	}

	fail(name: string): void {
		this.#fail?.({ name });
	}

	getStatus(done: (status: { scanning: boolean }) => void): void {
		done({ scanning: this.isOn });
	}

	hide(): void {}

	destroy(done: () => void): void {
		this.isOn = false;
		this.#read = undefined;
		this.fail("SCAN_CANCELED");
		done();
	}
}

/** The camera of an Android phone, whose question pauses the app, and which answers 1 or 0. */
export class AndroidCamera extends Camera {
	override prepare(done: (state: CameraState) => void): void {
		context.pubsub.trigger("pause");
		super.prepare(({ authorized }) => done({ authorized: Number(authorized) }));
		context.pubsub.trigger("resume");
	}
}
