import type { Context } from "ambientbox";
import { Emitter } from "modelbase";

declare module "ambientbox" {
	interface Context {
		/** The phone, tablet or computer that the app runs on. */
		device: Device;
	}
}

export interface OperatingSystem {
	name: string;
	version: number;
}

export interface Viewport {
	width: number;
	height: number;
	orientation: "portrait" | "landscape";
}

/**
 * A device with this diagonal or a longer one is a tablet. It is 6.5 inches at 160 CSS pixels
 * an inch.
 */
const TABLET_DIAGONAL_PX = 1040;
/** Some phones have such a diagonal, too, but no phone is as wide. */
const TABLET_WIDTH_PX = 500;

const SYSTEMS: [name: string, pattern: RegExp][] = [
	["Windows Phone", /Windows Phone(?: OS)? ?([\d.]*)/i],
	["Android", /Android ?([\d.]*)/i],
	["iOS", /(?:iPhone|iPad|iPod).*? OS ([\d_]*)/i],
	["macOS", /Mac OS X ?([\d_.]*)/i],
	["Windows", /Windows NT ?([\d.]*)/i],
	["Linux", /Linux()/i],
];

/**
 * Recognises the device by its user agent. Raises "changeViewport" when the width changes, for
 * example by a rotation. A keyboard, which takes height alone, raises nothing.
 */
export class Device extends Emitter {
	#userAgent: string;
	#touchPoints: number;
	#tabletSized: boolean;
	/** Kept here because reading them from the window can make the browser lay out the whole page. */
	#width = innerWidth;
	#height = innerHeight;
	/** The greatest height since the width last changed, so the height without a keyboard. */
	#fullHeight = innerHeight;

	constructor(navigator: Pick<Navigator, "userAgent" | "maxTouchPoints">) {
		super();
		this.#userAgent = navigator.userAgent;
		this.#touchPoints = navigator.maxTouchPoints;
		this.#tabletSized =
			Math.hypot(innerWidth, innerHeight) >= TABLET_DIAGONAL_PX &&
			Math.min(innerWidth, innerHeight) >= TABLET_WIDTH_PX;
		this.#followViewport();
	}

	isAndroid(): boolean {
		return this.getOS().name === "Android";
	}

	isIos(): boolean {
		return this.getOS().name === "iOS";
	}

	isIphone(): boolean {
		return /iPhone|iPod/.test(this.#userAgent) && this.isIos();
	}

	isIpad(): boolean {
		return this.isIos() && !this.isIphone();
	}

	isWindowsPhone(): boolean {
		return this.getOS().name === "Windows Phone";
	}

	isTablet(): boolean {
		return this.isIpad() || (this.#tabletSized && !this.isIphone());
	}

	isSmartphone(): boolean {
		return !this.isTablet();
	}

	/** The version has the first two numbers of the system's own, as in 16.4. */
	getOS(): OperatingSystem {
		for (const [name, pattern] of SYSTEMS) {
			const match = pattern.exec(this.#userAgent);
			if (!match) continue;
			// A recent iPad says that it is a Mac, but no Mac has a touch screen.
			const isIpad = name === "macOS" && this.#touchPoints > 1;
			return {
				name: isIpad ? "iOS" : name,
				version: Number.parseFloat((match[1] ?? "").replace("_", ".")) || 0,
			};
		}
		return { name: "", version: 0 };
	}

	/** The orientation doesn't change with the keyboard, though the height does. */
	getViewport(): Viewport {
		return {
			width: this.#width,
			height: this.#height,
			orientation: this.#width > this.#fullHeight ? "landscape" : "portrait",
		};
	}

	#followViewport(): void {
		addEventListener("resize", () => {
			const hasTurned = innerWidth !== this.#width;
			this.#width = innerWidth;
			this.#height = innerHeight;
			this.#fullHeight = hasTurned
				? innerHeight
				: Math.max(this.#fullHeight, innerHeight);
			if (hasTurned) this.trigger("changeViewport", this.getViewport());
		});
	}
}

const device = new Device(navigator);

/** The boot step that installs the device information. */
export function middleware() {
	return (context: Context, next: () => void) => {
		context.device = device;
		next();
	};
}

export default device;
