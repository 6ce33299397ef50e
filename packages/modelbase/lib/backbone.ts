import Backbone from "backbone";
import $ from "jquery";

/**
 * The one typed door to the model library: everybody imports its classes from
 * here, never from the library itself.
 */
Backbone.$ = $;

export const { Model, Collection, Router, History } = Backbone;
export type Model = Backbone.Model;
export type Collection<TModel extends Model = Model> =
	Backbone.Collection<TModel>;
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

export { $, Backbone };
