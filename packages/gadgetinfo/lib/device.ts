import type { Context } from "ambientbox";
import { Emitter } from "modelbase";

declare module "ambientbox" {
	interface Context {
		/** What the app runs on. */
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

/** From this diagonal on, in CSS pixels, a device counts as a tablet: 6.5 inches of 160. */
const TABLET_DIAGONAL_PX = 1040;
/** Some phones are as long, but none is as wide. */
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
 * Tells the device by its user agent. It raises "changeViewport" after a
 * rotation or another change of width; a keyboard that takes height is none.
 */
export class Device extends Emitter {
	#userAgent: string;
	#touchPoints: number;
	#tabletSized: boolean;
	/** Kept, as asking the window can have the whole page laid out. */
	#width = innerWidth;
	#height = innerHeight;
	/** The most that was seen at the present width. */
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

	/** The version is the first two numbers of the system's own, as in 16.4. */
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

	/** A keyboard takes height, but it doesn't turn the device. */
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
