import type Backbone from "backbone";

interface Listener {
	callback(...args: unknown[]): unknown;
	ctx: unknown;
}

/** Somebody with listeners, as the library keeps them. */
interface Source {
	_events?: Record<string, Listener[] | undefined>;
}

/**
 * Takes the place of the library's own `trigger`, which ends with the first listener that
 * throws, and its caller with it. Here the mistake is reported, as the browser does with
 * its events: the other listeners hear the news, and the caller goes on.
 */
export function trigger<T extends Source>(
	this: T,
	names: string,
	...args: unknown[]
): T {
	for (const name of names.split(/\s+/)) {
		const { [name]: own = [], all = [] } = this._events ?? {};
		const everything = [...all];
		tell(own, args);
		tell(everything, [name, ...args]);
	}
	return this;
}

/** For all classes of the library that have events. */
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

/** Who begins to listen meanwhile hears of the next event. */
function tell(listeners: Listener[], args: unknown[]): void {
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
