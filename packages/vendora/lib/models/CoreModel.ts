import { type Backbone, Model } from "modelbase";

/** The base of every record that the commerce back end keeps. */
export default class CoreModel<
	Attributes extends Backbone.ObjectHash = Backbone.ObjectHash,
> extends Model<Attributes> {}
