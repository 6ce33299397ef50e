import Backbone from "backbone";
import $ from "jquery";
import { readAnswer } from "./readAnswer";
import { isolateListeners } from "./trigger";

/** The model library with stricter types. All other modules import its classes from here. */
Backbone.$ = $;
isolateListeners(Backbone);

/* Every answer in JSON passes this converter. */
$.ajaxSetup({
	converters: { "text json": (text) => readAnswer(JSON.parse(String(text))) },
});

/**
 * The library's own `clone` passes the class of the items to the new list. A subclass that
 * declares this class with a getter can't take it. So here the class is passed only when it was
 * set on the list itself.
 */
Backbone.Collection.prototype.clone = function clone(
	this: Backbone.Collection,
) {
	const { models, comparator, model } = this;
	const own = Object.hasOwn(this, "model") ? { model } : {};
	return Reflect.construct(this.constructor, [models, { comparator, ...own }]);
};

/*
 * A list keeps its records by id in this object. It has no prototype, or a list would find a
 * function for a record with the id "constructor".
 */
const list = Backbone.Collection.prototype as unknown as {
	_byId: object;
	_reset(): void;
};
const { _reset: reset } = list;
list._reset = function resetWithoutPrototype() {
	reset.call(this);
	this._byId = Object.create(null);
};

declare module "backbone" {
	/** The library can parse new items, but its published types lack the option. */
	interface AddOptions {
		parse?: boolean;
	}
	interface Collection<TModel> {
		reset(models: (object | TModel)[], options: AddOptions): TModel[];
	}
}

/** The arguments of a record: its attributes, or with `parse` the answer of the back end. */
export type ModelArguments<T, Options = Backbone.ModelConstructorOptions> =
	| [attributes?: T, options?: Options]
	| [answer: object, options: Options & { parse: true }];

type Attributes = Backbone.ObjectHash;
type Items<TModel> = (TModel | Attributes)[];

interface ModelBase<T extends Attributes = Attributes>
	extends Backbone.Model<T> {
	url(): string;
	get idAttribute(): string;
}

interface CollectionBase<TModel extends Model>
	extends Backbone.Collection<TModel> {
	url(): string;
	comparator(a: TModel, b?: TModel): number | string;
	get model(): Backbone.Collection<TModel>["model"];
}

/**
 * Records and lists declare their address, key, order and class of items as
 * methods and getters: the library reads them inside its constructor, before a
 * subclass has its fields. The published types know them as properties only.
 */
export const Model = Backbone.Model as unknown as new <
	T extends Attributes = Attributes,
>(
	...args: ModelArguments<T>
) => ModelBase<T>;
export type Model = ModelBase;

export const Collection = Backbone.Collection as unknown as new <
	TModel extends Model = Model,
>(
	models?: Items<TModel>,
	options?: object,
) => CollectionBase<TModel>;
export type Collection<TModel extends Model = Model> =
	Backbone.Collection<TModel>;

export const { Router, History } = Backbone;
export type Router = Backbone.Router;

export type EventHandler = Backbone.EventHandler;
export type EventTable = Record<
	string,
	string | ((event: JQuery.TriggeredEvent) => void)
>;

/** A class with the event mixin: on, once, off, trigger, listenTo, stopListening. */
export const Emitter = class {} as unknown as new () => Backbone.EventsMixin;
export type Emitter = Backbone.EventsMixin;
Object.assign(Emitter.prototype, Backbone.Events);

export interface ViewOptions {
	el?: HTMLElement | JQuery | string;
	className?: string;
	model?: Model;
	collection?: Collection;
}

/**
 * A view that declares its class and its event table as methods, which the
 * library calls inside its constructor, before a subclass has its fields. The
 * published types know them as properties only.
 */
export interface View extends Backbone.EventsMixin {
	cid: string;
	el: HTMLElement;
	$el: JQuery;
	model: Model | undefined;
	collection: Collection | undefined;
	tagName: string;
	/** Called before anything else, with the arguments of the constructor. */
	preinitialize(options: ViewOptions): void;
	className(): string;
	events(): EventTable;
	$(selector: string): JQuery;
	render(): this;
	remove(): this;
	setElement(element: HTMLElement | JQuery): this;
	delegateEvents(events?: EventTable): this;
	undelegateEvents(): this;
}
export const View = Backbone.View as unknown as new (
	options?: ViewOptions,
) => View;

export { $, Backbone, readAnswer };
