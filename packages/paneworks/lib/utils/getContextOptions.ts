import context from "ambientbox";

/** Option defaults by the name of the kit's class that reads them. */
// biome-ignore lint/suspicious/noEmptyInterface: its members come by declaration merging
export interface KitOptions {}

declare module "ambientbox" {
	interface Context {
		/** The app's option defaults for the kit; written once at boot. */
		uikit?: Partial<KitOptions>;
	}
}

/** The app's defaults for a class of the kit; empty when it has none. */
export default function getContextOptions<N extends keyof KitOptions>(
	className: N,
): Partial<KitOptions[N]> {
	return context.uikit?.[className] ?? {};
}
