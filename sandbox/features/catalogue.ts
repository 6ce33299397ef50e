/*
 * Registers the folder of pictures with a one-hour cache header, then hands the top-level branches
 * of the product tree to the live database, each under its own name, rather than writing record by
 * record.
 */
import { fileURLToPath } from "node:url";
import { PICTURES_PATH } from "../catalogue/pictures";
import { childrenOf } from "../database/tree";
import { WebRoot } from "../http/web-root";
import type { Sandbox } from "../sandbox";
import { catalogueTree } from "./catalogue/tree";

const PICTURES = fileURLToPath(new URL("../pictures", import.meta.url));
const ONE_HOUR = "max-age=3600";

/** Fills the live database with the products, and serves their pictures. */
export default function catalogue({ database, folders }: Sandbox): void {
	folders.push(new WebRoot(PICTURES, PICTURES_PATH, ONE_HOUR));
	for (const [name, tree] of childrenOf(catalogueTree))
		database.adopt(name, tree);
}
