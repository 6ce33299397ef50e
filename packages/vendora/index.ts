import { register } from "classbin";
import * as collections from "./lib/collections";
import * as models from "./lib/models";
import * as utils from "./lib/utils";

type Collections = typeof collections;
type Models = typeof models;
type Utils = typeof utils;

declare module "classbin" {
	interface Classes extends Collections, Models {
		utils: Utils;
		BackButton: typeof utils.BackButton;
	}
}

const { BackButton } = utils;
register({ utils, BackButton, ...models, ...collections });

export { utils };
