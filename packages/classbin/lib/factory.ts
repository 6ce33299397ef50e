/**
 * The registered classes, by name. The module that registers them declares them,
 * mostly a whole index at once, so that names and types always agree:
 *
 *     import * as models from "./lib/models";
 *     type Models = typeof models;
 *     declare module "classbin" {
 *       interface Classes extends Models {}
 *     }
 *     register(models);
 */
// biome-ignore lint/suspicious/noEmptyInterface: its members come by declaration merging
export interface Classes {}

type Name = keyof Classes;
type Constructor = abstract new (...args: never[]) => unknown;
type Creatable = {
	[N in Name]: Classes[N] extends Constructor ? N : never;
}[Name];
type Arguments<N extends Name> = Classes[N] extends Constructor
	? ConstructorParameters<Classes[N]>
	: never;
type Instance<N extends Name> = Classes[N] extends Constructor
	? InstanceType<Classes[N]>
	: never;

declare global {
	/** Kept on the global object, so that every copy of this module shares one table. */
	var __factory__: Record<string, unknown> | undefined;
}

globalThis.__factory__ ??= Object.create(null) as Record<string, unknown>;
const registeredTypes = globalThis.__factory__;

/** Makes an instance of the class registered under the name. */
function factory<N extends Creatable>(
	name: N,
	...args: Arguments<N>
): Instance<N> {
	return create(name, ...args);
}

/** Registers a value under a name, or every member of a record under its own. */
export function register(name: string, type: unknown): void;
export function register(types: object): void;
export function register(names: string | object, type?: unknown): void {
	if (typeof names === "string") {
		_register(names, type);
		return;
	}
	for (const [name, member] of Object.entries(names)) _register(name, member);
}

/** Throws when the name is taken: a second registration is a mistake in the program. */
export function _register(name: string, type: unknown): void {
	if (!name) return;
	if (find(name)) throw new Error(`Class name ${name} already registered!`);
	registeredTypes[name] = type;
}

/** Replaces a registered class. Callers get the new one from now on. */
export function override(name: string, type: unknown): void {
	if (name) registeredTypes[name] = type;
}

/**
 * Gives undefined for a name that isn't registered. Use `requireClass` where the class must be
 * there.
 */
export function getClass<N extends Name>(name: N): Classes[N] {
	return find(name) as Classes[N];
}

/** Throws an error that tells the name when the class isn't registered. */
export function requireClass<N extends Name>(name: N): NonNullable<Classes[N]> {
	const type = find(name);
	if (!type) throw new Error(`Class name ${name} is not registered!`);
	return type as NonNullable<Classes[N]>;
}

export function create<N extends Creatable>(
	name: N,
	...args: Arguments<N>
): Instance<N> {
	const type = requireClass(name) as unknown as new () => Instance<N>;
	return Reflect.construct(type, args);
}

/** Looks at own members alone, since every object inherits names such as "constructor". */
function find(name: string): unknown {
	return Object.hasOwn(registeredTypes, name)
		? registeredTypes[name]
		: undefined;
}

export default Object.assign(factory, {
	registeredTypes,
	register,
	_register,
	override,
	getClass,
	requireClass,
	create,
});
