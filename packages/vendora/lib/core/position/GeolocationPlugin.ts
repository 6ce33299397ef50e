import context, { type Context } from "ambientbox";
import { hasShell } from "platform/bridge";
import {
	getPositionAccuracy,
	getPositionDiagnostic,
	type PositionAccuracy,
} from "platform/geolocation";
import { toBoolean } from "../helpers/toBoolean";
import Geolocation, { type Position } from "./Geolocation";

declare module "ambientbox" {
	interface Context {
		geolocation: GeolocationPlugin;
	}
}

/** Whether the app can read the position at all, and while it is in the background. */
interface PositionState {
	available: boolean;
	background: boolean;
}

type CheckStateCallback = (error: null, state: PositionState) => void;

/** The position service that also asks the phone's system what it allows. */
export default class GeolocationPlugin extends Geolocation {
	static readonly Events = Object.freeze({ CheckState: Symbol("checkState") });

	/** The last answer of the phone; undefined until it was asked. */
	#isAvailable: boolean | undefined;
	#subscribers = new Set<CheckStateCallback>();

	constructor(options?: PositionOptions) {
		super(options);
		context.pubsub.on("resume", () => {
			this.checkState().catch(() => {});
		});
	}

	/** Calls back after every check of the state. */
	register(type: symbol, callback: CheckStateCallback): this {
		if (!type) throw new Error("The type is mandatory");
		if (type !== GeolocationPlugin.Events.CheckState) {
			throw new Error(`Invalid subscription type: ${type.description}`);
		}
		if (typeof callback === "function") this.#subscribers.add(callback);
		return this;
	}

	/** In a browser everything counts as allowed, since the browser itself asks the customer. */
	async checkState(): Promise<PositionState> {
		if (!hasShell()) return { available: true, background: true };
		const available = await this.isLocationAvailable();
		const background = await this.isBackgroundLocationEnabled();
		const state = { available, background };
		for (const tell of this.#subscribers) tell(null, state);
		return state;
	}

	/** Whether the phone's position services are on. */
	async isLocationEnabled(): Promise<boolean> {
		return toBoolean(await getPositionDiagnostic()?.isEnabled());
	}

	/** Whether the customer allows the app to use the phone's position services. */
	async isLocationAuthorized(): Promise<boolean> {
		return toBoolean(await getPositionDiagnostic()?.isAuthorized());
	}

	async isLocationAvailable(): Promise<boolean> {
		const isAvailable = await getPositionDiagnostic()?.isAvailable();
		this.#isAvailable = toBoolean(isAvailable);
		return this.#isAvailable;
	}

	async isBackgroundLocationEnabled(): Promise<boolean> {
		return (await getPositionDiagnostic()?.getPermission()) === "always";
	}

	/** Whether the phone can be asked for a higher accuracy. */
	async canRequest(): Promise<boolean> {
		return toBoolean(await getPositionAccuracy()?.canRequest());
	}

	/** False until the phone has said that the position is available. */
	override isEnabled(): boolean {
		const enabled = super.isEnabled();
		if (!getPositionDiagnostic()) return enabled;
		this.enabled = enabled && this.#isAvailable;
		return this.enabled ?? false;
	}

	/** Lets the system ask the customer for the position: while the app is in front, or always. */
	async promptNativeRequest(
		always = false,
	): Promise<{ foreground: boolean; background: boolean }> {
		const diagnostic = getPositionDiagnostic();
		if (!diagnostic) return { foreground: false, background: false };
		let permission = await diagnostic.getPermission();
		// An iPhone shows this question only once.
		const isAnswered = context.device.isIos() && permission !== "notRequested";
		if (always || !isAnswered) {
			permission = await diagnostic.requestPermission(
				always ? "always" : "whenInUse",
			);
		}
		await this.checkState();
		const background = permission === "always";
		return { foreground: background || permission === "whenInUse", background };
	}

	/** The error is "GPS_OFF" when the phone's position services are off. */
	override async getCurrentPosition(
		options: PositionOptions = {},
	): Promise<Position> {
		const accuracy = await this.locationAccuracyState().catch(() => null);
		try {
			return await super.getCurrentPosition(
				accuracy === "full"
					? options
					: { ...options, enableHighAccuracy: false },
			);
		} catch (error) {
			// Without the plugin the services count as switched on.
			const isOn =
				!getPositionDiagnostic() ||
				(await this.isLocationEnabled().catch(() => true));
			await this.checkState().catch(() => {});
			throw isOn ? error : new Error("GPS_OFF");
		}
	}

	/** How exact a position the app may read; null when the phone doesn't say. */
	async locationAccuracyState(): Promise<PositionAccuracy | null> {
		return getPositionDiagnostic()?.getAccuracy?.() ?? null;
	}

	/** The boot step that installs the service. */
	static override middleware(options?: PositionOptions) {
		return (context: Context, next: () => void) => {
			context.geolocation = new GeolocationPlugin(options);
			next();
		};
	}
}
