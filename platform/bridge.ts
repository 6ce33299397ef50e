/**
 * The plugins that the hybrid shell offers, by the name of what they do. Each
 * module of this folder declares the one that it uses:
 *
 *     declare module "./bridge" {
 *       interface Plugins { orientation: OrientationPlugin }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: its members come by declaration merging
export interface Plugins {}

declare global {
	interface Window {
		/** Set by the shell before the app's scripts load; missing in a browser. */
		plugins?: Partial<Plugins>;
	}
}

/** The plugin of that name, or undefined in a browser. It is looked up at each call. */
export function plugin<N extends keyof Plugins>(
	name: N,
): Plugins[N] | undefined {
	const { plugins } = window;
	return plugins && Object.hasOwn(plugins, name) ? plugins[name] : undefined;
}

/** Whether the app runs in the hybrid shell, not in a browser. */
export function hasShell(): boolean {
	return window.plugins !== undefined;
}
