import { register } from "classbin";
import * as collections from "./lib/collections";
import * as controllers from "./lib/controllers";
import * as middlewares from "./lib/middlewares";
import * as models from "./lib/models";
import * as utils from "./lib/utils";
import * as views from "./lib/views";

type Collections = typeof collections;
type Controllers = typeof controllers;
type Middlewares = typeof middlewares;
type Models = typeof models;
type Utils = typeof utils;
type Views = typeof views;

declare module "classbin" {
	interface Classes extends Collections, Controllers, Models, Views {
		middlewares: Middlewares;
		utils: Utils;
		BackButton: typeof utils.BackButton;
	}
}

const { BackButton } = utils;
register({
	utils,
	middlewares,
	BackButton,
	...models,
	...collections,
	...controllers,
	...views,
});

export * from "./lib/controllers";
export { CorePage } from "./lib/views";
export { load as loadTexts } from "./localizations";
export { middlewares, utils };
