import { register } from "classbin";
import * as collections from "./lib/collections";
import * as models from "./lib/models";
import * as utils from "./lib/utils";

type Collections = typeof collections;
type Models = typeof models;
type Utils = typeof utils;

declare module "classbin" {
	interface Classes extends Collections, Models, Utils {
		utils: Utils;
	}
}

register({ utils, ...utils, ...models, ...collections });

export { utils };
