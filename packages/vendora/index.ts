import { register } from "classbin";
import * as utils from "./lib/utils";

type Utils = typeof utils;

declare module "classbin" {
	interface Classes {
		utils: Utils;
	}
}

register({ utils });

export { utils };
