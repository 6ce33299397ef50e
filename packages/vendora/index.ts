import { register } from "classbin";
import * as collections from "./lib/collections";
import * as models from "./lib/models";
import * as utils from "./lib/utils";
import * as views from "./lib/views";

type Collections = typeof collections;
type Models = typeof models;
type Utils = typeof utils;
type Views = typeof views;

declare module "classbin" {
	interface Classes extends Collections, Models, Views {
		utils: Utils;
		BackButton: typeof utils.BackButton;
	}
}

const { BackButton } = utils;
register({ utils, BackButton, ...models, ...collections, ...views });

export { CorePage } from "./lib/views";
export { utils };
