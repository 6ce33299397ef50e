import { plugin } from "./bridge";

interface PhotoOptions {
	/** The picture itself, not the address of a file. */
	result: "base64";
	encoding: "jpeg";
	/** The quality of the JPEG, from 0 to 100. */
	quality: number;
	widthPx: number;
	/** Whether the picture is turned upright when the phone was held sideways. */
	correctOrientation: boolean;
	saveToAlbum: boolean;
	allowEdit: boolean;
	camera: "back" | "front";
}

interface CameraPlugin {
	/**
	 * Gives a JPEG in base64, and some versions the address of a file all the same. Fails also when
	 * the customer cancels.
	 */
	takePhoto(
		options: PhotoOptions,
		done: (image: string) => void,
		failed: (error: unknown) => void,
	): void;
}

declare module "./bridge" {
	interface Plugins {
		camera: CameraPlugin;
	}
}

/** Such as "file:" or "data:". Base64 has no colon. */
const ADDRESS = /^[a-z]+:/;

/** The picture that a browser gives in place of a photo. */
const SAMPLE = "assets/img/sample_photo.jpg";

const OPTIONS: PhotoOptions = {
	result: "base64",
	encoding: "jpeg",
	quality: 70,
	widthPx: 1024,
	correctOrientation: true,
	saveToAlbum: false,
	allowEdit: false,
	camera: "back",
};

/** Opens the camera, and gives a JPEG in base64. */
export async function takePhoto(): Promise<string> {
	const camera = plugin("camera");
	if (!camera) return readFile(SAMPLE);
	const image = await new Promise<string>((resolve, reject) =>
		camera.takePhoto(OPTIONS, resolve, reject),
	);
	return ADDRESS.test(image) ? readFile(image) : image;
}

/** Gives the file in base64. */
async function readFile(address: string): Promise<string> {
	const response = await fetch(address);
	const file = await response.blob();
	return new Promise((resolve, reject) => {
		const reader = new FileReader();
		reader.onload = () => resolve(String(reader.result).replace(/^.*,/, ""));
		reader.onerror = () => reject(reader.error);
		reader.readAsDataURL(file);
	});
}
