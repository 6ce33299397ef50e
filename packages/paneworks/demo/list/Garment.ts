import { Model } from "modelbase";

interface Attributes {
	id: string;
	name: string;
	colour: string;
	price: string;
	picture: string;
	/** The reduction in words, for a garment that is reduced. */
	offer?: string;
}

export default class Garment extends Model<Attributes> {}
