/**
 * What is registered, by name. Whoever registers declares it, mostly a whole
 * index at once, so that names and types never have to be kept in step by hand:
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

/** A name can be taken once; a second registration is a mistake in the program. */
export function _register(name: string, type: unknown): void {
	if (!name) return;
	if (find(name)) throw new Error(`Class name ${name} already registered!`);
	registeredTypes[name] = type;
}

/** Puts a class in the place of another, for everybody who asks from now on. */
export function override(name: string, type: unknown): void {
	if (name) registeredTypes[name] = type;
}

/** Gives nothing for a name that may be missing; `requireClass` is for all others. */
export function getClass<N extends Name>(name: N): Classes[N] {
	return find(name) as Classes[N];
}

/** For what must be there by now: the error of a name that isn't says so. */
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

/** Own members only: "constructor" and its like are no registered names. */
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
