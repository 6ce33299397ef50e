import { Collection } from "modelbase";
import type CoreModel from "../models/CoreModel";

/** The base of every list that the commerce back end keeps. */
export default class CoreCollection<
	Item extends CoreModel = CoreModel,
> extends Collection<Item> {}
