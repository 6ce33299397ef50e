import context from "ambientbox";

/** Defaults of options, by the name of the class that uses them. */
// biome-ignore lint/suspicious/noEmptyInterface: its members come by declaration merging
export interface KitOptions {}

declare module "ambientbox" {
	interface Context {
		/** The app's own defaults for the options of the kit. They are set once at the start. */
		uikit?: Partial<KitOptions>;
	}
}

/** The app's own defaults for a class of the kit. */
export default function getContextOptions<N extends keyof KitOptions>(
	className: N,
): Partial<KitOptions[N]> {
	return context.uikit?.[className] ?? {};
}
