import { plugin } from "./bridge";

interface PhotoOptions {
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
	/** Gives a JPEG in base64. Fails also when the customer cancels. */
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

/** The picture that a browser gives in place of a photo. */
const SAMPLE = "assets/img/sample_photo.jpg";

const OPTIONS: PhotoOptions = {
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
	if (camera)
		return new Promise((resolve, reject) =>
			camera.takePhoto(OPTIONS, resolve, reject),
		);
	const response = await fetch(SAMPLE);
	return toBase64(await response.blob());
}

function toBase64(file: Blob): Promise<string> {
	return new Promise((resolve, reject) => {
		const reader = new FileReader();
		reader.onload = () => resolve(String(reader.result).replace(/^.*,/, ""));
		reader.onerror = () => reject(reader.error);
		reader.readAsDataURL(file);
	});
}
