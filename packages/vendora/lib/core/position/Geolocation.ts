import type { Context } from "ambientbox";
import { Emitter } from "modelbase";
import { followPosition, getPosition } from "platform/geolocation";

/** In degrees; both are null until the position is known. */
export interface Position {
	latitude: number | null;
	longitude: number | null;
}

const KEY = "geolocation";
const REFUSED = 1;

/**
 * Reads the position of the customer, if the customer allows it. Raises "change" (position) for
 * every new position, and "error" (error) when a watch fails.
 */
export default class Geolocation extends Emitter {
	options: PositionOptions;
	/** While it is undefined, `isEnabled` reads it from the storage. */
	protected enabled: boolean | undefined = readSwitch();
	#position: Position = { latitude: null, longitude: null };
	#stopWatch: (() => void) | undefined;

	constructor(options: PositionOptions = {}) {
		super();
		this.options = {
			maximumAge: 10_000,
			timeout: 10_000,
			enableHighAccuracy: true,
			...options,
		};
	}

	isEnabled(): boolean {
		this.enabled ??= readSwitch();
		return this.enabled;
	}

	enable(): void {
		this.#switch(true);
	}

	disable(): void {
		this.#switch(false);
	}

	getLastKnownPosition(): Position {
		return this.#position;
	}

	/** Asks the phone for the position. If the customer refuses, the error has the code 1. */
	async getCurrentPosition(options?: PositionOptions): Promise<Position> {
		if (!this.isEnabled()) {
			throw Object.assign(new Error("PERMISSION_DENIED"), { code: REFUSED });
		}
		const position = await getPosition({ ...this.options, ...options }).catch(
			(error: GeolocationPositionError) => {
				if (error.code === REFUSED) this.disable();
				throw error;
			},
		);
		this.#update(position);
		return this.#position;
	}

	watchPosition(options?: PositionOptions): void {
		this.#stopWatch ??= followPosition(
			(position) => this.#update(position),
			(error) => this.trigger("error", error),
			{ ...this.options, ...options },
		);
	}

	isWatchingPosition(): boolean {
		return this.#stopWatch !== undefined;
	}

	clearWatch(): void {
		this.#stopWatch?.();
		this.#stopWatch = undefined;
	}

	/** Writes a distance in kilometres as "3km" or "250m"; less than a metre gives an empty text. */
	humanize(distance?: number | null): string {
		if (!distance) return "";
		const kilometres = Math.floor(distance);
		const metres = Math.floor((distance - kilometres) * 1000);
		if (kilometres > 0) return `${kilometres}km`;
		return metres > 0 ? `${metres}m` : "";
	}

	/** The boot step that installs the service. */
	static middleware(options?: PositionOptions) {
		return (context: Context, next: () => void) => {
			Object.assign(context, { geolocation: new Geolocation(options) });
			next();
		};
	}

	/** When the storage is full, the choice is lost at the next start. */
	#switch(enabled: boolean): void {
		this.enabled = enabled;
		try {
			localStorage.setItem(KEY, String(enabled));
		} catch {
			localStorage.removeItem(KEY);
		}
	}

	#update({ latitude, longitude }: GeolocationCoordinates): void {
		const { latitude: lastLatitude, longitude: lastLongitude } = this.#position;
		if (latitude === lastLatitude && longitude === lastLongitude) return;
		this.#position = { latitude, longitude };
		this.trigger("change", this.#position);
	}
}

function readSwitch(): boolean {
	return localStorage.getItem(KEY) === "true";
}
