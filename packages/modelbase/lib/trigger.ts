import type Backbone from "backbone";

interface Listener {
	callback(...args: unknown[]): unknown;
	ctx: unknown;
}

/** An object with listeners, as the library keeps them. */
interface Source {
	_events?: Record<string, Listener[] | undefined>;
}

/**
 * Replaces the library's `trigger`, where a listener that throws an error stops the other
 * listeners and the caller. Here the error is reported to the browser, and everything else
 * goes on.
 */
export function trigger<T extends Source>(
	this: T,
	names: string,
	...args: unknown[]
): T {
	for (const name of names.split(/\s+/)) {
		const { [name]: own = [], all = [] } = this._events ?? {};
		const everything = [...all];
		callListeners(own, args);
		callListeners(everything, [name, ...args]);
	}
	return this;
}

/** Gives this `trigger` to all classes of the library that have events. */
export function isolateListeners({
	Collection,
	Events,
	History,
	Model,
	Router,
	View,
}: typeof Backbone): void {
	const prototypes = [Collection, History, Model, Router, View].map(
		(Class) => Class.prototype,
	);
	for (const source of [Events, ...prototypes])
		Object.assign(source, { trigger });
}

/** Listeners that are added meanwhile are called at the next event. */
function callListeners(listeners: Listener[], args: unknown[]): void {
	const { length } = listeners;
	for (let index = 0; index < length; index += 1) {
		const listener = listeners[index];
		try {
			listener?.callback.apply(listener.ctx, args);
		} catch (error) {
			reportError(error);
		}
	}
}
